/*
 * Lists what the trader has on sale and opens the buying dialog for a good that is tapped. A
 * purchase, a change in the bag, new activity data or a tap on the page leads to the same refresh,
 * which reads the shop again and redraws the list.
 */
import { gui, hasEnoughSpends } from '@/game';
import { type ETileListView, fill, part, TapPage, type TileNode } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { BagEvent } from '@/items/bag/bagData';
import { drawShopCell } from '@/items/kit';
import { openBuyDialog } from '@/items/shop/buy/purchaseKinds';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { goodsOnSale, type ShopGood } from '@/items/shop/shopTerms';
import { ShangHuiEvent } from '@/items/shop/shopTypes';
import { DanXueXunBaoMgr } from '../danXueXunBaoMgr';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

/** The best goods are listed first. */
const HIGHLIGHTS = 4;

/** The trader who takes amber. His goods change with each hunt. */
export class PfDXXBPropShop extends TapPage<StyleParams> {
  list!: ETileListView<ShopGood>;

  override init(params: StyleParams): void {
    endWithRows(this.list);
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on([ShangHuiEvent.BUY, BagEvent.BAG_CHANGE, NormalActivityEvent.DATA], () => this.refresh());
    this.refresh(false);
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(keepPos = true): void {
    const goods = goodsOnSale(shangHuiMgr.getShop(DanXueXunBaoMgr.shopId));
    // drawGood is handed over without being bound, so it must not use this.
    this.list.setRows(goods, this.drawGood, { keepPos });
  }

  private drawGood(cell: TileNode, good: ShopGood, index: number): void {
    const { row, isSoldOut } = good;
    drawShopCell(cell, good, () => (isSoldOut ? gui.tidTip('PFDXXBPROPSHOP_1') : openBuyDialog(row.shopId, row.id)));
    // The highlight goes by the place in the list, indexes 0 to 3, and a sold-out good there loses
    // it. A good without a price is checked against an empty list of costs.
    fill(cell, {
      highlight: index < HIGHLIGHTS && !isSoldOut,
      dot: DanXueXunBaoMgr.isNewToTrade && !isSoldOut && hasEnoughSpends(row.price ?? [], false),
    });
  }
}
