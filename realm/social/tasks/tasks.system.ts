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
import { give } from '../../server/goods';
import { claimedIds, claimReply, type Tally } from '../../server/limits';
import type { Player } from '../../server/player';
import { count, isReached } from '../../server/points';
import { refuse, system } from '../../server/system';
import { claimPrizes, openPrizes, payUnclaimed, type Prizes, takeUnclaimed } from '../prizes';

/** How a kind of list tasks differs from the default, in which a task is claimed once when its point is reached. */
export interface TaskKind {
  /** The layer in which it is claimed, if that isn't the task screen. */
  layer?: string;
  /** When its claims end, if they do. */
  until?: Prizes['until'];
  /** The round to which its claims belong, if they end with one. */
  round?(player: Player): number;
  /** Replaces the check of the row's point. A kind whose points belong to an activity must have it. */
  isEarned?(player: Player, row: TaskRow): boolean;
  /** The active value. By default it is the sum of the claimed rows' `activity`. */
  value?(player: Player, subType?: number): number;
  /** Replaces the kind's TASK_RANK rows. */
  chests?(player: Player): ChestRow[];
  /** Further fields of the kind's group in the task data. */
  more?(player: Player): ListGroup;
  /** Runs when tasks have been claimed or mailed. */
  onClaimed?(player: Player, rows: TaskRow[]): void;
}

const activityOf = (rows: readonly TaskRow[]) => rows.reduce((sum, { activity = 0 }) => sum + activity, 0);

/** Each system adds its kinds from its own file. A kind without an entry has the default rules. */
export const taskKinds: Partial<Record<ETaskType, TaskKind>> = {
  [ETaskType.DAILY]: {
    until: 'day',
    onClaimed: (player, rows) => count(player, EPointKey.DAILY_TASK_ACTIVITY, activityOf(rows)),
  },
  [ETaskType.WEEKLY]: {
    until: 'week',
    onClaimed: (player, rows) => count(player, EPointKey.WEEKLY_TASK_ACTIVITY, activityOf(rows)),
  },
};

/** The readers of the other groups in the task data, such as `dispatch`. */
export const taskGroups: { [Name in keyof TaskData]?: (player: Player) => TaskData[Name] } = {};

export function tallyOf(player: Player, type: ETaskType, what: 'tasks' | 'chests' = 'tasks'): Tally {
  const { until = 'ever', round } = taskKinds[type] ?? {};
  const isPeriod = typeof until === 'string' && until !== 'round';
  return { key: `${what}.${type}`, per: isPeriod ? until : { round: round?.(player) ?? 0 } };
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

const chestsOf = (player: Player, type: ETaskType): ChestRow[] =>
  taskKinds[type]?.chests?.(player) ?? chestRowsOf(type);

/** What a kind pays: for its tasks, and in the chests that these open. */
const prizesOf = (type: ETaskType, what: 'tasks' | 'chests'): Prizes => ({
  get layer() {
    return taskKinds[type]?.layer ?? 'lyRWMain';
  },
  get until() {
    return taskKinds[type]?.until ?? 'ever';
  },
  tally: (player) => tallyOf(player, type, what),
  all(player) {
    if (what === 'tasks')
      return taskRowsOf(type).map((row) => ({ id: row.id, isEarned: isEarned(player, row), goods: rewardOf(row) }));
    return chestsOf(player, type).map((row) => ({
      id: row.id,
      isEarned: valueOf(player, type, row.subType) >= row.activity,
      goods: rewardOf(row),
    }));
  },
  taken(player, ids) {
    const rows = what === 'tasks' ? taskRowsOf(type).filter(({ id }) => ids.includes(id)) : [];
    if (rows.length) taskKinds[type]?.onClaimed?.(player, rows);
  },
  unclaimed: 'mailed',
});
const tasks = new Map(TASK_TYPES.map((type) => [type, prizesOf(type, 'tasks')]));
const chests = new Map(TASK_TYPES.map((type) => [type, prizesOf(type, 'chests')]));

/** For a system that settles a kind itself, or claims it on a route of its own. */
export const taskPrizes = (type: ETaskType): { tasks: Prizes; chests: Prizes } => ({
  tasks: tasks.get(type)!,
  chests: chests.get(type)!,
});

/** Claims the row that the request names, or else all rows that are earned and unclaimed. */
function claim(player: Player, prizes: Prizes | undefined, id: number | undefined, rows: readonly { id: number }[]) {
  if (!prizes) return refuse(EStatusCode.INVALID_PARAM);
  const isWanted = (prize: { id: number }) => rows.some((row) => row.id === prize.id);
  const ids = id
    ? [id]
    : openPrizes(player, prizes)
        .filter(isWanted)
        .map((prize) => prize.id);
  return ids.length ? claimPrizes(player, prizes, ids) : refuse(EStatusCode.CONDITION_NOT_MET);
}

/** Claims all tasks of a kind that are earned, together with the chests that they open. */
function claimAll(player: Player, type: ETaskType) {
  if (!tasks.has(type)) return refuse(EStatusCode.INVALID_PARAM);
  const goods = [...takeUnclaimed(player, tasks.get(type)!), ...takeUnclaimed(player, chests.get(type)!)];
  return goods.length
    ? { reward: give(player, gxls.getter.addXlsGoods(goods)) }
    : refuse(EStatusCode.CONDITION_NOT_MET);
}

/** Marks everything that is earned and unclaimed as claimed, and returns the goods, which its system sends by mail. */
export function settleTasks(player: Player, type: ETaskType): Goods[] {
  const goods = takeUnclaimed(player, tasks.get(type)!);
  if (goods.length) notifyTasks(player, type);
  return goods;
}

/** Mails what a player has earned of a kind, when he leaves the place where he could claim it. */
export function mailTasks(player: Player, type: ETaskType): void {
  if (player.standIn) return;
  payUnclaimed(player, [tasks.get(type)!, chests.get(type)!]);
  notifyTasks(player, type);
}

export default system({
  prizes: [...tasks.values(), ...chests.values()],
  newDay: (player) => ({ refreshTask: tasksOf(player) }),

  routes: {
    [RenWuProto.DATA]: (player) => ({ task: tasksOf(player) }),

    [RenWuProto.RECEIVE_REWARD](player, { id, type = taskRowOf(id)?.type ?? 0, subType }) {
      const rows = taskRowsOf(type).filter((row) => !subType || row.subType === subType);
      const claimed = id || subType ? claim(player, tasks.get(type), id, rows) : claimAll(player, type);
      return claimReply(claimed, () => notifyTasks(player, type));
    },

    [RenWuProto.RECEIVE_ACTIVE](player, request) {
      const { id, subType } = request;
      const type: ETaskType = request.type ?? gxls.getter.getByIdAndName(EXlsName.TASK_RANK, id)?.type ?? 0;
      const rows = chestsOf(player, type).filter((row) => !subType || row.subType === subType);
      return claimReply(claim(player, chests.get(type), id, rows), () => notifyTasks(player, type));
    },
  },
});
