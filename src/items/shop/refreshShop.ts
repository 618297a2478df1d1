import { getNumById, gui, iconNameOf, sprintf_g } from '@/game';
import { gotoItemSource } from '../cells/showItemDetail';
import { shangHuiMgr } from './shangHuiMgr';
import { freeRefreshesLeft, refreshCostOf } from './shopTerms';

interface RefreshPrompts {
  /** The "don't ask again" key of the question about the cost. */
  noTipKey: string;
  /** Something that the player would lose, which is asked about even for a free refresh. */
  warning?: { text: string; noTipKey: string };
  /** Leads to the currency's sources before the question, and not after it, if the player is short. */
  checksFirst?: boolean;
  send(): void;
}

/** Handles a tap on a shop's refresh button: free while it can be, else after a question about the cost. */
export function askToRefresh(shopId: number, { noTipKey, warning, checksFirst, send }: RefreshPrompts): void {
  const shop = shangHuiMgr.getShop(shopId);
  const cost = refreshCostOf(shopId, shop);
  if (!shop.id || !cost) return;

  if (freeRefreshesLeft(shopId, shop)) return warning ? gui.confirm(warning.text, send, warning.noTipKey) : send();
  if ((shop.buy ?? 0) >= shangHuiMgr.getShopBuyMaxNum(shopId)) return gui.tidTip('LYSHANGHUISELECT_6');
  const [id, num] = cost;
  const isShort = getNumById(id) < num;
  const proceed = isShort ? () => gotoItemSource({ id }) : send;
  if (isShort && checksFirst) return proceed();
  const icon = iconNameOf(id);
  const question = sprintf_g('LYSHANGHUISELECT_7', `'${icon}'`, num);
  gui.confirm(warning ? `${question}\n${warning.text}` : question, proceed, noTipKey);
}
