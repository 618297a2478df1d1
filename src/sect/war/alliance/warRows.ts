import type { Goods } from '@/config/tables';
import type { EWMZBState } from './wmzbTypes';

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    /** How many sects take part: the strongest ones of all servers. */
    wmzbEnterCillTime?: number;
    /** For each round: its groups, the cities that enter it, and how many of a group win through. */
    wmzbRiseCill?: [groups: number, cities: number, rising: number][];
    /** How much the hit points that are left count for a city's place on the map. */
    wmzbGroupScore?: number;
    /** The points that a place in a group brings in each round, up to the last place of the band. */
    wmzbInitialRankScore?: [points: number, lastPlace: number][];
    wmzbMediumRankScore?: [points: number, lastPlace: number][];
    wmzbHighRankScore?: [points: number, lastPlace: number][];

    /** Free attacks, and the minutes in which one comes back. */
    wmzbStamina?: number;
    wmzbStaminaTime?: number;
    /** The item that further attacks cost, for the first one, and how many more for each later one. */
    wmzbStaminaItem?: [id: number, first: number, increase: number][];
    /** The walls divide the power of every attack by it. */
    wmzbWall?: number;
    /** The MONSTER_TEAM row of the beast that comes when a whole group has fallen. */
    wmzbBattleArray?: number;
    /** The WMZB_REWARD row from which each beaten defender drops one item. */
    wmzbKillReward?: number;
    /** What every attack pays. */
    wmzbFightReward?: [id: number, num: number][];
    /** The strikes: the item they cost, how many, and their power as a multiple of the player's. */
    wmzbSkill?: [id: number, num: number, power: number][];
    /** The ACTOR_TITLE row of the winners. */
    wmzbAwardShow?: number;
  }
}

/** The parameters that hold the phases: their state, and their length in hours. */
export const PHASE_ROWS = [
  'wmzbReview',
  'wmzbPrepare1',
  'wmzbFight1',
  'wmzbPrepare2',
  'wmzbFight2',
  'wmzbPrepare3',
  'wmzbFight3',
  'wmzbAward',
] as const;
export type PhaseRow = [state: EWMZBState, hours: number];

/** A city's level. It rises with what the sect donates. */
export interface CityLevelRow {
  id: number;
  /** The bonus on the defenders' power, in hundredths of a percent. */
  attr: number;
  /** A row without it has the stars of the one before. */
  star?: number;
  /** The donations that this level takes, counted from the beginning. */
  experience?: number;
  /** The TXT_DESC row with its effect. */
  txtDesc: number;
}

/** Prizes of the war. */
export interface WmzbRewardRow {
  id: number;
  txtDesc?: number;
  /** For a pool that is drawn from, with weights. */
  reward: Goods[];
}

declare module '@/config/tables' {
  interface Tables {
    wmzbChengChi: CityLevelRow;
    wmzbReward: WmzbRewardRow;
  }
}
