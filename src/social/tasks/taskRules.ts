// The client and the realm share these lookups in the task tables.
import { gxls } from '@/config/gxls';
import { getConfigByFilter, goodsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import './taskAccessor';
import type { BaseTaskRow, ChestRow, ExploreRow, TaskRow } from './taskRows';
import { EGlobalTaskFinishMode, ETaskType } from './taskTypes';

/** The rows of a kind of list tasks. Exploration tasks have a table of their own and are not among them. */
export const taskRowsOf = (type: ETaskType): TaskRow[] =>
  type === ETaskType.SXSL ? getConfigByFilter(EXlsName.SXSL_TASK, () => true) : gxls.getter.getTasksByTypeSubType(type);

export const taskRowOf = (id: number | undefined): TaskRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.TASK_TABLE, id) ?? gxls.getter.getByIdAndName(EXlsName.SXSL_TASK, id);

/** The chests of a kind, from the cheapest on; with `subType`, those of one world. */
export function chestRowsOf(type: number, subType?: number): ChestRow[] {
  const rows = gxls.getter.getTempByIdAndName(EXlsName.TEMP_TASK_RANK, type) ?? [];
  return subType ? rows.filter((row) => row.subType === subType) : rows;
}

export const rewardOf = ({ reward }: { reward?: number }): Goods[] => goodsOf(reward);

/** Whether a task is listed on this day of the server. */
export const isListedOn = ({ showDay = 0 }: BaseTaskRow, openDay: number): boolean => openDay >= showDay;

/** The goods that a task asks the player to hand in. */
export const goodsWantedBy = ({ mode, para }: Pick<BaseTaskRow, 'mode' | 'para'>): Goods[] =>
  mode === EGlobalTaskFinishMode.ITEMS ? (para as Goods[]) : [];

/** The id of the point that a task counts. */
export const pointOf = ({ point }: Pick<BaseTaskRow, 'point'>): number => gxls.getter.xlxItem2Array(point)[0] ?? 0;

/** The target of a task whose progress is a point or is counted by the server. */
export const targetOf = ({ mode, para }: Pick<BaseTaskRow, 'mode' | 'para'>): number =>
  mode !== EGlobalTaskFinishMode.FIGHT && typeof para === 'number' ? para : 1;

export const eventsOf = ({ events }: ExploreRow): number[] =>
  typeof events === 'number' ? [events] : (events?.[0] ?? []);
