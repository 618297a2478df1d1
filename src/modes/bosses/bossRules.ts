// The client and the realm share these rules of the three boss events.
import { getConfigByFilter } from '@/config/lookups/tableRows';
import type { TableName } from '@/config/tables';
import { daysBetween } from '@/core/time/days';

/** The ranks from `rankMin` to `rankMax`, with a GLOBAL_REWARD id. */
export interface RewardBand {
  rankMin: number;
  rankMax: number;
  reward: number;
}

/** A table of named parameters as one record. */
export const parametersOf = <Params>(table: TableName): Partial<Params> =>
  Object.fromEntries(
    getConfigByFilter(table, () => true).map((row) => [row.id, 'content' in row && row.content]),
  ) as Partial<Params>;

/** Whether an event that goes across servers from the server day `day` on does so at `now`. */
export const isCrossServerAt = (now: number, openTs: number, day = Infinity): boolean =>
  daysBetween(openTs, now) >= day - 1;
