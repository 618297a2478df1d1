import { EXlsName, getServerOpenDay, gxls, sortByStatus } from '@/game';
import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { serverOpenTs } from '@/shell/time/serverOpening';
import { taskTypeToPointKeyMap } from '@/shell/points/taskPoints';
import type { TaskRow, TrialTaskRow } from '../taskRows';
import { isListedOn, taskRowsOf } from '../taskRules';
import { ETaskType, TASK_TYPES } from '../taskTypes';
import { type Change, createRecord, progressOf, setProgress, type TaskRecord } from './taskRecord';

const { FINISHED, UNFINISHED, RECEIVED } = EReceiveStatus;

export type ListRecord = TaskRecord<TaskRow & Partial<TrialTaskRow>>;

const recordOf = (row: TaskRow, claimed: readonly number[]): ListRecord =>
  createRecord(row, progressOf(row, taskTypeToPointKeyMap[row.type]), claimed.includes(row.id));

/** Exploration tasks complete on the map, so they are never claimable and have no progress here. */
const explorationRecords = (claimed: readonly number[]): ListRecord[] =>
  getConfigByFilter(EXlsName.WORLD_EXPLORE, () => true).map((row) => ({
    ...createRecord({ ...row, type: ETaskType.EXPLORE, para: Number(row.para ?? 0) }, [0, 0], false),
    title: '',
    status: claimed.includes(row.id) ? RECEIVED : UNFINISHED,
  }));

/** The steps of each series that are listed today. Without `all`, a series ends with its first unclaimed step. */
export function seriesRecords(type: ETaskType, claimed: readonly number[], series = -1, all = false): ListRecord[] {
  const day = getServerOpenDay(serverOpenTs());
  const bySeries = gxls.getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_SUB_TYPE, type) ?? {};
  const records = (series === -1 ? Object.values(bySeries) : [bySeries[series] ?? []]).flatMap((rows) => {
    const steps = rows.filter((row) => isListedOn(row, day));
    const current = all ? -1 : steps.findIndex(({ id }) => !claimed.includes(id));
    return (current < 0 ? steps : steps.slice(0, current + 1)).map((row) => recordOf(row, claimed));
  });
  return sortByStatus(records);
}

function recordsOf(type: ETaskType, claimed: readonly number[]): ListRecord[] {
  if (type === ETaskType.EXPLORE) return explorationRecords(claimed);
  if (type === ETaskType.ACHIEVE) return seriesRecords(type, claimed).filter(({ status }) => status !== RECEIVED);
  return sortByStatus(taskRowsOf(type).map((row) => recordOf(row, claimed)));
}

/** The records of the list tasks, sorted by status. Of the achievements it keeps each series' current step. */
export class TaskLists {
  /** The list of kind v is at index v − 1. */
  readonly itemArr: ListRecord[][] = [];

  get(type: ETaskType): ListRecord[] {
    return this.itemArr[type - 1] ?? [];
  }

  build(type: ETaskType, claimed: readonly number[] = []): void {
    this.itemArr[type - 1] = recordsOf(type, claimed);
  }

  /** Updates the progress of the affected tasks. Returns the kinds in which a status changed, and the newly finished tasks. */
  update(isAffected: Change): { types: ETaskType[]; finished: ListRecord[] } {
    const types: ETaskType[] = [];
    const finished: ListRecord[] = [];
    for (const type of TASK_TYPES) {
      if (type === ETaskType.EXPLORE) continue;
      const group = taskTypeToPointKeyMap[type];
      const changed = this.get(type).filter(
        (task) => task.status !== RECEIVED && isAffected(task, group) && setProgress(task, progressOf(task, group)),
      );
      if (!changed.length) continue;
      types.push(type);
      finished.push(...changed.filter(({ status }) => status === FINISHED));
      this.itemArr[type - 1] = sortByStatus(this.get(type));
    }
    return { types, finished };
  }
}
