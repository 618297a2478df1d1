import { type CamelCase, camelCase } from '@/core/text/camelCase';

/** Kinds of list tasks. The first three are the tabs of the task screen; TASK_RANK uses 16 for a trial's chests. */
export enum ETaskType {
  DAILY = 1,
  WEEKLY = 2,
  ACHIEVE = 3,
  /** Building the sect. */
  JZ = 4,
  XIN_MO = 5,
  /** Beginner tasks. */
  NEW_FU_LI = 6,
  UP_STAR = 7,
  SEVEN_DAY = 8,
  CAMP_TOWER = 9,
  DAILY_RECHARGE = 10,
  DAILY_ACC_RECHARGE = 11,
  ACC_RECHARGE_DAY = 12,
  XIN_YUAN_DAILY = 13,
  XIN_YUAN = 14,
  BIOGRAPHY = 15,
  SXSL = 17,
  FOURTEEN_DAY = 18,
  XSHD_SHEN_YOU = 19,
  XSHD_LXYS = 20,
  XSHD_DISPATCH = 21,
  XSHD_HUAN_JING = 22,
  EXPLORE = 23,
  JMZZ_OPEN_WORLD = 24,
  DXXB = 25,
}

/** Kinds of tasks that the server hands out one by one. */
export enum EGlobalTaskType {
  MAIN = 1,
  BRANCH = 2,
  CITY = 3,
  DISPATCH = 4,
}

export enum EGlobalTaskFinishMode {
  POINT = 1,
  /** Hand in the goods in `para`. */
  ITEMS = 2,
  /** Defeat the monster team in `para`. */
  FIGHT = 3,
  /** Complete the world events that are bound to the task. */
  EVENT = 4,
  /** Reach a progress that the server counts. */
  PROGRESS = 5,
  /** A step in a building, whose id is the second field of `point`. */
  MAINLINE = 6,
}

/** The finish modes whose progress is read from points. */
export const POINT_TASK_TYPE: readonly EGlobalTaskFinishMode[] = [
  EGlobalTaskFinishMode.POINT,
  EGlobalTaskFinishMode.MAINLINE,
];

export enum EDispatchState {
  None = 0,
  UnAvailable = 1,
  Available = 2,
  Doing = 3,
  Reward = 4,
}

/** Group names are the keys of the task data and the payload of `RenWuEvent.UPDATE_ALL`. */
export type ListGroupName = CamelCase<keyof typeof ETaskType>;
export type WorldGroupName = CamelCase<keyof typeof EGlobalTaskType>;
export type GroupName = ListGroupName | WorldGroupName;

export const TASK_TYPES = Object.values(ETaskType).filter((type) => typeof type === 'number');

export const groupNameOf = (type: ETaskType): ListGroupName => camelCase(ETaskType[type] as keyof typeof ETaskType);

/** The world kinds whose groups have the same shape. Dispatches have their own. */
export const WORLD_GROUPS = [
  [EGlobalTaskType.MAIN, 'main'],
  [EGlobalTaskType.BRANCH, 'branch'],
  [EGlobalTaskType.CITY, 'city'],
] as const;
