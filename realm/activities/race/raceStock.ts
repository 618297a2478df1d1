/** The stock of the race's limited gifts, which the whole server shares. */
import { giftsOf } from '@/activities/race/raceKinds';
import type { RankTaskRow } from '@/activities/tables/activityRows';
import type { Turn } from '@/activities/tables/activityTurns';
import { HOUR_MS } from '@/core/time/days';
import type { Player } from '../../server/player';

declare module '../../server/system' {
  interface SharedRecords {
    /** By server: how many players have claimed each RANK_TASK row. */
    raceGifts: Record<number, Record<number, number>>;
  }
}

/** The share of a gift's stock that stand-ins would take in a whole turn. */
const SHARE = 0.96;

/** Stand-ins take some every hour, the easy ones first. They always leave one for the players. */
function takenByRivals({ limit }: RankTaskRow, order: number, claimed: number, hours: number, turn: Turn): number {
  const progress = Math.min(1, hours / ((turn.endTs - turn.startTs) / HOUR_MS));
  return Math.max(0, Math.min(limit - 1 - claimed, Math.floor(limit * SHARE * progress ** (0.6 + 0.3 * order))));
}

/** How many of each gift of a turn have been given out. */
export function givenOut({ realm, sid }: Player, turn: Turn): { id: number; num: number }[] {
  const hours = Math.floor((realm.now() - turn.startTs) / HOUR_MS);
  const claims = realm.view('raceGifts')[sid] ?? {};
  return giftsOf(turn.id).map((gift, order) => {
    const claimed = claims[gift.id] ?? 0;
    return { id: gift.id, num: claimed + takenByRivals(gift, order, claimed, hours, turn) };
  });
}

export function noteClaim({ realm, sid }: Player, id: number): void {
  const claims = (realm.record('raceGifts')[sid] ??= {});
  claims[id] = (claims[id] ?? 0) + 1;
}
