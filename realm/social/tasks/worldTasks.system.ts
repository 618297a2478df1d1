import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { findXlsItemByParams } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { CLAIMED, type WorldEntry } from '@/social/tasks/taskData';
import { RenWuProto } from '@/social/tasks/taskEvents';
import type { BaseTaskRow, WorldTaskRow } from '@/social/tasks/taskRows';
import { goodsWantedBy, pointOf, rewardOf, targetOf } from '@/social/tasks/taskRules';
import { EGlobalTaskFinishMode, EGlobalTaskType, POINT_TASK_TYPE, WORLD_GROUPS } from '@/social/tasks/taskTypes';
import { give, pay } from '../../server/goods';
import type { Player } from '../../server/player';
import { count, isReached } from '../../server/points';
import { type Refusal, refuse, system } from '../../server/system';
import { taskGroups } from './tasks.system';

const { MAIN, BRANCH, CITY } = EGlobalTaskType;
const { EVENT, FIGHT, ITEMS, POINT, PROGRESS } = EGlobalTaskFinishMode;

type Entry = WorldEntry & { type: EGlobalTaskType };

declare module '../../server/system' {
  interface Hooks {
    /** Runs when a task begins. The world places the events of an EVENT task. */
    onWorldTaskBegun(player: Player, row: BaseTaskRow): void;
    /** Runs when a task has been claimed. */
    onWorldTask(player: Player, row: BaseTaskRow, type: EGlobalTaskType): void;
  }
  interface PlayerRecord {
    /** The open branch tasks and the city tasks. The current main task is here only once it has progress. */
    worldTasks: Entry[];
  }
}

const rowOf = ({ id, type }: Entry): BaseTaskRow | undefined =>
  gxls.getter.getByIdAndName(type === CITY ? EXlsName.CITY_REWARD : EXlsName.GLOBAL_TASK, id);

/** The main task after the last claimed one, which the point `mainTask` holds. There is none at the line's end. */
export function currentMainTask({ view }: Player): WorldTaskRow | undefined {
  const last = view.point[gxls.getter.getPointType(EPointKey.MAIN_TASK, EPointCycleType.FOREVER)];
  if (!last) return findXlsItemByParams(EXlsName.GLOBAL_TASK, { type: MAIN });
  return gxls.getter.getByIdAndName(EXlsName.GLOBAL_TASK, gxls.getter.getNextTaskId(last));
}

/** All of the player's world and city tasks, the main task first. */
export function worldTasksOf(player: Player): Entry[] {
  const saved = player.view.worldTasks;
  const id = currentMainTask(player)?.id;
  const main = id
    ? [saved.find((task) => task.type === MAIN && task.id === id) ?? { type: MAIN, id, progress: 0 }]
    : [];
  return [...main, ...saved.filter(({ type }) => type !== MAIN)];
}

const openTask = (player: Player, id: number | undefined, type?: number) =>
  worldTasksOf(player).find((task) => task.id === id && task.progress !== CLAIMED && (!type || task.type === type));

function save(player: Player, task: Entry): void {
  const { type, ...entry } = task;
  const others = player.data.worldTasks.filter((other) => other.type !== type || other.id !== task.id);
  player.data.worldTasks = task.progress === CLAIMED && type !== CITY ? others : [...others, task];
  for (const [kind, name] of WORLD_GROUPS) if (kind === type) player.notify({ task: { [name]: { tasks: [entry] } } });
}

/** Opens a branch or city task, unless it is open already. */
export function offerWorldTask(player: Player, id: number, type: EGlobalTaskType = BRANCH): void {
  if (!openTask(player, id, type)) save(player, { type, id, progress: 0 });
}

/** Counts progress of an open FIGHT, EVENT or PROGRESS task. */
export function advanceWorldTask(player: Player, id: number, steps = 1): void {
  const task = openTask(player, id);
  if (task) save(player, { ...task, progress: (task.progress ?? 0) + steps });
}

/** Checks the task's condition, and takes the goods of a hand-in. */
function fulfil(player: Player, task: Entry, row: BaseTaskRow): Refusal | undefined {
  if (task.type === CITY && !task.isTrigger) return refuse(EStatusCode.CONDITION_NOT_MET);
  if (row.mode === ITEMS) return pay(player, goodsWantedBy(row));
  const isDone = POINT_TASK_TYPE.includes(row.mode ?? POINT)
    ? isReached(player, row.point ?? 0, targetOf(row))
    : (task.progress ?? 0) >= targetOf(row);
  return isDone ? undefined : refuse(EStatusCode.CONDITION_NOT_MET);
}

for (const [type, name] of WORLD_GROUPS)
  taskGroups[name] = (player) => ({ tasks: worldTasksOf(player).filter((task) => task.type === type) });

export default system({
  start: () => ({ worldTasks: [] }),

  /** A main task of this mode counts what the player does from the moment it is open. */
  onCount(player, key, value) {
    const row = currentMainTask(player);
    if (row?.mode === PROGRESS && gxls.getter.getPointIdsByKey(key).includes(pointOf(row)))
      advanceWorldTask(player, row.id, value);
  },

  battles: {
    [EFightType.TASK]: {
      meet(player, { id }) {
        const task = openTask(player, id);
        const row = task && rowOf(task);
        return row?.mode === FIGHT ? { enemy: row.para as MonsterTeam } : refuse(EStatusCode.INVALID_PARAM);
      },
      settle(player, { request, result }) {
        if (result.win) advanceWorldTask(player, request.id!);
      },
    },
  },

  routes: {
    [RenWuProto.GLOBALTASK_REWARD](player, { id, type }) {
      const task = openTask(player, id, type);
      const row = task && rowOf(task);
      if (!row) return refuse(EStatusCode.INVALID_PARAM);
      const refusal = fulfil(player, task, row);
      if (refusal) return refusal;

      save(player, { ...task, progress: CLAIMED });
      const next = task.type === CITY ? undefined : gxls.getter.getNextTaskId(task.id);
      if (task.type === MAIN) count(player, EPointKey.MAIN_TASK, task.id);
      if (next) save(player, { type: task.type, id: next, progress: 0 });
      for (const hook of player.realm.hooks('onWorldTask')) hook(player, row, task.type);
      return { reward: give(player, rewardOf(row)).items };
    },

    [RenWuProto.TRIGGER_GLOBAL_TASK_EVENTS](player, { id }) {
      const task = openTask(player, id);
      const row = task && rowOf(task);
      if (!row || (row.mode !== EVENT && task.type !== CITY)) return refuse(EStatusCode.INVALID_PARAM);
      if (task.isTrigger) return refuse(EStatusCode.TASK_EVENT_TRIGGERED);
      save(player, { ...task, isTrigger: true });
      if (row.mode === EVENT) for (const hook of player.realm.hooks('onWorldTaskBegun')) hook(player, row);
    },
  },
});
