// The client and the realm share these rules of the ladder of places.
import { gxls } from '@/config/gxls';
import { weekly } from '@/core/time/rounds';
import type { JzjxRecord } from '../arenaTypes';

/** The ladder is open from Monday morning to Sunday evening. */
export const ladderSchedule = weekly({ ladder: [1, 8], rest: [7, 22] });

/** The free challenges that are left, and the bought ones that are not used yet. */
export function challengesLeft({ free = 0, use = 0, buy = 0 }: JzjxRecord): number {
  const { jzjxFreeTime = 0 } = gxls.getter.getYyzcBaseConfig();
  return Math.max(jzjxFreeTime - free, 0) + Math.max(buy - (use - free), 0);
}

/** The challenges that can still be bought today. */
export const challengesForSale = ({ buy = 0 }: JzjxRecord): number =>
  Math.max(0, (gxls.getter.getYyzcBaseConfig().jzjxPayTime ?? 0) - buy);
