import type { CarriedCard } from '@/battle/flow/battleModes';
import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';
import type { EReceiveStatus } from '@/core/constants/gameCodes';
import type { EventsOf } from '@/core/events/gameEvents';
import type { CityTaskRow } from '@/social/tasks/taskRows';
import type { WJCityEvent } from '../worldEvents';
import type { ButtonRow, IdList } from '../worldRows';

/** The features of a city: the bounty board, the treasure shop and the script run. */
export enum WJCityType {
  XUAN_SHANG = 0,
  BAO_KU = 1,
  FENG_MO_TAI = 2,
}

/** One condition of a bounty. */
export interface BountyTaskRow {
  id: number;
  num: number;
  txtDesc: number;
  /** Server only: the point whose value is the progress. */
  point: PointCell;
}

/** One run of a city. */
export interface ScriptRow {
  id: number;
  cityId: number;
  difficulty: number;
  txtDesc: number;
  /** A frame of the small-card atlas. */
  icon: string;
  /** The GLOBAL_REWARD row that the last step pays. */
  reward: number;
  eventNum: number;
  /** Server only: the SCRIPT_BASE rows in order. */
  events: number[];
}

export interface StepRow {
  id: number;
  txtEvent: number;
  buttons: IdList;
}

export interface CityRun {
  /** The CITY_SCRIPT row; absent or 0 between runs. */
  id?: number;
  /** The remaining steps, the current one first. */
  events?: number[];
  /** The highest open difficulty of each city. Entry 0 belongs to city 1. */
  lvMax?: number[];
  /** The free and paid entries used today. */
  free?: number;
  buy?: number;
  isSetFormation?: boolean;
  cardHpMpList?: CarriedCard[];
}

export interface CityRecord {
  /** The claimed bounties. */
  rewardIds?: number[];
  tasks?: { id: number; num: number }[];
  fmt?: CityRun;
}

/** A CITY_REWARD row with the player's progress. `cur` and `total` count its tasks. */
export interface Bounty extends Omit<CityTaskRow, 'reward'> {
  cityId: number;
  reward: Goods[];
  status: EReceiveStatus;
  cur: number;
  total: number;
  /** The progress of each task; empty once the bounty is claimed. */
  innerArr: { id: number; cur: number; total: number }[];
}

declare module '@/social/tasks/taskRows' {
  interface CityTaskRow {
    /** A bounty's city, whose id is that of its world. */
    cityId?: number;
    /** A bounty's CITY_TASKS rows. */
    tasks?: number[][];
  }
}
declare module '@/config/tables' {
  interface Tables {
    cityTasks: BountyTaskRow;
    cityScript: ScriptRow;
    scriptBase: StepRow;
    scriptButton: ButtonRow;
  }
}
declare module '../worldTypes' {
  interface WorldState {
    city: CityRecord;
  }
}
declare module '@/core/events/gameEvents' {
  /** `LING_JIANG` is also raised when a task's progress changes. */
  interface GameEvents extends EventsOf<typeof WJCityEvent> {}
}
