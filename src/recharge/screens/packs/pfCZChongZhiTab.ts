import { convertSecondToTime4, gd, gui, gutil_char, isShowActiv, sprintf_g } from '@/game';
import { ActivityHeaderView, type ETapButtonGroup, type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { getItemSpriteFrameById } from '@/items/cells/itemLooks';
import { GiftRowView } from '@/items/kit';
import { chongZhiMgr } from '../../chongZhiMgr';
import { ChongZhiEvent } from '../../rechargeProto';
import { hasFirstChargeReward, hasFreePack } from '../../rechargeRedPoints';
import { DAILY_DISCOUNT, firstPurchaseMultiple, renewalOf } from '../../rechargeRules';
import type { CZItem } from '../../rechargeStore';
import { ELimitTimeType, EShopItemType } from '../../rechargeTypes';
import { priceText } from '../../rechargeUtils';
import { giftOf } from './packRow';

/** The sub-tabs. Those with a `period` list limited packs; the others show currency packs in a grid. */
const TABS: readonly { type: EShopItemType; period?: ELimitTimeType; art: string }[] = [
  { type: EShopItemType.WEEKLY, period: ELimitTimeType.WEEK, art: 'czWeekly' },
  { type: EShopItemType.MONTHLY, period: ELimitTimeType.MONTH, art: 'czMoon' },
  { type: EShopItemType.XIAN_YU, art: 'czPack4' },
  { type: EShopItemType.DAILY, period: ELimitTimeType.DAY, art: 'czDaily' },
  { type: EShopItemType.XIAN_WANG_YU, art: 'czVoucher' },
];
const VOUCHER_TAB = 4;
const PACK_PICTURES = 7;

/** The recharge tab: currency packs, and gift packs that renew daily, weekly or monthly. */
export class PfCZChongZhiTab extends TapPage<{ idx?: number }> {
  tabs!: ETapButtonGroup;
  list!: ETileListView<CZItem>;
  grid!: ETileListView<CZItem>;

  private _tab = TABS[VOUCHER_TAB]!;

  override init({ idx = VOUCHER_TAB }: { idx?: number }): void {
    this.on(ChongZhiEvent.CHANGE, () => this.refresh(true));
    fill(this, { btnFirstCharge: () => gui.openLayer('lyCZFirst') });
    this.tabs.setTabs(gutil_char<string[]>('LYCZMAIN_TABS'), (index) => this.showTab(index), idx);
  }

  override onTap(data?: { idx?: number }): void {
    if (data?.idx !== undefined && TABS[data.idx]) this.tabs.onSelect(data.idx);
  }

  private showTab(index: number): void {
    const { type, period, art } = (this._tab = TABS[index]!);
    part(this, 'header', ActivityHeaderView).show({
      title: gutil_char<string[]>('LYCZMAIN_TITLES')[index],
      text: gutil_char<string[]>('LYCZMAIN_TEXTS')[index],
    });
    fill(this, {
      'header/hero/emblem/figure': { frame: `sprite/emblem/${art}` },
      list: !!period,
      grid: !period,
      vipBar: type === EShopItemType.XIAN_YU,
      voucherTip: type === EShopItemType.XIAN_WANG_YU,
      'voucherTip/tip': isShowActiv('pfChongZhiTabTip'),
    });
    this.refresh(false);
  }

  private refresh(keepPos: boolean): void {
    const { type, period } = this._tab;
    const items = chongZhiMgr.getCZItemOnType(type);
    if (period) this.list.setRows(items, (cell, item) => part(cell, '.', GiftRowView).show(giftOf(item)), { keepPos });
    else this.grid.setRows(items, (cell, item) => this.drawPack(cell, item, item === items.at(-1)), { keepPos });
    this.tabs.foreach((_, index) => this.tabs.setDot(index, hasFreePack(chongZhiMgr, TABS[index]!.type)));
    fill(this, { btnFirstCharge: { dot: hasFirstChargeReward(chongZhiMgr) } });

    // Weeks and months count to their last second, a day to midnight.
    const endTs = period && renewalOf(period, gd.sysTs) - (period === ELimitTimeType.DAY ? 0 : 1000);
    const template = gutil_char('LYCZMAIN_21');
    part(this, 'header', ActivityHeaderView).show({ endTs, template, format: convertSecondToTime4, ended: '' });
  }

  private drawPack(cell: TileNode, item: CZItem, isLast: boolean): void {
    const { id, pay, icon = 1, reward, curNum } = item;
    const [currency = 0, num = 0] = reward[0] ?? [];
    const picture = icon >= 1 && icon <= PACK_PICTURES ? icon : 1;
    const multiple = firstPurchaseMultiple(item, chongZhiMgr.rechargeData.gift);
    fill(cell, {
      '.': () => chongZhiMgr.chong(pay, id),
      picture: { frame: `sprite/emblem/czPack${picture}` },
      coin: { frame: getItemSpriteFrameById(currency) },
      num,
      price: priceText(chongZhiMgr.getPrice(pay)),
      first: { show: multiple > 1, text: sprintf_g('LYCZMAIN_FIRST', multiple) },
      '7disIcon': id === DAILY_DISCOUNT.id && !curNum,
      motes: isLast,
    });
    part(cell, 'glow').opacity = 70 + 25 * picture;
  }
}
