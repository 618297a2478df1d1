/*
 * Runs the free-coins pop-up. It asks the server for the status when it opens and at midnight, and
 * both the status and the claim's reply lead to showStatus, which sets the button and the flag
 * that claim checks.
 */
import { gnet, gui, gutil_char, gxls } from '@/game';
import { fill, part, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { ActivityProto } from '@/activities/activityProto';
import { GoodsRowView } from '@/items/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMianFeiCoin: void;
  }
}

/** A free purse of coins, once a day. */
export class LyMianFeiCoin extends UIBase {
  private _isClaimed = false;

  /**
   * The handlers are set before the first query, so its answer finds them ready.
   */
  override init(): void {
    const askStatus = () => gnet.query(ActivityProto.GET_MIANFEI, {});
    const { GET_MIANFEI, GET_MIANFEI_REWARD } = ActivityEvent;
    this.on([GET_MIANFEI, GET_MIANFEI_REWARD], ({ data }) => this.showStatus(data.status));
    this.on(TimeTriggerEvent.H_24, askStatus);
    part(this, 'goods', GoodsRowView).show(gxls.getter.getGlobalParamById('mianFeiReward') ?? []);
    fill(this, { btnGet: () => this.claim() });
    askStatus();
  }

  /**
   * Status 1 means claimed; any other value, undefined included, leaves the button open.
   */
  private showStatus(status: number | undefined): void {
    this._isClaimed = status === 1;
    const text = gutil_char(this._isClaimed ? 'sameless_1' : 'sameless_2');
    fill(this, { btnGet: { text, grey: this._isClaimed, dot: !this._isClaimed } });
  }

  /**
   * While a request is pending, further taps send nothing.
   */
  private claim(): void {
    if (this._isClaimed) gui.tidTip('LYMIANFEICOIN_DONE');
    else if (!this.isWaiting) this.waitFor(gnet.request(ActivityProto.GET_MIANFEI_REWARD, {}));
  }
}
