/** What players have done since an activity's turn, its present week or its present day began, for its tasks. */
import type { NormalActivityData } from '@/activities/normal/normalData';
import type { Turn } from '@/activities/tables/activityTurns';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { addCount, addTo, countsOf, totalOf } from '../server/limits';
import type { Player } from '../server/player';
import { joined } from '../server/points';
import { notifyNormal, openTurnOf, turnOf } from './activities';
import { turnTally } from './turnTallies';

type Key = keyof NormalActivityData;

/** The points, by id, that the tasks of a turn ask for. An id also names the cycle in which it is counted. */
type PointsOfTurn = (turn: Turn) => readonly number[];

const counted = new Map<Key, PointsOfTurn>();

/**
 * Counts these points anew in each turn, and sends the player's record of the activity whenever one rises. A daily point
 * starts over every day and a weekly one every seven days of the turn.
 */
export const countInTurns = (key: Key, points: PointsOfTurn): void => void counted.set(key, points);

/** Counts since the present day, week or whole turn began, by point id. The default turn is the current or latest one. */
export const turnCounts = (
  player: Player,
  key: string,
  cycle = EPointCycleType.MONTHLY,
  turn = turnOf(player, key),
): Record<number, number> => (turn ? countsOf(player, turnTally(key, turn, cycle, player.realm.now())) : {});

export function countInAll(player: Player, pointKey: EPointKey, value: number): void {
  for (const [key, pointsOf] of counted) {
    const turn = openTurnOf(player, key);
    if (!turn) continue;
    const wanted = pointsOf(turn);
    const ids = gxls.getter.getPointIdsByKey(pointKey).filter((id) => wanted.includes(id));
    if (!ids.length || (pointKey === EPointKey.LOGIN_DAY && !isFirstToday(player, key, turn))) continue;
    for (const id of ids) countInTurn(player, key, turn, id, value);
    notifyNormal(player, key);
  }
}

/** Notes that a login day has been counted, and returns whether it is today's first. */
function isFirstToday(player: Player, key: string, turn: Turn): boolean {
  const today = turnTally(`${key}.login`, turn, EPointCycleType.DAILY, player.realm.now());
  if (totalOf(player, today)) return false;
  addTo(player, today, 1);
  return true;
}

/** Counts a point of an activity's turn, without counting it anywhere else. */
export function countInTurn(player: Player, key: string, turn: Turn, pointId: number, value: number): void {
  const { cycleType, recordType } = gxls.getter.getByIdAndName(EXlsName.GLOBAL_POINT, pointId)!;
  const tally = turnTally(key, turn, cycleType, player.realm.now());
  const before = countsOf(player, tally)[pointId];
  addCount(player, tally, pointId, joined(before, value, recordType) - (before ?? 0));
}
