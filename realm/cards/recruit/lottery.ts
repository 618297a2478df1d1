import type { DrawRow } from '@/cards/formulas/cardRows';
import { entriesOf } from '@/cards/recruit/drawRules';
import type { Goods } from '@/config/tables';
import { getRandomWeight } from '@/core/math/random';

export type Lottery = Pick<DrawRow, 'rewards' | 'luckyRewards' | 'highRewards' | 'guarantees'>;

const pick = (entries: readonly Goods[]): Goods =>
  getRandomWeight(entries.map((entry) => ({ entry, weight: entry[2] ?? 0 })))[0]!.entry;

/**
 * Draws `num` rewards by weight. `misses` counts the draws since the last high reward, before and after. `startsLucky`
 * takes the first of them from the lucky rewards.
 */
export function drawRewards(
  pool: Lottery,
  num: number,
  misses: number,
  startsLucky = false,
): { drawn: Goods[]; misses: number } {
  const { highRewards = [], luckyRewards = [], guarantees } = pool;
  const drawn: Goods[] = [];
  for (let made = 0; made < num; made++) {
    const isDue = !!guarantees && highRewards.length > 0 && misses + 1 >= guarantees;
    const entry = pick(isDue ? highRewards : startsLucky && !made ? luckyRewards : entriesOf(pool));
    misses = highRewards.includes(entry) ? 0 : misses + 1;
    drawn.push([entry[0], entry[1]]);
  }
  return { drawn, misses };
}
