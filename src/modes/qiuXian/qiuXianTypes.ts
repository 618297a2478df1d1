import type { MonsterState, ResolvedTeam } from '@/battle/attributes/monsterAccessor';
import type { CarriedCard } from '@/battle/flow/battleModes';
import type { CardItem } from '@/cards/store/cardItem';
import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';
import type { BoughtItem } from '@/items/shop/shopTypes';

declare module '@/config/tables' {
  interface Tables {
    relic: RoadRow;
    relicEvent: RoadEventRow;
    relicBox: RoadBoxRow;
  }

  interface GlobalParams {
    /** The point condition of the hard way. */
    qiuXianOpen: [cell: PointCell, target: number];
    /** What the hard way multiplies the rewards and the enemies' strength by. */
    qiuXianCoefficient: [reward: number, difficulty: number];
    /** The item that revives the fallen cards, and how many one use takes. */
    qiuXianFuHuo: Goods;
    /** Server only: the TRICKS_SKILLS rows from which relics are drawn. */
    qiuXianRelics: number[];
    /** Server only: the SHOP_ITEMS rows from which a market is stocked. */
    qiuXianGoods: number[];
  }
}

export enum EQiuXianEventType {
  FIGHT = 1,
  HIRE = 2,
  /** Brings fallen cards back. */
  REVIVE = 3,
  /** Heals living cards. */
  RECOVER = 4,
  SHOP = 5,
  ENTRANCE = 6,
  BOX = 7,
  EXIT = 8,
}

/** A run holds 0 until the player has chosen. */
export enum ERelicDifficulty {
  NORMAL = 1,
  HARD = 2,
}

/** How a place of the map is drawn. */
export enum QiuXianItemType {
  KAI_SHI = 1,
  /** The way out of a floor. */
  JIE_SHU = 2,
  /** The player stands here. */
  REN_WU = 3,
  /** Off every open route, and hidden. */
  XIA_CHEN = 4,
  BAO_XIANG = 5,
  /** An event that can still be met. */
  SHI_JIAN = 6,
  /** A passed place of the player's way. */
  LU_JING = 7,
  /** The player stands on the last row. */
  END = 8,
}

export const LAST_FLOOR = 3;

/** One row of a floor. */
export interface RoadRow {
  id: number;
  floor: number;
  eventNum: number;
  /** Server only: events that are always there, and those from which the rest is drawn, each with its weight. */
  fixed?: number[];
  drawn?: [event: number, weight: number][];
}

export interface RoadEventRow {
  id: number;
  eventType: EQiuXianEventType;
  /** The strength of a fight, 1 to 3, and the stars that it earns. */
  eventStar?: number;
  /** How much higher the plate above a monster stands. */
  psy?: number;
  eventReward?: number;
  /** Server only: the enemies from which a fight is drawn, and their strength in parts of 10000. */
  teams?: number[];
  rate?: number;
}

export interface RoadBoxRow {
  id: number;
  /** The stars that open it. */
  boxStar: number;
  reward: number;
}

export interface RoadEvent {
  eventId: number;
  monsterTeam?: ResolvedTeam;
  monsterHpMpList?: MonsterState[];
  hireList?: CardItem[];
  /** SHOP_ITEMS rows, and how many of each have been bought. */
  shopItems?: number[];
  shopBuyItems?: BoughtItem[];
}

export interface RoadRowRecord {
  id: number;
  /** The chosen event; -1 while there is none. */
  eventIdx: number;
  isFinish?: boolean;
  selectedBuff?: number;
  events: RoadEvent[];
}

export interface QiuXianRecord {
  difficulty?: ERelicDifficulty | 0;
  curFloor?: number;
  /** The row on which the player stands. Row 0 is the start. */
  curRow?: number;
  rowList?: RoadRowRecord[];
  /** TRICKS_SKILLS rows on offer, and those that the run owns. */
  optionalBuffs?: number[];
  buffs?: number[];
  assistList?: CardItem[];
  /** A card without an entry is unhurt. */
  cardHpMpList?: CarriedCard[];
  starNum?: number;
  starRewardIds?: number[];
  rewardList?: { id: number; num: number }[];
  /** When the next run begins. */
  refreshTs?: number;
}
