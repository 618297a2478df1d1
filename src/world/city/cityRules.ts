// The client and the realm share these lookups in the cities' tables.
import { gxls } from '@/config/gxls';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { receiveStatus } from '@/core/data/receiveStatus';
import type { CityTaskRow } from '@/social/tasks/taskRows';
import { rewardOf } from '@/social/tasks/taskRules';
import type { ButtonRow } from '../worldRows';
import { npcRow } from '../worldRules';
import type { Bounty, BountyTaskRow, CityRecord, CityRun, ScriptRow, StepRow } from './cityTypes';

type Id = number | undefined;

export const bountyTaskRow = (id: Id): BountyTaskRow | undefined => gxls.getter.getByIdAndName(EXlsName.CITY_TASKS, id);
export const scriptRow = (id: Id): ScriptRow | undefined => gxls.getter.getByIdAndName(EXlsName.CITY_SCRIPT, id);
export const stepRow = (id: Id): StepRow | undefined => gxls.getter.getByIdAndName(EXlsName.SCRIPT_BASE, id);

/** A city has the id of the world that it stands in. */
export const cityIdOf = (npcId: Id): number => npcRow(npcId)?.map ?? 1;

export const runsOf = (cityId: number): ScriptRow[] =>
  getConfigByFilter(EXlsName.CITY_SCRIPT, (row) => row.cityId === cityId);

export const openDifficulty = ({ lvMax }: CityRun, cityId: number): number => lvMax?.[cityId - 1] ?? 0;

export const stepButtons = (stepId: Id): ButtonRow[] =>
  gxls.getter
    .xlxItem2Array(stepRow(stepId)?.buttons)
    .flatMap((id) => gxls.getter.getByIdAndName(EXlsName.SCRIPT_BUTTON, id) ?? []);

export function bountyOf(row: CityTaskRow, { rewardIds = [], tasks = [] }: CityRecord): Bounty {
  const ids = row.tasks?.[0] ?? [];
  const isClaimed = rewardIds.includes(row.id);
  const innerArr = (isClaimed ? [] : ids).map((id) => ({
    id,
    cur: tasks.find((task) => task.id === id)?.num ?? 0,
    total: bountyTaskRow(id)?.num ?? 0,
  }));
  const total = ids.length;
  const cur = isClaimed ? total : innerArr.filter((task) => task.cur >= task.total).length;
  const status = receiveStatus(cur, total, isClaimed);
  return { ...row, cityId: row.cityId ?? 1, reward: rewardOf(row), status, cur, total, innerArr };
}
