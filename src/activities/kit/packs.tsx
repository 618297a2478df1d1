import { goodsOf } from '@/game';
import { type ETileListView as PackList, part, UIBase } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { ETileListView, full, List, type Place, ref } from '@/ui/kit';
import type { ERechargeType } from '@/core/constants/recharge';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { type Gift, GiftRow, GiftRowView, soldOutLast } from '@/items/kit';
import { BagEvent } from '@/items/bag/bagData';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { rechargeRow } from '@/recharge/rechargeRules';
import { priceText } from '@/recharge/rechargeUtils';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';

/** A pack on sale in an activity. */
export interface Pack {
  /** The RECHARGE row with its price in money or items, goods and limit. */
  pay: number;
  /** Tells the server for what it is bought; by default `pay`. */
  giftId?: number;
  /** How many the player has bought, if the activity counts them itself. */
  bought?: number;
}

export class PacksView extends UIBase {
  list!: PackList<Gift>;
  private packs: () => readonly Pack[] = () => [];

  override onInit(): void {
    endWithRows(this.list);
    this.on([ChongZhiEvent.REFRESH_RECORDINFO, BagEvent.BAG_CHANGE, TimeTriggerEvent.H_24], () => this.refresh());
  }

  /** Shows what `packs` returns, now and after each purchase. It is asked again at midnight, when a new turn may begin. */
  show(packs: () => readonly Pack[]): void {
    this.packs = packs;
    this.refresh(false);
  }

  /** Shows every pack of a RECHARGE type. */
  showType(type: ERechargeType): void {
    this.show(() => chongZhiMgr.getRechargeDataByType(type).map(({ id }) => ({ pay: id })));
  }

  refresh(keepPos = true): void {
    const gifts = soldOutLast(this.packs().map(giftOf));
    this.list.setRows(gifts, (cell, gift) => part(cell, '.', GiftRowView).show(gift), { keepPos });
  }
}

function giftOf({ pay, giftId = pay, bought = chongZhiMgr.getCZItemNum(pay) }: Pack): Gift {
  const row = rechargeRow(pay);
  const money = chongZhiMgr.getPrice(pay);
  const price = row?.xianYu?.[0];
  return {
    title: row?.name ?? '',
    goods: goodsOf(row?.reward),
    price: money ? priceText(money) : price,
    limit: row?.limitType ? (row.limit ?? 1) : 0,
    bought,
    onBuy: () => chongZhiMgr.chong(pay, giftId),
    onShort: () => price && gotoItemSource({ id: price[0] }),
  };
}

interface PacksLook extends Place {
  /** Whether packs that the player can pay for with items have a red dot, as on the button that leads here. */
  marksAffordable?: boolean;
}

/** The page of an activity's packs. Its place is that of the list; `PacksView.show` fills it. */
export const Packs = ({ width = 656, marksAffordable = true, ...place }: PacksLook) => (
  <node name="packs" width={width} {...place}>
    <PacksView list={ref('./list', ETileListView)} />
    <List {...full} empty="LYCZMAIN_EMPTY">
      <GiftRow width={width} marksAffordable={marksAffordable} />
    </List>
  </node>
);
