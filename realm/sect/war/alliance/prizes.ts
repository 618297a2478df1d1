import type { Goods } from '@/config/tables';
import { getRandomWeight } from '@/core/math/random';
import { prizeOf } from '@/sect/war/alliance/tree/treeRules';

/** Draws so many prizes from a pool of WMZB_REWARD by their weights. */
export function drawPrizes(pool: number | undefined, num: number): Goods[] {
  const prizes = (prizeOf(pool)?.reward ?? []).map(([id, count, weight = 1]) => ({
    goods: [id, count] as Goods,
    weight,
  }));
  return getRandomWeight(prizes, num).map(({ goods }) => goods);
}
