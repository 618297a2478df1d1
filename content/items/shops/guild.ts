import { CAMPTYPE } from '@/cards/cardTypes';
import { EShopId, EShopItemLimitType, EShopRefreshType } from '@/items/shop/shopTypes';
import { cards, fragmentOf } from '../../cards/cards';
import { idsOf } from '../../ids';
import { type GoodContent, goods, shop } from './define';
import { moneyBars } from './links';

const id = idsOf('items');
const { DAY, WEEK, MONTH, ITEM } = EShopRefreshType;
const [STONES, JADE, FRIENDSHIP, SOULS, PINE_NUT, IRON, HERB] = [201, 202, 207, 208, 3040, 3101, 3104];

export const generalStore = [
  shop({ id: EShopId.SHOP1, refreshType: ITEM, moneyBarId: 1, reward: [[STONES, 2000], [3001, 50]] }),
  ...goods(EShopId.SHOP1, id, [
    [100, [1101, 1], [JADE, 60], { discount: 5, mustBuy: 1, maxNum: 3 }],
    [101, [3001, 200], [STONES, 4000]],
    [102, [3002, 5], [STONES, 6000], { maxNum: 5 }],
    [103, [1001, 1], [STONES, 800], { discount: 8 }],
    [104, [3101, 10], [STONES, 1000]],
    [105, [3104, 10], [STONES, 1500]],
    [106, [1301, 1], [JADE, 20]],
    [107, [1201, 5], [JADE, 25]],
    [108, [3106, 5], [STONES, 2500], { refreshType: WEEK }],
    [109, [3102, 5], [STONES, 2000], { refreshType: WEEK }],
    [110, [1202, 1], [JADE, 200], { refreshType: MONTH, maxNum: 1 }],
    [111, [3003, 5], [STONES, 80_000], { maxNum: 30 }],
    // Late card levels take more cores than the days bring, and leave stones over.
    [112, [3001, 5000], [STONES, 400_000]],
  ], { refreshType: DAY, maxNum: 10 }),
]; // prettier-ignore

export const patrons = [
  shop({ id: EShopId.SHOP31, linkId: 3171, refreshType: DAY, moneyBarId: 1 }),
  ...goods(EShopId.SHOP31, id, [
    [3100, [1102, 1], [JADE, 220]],
    [3101, [3003, 10], [JADE, 160]],
    [3102, [1003, 1], [JADE, 80]],
    [3103, [1302, 2], [JADE, 120]],
    [3104, [3002, 20], [JADE, 100]],
    [3105, [3001, 5000], [JADE, 80]],
  ], { refreshType: DAY, maxNum: 1, discount: 5 }),
]; // prettier-ignore

/** The numbers of the goods that sell fragments, by card. A card that isn't listed has the number of its fragment. */
const fragmentGoods: Record<number, number> = {
  1101: 210, 1201: 211, 1301: 212, 1401: 213, 2101: 214, 2201: 215, 2301: 216, 2401: 217, 1202: 218, 1302: 219, 2102: 220, 2202: 221,
  3101: 1800, 3201: 1801, 3301: 1802, 3401: 1803, 3202: 1804, 3402: 1805, 5101: 1900, 5201: 1901, 5301: 1902, 5401: 1903, 5202: 1904, 5302: 1905,
  4101: 2000, 4201: 2001, 4301: 2002, 4401: 2003, 4202: 2004, 4402: 2005, 6101: 2100, 6201: 2101, 6301: 2102, 6401: 2103, 6202: 2104, 6402: 2105,
}; // prettier-ignore

const fragments = (camps: readonly number[]): GoodContent[] =>
  cards
    .filter(({ camp }) => camps.includes(camp))
    .map((card) => [
      fragmentGoods[card.id] ?? fragmentOf(card.id),
      [fragmentOf(card.id), 10],
      [SOULS, 40 * card.quality ** 2],
    ]);

export const soulShop = [
  shop({
    id: EShopId.SHOP2,
    refreshType: DAY,
    slots: 9,
    refreshFree: 1,
    refreshMax: 5,
    refreshSpend: [[JADE, 20]],
    spendAdd: 10,
    moneyBarId: moneyBars.soul,
  }),
  ...goods(EShopId.SHOP2, id, [[200, [3003, 5], [SOULS, 120]], [201, [3004, 1], [SOULS, 200]], [202, [3005, 1], [SOULS, 300]]], { weight: 4, maxNum: 2 }),
  ...goods(EShopId.SHOP2, id, [[205, [52003, 1], [SOULS, 400]], [206, [52005, 1], [SOULS, 1000]]], { weight: 3, maxNum: 1 }),
  ...goods(EShopId.SHOP2, id, fragments([CAMPTYPE.YIN, CAMPTYPE.YANG]), { weight: 2, maxNum: 3 }),
]; // prettier-ignore

export const treasury = [
  shop({ id: EShopId.SHOP11, refreshType: WEEK, moneyBarId: 1, reward: [[JADE, 10]] }),
  ...goods(EShopId.SHOP11, id, [
    [1100, [1102, 1], [JADE, 220], { discount: 8, mustBuy: 1 }],
    [1101, [3003, 5], [JADE, 80], { maxNum: 20 }],
    [1102, [1302, 1], [JADE, 60]],
    [1103, [3103, 5], [JADE, 50]],
    [1104, [3105, 5], [JADE, 50]],
    [1105, [3004, 1], [JADE, 150], { maxNum: 3 }],
    [1106, [3005, 1], [JADE, 200], { maxNum: 3, limit: [[EShopItemLimitType.SERVER_DAY, 3]] }],
    [1107, [1303, 1], [JADE, 400], { maxNum: 2 }],
    [1108, [1304, 1], [JADE, 300], { maxNum: 3 }],
    [1109, [1004, 1], [JADE, 360], { maxNum: 2, discount: 7, limit: [[EShopItemLimitType.VIP, 5]] }],
    // For what strengthening, alchemy and the squirrels leave over.
    [1110, [1101, 1], [IRON, 200], { maxNum: 30 }],
    [1111, [3001, 2000], [HERB, 100], { maxNum: 20 }],
    [1112, [3003, 10], [PINE_NUT, 50]],
  ], { refreshType: WEEK, maxNum: 10 }),
]; // prettier-ignore

export const campShops = [CAMPTYPE.FENG, CAMPTYPE.SHUI, CAMPTYPE.HUO, CAMPTYPE.DI].flatMap((camp, index) => {
  const shopId = EShopId.SHOP18 + index;
  return [
    shop({ id: shopId, refreshType: WEEK, moneyBarId: moneyBars.soul }),
    ...goods(shopId, id, fragments([camp]), { refreshType: WEEK, maxNum: 6 }),
  ];
});

export const friendshipShop = [
  shop({ id: EShopId.SHOP4, refreshType: ITEM, moneyBarId: moneyBars.friendship }),
  ...goods(EShopId.SHOP4, id, [
    [400, [1103, 1], [FRIENDSHIP, 10], { maxNum: 10 }],
    [401, [STONES, 5000], [FRIENDSHIP, 10]],
    [402, [3001, 200], [FRIENDSHIP, 10]],
    [403, [1002, 1], [FRIENDSHIP, 20]],
    [404, [1301, 1], [FRIENDSHIP, 15]],
    [405, [1101, 1], [FRIENDSHIP, 60], { refreshType: WEEK }],
  ], { refreshType: DAY, maxNum: 3 }),
]; // prettier-ignore
