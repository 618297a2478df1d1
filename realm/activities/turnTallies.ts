import type { Turn } from '@/activities/tables/activityTurns';
import { daysBetween } from '@/core/time/days';
import { EPointCycleType } from '@/shell/points/pointKeys';
import type { Tally } from '../server/limits';
import type { Player } from '../server/player';

/** Days and weeks are numbered as `PARTS * round + part`. */
const PARTS = 1000;

/**
 * A tally that starts over with the turn, with its weeks or with its days. Each variant has its own, so that the next
 * turn's counts leave the last one's finished tasks alone.
 */
export function turnTally(key: string, { id, round, startTs }: Turn, cycle: EPointCycleType, now: number): Tally {
  const day = daysBetween(startTs, now) + 1;
  if (cycle === EPointCycleType.DAILY) return { key: `${key}.${id}.day`, per: { round: PARTS * round + day } };
  if (cycle !== EPointCycleType.WEEKLY) return { key: `${key}.${id}`, per: { round } };
  return { key: `${key}.${id}.week`, per: { round: PARTS * round + Math.ceil(day / 7) } };
}

/** Forgets what a player has counted in an activity before its last turn, which ends and is settled ahead of this one. */
export function forgetTurns(player: Player, activity: string, { round }: Turn): void {
  const past = Object.entries(player.view.tallies ?? {}).filter(([key, { period }]) => {
    const counted = /\.(day|week)$/.test(key) ? Math.floor(period / PARTS) : period;
    return key.startsWith(`${activity}.`) && counted > 0 && counted < round - 1;
  });
  for (const [key] of past) delete player.data.tallies![key];
}
