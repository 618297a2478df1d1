import type { Goods } from '@/config/tables';

/** A kind of mine with its slots. */
export interface MineKindRow {
  id: number;
  /** 1 for the kinds on the map. */
  type: number;
  level: number;
  /** The number of slots, 10 or 11. */
  num: number;
  quality: number;
  /** A team for each that holds the slot. A kind with several is advanced. */
  monsterTeam: number[];
  /** The monsters' head in the atlas of the players' heads. */
  icon: string;
  /** The slot that is huge while the kind carries that event. */
  hugeId?: number;
  /** What a slot is worth: its points for each hour. */
  value: number;
  /** In ten-thousandths. */
  hugeMultiple?: number;
  rewardPreview: number[];
  /** What a slot yields in each of the three intervals "rewardTime1" to "rewardTime3". */
  reward1: Goods[];
  reward2: Goods[];
  reward3: Goods[];
}

export interface MineEventRow {
  id: number;
  txtDesc: number;
  /** How much more a slot yields, in ten-thousandths. For a sect's favour it counts for each member. */
  multiple?: number;
  /** How many members of the favoured sect must hold slots of the kind. */
  jieMeng?: number;
}

export interface MineRankRewardRow {
  id: number;
  /** 1 for players, 2 for sects. */
  type: number;
  rankMin: number;
  rankMax: number;
  reward: number;
}

declare module '@/config/tables' {
  interface Tables {
    yfykBase: MineKindRow;
    yfykEvent: MineEventRow;
    yfykRankReward: MineRankRewardRow;
  }
}

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    energyLimit?: number;
    /** Seconds until a spent energy returns. */
    energyReturn?: number;
    /** The price of each purchase of a day; further ones cost as much as the last. */
    energyBuy?: Goods[];
    /** Seconds until a slot has gathered all that it holds. */
    occupyTimeMax?: number;
    /** The marks that a holder can get, and the share of hit points that each costs his cards, in ten-thousandths. */
    overwhelmedNum?: number;
    overwhelmedRate?: number;
    /** The first and the last hour of the day in which players' slots can't be attacked. */
    relaxTime?: [first: number, last: number];
    /** Seconds after which a slot yields its `reward1`, `reward2` and `reward3`. */
    rewardTime1?: number;
    rewardTime2?: number;
    rewardTime3?: number;
    /** What a victory over the holder of a slot pays. */
    occupyReward?: Goods[];
  }
}
