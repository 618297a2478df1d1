import type { Goods } from '@/config/tables';
import type { ESymyEventType } from '@/modes/trials/trialTypes';

declare module '@/config/tables' {
  interface Tables {
    symyMap: SymyFloorRow;
    symyEvent: SymyEventRow;
  }
}

/** A floor of the abyss. The id is its number, from 1. */
export interface SymyFloorRow {
  id: number;
  /** The TXT_DESC row with its name. */
  txtDesc: number;
  /** What one exploration costs. */
  stamina: number;
  /** The goods that buy entry. */
  condition1?: Goods[];
  /** The other way in: an event's id, and how often it must have been finished in this season. */
  condition2?: Goods[];
}

/** Something that can be met on a floor. */
export interface SymyEventRow {
  id: number;
  floor: number;
  eventType: ESymyEventType;
  /** The TXT_DESC row: `name`, the handbook's `desc`, and `rule` for monsters. */
  txtDesc: number;
  /** Its place on the handbook's page. */
  sort: number;
  /** How often it is met, compared with the other events of its floor. */
  weight: number;
  /** The monster team of a fight, or the RECHARGE row of a gift offer. */
  eventContent?: [ids: number[]];
  /** The GLOBAL_REWARD ids of what it pays. */
  eventReward?: number[];
  /** What finishing it adds to the season's score. */
  score?: number;
}

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    /** What founding a team costs: the number of the founding in this season, an item and its amount. */
    symyTeamExpend?: [creation: number, id: number, num: number][];
    symyTeamLimit?: number;
    /** The item that the abyss pays and that buys entry to its floors, and how many the first visit to floor 3 pays. */
    symySyzxId?: number;
    symyEventReward?: number;
    /** For silver and gold chests: the key's item id, and how many keys open one chest. */
    symyBoxOpen?: [key: number, num: number][];
    /** The GLOBAL_REWARD ids of both chests. */
    symyBoxRewards?: [[silver: number, gold: number]];
    /** Exploration stops to regenerate at this stamina; one point takes so many seconds. */
    symyStamina?: number;
    symyStaminaTime?: number;
    /** What gives stamina: an item, and how much one of them gives. */
    symyStaminaItem?: [id: number, stamina: number][];
    /** Seconds that an enemy can't be fought again after a defeat. */
    symyCombetGap?: number;
    /** How often a player can help others a day. */
    symyHelpTime?: number;
    /** What a helper earns for a victory. */
    symyHelpAdd?: Goods[];
    /** The score that lets a player skip the playback of battles. */
    symySkip?: number;
    /** Victories in a row and the score that each further one adds. */
    symyWinningStreak?: [wins: number, score: number][];
  }
}
