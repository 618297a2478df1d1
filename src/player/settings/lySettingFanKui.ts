import { EBtnShow, EMgr, gmgr, gui, gutil_char, isShowActiv } from '@/game';
import { type EditBox, fill } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { userMgr } from '../userMgr';
import { FeedbackDialog } from './feedbackDialog';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingFanKui: void;
  }
}

/** A free message to the game's makers. */
export class LySettingFanKui extends FeedbackDialog {
  editbox!: EditBox;

  override init(): void {
    this.showFrame('LYSETTINGFANKUI_7');
    this.editbox.placeholder = gutil_char('LYSETTINGFANKUI_5');
    fill(this, {
      lbserver: gutil_char('LYSETTINGFANKUI_1') + gmgr.get(EMgr.ACCOUNT).servId,
      lbid: gutil_char('LYSETTINGFANKUI_2') + userMgr.uid,
      lbname: gutil_char('LYSETTINGFANKUI_3') + userMgr.name,
      btnKeFu: { show: isShowActiv(EBtnShow.KEFU), click: () => sdk.onMsg(SdkMsg.KEFU) },
      btnCommit: () => this.submit(),
    });
  }

  private submit(): void {
    const { text } = this.editbox;
    if (text.trim()) this.post(text, 'LYSETTINGFANKUI_8');
    else gui.tidTip('LYSETTINGFANKUI_6');
  }
}
