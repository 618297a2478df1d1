import { getConfigByFilter } from '@/config/lookups/tableRows';
import { daysLeft, EXlsName, getTxt, goodsOf, gutil_char, isItemsEnough, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import { GoodsRowView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { chongZhiMgr } from '../../chongZhiMgr';
import { buyPrivilege, privilegePriceText } from '../../privilegePurchase';
import { ChongZhiEvent } from '../../rechargeProto';
import { isPrivilegeListed } from '../../rechargeRedPoints';
import type { PrivilegeRow } from '../../rechargeRows';

const icons: Record<EPrivilegeType, string> = {
  [EPrivilegeType.LI_BAO]: 'ui:icon-present',
  [EPrivilegeType.SHEN_YOU]: 'ui:icon-sun-cloud',
  [EPrivilegeType.DISPATCH]: 'ui:icon-tied-scroll',
  [EPrivilegeType.YFYK]: 'ui:icon-crystal-growth',
  [EPrivilegeType.DONG_TIAN]: 'ui:icon-crystal-shrine',
  [EPrivilegeType.CAMP_TOWER]: 'ui:icon-pagoda',
  [EPrivilegeType.BU_ZHOU_SHAN]: 'ui:icon-peaks',
  [EPrivilegeType.DYZS]: 'ui:icon-big-wave',
  [EPrivilegeType.XIU_LIAN]: 'ui:icon-meditation',
};

const listedCards = () => getConfigByFilter(EXlsName.PRIVILEGE, isPrivilegeListed);
const recordOf = (card: PrivilegeRow) => chongZhiMgr.getPrivilegeInfo().find(({ id }) => id === card.id);

/** The days that a running card has left, or else how often it can be bought. A permanent card has neither. */
function termOf(card: PrivilegeRow): string {
  const { endTs = -1 } = recordOf(card) ?? {};
  if (endTs === 0) return '';
  const days = daysLeft(endTs);
  return days > 0 ? sprintf_g('PFPRIVILEGEMAIN_3', days) : sprintf_g('PFPRIVILEGEMAIN_2', card.limit);
}

/** The privilege cards that the player can see. `id` names the card to scroll to. */
export class PfPrivilegeMain extends TapPage<{ id?: number }> {
  list!: ETileListView<PrivilegeRow>;

  override init(target: { id?: number }): void {
    this.on([ChongZhiEvent.REFRESH_PRIVILEGE, UserEvent.USERINFO_CHANGE], this.getInfo);
    this.followTime(() => listedCards().map(termOf).join(), this.getInfo);
    part(this, 'header', ActivityHeaderView).show({ text: gutil_char('PFPRIVILEGEMAIN_1') });
    this.onTap(target);
  }

  override onTap(target?: { id?: number }): void {
    const index = this.getInfo().findIndex(({ id }) => id === target?.id);
    if (index >= 0) this.list.scroll_to(index);
  }

  private getInfo(): PrivilegeRow[] {
    const cards = listedCards();
    this.list.setRows(cards, this.drawCard, { keepPos: true });
    return cards;
  }

  private drawCard(cell: TileNode, card: PrivilegeRow): void {
    const { price, showItem, txtDesc } = card;
    const isOnSale = (recordOf(card)?.num ?? 0) < card.limit;
    const isForGoods = Array.isArray(price);
    part(cell, 'goods', GoodsRowView).show([...(showItem ? [{ id: showItem, num: 0 }] : []), ...goodsOf(card.reward)]);
    fill(cell, {
      kind: { frame: icons[card.privilegeType] },
      title: getTxt(EXlsName.TXT_DESC, txtDesc),
      desc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
      period: gutil_char<string[]>('PFPRIVILEGEMAIN_PERIODS')[card.limitType - 1] ?? '',
      term: termOf(card),
      btnBuy: { show: isOnSale, click: () => buyPrivilege(this, card) },
      price: privilegePriceText(card),
      dot: isOnSale && isForGoods && isItemsEnough(price),
      owned: !isOnSale,
    });
  }
}
