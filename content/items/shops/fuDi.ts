import { EShopRefreshType, EShopType, FU_DI_SHOPS } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods, shop } from './define';

const id = idsOf('items');
const SPIRIT_ENERGY = 204;

/** Wares as [item, number, price], by shop level. Each store sells three of each level. */
const tiers: [item: number, num: number, price: number][][] = [
  [[3101, 10, 60], [3104, 10, 80], [1001, 2, 90], [3001, 200, 150], [3106, 5, 120], [1201, 3, 100]],
  [[3102, 10, 400], [1002, 1, 480], [3002, 5, 520], [1301, 2, 440], [1101, 1, 800], [1201, 10, 600]],
  [[3103, 5, 1200], [3105, 5, 1200], [1003, 1, 1800], [3003, 5, 2000], [1302, 1, 1500], [1102, 1, 4500]],
]; // prettier-ignore

/** What every store of the highest level sells in quantity, so that no energy is left over. */
const staple: GoodContent = [9, [201, 100_000], [SPIRIT_ENERGY, 10_000], { level: 3, maxNum: 20 }];

/** The goods are numbered within their shop: three for each level, and the staple. */
const waresOf = (store: number): GoodContent[] => [
  ...tiers.flatMap((tier, index) =>
    [0, 1, 2].map((step): GoodContent => {
      const [item, num, price] = tier[(store + step) % tier.length]!;
      return [3 * index + step, [item, num], [SPIRIT_ENERGY, price], { level: index + 1 }];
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
