import { gd, gui, gutil_char } from '@/game';
import { fill, type Layers, part, RichText, UIBase } from '@/ui';
import { AbyssKey } from '../shenYuanRedPoints';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `content` is rich text; its inline images come from `imageAtlas`, by default the items'. */
    lyShenYuanAlert: {
      title?: string;
      content: string;
      imageAtlas?: RichText['imageAtlas'];
      ok?: { cb?: () => void };
      cancel?: { cb?: () => void };
    };
  }
}

/** Asks whether to go deeper. A tick keeps it from asking again until the next login. */
export class LyShenYuanAlert extends UIBase {
  override init({ title, content, imageAtlas, ok, cancel }: Layers['lyShenYuanAlert']): void {
    if (imageAtlas) part(this, 'text', RichText).imageAtlas = imageAtlas;
    fill(this, {
      title: title ?? gutil_char('TIP'),
      text: content,
      btnOK: () => this.finish(ok?.cb),
      btnCancel: () => this.finish(cancel?.cb),
      toggle: () => {
        gd.user.set(AbyssKey.ALERT, !gd.user.get(AbyssKey.ALERT, false));
        this.showTick();
      },
    });
    this.showTick();
  }

  private finish(callback?: () => void): void {
    callback?.();
    gui.closeLayer(this);
  }

  private showTick(): void {
    fill(this, { 'toggle/check': gd.user.get(AbyssKey.ALERT, false) });
  }
}
