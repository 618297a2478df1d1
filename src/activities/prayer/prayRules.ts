// The prices, prizes and chests of the star prayers. The page and the realm both use these rules.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { StarPrayRow } from '../tables/activityRows';

declare module '../tables/activityRows' {
  interface StarPrayRow {
    /** The cost of a new pool while the free one isn't ready. */
    refreshSpend: Goods[];
    /** What every prayer gives beside its prize. */
    prayReward: Goods[];
  }
}

/** A prize of the pools. Each pool has one grand prize and seven others. */
export interface PrayItemRow {
  id: number;
  /** The kind of prayer. */
  type: number;
  items: Goods[];
  /** The weight of each piece, and how many a pool has. */
  weight: number;
  count: number;
  isGrand?: 1;
}

declare module '@/config/tables' {
  interface Tables {
    starPray: StarPrayRow;
    prayItems: PrayItemRow;
  }
}

const MAGNITUDE = 10_000;
export const FREE_REFRESH_HOURS = 8;

export const prayRow = (type: number): StarPrayRow | undefined => gxls.getter.getByIdAndName(EXlsName.STAR_PRAY, type);
export const prayItem = (id: number): PrayItemRow | undefined => gxls.getter.getByIdAndName(EXlsName.PRAY_ITEMS, id);

/** The cost of one prayer or of ten, less the VIP discount in parts of 10000. */
export function prayCost(type: number, times: number, discount = 0): Goods | undefined {
  const entry = prayRow(type)?.spend.find(([draws]) => draws === times);
  return entry && [entry[1], Math.ceil((entry[2] * (MAGNITUDE - discount)) / MAGNITUDE)];
}

/** The length of the lucky bar: a short first segment, then one of equal length for each further chest. */
export function filledWidth(active: number, thresholds: readonly number[], width: number, first = 60): number {
  const reached = thresholds.filter((threshold) => active >= threshold).length;
  if (!reached) return (active / (thresholds[0] ?? 1)) * first;
  const segment = (width - first) / (thresholds.length - 1);
  const [from = 0, to = from] = [thresholds[reached - 1], thresholds[reached]];
  return first + segment * (reached - 1 + (to > from ? (active - from) / (to - from) : 0));
}
