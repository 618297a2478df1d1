import { gutil_char } from '@/core/text/gutil';
import { UIBase } from '@/ui/frame/base/uiBase';
import { createDialog } from '@/ui/frame/dialogs/frames';
import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
import type { EditBox } from '@/engine/widgets/editBox';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLogin: void;
  }
}

/**
 * A form for an account and its password. Platforms bring forms of their own, so this one collects nothing: its buttons
 * only answer the finger.
 */
export class LyLogin extends UIBase {
  content: Node | null = null;
  edAccount: EditBox | null = null;
  edPin: EditBox | null = null;
  btnYouKe: Node | null = null;
  btnDengLu: Node | null = null;

  override init(): void {
    createDialog({ content: this.content!, host: this, tid: 'LYLOGIN_0' });
    this.edAccount!.placeholder = gutil_char('LYLOGIN_2');
    this.edPin!.placeholder = gutil_char('LYLOGIN_4');
    gui.onclick(this.btnYouKe, null, true);
    gui.onclick(this.btnDengLu, null, true);
  }
}
