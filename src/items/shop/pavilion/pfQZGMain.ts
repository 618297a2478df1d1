import { convertNum, convertSecondToTime4, gd, gui, gutil_char } from '@/game';
import { type ETileListView, fill, type Label, type Node, part, TapPage, type TileNode } from '@/ui';
import { input } from '@/engine/input/input';
import { AccountEvent } from '@/startup/account/accountEvents';
import { getItemQualityByID, getItemSpriteFrameById } from '../../cells/itemLooks';
import { drawShopCell } from '../../kit';
import { offerGood } from '../buy/offerGood';
import { openBuyDialog } from '../buy/purchaseKinds';
import { askToRefresh } from '../refreshShop';
import { shangHuiMgr } from '../shangHuiMgr';
import { freeRefreshesLeft, goodsOnSale, refreshCostOf, type ShopGood, shopRowOf } from '../shopTerms';
import { EShopId, ShangHuiEvent } from '../shopTypes';
import { teamGearIn } from './teamGear';

const SHOPS = [EShopId.SHOP6, EShopId.SHOP10, EShopId.SHOP13, EShopId.SHOP14];
/** The pause between two requests for the free refreshes. */
const RETRY_MS = 5000;

const itemOf = ({ row }: ShopGood) => row.items[0]?.[0] ?? 0;
const qualityOf = (good: ShopGood) => getItemQualityByID(itemOf(good));

/** One shop of the house of rarities: its goods, best first, and the button that rerolls them. */
export class PfQZGMain extends TapPage {
  grid!: ETileListView<ShopGood>;
  lbTime!: Label;

  private _shopId = EShopId.SHOP6;
  private items: ShopGood[] = [];
  private _teamGear: number[] = [];
  private _reqTs = 0;

  override init(entry: unknown, index = 0): void {
    this.on([ShangHuiEvent.BUY, ShangHuiEvent.REFRESH_AUTO, AccountEvent.LOGIN], () => this.loadItems(true));
    this.on(ShangHuiEvent.REFRESH_FREE, this.updateSpend);
    this.on(ShangHuiEvent.REFRESH, () => {
      this.loadItems(false);
      gui.tidTip('LYSHANGHUISELECT_11');
    });
    fill(this, { btnFresh: () => this.reroll() });
    this.onTap(entry, index);
  }

  override onTap(_entry: unknown, index: number): void {
    this._shopId = SHOPS[index] ?? EShopId.SHOP6;
    this.loadItems(false);
  }

  override update(): void {
    const { free, freeEndTs = 0 } = shangHuiMgr.getShop(this._shopId);
    const left = Math.max(0, freeEndTs - gd.sysTs);
    this.lbTime.text = convertSecondToTime4(Math.ceil(left / 1000));
    this.lbTime.node.parent!.active = !!free;
    if (!free || left || gd.sysTs <= this._reqTs) return;
    this._reqTs = gd.sysTs + RETRY_MS;
    shangHuiMgr.refreshFree(this._shopId);
  }

  private loadItems(keepPos: boolean): void {
    this._teamGear = teamGearIn(this._shopId);
    this.items = goodsOnSale(shangHuiMgr.getShop(this._shopId)).sort((a, b) => qualityOf(b) - qualityOf(a));
    const [best, ...others] = this.items;
    fill(this, { best: !!best });
    if (best) this.drawGood(part(this, 'best'), best);
    this.grid.setRows(others, this.drawGood, { keepPos });
    this.updateSpend();
  }

  private isForTeam(good: ShopGood): boolean {
    return !good.isSoldOut && this._teamGear.includes(itemOf(good));
  }

  private drawGood(cell: Node | TileNode, good: ShopGood): void {
    const { _shopId: shopId } = this;
    const { id, discount, originPrice } = good.row;
    const before = discount && !good.isSoldOut ? originPrice?.[0]?.[1] : undefined;
    drawShopCell(cell, good, () => offerGood(good, () => openBuyDialog(shopId, id)), '');
    fill(cell, {
      lbSrcPrice: { show: !!before, text: gutil_char('LYQZGMAIN_3') + convertNum(before ?? 0) },
      inWork: shopId === EShopId.SHOP10 && this.isForTeam(good),
      inNeed: shopId === EShopId.SHOP13 && this.isForTeam(good),
    });
    part(cell, 'line').width = part(cell, 'lbSrcPrice').width;
  }

  private updateSpend(): void {
    const { _shopId: shopId } = this;
    const shop = shangHuiMgr.getShop(shopId);
    const left = freeRefreshesLeft(shopId, shop);
    const [id, num] = refreshCostOf(shopId, shop) ?? [0, 0];
    fill(this, {
      lbRefresh: { tid: left ? 'sameless_186' : 'sameless_56' },
      lbFresh: { show: left > 0, text: `${left}/${shopRowOf(shopId)?.refreshFree}` },
      spendIcon: { show: !left, frame: getItemSpriteFrameById(id) },
      lbSpendNum: { show: !left, text: num },
      lbCount: `${gutil_char('LYQZGMAIN_7')}${shop.buy ?? 0}/${shangHuiMgr.getShopBuyMaxNum(shopId)}`,
    });
  }

  private reroll(): void {
    const { _shopId: shopId } = this;
    if (this.isWaiting) return;
    const losesWeapon = shopId === EShopId.SHOP10 && this.items.some((good) => this.isForTeam(good));
    askToRefresh(shopId, {
      noTipKey: 'pfQZGMain',
      checksFirst: true,
      warning: losesWeapon ? { text: gutil_char('LYQZGMAIN_9'), noTipKey: 'pfQZGMainShowTipHunQi' } : undefined,
      send: () => this.waitFor(shangHuiMgr.refresh({ shopId }), () => input.cover()),
    });
  }
}
