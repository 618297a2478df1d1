import { EXlsName, getNumById, getTxt, type Goods, receiveStatus } from '@/game';
import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { POINT_KEY } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import type { BaseTaskRow } from '../taskRows';
import { goodsWantedBy, rewardOf, targetOf } from '../taskRules';
import { EGlobalTaskFinishMode, POINT_TASK_TYPE } from '../taskTypes';

/** A task as the screens show it: its table row, its texts and its progress. */
export type TaskRecord<Row extends BaseTaskRow = BaseTaskRow> = Row & {
  status: EReceiveStatus;
  title: string;
  detail: string;
  rwd: Goods[];
  cur: number;
  total: number;
  linkId: number;
  mode: EGlobalTaskFinishMode;
};

/** A change that can move a task's progress. */
export type Change = (task: BaseTaskRow, group?: POINT_KEY) => boolean;

const isByPoint = ({ mode = EGlobalTaskFinishMode.POINT }: BaseTaskRow) => POINT_TASK_TYPE.includes(mode);

export const pointChange: Change = (task, group) => isByPoint(task) && pointMgr.isChanged(task.point ?? 0, group);

export const itemChange =
  (ids: readonly (number | undefined)[]): Change =>
  (task) =>
    goodsWantedBy(task).some(([id]) => ids.includes(id));

/** `counted` is the server's progress, which holds for the finish modes that the client can't evaluate. */
export function progressOf(task: BaseTaskRow, group?: POINT_KEY, counted = 0): [cur: number, total: number] {
  if (isByPoint(task)) return pointMgr.progress(task.point ?? 0, targetOf(task), group);
  const wanted = goodsWantedBy(task);
  if (!wanted.length) return [counted, targetOf(task)];
  const held = wanted.reduce((sum, [id, num]) => sum + Math.min(num, getNumById(id)), 0);
  return [held, wanted.reduce((sum, [, num]) => sum + num, 0)];
}

export function createRecord<Row extends BaseTaskRow>(
  row: Row,
  [cur, total]: [number, number],
  isClaimed: boolean,
): TaskRecord<Row> {
  return {
    ...row,
    status: receiveStatus(cur, total, isClaimed),
    title: getTxt(EXlsName.TXT_DESC, row.txtDesc),
    detail: getTxt(EXlsName.TXT_DESC, row.txtDesc, 'desc'),
    rwd: rewardOf(row),
    cur,
    total,
    linkId: row.linkId ?? 0,
    mode: row.mode ?? EGlobalTaskFinishMode.POINT,
  };
}

/** Sets the progress of an unclaimed task. Returns whether its status changed. */
export function setProgress(task: TaskRecord, [cur]: [number, number]): boolean {
  const before = task.status;
  task.cur = cur;
  task.status = receiveStatus(cur, task.total, false);
  return task.status !== before;
}
