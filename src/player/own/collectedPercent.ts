/** Whole percent, rounded down, so that only a full collection shows 100. The first entry already shows 1. */
export function collectedPercent(collected: number, total: number): number {
  if (collected <= 0 || total <= 0) return 0;
  return Math.min(100, Math.max(1, Math.floor((100 * collected) / total)));
}
