import { getConfigByFilter } from '@/config/lookups/tableRows';
import { numToChn1 } from '@/core/text/chineseNumber';
import { EXlsName, gnet, goodsOf, gui, gutil_char, iconNameOf, isItemsEnough, sprintf_g } from '@/game';
import { ClaimButtonView, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { getItemNameByID, getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { GoodsRowView } from '@/items/kit';
import { UserEvent } from '@/player/userEvents';
import { uiLink } from '@/shell/links/uiLink';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent, ChongZhiProto } from '../../rechargeProto';
import { canBuyVipGift } from '../../rechargeRedPoints';
import type { VipRow } from '../../rechargeRows';
import { RechargeLink } from '../../rechargeTypes';
import { goodsPriceText } from '../../rechargeUtils';
import { vipEmblemOf, vipRowOf } from './vipBar';
import { type VipLine, vipLinesOf } from './vipLines';

/** The VIP page: for each level its privileges, its gift pack and the daily reward of the VIP month card. */
export class PfVIPMain extends TapPage {
  levels!: ETileListView<VipRow>;
  lines!: ETileListView<VipLine>;

  private _curId = 0;

  override init(): void {
    this.on([ChongZhiEvent.CHANGE, UserEvent.USERINFO_CHANGE, BagEvent.BAG_CHANGE], this.refresh);
    this.onTap();
  }

  override onTap(): void {
    this.select(chongZhiMgr.vipLv);
    this.levels.scroll_to(Math.max(0, this._curId - 1));
  }

  private select(level: number): void {
    this._curId = level;
    const lines = vipLinesOf(level);
    this.lines.setRows(lines, (cell, { text, isNew }) => fill(cell, { text, isNew }));
    fill(this, { noLines: !lines.length });
    this.refresh();
  }

  private refresh(): void {
    const { vipLv } = chongZhiMgr;
    const shown = vipRowOf(vipLv)?.previewLevel ?? 0;
    fill(this, { 'crest/figure': { frame: vipEmblemOf(vipLv) }, numeral: numToChn1(vipLv) });
    const levels = getConfigByFilter(EXlsName.VIP_BASE, ({ id }) => id <= shown);
    this.levels.setRows(levels, this.drawLevel, { keepPos: true });
    const row = vipRowOf(this._curId);
    if (row) this.refreshContent(row);
  }

  private drawLevel(cell: TileNode, { id, show }: VipRow): void {
    const prize = show?.[0]?.[0] ?? 0;
    fill(cell, {
      '.': () => id !== this._curId && this.select(id),
      ground: { frame: id === this._curId ? 'ui:row-on' : 'ui:row' },
      icon: { frame: getItemSpriteFrameById(prize) },
      name: getItemNameByID(prize),
      level: sprintf_g('PFVIPMAIN_9', id),
      lock: id > chongZhiMgr.vipLv,
      dot: canBuyVipGift(chongZhiMgr, id),
    });
  }

  private refreshContent(row: VipRow): void {
    const { id, gift, price, originalPrice, vipIntegral } = row;
    const { vipLv, rechargeData } = chongZhiMgr;
    const isBought = !!rechargeData.vip?.receivedIds.includes(id);
    const [formerItem = 0, formerNum = 0] = originalPrice?.[0] ?? [];
    const cost = price?.[0];
    part(this, 'gift/goods', GoodsRowView).show(goodsOf(gift), { received: isBought });
    fill(this, {
      'privileges/title': sprintf_g('PFVIPMAIN_8', id),
      requirement: sprintf_g('PFVIPMAIN_7', vipIntegral),
      'gift/title': sprintf_g('PFVIPMAIN_GIFT', id),
      original: sprintf_g('LYNEWSEVERGIFT_3', iconNameOf(formerItem), formerNum),
      btnBuy: { show: !isBought, dot: canBuyVipGift(chongZhiMgr, id), click: () => this.buy(row) },
      'btnBuy/price': cost?.[1] ? goodsPriceText(cost) : gutil_char('sameless_120'),
      bought: isBought,
    });

    const daily = vipRowOf(Math.max(vipLv, id))?.monthCardReward;
    part(this, 'monthCard/goods', GoodsRowView).show(goodsOf(daily));
    part(this, 'claim', ClaimButtonView).show({
      status: chongZhiMgr.getMonthCardStatus(),
      onClaim: () => this.claimDaily(),
      onGo: () => uiLink.open(RechargeLink.MONTH_CARD),
    });
  }

  private buy({ id, price = [] }: VipRow): void {
    if (chongZhiMgr.vipLv < id) gui.showTips(sprintf_g('PFVIPMAIN_4', id));
    else if (!isItemsEnough(price, true)) gui.tidTip('sameless_121');
    else if (!this.isWaiting) this.waitFor(gnet.request(ChongZhiProto.BUY_VIP_GIFT, { vip: id }));
  }

  private claimDaily(): void {
    if (this.isWaiting) return;
    this.waitFor(gnet.request(ChongZhiProto.GET_VIP_MONTH_CARD_REWARD, { vip: chongZhiMgr.vipLv }));
  }
}
