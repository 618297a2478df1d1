import { EXlsName, gnet, goodsOf, gui, sprintf_g } from '@/game';
import { type ETileListView, fill, part, type TileNode, UIBase } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { ActivityProto } from '@/activities/activityProto';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import type { DailyDealRow } from '@/recharge/rechargeRows';
import { rechargeRow } from '@/recharge/rechargeRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { GoodsRowView } from '../kit';
import { isFlashDeal } from './offerRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyMiaoShaMain: void;
  }
}

const isBought = ({ id }: DailyDealRow) => chongZhiMgr.getDailyDealReceivedIds().includes(id);
const buy = ({ pay = 0, id }: DailyDealRow) => chongZhiMgr.chong(pay, id);

/** The flash sale: three offers a day, a bundle of all of them, and a free reward. */
export class LyMiaoShaMain extends UIBase {
  list!: ETileListView<DailyDealRow>;

  override init(): void {
    this.on([ChongZhiEvent.RECHARGE_SUCCEED, ChongZhiEvent.CHANGE], this.showDeals);
    this.on(ActivityEvent.GET_MIAOSHA_INFO, ({ data }) =>
      fill(this, { btnFree: { dot: !data.status, grey: !!data.status } }),
    );
    const askStatus = () => gnet.query(ActivityProto.GET_MIAOSHA_INFO, {});
    this.on([ActivityEvent.GET_MIAOSHA_REWARD, TimeTriggerEvent.H_24], askStatus);
    fill(this, { btnFree: () => this.isWaiting || this.waitFor(gnet.request(ActivityProto.GET_MIAOSHA_REWARD, {})) });
    askStatus();
    this.showDeals();
  }

  private showDeals(): void {
    const deals = getConfigByFilter(EXlsName.DAILY_DEAL, ({ id }) => isFlashDeal(id));
    const bundle = deals.find(({ contain }) => contain);
    const hasBought = deals.some(isBought);
    this.list.setRows(
      deals.filter((deal) => deal !== bundle),
      this.drawDeal,
      { keepPos: true },
    );
    fill(this, { bundle: !!bundle });
    if (!bundle) return;
    fill(this, {
      'bundle/before': sprintf_g('OFFER_LIST_PRICE', bundle.price),
      btnAll: {
        text: sprintf_g('LYMIAOSHAMAIN_3', rechargeRow(bundle.pay)?.money),
        grey: hasBought,
        click: () => (hasBought ? gui.tidTip('PFDAILYDEAL_4') : buy(bundle)),
      },
    });
  }

  private drawDeal(cell: TileNode, deal: DailyDealRow): void {
    const { name = '', money } = rechargeRow(deal.pay) ?? {};
    part(cell, 'goods', GoodsRowView).show(goodsOf(deal.reward));
    fill(cell, {
      title: name,
      before: sprintf_g('OFFER_LIST_PRICE', deal.price),
      btnBuy: {
        text: sprintf_g('LYMIAOSHAMAIN_1', money),
        grey: isBought(deal),
        click: () => (isBought(deal) ? gui.tidTip('LYMIAOSHAMAIN_2') : buy(deal)),
      },
    });
  }
}
