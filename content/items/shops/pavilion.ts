import type { Goods } from '@/config/tables';
import { EShopId } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods, shop } from './define';

const id = idsOf('items');
const [STONES, JADE] = [201, 202];

/** Each ware comes at full price, and more rarely at two discounts. */
const withDiscounts = (wares: readonly [item: Goods, price: Goods][]): GoodContent[] =>
  wares.flatMap(([item, price]): GoodContent[] => [
    [item, price, { weight: 6 }],
    [item, price, { weight: 3, discount: 8 }],
    [item, price, { weight: 1, discount: 5 }],
  ]);

/** The gear system adds its weapons, tools and soils to the last three shops. */
const wares: [shop: EShopId, wares: [item: Goods, price: Goods][]][] = [
  [EShopId.SHOP6, [
    [[1101, 1], [JADE, 60]], [[1102, 1], [JADE, 220]], [[1002, 2], [STONES, 8000]], [[1003, 1], [JADE, 80]],
    [[3001, 500], [STONES, 9000]], [[3002, 10], [JADE, 50]], [[3003, 5], [JADE, 80]], [[1301, 2], [STONES, 6000]],
    [[1302, 1], [JADE, 60]], [[3105, 3], [STONES, 5000]], [[1201, 10], [JADE, 45]], [[3106, 10], [STONES, 4500]],
  ]],
  [EShopId.SHOP10, [[[215, 500], [JADE, 60]], [[3101, 20], [STONES, 1800]], [[3102, 10], [STONES, 3600]], [[3103, 5], [JADE, 45]]]],
  [EShopId.SHOP13, [[[3102, 20], [JADE, 40]], [[3103, 10], [JADE, 85]], [[3106, 20], [STONES, 8500]], [[1302, 2], [JADE, 110]]]],
  [EShopId.SHOP14, [[[204, 1000], [JADE, 50]], [[3104, 30], [STONES, 4000]], [[3105, 10], [JADE, 85]], [[1301, 5], [JADE, 85]]]],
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
  ...goods(shopId, id(100 * shopId), withDiscounts(list), { maxNum: 1 }),
]);
