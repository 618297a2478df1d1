// The client and the realm share these rules of the arena.
import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { weekly } from '@/core/time/rounds';
import type { ArenaSeason } from './arenaTypes';

/** A season lasts from Monday to Sunday evening. */
export const seasonSchedule = weekly({ season: [1], rest: [7, 23] });

/** The season's chests in order; their ids count from 1. */
export function arenaChests({ totalFightNum = 0, receivedIds = [] }: ArenaSeason) {
  return rowsOf(EXlsName.ARENA_REWARD).map(({ num, reward = [] }, index) => {
    const id = index + 1;
    const need = num || 1;
    const reached = totalFightNum < need ? EReceiveStatus.UNFINISHED : EReceiveStatus.FINISHED;
    return { id, need, reward, status: receivedIds.includes(id) ? EReceiveStatus.RECEIVED : reached };
  });
}
