import { EShopRefreshType, EShopType, FU_DI_SHOPS } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods, shop } from './define';

const id = idsOf('items');
const SPIRIT_ENERGY = 204;

/** The wares of each shop level, by number. */
const levels: Record<number, [item: number, num: number, price: number]>[] = [
  { 1: [3101, 10, 60], 2: [3104, 10, 80], 3: [1001, 2, 90], 4: [3001, 200, 150], 5: [3106, 5, 120], 6: [1201, 3, 100] },
  { 1: [3102, 10, 400], 2: [1002, 1, 480], 3: [3002, 5, 520], 4: [1301, 2, 440], 5: [1101, 1, 800], 6: [1201, 10, 600] },
  { 1: [3103, 5, 1200], 2: [3105, 5, 1200], 3: [1003, 1, 1800], 4: [3003, 5, 2000], 5: [1302, 1, 1500], 6: [1102, 1, 4500] },
]; // prettier-ignore

/** The numbers of the three wares that a store sells of each level, in the order of `FU_DI_SHOPS`. */
const shelves = [[1, 2, 3], [2, 3, 4], [3, 4, 5], [4, 5, 6], [5, 6, 1], [6, 1, 2], [1, 2, 3], [2, 3, 4], [3, 4, 5]]; // prettier-ignore

/** What every store of the highest level sells in quantity, so that no energy is left over. */
const staple: GoodContent = [9, [201, 100_000], [SPIRIT_ENERGY, 10_000], { level: 3, maxNum: 20 }];

/** The goods are numbered within their shop: three for each level, and the staple. */
const waresOf = (store: number): GoodContent[] => [
  ...levels.flatMap((wares, index) =>
    shelves[store]!.map((number, place): GoodContent => {
      const [item, num, price] = wares[number]!;
      return [3 * index + place, [item, num], [SPIRIT_ENERGY, price], { level: index + 1 }];
    }),
  ),
  staple,
];

/** The world adds each shop's `buildingId` with `addTo`. */
export default FU_DI_SHOPS.flatMap(({ shopId, moneyBarId }, store) => [
  shop({ id: shopId, type: EShopType.DONG_TIAN, refreshType: EShopRefreshType.WEEK, moneyBarId }),
  ...goods(shopId, (number) => id(100 * shopId + number), waresOf(store), {
    refreshType: EShopRefreshType.WEEK,
    maxNum: 5,
  }),
]);
