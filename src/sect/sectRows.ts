import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';

declare module '@/config/tables' {
  interface Tables {
    jieMengPara: SectParameterRow;
    jieMengBase: SectLevelRow;
    jieMengLogo: SectLogoRow;
    jieMengStaffBase: SectPostRow;
    jieMengMagic: SectMagicRow;
    jieMengMagicLv: SectMagicLevelRow;
    jieMengDc: SectBossRow;
    jieMengDcReward: SectBossRewardRow;
    jieMengRedPacket: RedPacketRow;
  }
  interface GlobalParams {
    /** What a magic's first reset costs. */
    jmMagicFirstReset: Goods[];
    /** A later reset costs the base up to this level, and more above it. */
    jmMagicInitReset: [[level: number, item: number, base: number]];
    /** What each step above that level adds. */
    jmMagicResetInc: Goods[];
    /** The shares of a magic's two costs that a reset returns. */
    jmMagicReturn1: number;
    jmMagicReturn2: number;
  }
}

type TimeOfDay = [hour: number, minute: number];

/** The constants of all that sects do. */
export interface SectParameters {
  /** Hours between leaving a sect and joining the next one. */
  joinTime: number;
  createSpend: Goods[];
  createVipLevel: number;
  /** The realms that a sect may ask of applicants. */
  applyLv: [levels: number[]];

  jiSiSpend: Goods[];
  /** What each sacrifice of a day adds to the next one's cost. */
  jiSiSpendAdd: Goods[];
  jiSiReward: Goods[];
  /** The most that a member can build in a day. */
  buildRewardMax: number;

  /** Free and bought tries at the sect's boss. */
  dcFree: number;
  dcBuy: number;
  dcSpend: Goods[];
  dcSpendInc: Goods[];
  /** Hours between two musters. */
  dcColdTime: number;
  /** In hundredths of a percent, like `inspireAdd`. */
  dcInspireLimit: number;
  /** Minutes that the first inspiration lasts, and that each further one adds. */
  firstInspireTime: number;
  inspireLastTime: number;
  inspireSpend: Goods[];
  inspireAdd: number;
  inspireAttribute: number;

  assistFree: number;
  assistBuy: number;
  assistSpend: Goods[];
  /** The goods of the daily chest, and the helps that open it. */
  assistReward: Goods[];
  assistRewardNum: number;
  /** What a member gets for each help. */
  assistGain: Goods[];
  assistSelectId: [items: number[]];
  /** The helps that complete a request. */
  assistSelectNum: number;

  /** The level and the members that a sect needs for the war. */
  warCondition: [level: number, members: number];
  /** Supplies for opening fog, a day. */
  warPropNum: number;
  warTowerTime: number;
  warMigrateTime: number;
  warFunTime: number;
  /** The part of a building's guards that is protected, in hundredths of a percent. */
  protectRatio: number;
  protectNum1: number;
  protectNum2: number;
  bossHp: number;
  bossAckLimit: number;
  /** When attacks are possible, and on which days of the week. */
  ackTime: [from: TimeOfDay, to: TimeOfDay];
  ackDay: [days: number[]];
  /** The size of the list of participants. */
  funNum: number;
  shieldItem: number;
  luckItem: number;
  thornsItem: number;
  invincibilityItem: number;
  itemShopId: number;
  bossHpFactor: number;
  /** The lowest position that may use an item. Others may use all that are not listed. */
  proLimit: [item: number, position: number][];
  /** Groups that one player can station. */
  squadLimit: number;
  ruleIcon: [pictures: string[]];
  funBossId: number;
  /** Minutes before the destruction at which its warning appears. */
  warnTime: number;
  /** Days of the week count from Sunday, 0. */
  resetTime: [day: [number], time: TimeOfDay];
  beginTime: [day: [number], time: TimeOfDay];
  endTime: [time: TimeOfDay];
  settleDay: number;
  moveProLimit: number;

  /** The treasure that the sect bargains for, its full price, and what its owner says at a price. */
  jieMengZhenBao: Goods[];
  jieMengZhenBaoSale: number;
  jieMengZhenBaoTalk: [text: number, price: number][];

  redPacketJudge: number;
  redPacketLimit: number;
  redPacketStay: number;

  /** The server day from which sects of a whole group meet, and what makes one take part. */
  jmCrossServerDay: number;
  jmCrossServerPlayer: number;
  jmCrossServerActiveTime: number;
}

export interface SectParameterRow {
  id: keyof SectParameters;
  /** Typed by `SectParameters`, since a union of as many rows is too large for the compiler. */
  content: unknown;
}

export interface SectLevelRow {
  id: number;
  /** The construction that leads to the next level; none at the last one. */
  levelExp?: number;
  peopleNum?: number;
  /** The most vice leaders, protectors and pending applications. */
  helperMax?: number;
  eliteMax?: number;
  applyMax?: number;
  /** The bonus to cultivation, in hundredths of a percent. */
  levelAddition?: number;
}

export interface SectLogoRow {
  id: number;
  icon: string;
  /** The condition that unlocks it. */
  point?: number;
  para?: number;
}

/** A position, with its rights. */
export interface SectPostRow {
  id: number;
  txtDesc: number;
  /** Handles applications. */
  sq?: number;
  /** Edits the notice. */
  announce?: number;
  /** Edits the sect's settings. */
  logoChange?: number;
}
export type SectRight = 'sq' | 'announce' | 'logoChange';

export interface SectMagicRow {
  id: number;
  career: number;
  /** Attribute ids, one for each step of a level. */
  attribute: [attributes: number[]];
  /** For each attribute, 0 for a plain value and 1 for hundredths of a percent. */
  isPer?: [flags: number[]];
  txtDesc?: number;
  /** The highest level. */
  level?: number;
}

/** Each magic has a column with the values of its attributes at this level. */
export interface SectMagicLevelRow {
  id: number;
  /** The two costs of each step. */
  spend1?: Goods[];
  spend2?: Goods[];
  [magic: `magic${number}`]: [values: number[]] | undefined;
}

/** One boss of the sect's training ground. Ids count from 1. */
export interface SectBossRow {
  id: number;
  monsterTeam: number;
  reward: number;
  killReward: number;
  /** The card whose figure it has. */
  cardSprite: number;
}

/** The reward of a range of ranks, for a range of bosses. */
export interface SectBossRewardRow {
  id: number;
  dcMin: number;
  dcMax: number;
  rankMin: number;
  rankMax: number;
  reward: number;
}

export interface RedPacketRow {
  id: number;
  type: 1 | 2;
  reward: Goods[];
  /** How many shares it is split into. */
  amount: number;
  /** The condition that earns it. */
  key: PointCell;
  para: number;
}
