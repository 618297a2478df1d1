import { EXlsName, gxls } from '@/game';
import { uiLink } from '@/shell/links/uiLink';
import { bagMgr } from '../bag/bagMgr';
import { shangHuiMgr } from '../shop/shangHuiMgr';
import { goodRowOf, type ShopGood, shopGoodOf } from '../shop/shopTerms';
import { ShopIdsInfo } from '../shop/shopTypes';

/** An item in the bag that yields the wanted one, or with `shopId` a good that sells it. */
export interface StripEntry {
  id: number;
  shopId?: number;
}

export function goodOf({ id, shopId }: StripEntry): ShopGood | undefined {
  const row = shopId ? goodRowOf(id) : undefined;
  return row && shopGoodOf(row, shangHuiMgr.getShop(shopId!));
}

function isOffered(entry: Required<StripEntry>): boolean {
  const shop = ShopIdsInfo[entry.shopId];
  const good = goodOf(entry);
  if (!good) console.warn(`please check ${EXlsName.SHOP_ITEMS}`, entry);
  return !!shop && !!good && uiLink.check(shop.linkId) && !(shop.mapId && good.isLocked);
}

/** Drops used-up items, and puts the others first, then the goods on sale, then the sold-out ones. */
export function tidyStrip(entries: readonly StripEntry[]): StripEntry[] {
  const rankOf = (entry: StripEntry) => (entry.shopId ? 1 + Number(goodOf(entry)?.isSoldOut) : 0);
  return entries
    .filter(({ id, shopId }) => shopId || bagMgr.getItemNumById(id) > 0)
    .sort((a, b) => rankOf(a) - rankOf(b) || a.id - b.id);
}

/** Lists the items and shop goods that give the player an item at once. */
export function stripOf(itemId: number): StripEntry[] {
  const { itemsLink = [], shopItemsLink = [] } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, itemId) ?? {};
  const goods = shopItemsLink.map(([shopId, id]) => ({ id, shopId })).filter(isOffered);
  return tidyStrip([...itemsLink.map((id) => ({ id })), ...goods]);
}
