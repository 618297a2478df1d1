/*
 * Prices and buys a privilege card whose `price` is either a pay id or a list of goods. A pay id
 * goes to the recharge manager, goods to a request of their own.
 */
import { gnet, gui, isItemsEnough } from '@/game';
import type { UIBase } from '@/ui';
import { chongZhiMgr } from './chongZhiMgr';
import { ChongZhiProto } from './rechargeProto';
import type { PrivilegeRow } from './rechargeRows';
import { goodsPriceText, priceText } from './rechargeUtils';

/** The price of a privilege card in money or goods, as rich text. */
export const privilegePriceText = ({ price }: PrivilegeRow): string =>
  Array.isArray(price) ? goodsPriceText(price[0]!) : priceText(chongZhiMgr.getPrice(price));

export function buyPrivilege(screen: UIBase, { id, price }: PrivilegeRow): void {
  // Goods are checked before the request, and a screen that still waits for a reply sends no
  // second one.
  if (!Array.isArray(price)) chongZhiMgr.chong(price, id);
  else if (!isItemsEnough(price, true)) gui.tidTip('PFPRIVILEGEMAIN_4');
  else if (!screen.isWaiting) screen.waitFor(gnet.request(ChongZhiProto.GET_BUY_PRIVILEGE, { id }));
}
