import { gui, gutil_char } from '@/game';
import { createDialog, isAlive, type Node, UIBase } from '@/ui';
import { config } from '@/core/start/config';
import { http } from '@/net/http';
import { sdk } from '@/sdk/sdk';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { userMgr } from '../userMgr';

const TIME_OUT_MS = 3000;

/** A dialog that posts a message to the game's makers. After a failure it stays open with the text in it. */
export abstract class FeedbackDialog extends UIBase {
  content!: Node;

  private _isPosting = false;

  protected showFrame(tid: string): void {
    createDialog({ host: this, content: this.content, tid });
  }

  protected post(content: string, thanksTid: string): void {
    if (this._isPosting) return;
    this._isPosting = true;
    const { name, uid } = userMgr;
    const feedback = { name, uid, content, deviceId: sdk.device, channelId: sdk.sdkType, version: config.VERSION };
    const onAnswer = (error: string, answer: { code?: number } | null) => {
      this._isPosting = false;
      if (error || !answer) return gui.tidTip('NET_UNSTABLE');
      if (answer.code) return rcTips(answer.code, gutil_char('NET_UNSTABLE'));
      gui.tidTip(thanksTid);
      if (isAlive(this)) gui.closeLayer(this);
    };
    http.lzsend(`${config.HOST}/api/user/feedback`, feedback, onAnswer, { timeOutTs: TIME_OUT_MS });
  }
}
