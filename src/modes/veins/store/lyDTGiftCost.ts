import { gutil_char, sprintf_g } from '@/game';
import { CountdownView, createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { getEndTime } from '@/core/time/days';
import { type Gift, GiftRowView } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { priceText } from '@/recharge/rechargeUtils';
import { dtMgr } from '../dongTianMgr';
import { type GiftItem, giftsLeft } from './giftPacks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDTGiftCost: void;
  }
}

/** The packs of the mountain. They can be bought anew every day. */
export class LyDTGiftCost extends UIBase {
  content!: Node;
  list!: ETileListView<GiftItem>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'DONGTIAN_16' });
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => this.show(true));
    this.startDay();
    this.show(false);
  }

  private startDay(): void {
    part(this, 'countdown', CountdownView).until(getEndTime(24), {
      template: gutil_char('DONGTIAN_GIFT_TIME'),
      ended: '',
      onEnd: () =>
        this.scheduleOnce(() => {
          this.startDay();
          this.show(false);
        }, 2),
    });
  }

  private show(keepPos: boolean): void {
    this.list.setRows(dtMgr.giftItems, (cell, item) => part(cell, '.', GiftRowView).show(giftOf(item)), { keepPos });
  }
}

function giftOf({ id, payID, title, items, money }: GiftItem): Gift {
  const left = giftsLeft(payID);
  return {
    title,
    goods: items,
    price: money ? priceText(chongZhiMgr.getPrice(payID)) : undefined,
    // A pack without a limit counts as sold out.
    limit: 1,
    bought: left ? 0 : 1,
    limitText: sprintf_g('DONGTIAN_LYDTGIFTCOST_1', left),
    onBuy: () => chongZhiMgr.chong(payID, id),
  };
}
