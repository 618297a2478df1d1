import { gaudio, gnet, gui } from '@/game';
import { type Node, type Skeleton, type Sprite, tween, UIBase, UIType } from '@/ui';
import { UserProto } from '@/player/userEvents';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { MusicPipe, playEffect, playMusic } from '../cultivation/sounds';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyXLDuJie: object;
  }
}

/** Seconds in which the storm gathers. */
const HOLD = 1.7;
const STRIKES = 3;
const SHAKE = [[5, 0], [-5, 0], [0, 5], [0, -5]] as const; // prettier-ignore

/** The tribulation: the sky darkens, lightning strikes three times, and the request goes out under a white flash. */
export class LyXLDuJie extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  bg!: Node;
  /** The shield around the figure, and the lightning. */
  SK0!: Skeleton;
  SK!: Skeleton;
  /** The darkness, and the flash. */
  bg2S!: Sprite;
  bg3S!: Sprite;

  override init(): void {
    this.on(LayerStackEvent.UI_OPEN, ({ name }) => {
      if (name !== 'lySMCardUpStarResult') return;
      gui.closeLayer(this);
      gui.closeLayer('lyXLTuPo');
    });
    const scale = Math.max(0.615, Math.min(0.8, this.node.width / this.bg.width));
    tween(this.bg2S).to(1.5, { alpha: 90 }, { easing: 'quintOut' }).start();
    tween(this.bg).to(1.5, { scale }, { easing: 'quintOut' }).start();
    this.SK0.hold('chuxian|xunhuan', true);
    this.SK.hold('animation');
    playMusic(this, MusicPipe.TRIBULATION, 'dujie');
    this.load('audio/thunder', 'audio', null, () => {});
    this.scheduleOnce(this.strike, HOLD);
  }

  override onRemove(): void {
    gaudio.stopMusic(MusicPipe.TRIBULATION);
  }

  private strike(): void {
    const { speed } = this.SK;
    this.SK0.resume();
    this.SK.resume();
    const strikes = tween(this.bg)
      .delay(0.3 / speed)
      .call(() => playEffect(this, 'thunder'));
    for (const [x, y] of SHAKE) strikes.to(0.015 / speed, { x, y });
    strikes
      .repeat(STRIKES)
      .call(() => this.finish())
      .start();
  }

  private finish(): void {
    gnet.send(UserProto.LV_BREAK, {}, false, true);
    tween(this.bg3S)
      .to(0.2, { alpha: 255 })
      .call(() => gui.closeLayer(this))
      .start();
  }
}
