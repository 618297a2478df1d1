import type { Defender } from '../wmzbTypes';

export const isOnGuard = ({ attackedGuard = 0 }: Defender): boolean => attackedGuard > 0;

/**
 * The defenders that an attack has met: from the one that was shown, all that it has beaten, and the first who still
 * stands.
 */
export function hitsOf(list: readonly Defender[], shown: Defender | undefined): Defender[] {
  const first = list.findIndex(({ uid }) => uid === shown?.uid);
  if (first < 0 || list.slice(0, first).some(isOnGuard)) return [];
  const last = list.findIndex((defender, index) => index >= first && isOnGuard(defender));
  return list.slice(first, last < 0 ? undefined : last + 1);
}

/** The seconds between two hits. */
export const hitInterval = (hits: number): number => Math.min(0.6, 1 / Math.max(1, hits));
