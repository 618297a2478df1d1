import type { AttributePair } from '@/config/accessors/attributeAccessor';
import type { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import type { Goods } from '@/config/tables';
import type { DailyRange } from '@/core/time/timeSpans';

declare module '@/config/tables' {
  interface Tables {
    resScript: ResourceRow;
    campTower: TowerRow;
    xinMo: FloorRow;
    buZhouShan: FloorRow;
    xinMoRankReward: { id: number; rankMin: number; rankMax: number; reward: number };
    shangGuZhanChang: BattlefieldRow;
    yiYuZhanChang: CrossServerRow;
    shangGuPara: { id: keyof ShangGuParams; content: unknown };
    symyMoLing: { id: number; attr?: AttributePair[] };
  }

  interface GlobalParams {
    /** Free and buyable runs of each resource dungeon a day. */
    resourcesScriptFree: number;
    resourcesScriptBuying: number;
    /** The price of the day's first bought run, and what each further one adds. */
    resourcesScriptSpends: Goods[];
    resourcesScriptIncrease: Goods[];
    /** Free and buyable sweeps a day. */
    campTowerFree: number;
    campTowerBuy: number;
    /** The prices of bought sweeps in order; the last one repeats. */
    campTowerSpends: Goods[];
    /** Floors of a spirit tower that each day of the server unlocks. */
    campTowerLimit: number;
    campTowerBuff: [camp: ECampTowerType, skill: number, textIndex: number][];
    /** For each spirit tower, a flag for each weekday from Monday on. */
    campTowerType3: number[];
    campTowerType4: number[];
    campTowerType5: number[];
    campTowerType6: number[];
    /** Seconds until a heart demon buff is picked for the player. */
    xinMoBuffAutoTime: number;
    /** The skills from which a run's offers are drawn. */
    trialRunBuffs: number[];
  }
}

declare module '@/shell/links/linkRows' {
  interface LinkRow {
    /** The item that the trial hub shows as the mode's prize, and its line in the text list LYLLMAIN_1. */
    icon?: number;
    showType?: number;
  }
}

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    symyBeginTime?: [[weekday: number], [hour: number, minute: number]];
    symyEndTime?: [[weekday: number], [hour: number, minute: number]];
    /** The hours at the start of an abyss week in which teams form. */
    symyTeamTime?: number;
    symyExploreTime?: DailyRange;
  }
}

/** A level of a resource dungeon. */
export interface ResourceRow {
  id: number;
  type: number;
  lv: number;
  /** The link that must be open. */
  unlock: number;
  reward: number;
  monsterTeam: number;
}

export interface TowerRow {
  id: number;
  type: ECampTowerType;
  /** The floor, from 1. */
  lv: number;
  monsterTeam: number;
  reward: number;
  firstReward?: number;
}

/** A floor of a run. The id is its number, from 1, and `bout` its place in its round. */
export interface FloorRow {
  id: number;
  round: number;
  bout: number;
  monsterTeam: number;
  /** Paid at the first victory. */
  reward: number;
  /** Claimed by hand after the first victory. */
  firstReward?: number;
}

export interface BattlefieldRow {
  id: number;
  txtDesc: number;
  reward: [itemIds: number[]];
  linkId: number;
  /** The sort key. */
  type: number;
}

/** A mode in which servers meet. */
export interface CrossServerRow {
  id: number;
  linkId: number;
  /** The items that the hub shows. */
  reward?: [itemIds: number[]];
}

export interface ShangGuParams {
  /** Weekdays from Monday 1 to Sunday 7. */
  xsrqDay?: number[] | [number[]];
  xsrqOpenTime?: DailyRange;
  xsrqFree?: number;
  xsrqBuy?: number;
  xsrqReset?: unknown;
  xsrqLuckyPrizeAmount?: number;
  xsrqChallenge?: [order: number, monsterTeam: number][];
  xsrqBuyExpend?: Goods[];
  xsrqChallengeAward?: [reward: number, threshold: number][];
  xsrqRankMax?: number;
}
