import type { MonsterTeam } from '@/battle/attributes/monsterAccessor';
import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';
import type { EGlobalTaskFinishMode, EGlobalTaskType, ETaskType } from './taskTypes';

declare module '@/config/tables' {
  interface Tables {
    taskTable: TaskRow;
    taskRank: ChestRow;
    sxslTask: TrialTaskRow;
    globalTask: WorldTaskRow;
    cityReward: CityTaskRow;
    worldExplore: ExploreRow;
    dispatchTask: DispatchRow;
    dispatchPara: { id: keyof DispatchPara; content: unknown };
  }
}

/** The columns that the tables of list, world, city and exploration tasks share. */
export interface BaseTaskRow {
  id: number;
  type?: number;
  /** The TXT_DESC row; its `name` is the title and its `desc` the detail. */
  txtDesc?: number;
  /** The GLOBAL_REWARD row. */
  reward?: number;
  /** POINT when absent. */
  mode?: EGlobalTaskFinishMode;
  point?: PointCell;
  /** The target: a number, or what the finish mode asks for. */
  para?: number | Goods[] | MonsterTeam;
  /** Where the "Go" button leads. */
  linkId?: number;
  quality?: number;
  star?: number;
  /** A MAP_POS row. */
  npcPos?: number;
  icon?: string;
  cardSprite?: string;
  /** The server's day from which an achievement is listed. */
  showDay?: number;
}

export interface TaskRow extends BaseTaskRow {
  type: ETaskType;
  /** An achievement's series, a tower's camp or a biography's chapter. */
  subType?: number;
  para: number;
  /** The server's day on which a seven- or fourteen-day task unlocks. */
  day?: number;
  /** The points that claiming the task adds to the active value of its kind. */
  activity?: number;
}

export interface TrialTaskRow extends TaskRow {
  taskType: number;
  expNum: number;
  levelType: number;
}

/** A chest that opens at an active value. */
export interface ChestRow {
  id: number;
  type: number;
  /** The world of an exploration chest. */
  subType?: number;
  activity: number;
  reward: number;
}

export interface WorldTaskRow extends BaseTaskRow {
  type: EGlobalTaskType;
  mode: EGlobalTaskFinishMode;
  /** The main line's chapter, from 1. Its tasks have consecutive ids. */
  chapter?: number;
  nextTask?: number;
  npcId?: number;
  /** The building that the task unlocks. */
  npcUnlock?: number;
  /** The hint that starts after "Go". */
  linkGuide?: number;
  /** The guides that run before the task's screen first opens, and after its reward has been shown. */
  guidePre?: number;
  guideRear?: number;
  skills?: number | number[];
  cardModel?: string;
}

export interface CityTaskRow extends BaseTaskRow {
  /** The world whose city offers it. */
  map?: number;
}

export interface ExploreRow extends BaseTaskRow {
  worldId: number;
  /** The heading under which it is listed, from 1. */
  subType: number;
  /** The MAP_POS row to visit, in mode 1. */
  position?: number;
  /** The EVENT_BASE rows to complete, in mode 4. */
  events?: number | number[][];
  /** The points that completing the task adds to the world's exploration value. */
  explore?: number;
}

export interface DispatchRow {
  id: number;
  /** The first TXT_DESC row gives the title. */
  txtDesc: number | number[];
  linkId?: number;
  point?: PointCell;
  para?: number;
  star?: number;
  type?: number;
  icon?: string;
  cardSprite?: string;
  /** How often it is offered, compared with the other rows. */
  weight: number;
  /** The duration in minutes. */
  time: number;
  color?: number;
  quality: number;
  /** How many camps the party must include. */
  camp?: number;
  taskSpend: Goods[];
  cardLimit: number;
}

export interface DispatchPara {
  dispatchNum: number;
  taskRefresh: Goods[];
  taskRefresh2: Goods[];
  freeRefresh: number;
  taskNum: number;
  /** The quality from which a refresh warns before it replaces a mission. */
  refreshLimit: number;
  /** The price of finishing at once: a part for each hour that is left, and a fixed part. */
  speedUpInc: Goods[];
  speedUpInit: Goods[];
  /** The camps that a mission may ask for. */
  camp: number[];
  /** The GLOBAL_REWARD rows that a mission draws its reward from, and the extra that it has by luck. */
  dispatchRewards: [quality: number, reward: number][];
  dispatchLuckyRewards: [quality: number, reward: number][];
  /** The rate in parts of 10000. */
  luckyRate: number;
  /** The condition for dispatching with one tap. */
  dispatchPoint: [cell: PointCell, target: number][];
  /** The card whose portrait heads the screen. */
  portrait: number;
}
