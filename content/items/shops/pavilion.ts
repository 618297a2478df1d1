import type { Goods } from '@/config/tables';
import { EShopId } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods, shop } from './define';

const id = idsOf('items');
const [STONES, JADE] = [201, 202];

type Ware = [number: number, item: Goods, price: Goods];

/** Each ware comes at full price, and more rarely at two discounts. */
const withDiscounts = (wares: readonly Ware[]): GoodContent[] =>
  wares.flatMap(([number, item, price]): GoodContent[] => [
    [3 * number, item, price, { weight: 6 }],
    [3 * number + 1, item, price, { weight: 3, discount: 8 }],
    [3 * number + 2, item, price, { weight: 1, discount: 5 }],
  ]);

/** Wares are numbered within their shop. The gear system adds its weapons, tools and soils to the last three shops. */
const wares: [shop: EShopId, wares: Ware[]][] = [
  [EShopId.SHOP6, [
    [0, [1101, 1], [JADE, 60]], [1, [1102, 1], [JADE, 220]], [2, [1002, 2], [STONES, 8000]], [3, [1003, 1], [JADE, 80]],
    [4, [3001, 500], [STONES, 9000]], [5, [3002, 10], [JADE, 50]], [6, [3003, 5], [JADE, 80]], [7, [1301, 2], [STONES, 6000]],
    [8, [1302, 1], [JADE, 60]], [9, [3105, 3], [STONES, 5000]], [10, [1201, 10], [JADE, 45]], [11, [3106, 10], [STONES, 4500]],
  ]],
  [EShopId.SHOP10, [[0, [215, 500], [JADE, 60]], [1, [3101, 20], [STONES, 1800]], [2, [3102, 10], [STONES, 3600]], [3, [3103, 5], [JADE, 45]]]],
  [EShopId.SHOP13, [[0, [3102, 20], [JADE, 40]], [1, [3103, 10], [JADE, 85]], [2, [3106, 20], [STONES, 8500]], [3, [1302, 2], [JADE, 110]]]],
  [EShopId.SHOP14, [[0, [204, 1000], [JADE, 50]], [1, [3104, 30], [STONES, 4000]], [2, [3105, 10], [JADE, 85]], [3, [1301, 5], [JADE, 85]]]],
]; // prettier-ignore

export default wares.flatMap(([shopId, list]) => [
  shop({
    id: shopId,
    slots: 9,
    refreshFree: 3,
    freeSeconds: 7200,
    refreshMax: 5,
    refreshSpend: [[JADE, 20]],
    spendAdd: 10,
    moneyBarId: 1,
  }),
  ...goods(shopId, (number) => id(100 * shopId + number), withDiscounts(list), { maxNum: 1 }),
]);
