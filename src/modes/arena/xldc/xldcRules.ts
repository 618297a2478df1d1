// The client and the realm share these rules of the ladder of three teams.
import '@/cards/cardData';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import type { RangeEntry } from '@/config/accessors/goodsAccessor';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { EReceiveStatus } from '@/core/constants/gameCodes';
import { receiveStatus } from '@/core/data/receiveStatus';
import { weekly } from '@/core/time/rounds';

declare module '../arenaRows' {
  interface ArenaParams {
    /** What a match pays. */
    xldcWinReward: Goods[];
    xldcLoseReward: Goods[];
  }
}

export const TEAMS = 3;
export const FORMATION = EFormationType.XLDC1;

/** The ladder is open from Monday morning to Sunday evening. */
export const ladderSchedule = weekly({ open: [1, 8], closed: [7, 22] });

/** The slots of a team that cards may stand on, from 1 to 6. */
export function openSlots(): number[] {
  const { blockPosition = [] } = gxls.getter.getByIdAndName(EXlsName.FORMATION_TYPE, FORMATION) ?? {};
  return Array.from({ length: FormationLength }, (_, index) => index + 1).filter(
    (slot) => !blockPosition.includes(slot),
  );
}

/** Whether a player of this rank hides the team, counted from 0. The last teams are hidden first, the first one never. */
export function isHiddenTeam(rank = 0, team: number): boolean {
  const counts = (gxls.getter.getArenaConfig('xldcRankHiding') ?? [])
    .filter(([bound]) => rank > 0 && rank <= bound)
    .map(([, count]) => count);
  const hidden = Math.max(0, ...counts);
  return hidden < TEAMS && team >= TEAMS - hidden;
}

/** A chest or a task. */
export interface Goal {
  /** Its place in the table, by which it is claimed. */
  idx: number;
  /** A GLOBAL_REWARD id. */
  reward: number;
  need: number;
  status: EReceiveStatus;
}

/** The chests by matches fought, or the tasks by matches won. */
export const goalsOf = (
  key: 'xldcSessionRewards' | 'xldcWinTimeRewards',
  count = 0,
  receivedIds: readonly number[] = [],
): Goal[] =>
  (gxls.getter.getArenaConfig(key) ?? []).map(([reward, need]: RangeEntry, idx) => ({
    idx,
    reward,
    need,
    status: receiveStatus(count, need, receivedIds.includes(idx)),
  }));
