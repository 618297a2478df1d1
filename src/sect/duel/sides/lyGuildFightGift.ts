import { DAY_MS, EXlsName, gd, getDayStartTime, goodsOf, sprintf_g, rowsOf } from '@/game';
import { CountdownView, type ETileListView, part, UIBase, UIType } from '@/ui';
import { ERechargeType } from '@/core/constants/recharge';
import { type Gift, GiftRowView, soldOutLast } from '@/items/kit';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import type { RechargeRow } from '@/recharge/rechargeRows';
import { priceText } from '@/recharge/rechargeUtils';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightGift: void;
  }
}

/** The packs of the duels. They can be bought anew every day. */
export class LyGuildFightGift extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  list!: ETileListView<Gift>;

  override init(): void {
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => this.show(true));
    this.startDay();
    this.show(false);
  }

  private startDay(): void {
    part(this, 'countdown', CountdownView).until(getDayStartTime(gd.sysTs) + DAY_MS, {
      onEnd: () =>
        this.scheduleOnce(() => {
          this.startDay();
          this.show(false);
        }, 2),
    });
  }

  private show(keepPos: boolean): void {
    const packs = rowsOf(EXlsName.RECHARGE)
      .filter(({ type }) => type === ERechargeType.DOU_FA)
      .sort((a, b) => a.id - b.id);
    this.list.setRows(
      soldOutLast(packs.map((pack) => this.giftOf(pack))),
      (cell, gift) => part(cell, '.', GiftRowView).show(gift),
      { keepPos },
    );
  }

  private giftOf({ id, name, reward, limit, money, xianYu }: RechargeRow): Gift {
    const { num: bought = 0 } = chongZhiMgr.getRecordInfoByPayId(id) ?? {};
    return {
      title: name,
      goods: goodsOf(reward),
      price: money ? priceText(chongZhiMgr.getPrice(id)) : xianYu?.[0],
      limit,
      bought,
      limitText: sprintf_g('DONGTIAN_LYDTGIFTCOST_1', Math.max(0, (limit ?? 0) - bought)),
      onBuy: () => void chongZhiMgr.chong(id, id),
    };
  }
}
