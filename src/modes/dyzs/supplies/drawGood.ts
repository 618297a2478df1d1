import { convertNum, getNumById, gui, priceArgsOf, sprintf_g } from '@/game';
import type { TileNode } from '@/ui';
import { gotoItemSource } from '@/items/cells/showItemDetail';
import { drawShopCell } from '@/items/kit';
import { goodRowOf } from '@/items/shop/shopTerms';
import type { MerchantGood } from '../dyzsTypes';

/** Draws a good of a merchant or the shop on a `ShopCell`. `buy` runs once the player can pay and has confirmed. */
export function drawGood(cell: TileNode, { id, num }: MerchantGood, buy: () => void): void {
  const row = goodRowOf(id);
  if (!row) return console.error(`please check shopItems ID: ${id}`);
  const [priceId, price] = row.price?.[0] ?? [0, 0];
  const onTap = () => {
    if (num <= 0) return gui.tidTip('LYSHANGHUISELECT_13');
    if (getNumById(priceId) < price) return gotoItemSource({ id: priceId });
    const content = sprintf_g('LYDYZSSPECIALSHOP_0', `'${priceArgsOf(row.price ?? [])[0]}'`, convertNum(price));
    gui.confirm(content, buy, 'LYDYZSSPECIALMERCHANT');
  };
  const note = num > 0 ? sprintf_g('sameless_191', num) : '';
  drawShopCell(cell, { row, bought: 0, isSoldOut: num <= 0, isLocked: false }, onTap, note);
}
