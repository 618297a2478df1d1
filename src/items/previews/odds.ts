import type { Goods } from '@/config/tables';

/** Each entry's weight and the sum of all. An entry without a weight counts 1. */
function weigh(pool: readonly Goods[]): [weights: number[], total: number] {
  const weights = pool.map(([, , weight = 1]) => weight);
  return [weights, weights.reduce((sum, weight) => sum + weight, 0) || 1];
}

/** The chances of [id, num, weight] entries in percent, rounded down to two decimals: 33.33, 12.5. */
export function poolOdds(pool: readonly Goods[]): number[] {
  const [weights, total] = weigh(pool);
  return weights.map((weight) => Math.floor((weight * 10000) / total) / 100);
}

/** The same as texts with exactly one decimal: "66.7%". */
export function boxOdds(pool: readonly Goods[]): string[] {
  const [weights, total] = weigh(pool);
  return weights.map((weight) => `${((weight * 100) / total).toFixed(1)}%`);
}
