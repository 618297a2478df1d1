import type { DrawFunction } from '@/core/math/random';
import type { SectBargain } from '../sectTypes';

/** What the treasure costs after these bargains. */
export const priceAfter = (full: number, bargains: readonly SectBargain[]): number =>
  full - bargains.reduce((sum, { uid, price = 0 }) => sum + (uid ? price : 0), 0);

/** The seller never goes below this part of the full price. */
const LOWEST = 0.15;

/** What the next bargain takes off: a quarter to two fifths of what the seller can still give up. */
export function cutOf(full: number, price: number, draw: DrawFunction): number {
  const room = price - Math.ceil(full * LOWEST);
  return Math.max(0, Math.round(room * (0.25 + 0.15 * draw())));
}
