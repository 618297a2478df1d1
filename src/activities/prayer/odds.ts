// The chances in the dialog of a draw pool.
import { EXlsName, gxls } from '@/game';
import type { Goods } from '@/config/tables';
import type { Blessing } from '../normal/normalData';
import { prayItem } from './prayRules';

/** A prize with its chance in basis points. */
export interface Chance {
  id: number;
  num: number;
  per: number;
}

export interface Weighted {
  id: number;
  num: number;
  weight: number;
}

/**
 * Rounded down, except for the last entry, which takes what the others leave: the chances add up to 100 percent. Entries
 * without a weight stay at 0, so that a prize that is gone is never said to be possible.
 */
export function chancesOf(pool: readonly Weighted[]): Chance[] {
  const total = pool.reduce((sum, { weight }) => sum + weight, 0);
  if (!total) return [];
  const last = pool.findLastIndex(({ weight }) => weight > 0);
  let shown = 0;
  const chances = pool.map(({ id, num, weight }, index) => {
    const per = index === last ? 10_000 - shown : Math.floor((weight / total) * 10_000);
    shown += per;
    return { id, num, per };
  });
  return chances.sort((a, b) => a.per - b.per);
}

export const percentText = (per: number): string => `${per / 100}%`;

/** The prizes of a star prayer's pool. */
export const prayerPool = ({ items = [] }: Blessing = {}): Weighted[] =>
  items.flatMap(({ id, weight }) => {
    const [goods] = gxls.getter.accIdNumByXlsGoods(prayItem(id)?.items ?? []);
    return goods ? [{ ...goods, weight }] : [];
  });

const weighted = (rewards: readonly Goods[] = []): Weighted[] =>
  rewards.map(([id, num, weight = 0]) => ({ id, num, weight }));

/** The part of the ceremony that draws. */
export const CEREMONY = 1;

/**
 * The pools of template activities, by the id of the part that draws. The card challenge adds its own under 301, with the
 * player's wish in front.
 */
export const templatePools: Record<number, (() => Weighted[]) | undefined> = {
  [CEREMONY]: () => weighted(gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, CEREMONY)?.rewards),
};
