import type { Goods } from '@/config/tables';
import type { EventsOf } from '@/core/events/gameEvents';
import type { Reply, ResponseOf } from '@/core/events/reply';

export const LuoPanProto = {
  GET_COMPASS_REWARD: 'world.compassHandler.getCompassReward',
  SET_COMPASS_WISH: 'world.compassHandler.setCompassWish',
  GET_COMPASS_BAG_REWARD: 'world.compassHandler.getCompassBagReward',
  GET_COMPASS_BAG: 'world.compassHandler.getCompassBag',
  SHENG_JI: 'world.compassHandler.lvUpCompassTalent',
} as const;

export const LuoPanEvent = {
  /** Every reply to a spin, also a refusal. */
  GET_COMPASS_REWARD: 'world-compassHandler-getCompassReward',
  SET_COMPASS_WISH: 'world-compassHandler-setCompassWish',
  /** Every reply to a claim of the bag, also a refusal. */
  GET_COMPASS_BAG_REWARD: 'world-compassHandler-getCompassBagReward',
  GET_COMPASS_BAG: 'world-compassHandler-getCompassBag',
  GO_COMPASS_EVENT: 'world-compass-go-compassEvent',
  CLOSE_LPMAIN: 'world-compass-close-lpmain',
  WISH_UPDATE: 'world-compass-wish-update',
  SHENG_JI: 'world-compassHandler-lvUpCompassTalent',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof LuoPanEvent> {
    [LuoPanEvent.GET_COMPASS_REWARD]: Reply<typeof LuoPanProto.GET_COMPASS_REWARD>;
    /** Empty for a talent that is not in the cached grid. */
    [LuoPanEvent.SHENG_JI]: RaisedTalent | { id?: undefined };
  }
}

declare module '@/config/tables' {
  interface Tables {
    mapCompass: CompassRow;
    compassGrid: GridRow;
    compassTalent: TalentRow;
    globalBuff: LuckRow;
    /** `gap` is in minutes. */
    crons: { id: string; gap: number };
  }
  interface GlobalParams {
    compassWishCost: Goods[];
    /** Wished spins a day: free ones, and paid ones after those. */
    compassWishFree: number;
    compassWishLimit: number;
    /** The highest `compassRate` of any realm. */
    compassFoldMax: number;
    /** Kinds of goods that the compass bag holds. */
    compassItemMax: number;
    /** The energy of one recovery, and the amount at which recovery stops. */
    jingLiRecover: number;
    jingLiMax: number;
  }
}

declare module '../worldTypes' {
  interface WorldState {
    compass: Partial<CompassRecord>;
    buff: LuckRecord;
  }
}

/** The compass has eight cells, and its talent tree has a branch of six talents for each. */
export const CELL_COUNT = 8;
export const BRANCH_LENGTH = 6;

/** The effect of a talent or a luck buff on a turn. All values but `VIRTUE` are percentages. */
export enum ECompassEffect {
  /** More of the cell's goods. */
  YIELD = 1,
  VIRTUE = 2,
  EVENT_CHANCE = 3,
  DOUBLE_CHANCE = 4,
  /** The chance that the turn costs no energy. */
  FREE_CHANCE = 5,
}

/** The compass of one world. The lists of grids have an entry for each cell. */
export interface CompassRow {
  id: number;
  /** The price of one turn. Row 1 holds it for all worlds. */
  compassCost: Goods[];
  rewards: [grid: number, weight: number][];
  luckyRewards: [grid: number, percent: number][];
  /** For each area in order, the MAP_POS row where events appear. */
  positions: number[];
}

export interface GridRow {
  id: number;
  /** The cell, from 1 to 8. */
  compassArea: number;
  /** A GLOBAL_REWARD id, or the events that it can place. An event without an area can appear in all. */
  num: number | [eventId: number, area?: number][];
}

export interface TalentRow {
  id: number;
  map: number;
  /** The branch, from 1 to 8. */
  area: number;
  /** The cell whose turns it changes. */
  cell: number;
  effect: ECompassEffect;
  /** The effect's value for each level. */
  numAdd: number;
  levelMax: number;
  spend: Goods[];
  spendAdd: number;
  talentPre?: [talent: number, level: number][];
  txtDesc: number;
  icon: string;
}

export interface LuckRow {
  id: number;
  type: ECompassEffect;
  /** The effect's value, and for how many turns it is granted. */
  num: number;
  para: number;
  quality: number;
  txtDesc: number;
  icon: string;
}

export interface TalentRecord {
  id: number;
  lv: number;
}

export type Talent = TalentRow & { lv: number };

/** A talent with the index of its branch and its index within the branch. */
export type RaisedTalent = Talent & { row: number; col: number };

/** One turn of a spin, as the reply lists it. */
export type SpinResult = NonNullable<ResponseOf<typeof LuoPanProto.GET_COMPASS_REWARD>['cpRewards']>[number];

export interface Wish {
  /** The wished cell, from 1 to 8. */
  id?: number;
  /** Today's free and paid wished spins. */
  free?: number;
  buy?: number;
}

export interface CompassRecord {
  talents: TalentRecord[];
  wish: Wish;
  bagLen: number;
}

/** `num` is the number of turns that a buff has left. */
export interface LuckRecord {
  items: { id: number; num: number }[];
}
