import { EBtnShow } from '@/core/constants/showKeys';
import { isShowActiv } from '@/core/start/featureSwitches';
import { gutil_char } from '@/core/text/gutil';
import { UIBase } from '@/ui/frame/base/uiBase';
import { createDialog } from '@/ui/frame/dialogs/frames';
import type { Node } from '@/engine/node';
import type { RichText } from '@/engine/text/richText';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyAgeLimit: void;
  }
}

/** For whom the game is. */
export class LyAgeLimit extends UIBase {
  content: Node | null = null;
  desc: RichText | null = null;

  override init(): void {
    createDialog({ content: this.content!, host: this, tid: 'LYAGELIMIT_0' });
    this.desc!.text = gutil_char(isShowActiv(EBtnShow.SHOW_18AGE_TIP) ? 'LYAGELIMIT_2' : 'LYAGELIMIT_1');
  }
}
