import { gd } from '@/game';
import { fill, type Layers, part, Skeleton, tween, UIBase } from '@/ui';
import { LOCALSTORAGE_KEYS } from '@/core/constants/storageKeys';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `cb` runs when the player closes the dialog for the first time. */
    lyBlessingOfNvWa: { cb?: () => void } | void;
  }
}

const LOOPS = { chixu1: 'zi', chixu2: 'zuoshang', chixu3: 'zuoxia' };

/** A scroll that unrolls and tells of the goddess's blessing on the player's battles. */
export class LyBlessingOfNvWa extends UIBase {
  private _cb: (() => void) | undefined;

  override init(parameters: Layers['lyBlessingOfNvWa']): void {
    this._cb = parameters?.cb;
  }

  override onDialogUiIn(): void {
    const appearance = part(this, 'chuxian', Skeleton);
    tween(part(this, 'mask'))
      .set({ height: 0 })
      .to(0.2, { height: 1120 })
      .to(0.08, { height: 1060 })
      .to(0.05, { height: 1120 })
      .start();
    tween(part(this, 'bottomScroll'))
      .delay(0.04)
      .set({ y: 382 })
      .call(() => appearance.play('animation', false, () => fill(this, { chuxian: false })))
      .to(0.15, { y: -465 })
      .to(0.08, { y: -420 }, { easing: 'sineIn' })
      .to(0.05, { y: -465 }, { easing: 'sineIn' })
      .call(() => {
        for (const [name, animation] of Object.entries(LOOPS)) {
          fill(this, { [name]: true });
          part(this, name, Skeleton).play(animation, true);
        }
      })
      .start();
  }

  override onRemove(): void {
    if (!gd.user.get(LOCALSTORAGE_KEYS.NUQIFIRSTOPEN, false)) this._cb?.();
  }
}
