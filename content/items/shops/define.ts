import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopType, ShopIdsInfo, type ShopItemRow, type ShopRow } from '@/items/shop/shopTypes';
import { type AdditionSource, addTo, table, type TableSource, type Written } from '../../table';

/** One good: its number, what a purchase gives, its price before any discount (none if it is free), and further cells. */
export type GoodContent = [number: number, item: Goods, price?: Goods, more?: Partial<ShopItemRow>];

/** A row of SHOP_GROUP. It is in the normal group and has its link of `ShopIdsInfo`, unless it says otherwise. */
export const shop = (row: Omit<Written<ShopRow>, 'type'> & Partial<Written<ShopRow>>): TableSource =>
  table(EXlsName.SHOP_GROUP, [{ type: EShopType.NORMAL, linkId: ShopIdsInfo[row.id]?.linkId, ...row }], {
    linkId: EXlsName.LINK_TABLE,
    moneyBarId: EXlsName.ITEM_MONITOR,
    refreshSpend: EXlsName.GLOBAL_ITEM,
    reward: EXlsName.GLOBAL_ITEM,
  });

/**
 * Puts goods on sale in any shop, and names the shop as a source of their items. `id` turns their numbers into ids.
 * `shared` holds the cells that all of them have, such as the purchase limit.
 */
export function goods(
  shopId: number,
  id: (number: number) => number,
  list: readonly GoodContent[],
  shared: Partial<ShopItemRow> = {},
): (TableSource | AdditionSource)[] {
  const rows = list.map(([number, item, price, more]): ShopItemRow => {
    const row = { id: id(number), shopId, items: [item], ...shared, ...more };
    if (!price) return row;
    return { ...row, originPrice: [price], price: [[price[0], Math.ceil((price[1] * (row.discount ?? 10)) / 10)]] };
  });
  const { linkId, mapId } = ShopIdsInfo[shopId] ?? {};
  // A good that is drawn by weight may not be on sale, so the source screen can't offer it directly. The many FuDi
  // shops are offered only through their goods.
  const sources = rows.map(({ id, items, weight }) => ({
    id: items[0]![0],
    ...(!mapId && { link: [linkId!] }),
    ...(!weight && { shopItemsLink: [[shopId, id]] satisfies [number, number][] }),
  }));
  return [
    table(EXlsName.SHOP_ITEMS, rows, {
      shopId: EXlsName.SHOP_GROUP,
      items: EXlsName.GLOBAL_ITEM,
      price: EXlsName.GLOBAL_ITEM,
    }),
    addTo(EXlsName.GLOBAL_ITEM, linkId ? sources : []),
  ];
}
