import { gui, gutil_char } from '@/game';
import { createDialog, type EditBox, type Node, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLogin: void;
  }
}

/**
 * A placeholder account and password form. Platforms have their own, so this one collects nothing and its buttons only
 * show press feedback.
 */
export class LyLogin extends UIBase {
  content!: Node;
  edAccount!: EditBox;
  edPin!: EditBox;
  btnYouKe!: Node;
  btnDengLu!: Node;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYLOGIN_0' });
    this.edAccount.placeholder = gutil_char('LYLOGIN_2');
    this.edPin.placeholder = gutil_char('LYLOGIN_4');
    gui.onclick(this.btnYouKe, null, true);
    gui.onclick(this.btnDengLu, null, true);
  }
}
