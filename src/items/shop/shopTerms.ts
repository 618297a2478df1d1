// Prices, limits and conditions of shops. The client and the realm both use them.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopId, EShopItemLimitType, type ShopItemRow, type ShopRecord, type ShopRow } from './shopTypes';

export const shopRowOf = (id: number): ShopRow | undefined => gxls.getter.getByIdAndName(EXlsName.SHOP_GROUP, id);

export const goodRowOf = (id: number): ShopItemRow | undefined => gxls.getter.getByIdAndName(EXlsName.SHOP_ITEMS, id);

/** A good with the player's state in its shop. */
export interface ShopGood {
  row: ShopItemRow;
  bought: number;
  isSoldOut: boolean;
  /** The shop's level is too low. */
  isLocked: boolean;
}

export function shopGoodOf(row: ShopItemRow, { buyItems, level }: Partial<ShopRecord>): ShopGood {
  const bought = buyItems?.find(({ id }) => id === row.id)?.num ?? 0;
  return {
    row,
    bought,
    isSoldOut: !!row.maxNum && bought >= row.maxNum,
    isLocked: !!row.level && !!level && row.level > level,
  };
}

/** The goods on sale, in the server's order. Ids without a row are left out. */
export const goodsOnSale = (shop: Partial<ShopRecord>): ShopGood[] =>
  (shop.items ?? []).flatMap((id) => goodRowOf(id) ?? []).map((row) => shopGoodOf(row, shop));

/** The first purchase condition of a good that the buyer doesn't meet. */
export const unmetLimit = ({ limit }: ShopItemRow, buyer: { vipLv: number; serverDay: number }) =>
  limit?.find(([kind, value]) => (kind === EShopItemLimitType.VIP ? buyer.vipLv : buyer.serverDay) < value);

export const freeRefreshesLeft = (shopId: number, { free = 0 }: Partial<ShopRecord>): number =>
  Math.max(0, (shopRowOf(shopId)?.refreshFree ?? 0) - free);

/** The cost of the next paid refresh; nothing if the shop can't be refreshed. */
export function refreshCostOf(shopId: number, { buy = 0 }: Partial<ShopRecord>): Goods | undefined {
  const { refreshSpend, spendAdd = 0 } = shopRowOf(shopId) ?? {};
  const [base] = refreshSpend ?? [];
  return base && [base[0], base[1] + buy * spendAdd];
}

/** The VIP privilege that adds paid refreshes to a shop. */
const refreshPrivileges: Partial<Record<number, 'hunQiBuy' | 'xiRangBuy'>> = {
  [EShopId.SHOP10]: 'hunQiBuy',
  [EShopId.SHOP14]: 'xiRangBuy',
};

/** Paid refreshes allowed in a cycle; `Infinity` for a shop without a limit. */
export function paidRefreshLimit(shopId: number, vipLv: number): number {
  const privilege = refreshPrivileges[shopId];
  const extra = privilege && gxls.getter.getByIdAndName(EXlsName.VIP_BASE, vipLv)?.[privilege];
  return (shopRowOf(shopId)?.refreshMax ?? Infinity) + (extra ?? 0);
}

/** The shop that a world NPC keeps; 0 if there is none. */
export const shNpcIDTranShopID = (npcId: number): number =>
  Number(gxls.getter.getByIdAndName(EXlsName.CARD_NPC, npcId)?.shopId ?? 0);
