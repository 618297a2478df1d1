import type { Goods } from '@/config/tables';

declare module '@/config/tables' {
  interface Tables {
    dyzsBase: DyzsFloorRow;
    dyzsEvent: DyzsEventRow;
    tricksSkills: BlessingRow;
    worldQuestion: QuestionRow;
  }

  interface GlobalParams {
    /** Battles can be skipped on the floors after this one. */
    dyzsSkipUnlock: number;
    /** Uses in a cycle. The first is also the most poison that can be bought. */
    dyzsPoisonMax: number;
    dyzsTreatMax: number;
    dyzsReviveMax: number;
    /** The items that one use takes from the bag. */
    dyzsPoisonItem: Goods[];
    dyzsTreatItem: Goods[];
    dyzsShopItem: Goods[];
    dyzsPoisonSpend: Goods[];
    /** The share of full hit points that a use takes or restores, in parts of 10000. */
    dyzsPoisonRate: number;
    dyzsTreatRate: number;
    /** The SHOP_ITEMS rows from which merchants and the shop draw. */
    dyzsGoods: number[];
  }
}

export enum EDyzsEventType {
  TREAT_ITEM = 1,
  POISON_ITEM = 2,
  SHOP_ITEM = 3,
  BOX = 4,
  KEY = 5,
  DICE = 6,
  ANSWER = 7,
  SHOP = 8,
  ATTR = 9,
  MONSTER_BOX = 10,
}

/** The parameters that limit a run's item uses. The record's `useTimes` has the same order. */
export const DYZS_USE_TIMES = ['dyzsPoisonMax', 'dyzsTreatMax', 'dyzsReviveMax'] as const;

export enum EDyzsUse {
  POISON = 0,
  TREAT = 1,
  REVIVE = 2,
}

/** The `type` of the kill targets in TASK_RANK. */
export const DYZS_TARGETS = 16;
export const DYZS_CARDS = 5;
/** The place of the single card that fights. */
export const DYZS_POSITION = 2;

export interface DyzsFloorRow {
  id: number;
  /** The teams of monsters 0 to 4, each of one monster. */
  monsterTeam: [number[]];
  /** The rewards for each monster, and for leaving the floor. */
  killReward: Goods[];
  reward: Goods[];
}

export interface DyzsEventRow {
  id: number;
  type: EDyzsEventType;
  icon: string;
  txtDesc: number;
  /** The prizes of a box, or the stakes of a dice game. */
  content?: Goods[];
  /** The skill of a blessing, or what a won dice game returns in parts of 10000. */
  para?: number;
  reward?: Goods[];
  /** Server only: how often it is drawn. */
  weight: number;
}

/** Describes the SKILL_BASE row of the same id. */
export interface BlessingRow {
  id: number;
  txtSkill: number;
  /** The third number is the camp that it helps, or 0. */
  targetType?: [target: number, ext: number, camp: number][];
  quality?: number;
  extTarget: [attribute: number, value: number][];
}

export interface QuestionRow {
  id: number;
  /** A `QuestionType`. */
  type: number;
  _desc: string;
  /** The answers, in the order of their fields. */
  [answer: `button${number}`]: string;
  /** The right answer, counted from 1. */
  result?: number;
  /** What it pays in the daily quiz. */
  reward?: Goods[];
}

/** A SHOP_ITEMS row and how many of it are left. */
export interface MerchantGood {
  id: number;
  num: number;
}

declare module '@/config/rows/cards' {
  interface CardRow {
    /** 1 for a card that is only a material. */
    cardType?: number;
  }
}
