import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';

/** The most that one request may buy. */
export const MOST_AT_ONCE = 9999;

/** The price of one purchase, by how many were bought before it. */
export type PriceList = (bought: number) => readonly Goods[];

/** The first purchase costs `first`, and each one after it `increase` more. */
export const risingPrices =
  (first: readonly Goods[], increase: readonly Goods[]): PriceList =>
  (bought) =>
    gxls.getter.addXlsGoods(first, bought ? gxls.getter.arrayMultiplyByTimes(increase, bought) : []);

/** Prices from steps of [last purchase, item id, number]; the last step has no end. */
export const steppedPrices =
  (steps: readonly (readonly [last: number, id: number, num: number])[]): PriceList =>
  (bought) => {
    const step = gxls.getter.getPeriodByCount(steps, bought + 1);
    return step ? [[step[1], step[2]]] : [];
  };

/** Returns the total price of the next `num` purchases. */
export const priceOfPurchases = (prices: PriceList, bought: number, num = 1): Goods[] =>
  gxls.getter.addXlsGoods(Array.from({ length: num }, (_, index) => prices(bought + index)).flat());
