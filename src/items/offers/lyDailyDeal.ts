import { gnet, goodsOf, gui, sprintf_g } from '@/game';
import { fill, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { ActivityProto } from '@/activities/activityProto';
import { activityNormal } from '@/activities/normal/activityNormal';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { DAILY_DISCOUNT, rechargeRow } from '@/recharge/rechargeRules';
import { priceText } from '@/recharge/rechargeUtils';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import type { GoodsRowView } from '../kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDailyDeal: void;
  }
}

/** Offers one pack at a discount, once a day. */
export class LyDailyDeal extends UIBase {
  goods!: GoodsRowView;

  override init(): void {
    this.goods.show(goodsOf(rechargeRow(activityNormal.disPayId)?.reward));
    fill(this, {
      before: sprintf_g('OFFER_LIST_PRICE', DAILY_DISCOUNT.later),
      btnBuy: { text: priceText(DAILY_DISCOUNT.first), click: () => this.buy() },
    });
    this.on(ActivityEvent.GET_DAILY_DEAL, () => fill(this, { btnBuy: { grey: !this.isOpen, dot: this.isOpen } }));
    const askStatus = () => gnet.query(ActivityProto.GET_DAILY_DEAL, {});
    this.on(ChongZhiEvent.RECHARGE_SUCCEED, ({ id }) => {
      if (id === activityNormal.disPayId) askStatus();
    });
    this.on(TimeTriggerEvent.H_24, askStatus);
    askStatus();
  }

  private get isOpen(): boolean {
    return activityNormal.getDailyDealStatus() === 0;
  }

  private buy(): void {
    if (!this.isOpen) gui.tidTip('LYDAILYDEAL_1');
    else chongZhiMgr.chong(activityNormal.disPayId, activityNormal.disPayId);
  }
}
