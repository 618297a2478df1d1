/** What the draws of template activities cost. The screens offer and the realm charges by the same rule. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EDrawSpendType } from '@/core/constants/goods';
import '../draws/lotteryRows';

/** Where held items don't cover all draws, whether currency pays for the missing ones, or for all of them. */
export enum ETopUp {
  /** The missing ones. */
  REST = 1,
  /** All, or none. */
  ALL,
}

export interface DrawPrices {
  /** The item costs of one draw and of ten. */
  items: readonly [one: Goods, ten: Goods];
  /** The currency cost of one draw, and how many draws can be paid so. */
  currency?: Goods;
  currencyMax: number;
  /** How many draws are free. */
  free: number;
  topUp: ETopUp;
}

/** The draws that are used up: the free ones, and those paid with currency. */
export interface DrawsUsed {
  free?: number;
  currency?: number;
}

export enum LotterySpend {
  free = 1,
  prop,
  money,
  /** The held items, and currency for the rest. */
  mix,
}

/** How a number of draws is paid. */
export interface DrawPayment {
  num: number;
  /** What a request names. */
  type: EDrawSpendType;
  spend: LotterySpend;
  costs: Goods[];
  /** How many of the draws currency pays for. */
  paidDraws: number;
}

/** The prices in a row of TEMPLATE_LOTTERY; nothing without the row. */
export function drawPricesOf(lotteryId: number, topUp = ETopUp.REST): DrawPrices | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, lotteryId);
  const [one, ten] = [row?.singleItem?.[0], row?.multiItem?.[0]];
  if (!row || !one || !ten) return undefined;
  const { singleYu, currencyMax = 0, freeCount = 0 } = row;
  return { items: [one, ten], currency: singleYu?.[0], currencyMax, free: freeCount, topUp };
}

export const freeDrawsLeft = ({ free }: DrawPrices, used: DrawsUsed): number => Math.max(0, free - (used.free ?? 0));

export const currencyDrawsLeft = ({ currencyMax }: DrawPrices, used: DrawsUsed): number =>
  Math.max(0, currencyMax - (used.currency ?? 0));

/**
 * How one draw or ten are paid, by what the player holds. If neither items nor currency suffice, it is the cost in items,
 * which the player then has to find.
 */
export function drawPayment(
  prices: DrawPrices,
  used: DrawsUsed,
  num: number,
  held: (item: number) => number,
): DrawPayment {
  if (freeDrawsLeft(prices, used) >= num)
    return { num, type: EDrawSpendType.FREE, spend: LotterySpend.free, costs: [], paidDraws: 0 };
  const [item, need] = itemCost(prices, num);
  const byItems: DrawPayment = {
    num,
    type: EDrawSpendType.ITEM,
    spend: LotterySpend.prop,
    costs: [[item, need]],
    paidDraws: 0,
  };
  if (held(item) >= need) return byItems;
  const offer =
    prices.topUp === ETopUp.ALL
      ? paidWith(prices, used, num, EDrawSpendType.CURRENCY, 0)
      : paidWith(prices, used, num, EDrawSpendType.ITEM, held(item));
  return offer?.costs.every(([id, count]) => held(id) >= count) ? offer : byItems;
}

/**
 * What a request for draws costs; nothing if it can't be paid in this way. `held` is the number of the draw's items that
 * the player has, and currency replaces missing ones.
 */
export function paidWith(
  prices: DrawPrices,
  used: DrawsUsed,
  num: number,
  type: EDrawSpendType,
  held: number,
): DrawPayment | undefined {
  const [item, need] = itemCost(prices, num);
  if (type === EDrawSpendType.FREE)
    return freeDrawsLeft(prices, used) >= num
      ? { num, type, spend: LotterySpend.free, costs: [], paidDraws: 0 }
      : undefined;
  if (type === EDrawSpendType.ITEM && held >= need)
    return { num, type, spend: LotterySpend.prop, costs: [[item, need]], paidDraws: 0 };
  if (type !== EDrawSpendType.ITEM && type !== EDrawSpendType.CURRENCY) return undefined;

  const [, perDraw] = prices.items[0];
  const covered = type === EDrawSpendType.ITEM ? Math.floor(held / perDraw) : 0;
  const paidDraws = num - covered;
  if (!prices.currency || paidDraws > currencyDrawsLeft(prices, used)) return undefined;
  const [currency, price] = prices.currency;
  const costs: Goods[] = [[currency, paidDraws * price]];
  if (!covered) return { num, type: EDrawSpendType.CURRENCY, spend: LotterySpend.money, costs, paidDraws };
  return { num, type, spend: LotterySpend.mix, costs: [[item, covered * perDraw], ...costs], paidDraws };
}

const itemCost = ({ items }: DrawPrices, num: number): Goods => items[num === 1 ? 0 : 1];
