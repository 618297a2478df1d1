import { EBtnShow, gutil_char, isShowActiv } from '@/game';
import { createDialog, type Node, type RichText, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyAgeLimit: void;
  }
}

/** The age rating notice. */
export class LyAgeLimit extends UIBase {
  content!: Node;
  desc!: RichText;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYAGELIMIT_0' });
    this.desc.text = gutil_char(isShowActiv(EBtnShow.SHOW_18AGE_TIP) ? 'LYAGELIMIT_2' : 'LYAGELIMIT_1');
  }
}
