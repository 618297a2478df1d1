import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { addDays, getDayStartTime, getWeekStartTime } from '@/core/time/days';
import { EPointKey } from '@/shell/points/pointKeys';
import { taskTypeToPointKeyMap } from '@/shell/points/taskPoints';
import type { ListGroup, TaskData } from '@/social/tasks/taskData';
import { RenWuProto } from '@/social/tasks/taskEvents';
import type { ChestRow, TaskRow } from '@/social/tasks/taskRows';
import { chestRowsOf, isListedOn, rewardOf, taskRowOf, taskRowsOf } from '@/social/tasks/taskRules';
import { ETaskType, groupNameOf, TASK_TYPES } from '@/social/tasks/taskTypes';
import type { Received } from '../../server/goods';
import { addCount, claimedIds, claimOnce, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { count, isReached } from '../../server/points';
import { Refusal, refuse, system } from '../../server/system';

declare module '../../server/system' {
  interface Changes {
    task: TaskData;
  }
}

/** How a kind of list tasks differs from the default, in which a task is claimed once when its point is reached. */
export interface TaskKind {
  /** When its claims are reset. */
  per?: Tally['per'] | ((player: Player) => Tally['per']);
  /** Replaces the check of the row's point. A kind whose points belong to an activity must have it. */
  isEarned?(player: Player, row: TaskRow): boolean;
  /** The active value. By default it is the sum of the claimed rows' `activity`. */
  value?(player: Player, subType?: number): number;
  /** Replaces the kind's TASK_RANK rows. */
  chests?(player: Player): ChestRow[];
  /** Further fields of the kind's group in the task data. */
  more?(player: Player): ListGroup;
  onClaimed?(player: Player, rows: TaskRow[]): void;
}

const activityOf = (rows: readonly TaskRow[]) => rows.reduce((sum, { activity = 0 }) => sum + activity, 0);

/** Each system adds its kinds from its own file. A kind without an entry has the default rules. */
export const taskKinds: Partial<Record<ETaskType, TaskKind>> = {
  [ETaskType.DAILY]: {
    per: 'day',
    onClaimed: (player, rows) => count(player, EPointKey.DAILY_TASK_ACTIVITY, activityOf(rows)),
  },
  [ETaskType.WEEKLY]: {
    per: 'week',
    onClaimed: (player, rows) => count(player, EPointKey.WEEKLY_TASK_ACTIVITY, activityOf(rows)),
  },
};

/** The readers of the other groups in the task data, such as `dispatch`. */
export const taskGroups: { [Name in keyof TaskData]?: (player: Player) => TaskData[Name] } = {};

export function tallyOf(player: Player, type: ETaskType, what: 'tasks' | 'chests' = 'tasks'): Tally {
  const { per = 'ever' } = taskKinds[type] ?? {};
  return { key: `${what}.${type}`, per: typeof per === 'function' ? per(player) : per };
}

function valueOf(player: Player, type: ETaskType, subType?: number): number {
  const claimed = claimedIds(player, tallyOf(player, type));
  return (
    taskKinds[type]?.value?.(player, subType) ?? activityOf(taskRowsOf(type).filter(({ id }) => claimed.includes(id)))
  );
}

function nextReset({ per }: Tally, now: number): number {
  if (per === 'day') return addDays(getDayStartTime(now), 1);
  return per === 'week' ? addDays(getWeekStartTime(now), 7) : 0;
}

export function listGroupOf(player: Player, type: ETaskType): ListGroup {
  const tally = tallyOf(player, type);
  return {
    receivedIds: claimedIds(player, tally),
    rankIds: claimedIds(player, tallyOf(player, type, 'chests')),
    value: valueOf(player, type),
    refreshTs: nextReset(tally, player.realm.now()),
    ...taskKinds[type]?.more?.(player),
  };
}

/** Tells the client about a kind, for example after its value has changed. */
export function notifyTasks(player: Player, type: ETaskType): void {
  player.notify({ task: { [groupNameOf(type)]: listGroupOf(player, type) } });
}

/** The whole task data. The kinds of activities travel with their activity's data instead. */
export function tasksOf(player: Player): TaskData {
  const types = TASK_TYPES.filter((type) => !taskTypeToPointKeyMap[type]);
  return Object.fromEntries([
    ...types.map((type) => [groupNameOf(type), listGroupOf(player, type)]),
    ...Object.entries(taskGroups).map(([name, read]) => [name, read(player)]),
  ]);
}

function isEarned(player: Player, row: TaskRow): boolean {
  const day = player.realm.openDay(player.sid);
  if (!isListedOn(row, day) || day < (row.day ?? 0)) return false;
  const own = taskKinds[row.type]?.isEarned;
  return own ? own(player, row) : !taskTypeToPointKeyMap[row.type] && isReached(player, row.point ?? 0, row.para);
}

/** Claims the row that the request names, or else all rows that are earned and unclaimed. */
function claim<Row extends TaskRow | ChestRow>(
  player: Player,
  tally: Tally,
  rows: readonly Row[],
  { id, subType }: { id?: number; subType?: number },
  isDue: (row: Row) => boolean,
): { reward: Received; rows: Row[] } | Refusal {
  const claimed = claimedIds(player, tally);
  const isWanted = (row: Row) =>
    id ? row.id === id : (!subType || row.subType === subType) && !claimed.includes(row.id) && isDue(row);
  const wanted = new Map(rows.filter(isWanted).map((row) => [row.id, row]));
  if (!wanted.size) return refuse(id ? EStatusCode.INVALID_PARAM : EStatusCode.CONDITION_NOT_MET);
  const result = claimOnce(player, tally, [...wanted.keys()], (each) => {
    const row = wanted.get(each)!;
    return { isEarned: isDue(row), goods: rewardOf(row) };
  });
  return result instanceof Refusal ? result : { ...result, rows: [...wanted.values()] };
}

/** Marks everything that is earned and unclaimed as claimed, and returns the goods, which its system sends by mail. */
export function settleTasks(player: Player, type: ETaskType): Goods[] {
  const tally = tallyOf(player, type);
  const claimed = claimedIds(player, tally);
  const rows = taskRowsOf(type).filter((row) => !claimed.includes(row.id) && isEarned(player, row));
  for (const { id } of rows) addCount(player, tally, id, 1);
  if (rows.length) notifyTasks(player, type);
  return rows.flatMap((row) => [...rewardOf(row)]);
}

export default system({
  newDay: (player) => ({ refreshTask: tasksOf(player) }),

  routes: {
    [RenWuProto.DATA]: (player) => ({ task: tasksOf(player) }),

    [RenWuProto.RECEIVE_REWARD](player, request) {
      const type = request.type ?? taskRowOf(request.id)?.type ?? 0;
      if (!TASK_TYPES.includes(type)) return refuse(EStatusCode.INVALID_PARAM);
      const result = claim(player, tallyOf(player, type), taskRowsOf(type), request, (row) => isEarned(player, row));
      if (result instanceof Refusal) return result;
      taskKinds[type as ETaskType]?.onClaimed?.(player, result.rows);
      notifyTasks(player, type);
      return { reward: result.reward.items };
    },

    [RenWuProto.RECEIVE_ACTIVE](player, request) {
      const type: ETaskType = request.type ?? gxls.getter.getByIdAndName(EXlsName.TASK_RANK, request.id)?.type ?? 0;
      if (!TASK_TYPES.includes(type)) return refuse(EStatusCode.INVALID_PARAM);
      const chests = taskKinds[type]?.chests?.(player) ?? chestRowsOf(type);
      const isDue = ({ activity, subType }: ChestRow) => valueOf(player, type, subType) >= activity;
      const result = claim(player, tallyOf(player, type, 'chests'), chests, request, isDue);
      if (result instanceof Refusal) return result;
      notifyTasks(player, type);
      return { reward: result.reward.items };
    },
  },
});
