/** Stand-ins that gain points in an activity's ranking by the hour, so that places change between two visits. */
import type { Turn } from '@/activities/tables/activityTurns';
import { type Deed, hourOf, type LivingGroup, liveOn } from '../server/life';
import { type Board, type OnServer, setScore } from '../social/rankings';

declare module '../server/system' {
  interface SharedRecords {
    /** By activity and server. */
    rivals: Record<string, LivingGroup & { round: number }>;
  }
}

/** Large daily gains come in steps, about one every two hours. */
const STEPS_A_DAY = 12;

/**
 * Lets the stand-ins of a server catch up. `perDay` is what the most eager of them gains in a day;
 * `rivals` are those who take part, the most eager first. Call it from the ranking's `onRead`, and before the ranking is
 * paid.
 */
export function letRivalsGain(
  on: OnServer,
  key: string,
  turn: Turn,
  board: Board,
  perDay: number,
  rivals = on.realm.standInsOf(on.sid),
): void {
  const { realm, sid } = on;
  const all = realm.record('rivals');
  const groupKey = `${key}@${sid}`;
  let group = all[groupKey];
  if (group?.round !== turn.round)
    group = all[groupKey] = { id: sid * 1000 + turn.round, round: turn.round, livedHour: hourOf(turn.startTs) - 1 };
  const step = Math.max(1, Math.floor(perDay / STEPS_A_DAY / 2));
  const gain: Deed<LivingGroup> = (_realm, _group, { draw }) =>
    rivals.forEach((standIn, index, { length }) => {
      // Most rest on most days; the few at the head of the list hardly do.
      const eagerness = ((length - index) / length) ** 2;
      if (draw() < (eagerness * perDay) / 24 / step) setScore(standIn, board, (before) => before + step);
    });
  // The ranking can be read after the turn, too.
  realm.clock.at(Math.min(realm.now(), turn.endTs - 1), () => liveOn(realm, group, [gain]));
}
