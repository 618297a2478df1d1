import { colorStr, gutil_char } from '@/game';
import type { TileNode } from '@/ui';
import { AccountEvent } from '@/startup/account/accountEvents';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { ETileListView, full, Grid, ink, type Place, ref, ScrollArrows, ScrollArrowsView } from '@/ui/kit';
import { needsSubscription, offerGood } from '../shop/buy/offerGood';
import { openBuyDialog } from '../shop/buy/purchaseKinds';
import { shangHuiMgr } from '../shop/shangHuiMgr';
import { goodsOnSale, type ShopGood } from '../shop/shopTerms';
import { ShangHuiEvent, type ShopRecord } from '../shop/shopTypes';
import { drawShopCell, ShopCell } from './shopCell';

/** For a shop whose state another manager keeps, such as that of a template activity. */
export interface OwnShop {
  record(): Partial<ShopRecord>;
  /** Called when the player has tapped a good that can be bought. It usually opens "lyShangHuiSelect". */
  onBuy(goodId: number): void;
}

/** Shows a shop's goods and sells them. It follows purchases and refreshes of the shop manager by itself. */
export class ShopGridView extends UIComponentBase {
  list!: ETileListView<ShopGood>;
  arrows: ScrollArrowsView | null = null;

  private _shop: OwnShop | null = null;

  override onLoad(): void {
    endWithRows(this.list);
    this.on([ShangHuiEvent.BUY, AccountEvent.LOGIN], () => this.redraw());
    this.on([ShangHuiEvent.REFRESH, ShangHuiEvent.REFRESH_AUTO], () => this.redraw(false));
  }

  show(shop: number | OwnShop): void {
    this._shop =
      typeof shop === 'number'
        ? { record: () => shangHuiMgr.getShop(shop), onBuy: (id) => openBuyDialog(shop, id) }
        : shop;
    this.redraw(false);
  }

  redraw(keepPos = true): void {
    const shop = this._shop;
    if (!shop) return;
    const goods = goodsOnSale(shop.record()).sort((a, b) => (a.row.refreshType ?? 0) - (b.row.refreshType ?? 0));
    const draw = (cell: TileNode, good: ShopGood) => {
      const note = needsSubscription(good.row.shopId) ? colorStr(gutil_char('SHOP_SUBSCRIBERS'), ink.gold) : undefined;
      drawShopCell(cell, good, () => offerGood(good, () => shop.onBuy(good.row.id)), note);
    };
    this.list.setRows(goods, draw, { keepPos });
    this.arrows?.follow(this.list.node);
  }
}

/**
 * The goods of any shop, three in a row at a width of 648 or more. Call `ShopGridView.show` with the shop's id. With
 * `arrows`, a long shop shows where it goes on.
 */
export const ShopGrid = ({ arrows = false, ...place }: Place & { arrows?: boolean }) => (
  <node name="shop" {...place}>
    <ShopGridView list={ref('./grid', ETileListView)} arrows={arrows ? ref('./arrows', ScrollArrowsView) : null} />
    <Grid {...full} gap={12} empty="SHOP_EMPTY">
      <ShopCell />
    </Grid>
    {arrows && <ScrollArrows />}
  </node>
);
