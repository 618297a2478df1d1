import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';
import type { ETemplateActivity } from '@/core/constants/activities';

// These are the cells that the shared rules read. An activity adds its further cells to its row's interface.

export interface ConditionRow {
  id: number;
  point: PointCell;
  para: number;
}
/** A round of the crazy or the limited draw. */
export interface CrazyDrawRow extends ConditionRow {
  txtDesc?: number;
  linkId?: number;
}
export interface QmsyRow extends ConditionRow {}
/** A term on which the event's boss joins the player. */
export interface SyxsClaimRow extends ConditionRow {
  reward: number;
  txtDesc: number;
  /** Where the player can work on it; 0 for nowhere. */
  link: number;
}

/** A task of the hall of return or of the fortune draw; `type` is the id of its rotation. */
export interface MiniActTaskRow extends ConditionRow {
  type: number;
  itemReward: number;
}
export interface MiniActRechargeRow {
  id: number;
  type: number;
  rechargeId: number;
}
export interface StarPrayRow {
  id: number;
  activeLevel: [reward: number, level: number][];
  spend: [draws: number, item: number, num: number][];
}
export interface DiscountsGiftRow {
  id: number;
  rankId: number;
  pay: number;
}
export interface StarGiftRow {
  id: number;
  star: number;
}
export interface RankTaskRow {
  id: number;
  rankId: number;
  para: number;
  /** How many players of a server can claim it. */
  limit: number;
}
export interface SxslRewardRow {
  id: number;
  para: number;
}
export interface SyxsTaskRow {
  id: number;
  /** 1 compares today's best damage, 2 the best of all. */
  type: 1 | 2;
  /** The damage of one fight. */
  para: number;
  reward: number;
  txtDesc: number;
  /** Number of the row's background, from 1. */
  bg: number;
}
export interface OnlineRewardRow {
  id: number;
  /** Minutes online. */
  time: number;
}
export interface ConditionGiftRow {
  id: number;
  /** Offers of one type share a page. */
  type?: number;
  /** The RECHARGE rows of its options, and their discounts in percent. */
  pay: number | number[] | number[][];
  discount?: number | number[] | number[][];
  /** The number of the gift's title, counted from 1. */
  showTag?: number;
  /** It is granted when the point reaches `para`, and runs for so many hours. */
  point?: number;
  para?: number;
  hours?: number;
}

export enum ERankingRewardType {
  SINGLE = 1,
  JM = 2,
  SINGLE_KF = 3,
  JM_KF = 4,
}

/** The reward of the ranks from `rankMin` to `rankMax`, both included. */
export interface RankRewardRow {
  id: number;
  rankMin: number;
  rankMax: number;
  reward: number;
  type?: ERankingRewardType;
}
export interface JzfyRewardRow extends RankRewardRow {
  bossId: number;
  crossServerReward: number;
}

/** What a part of a template activity offers. */
export enum ETemplateSubActivity {
  LOTTERY = 1,
  POINT_TASK = 2,
  AUTO_POINT_TASK = 3,
  SHOPS = 4,
  RECHARGE = 5,
  XIN_YUAN = 6,
  CHAPTER = 7,
  TRIAL = 8,
  WISH = 9,
  TRYOUT_CARD = 10,
  RECHARGE_OPTION = 11,
  SIGN = 12,
  LATTICE = 13,
  BOSS = 14,
  FIGHT_TOWER = 15,
  TOKEN = 16,
  SHEN_NV_SIGN = 17,
  STAR_UP = 18,
  POINT_TOKENS = 19,
  ALERTS = 20,
  MINI_GAME = 21,
  YU_FU = 22,
  /** Point tasks whose rewards need a purchase. */
  PAID_TASK = 23,
}
export interface TemplateActivityRow {
  id: number;
  activityType: ETemplateActivity;
  subActivity?: number | number[] | number[][];
  /** The parts by the screen that shows each: "pfShop_7&pfTasks_9". */
  _templateSub?: string;
  /** What the activity is about, such as the artifacts on its screen. */
  subject?: number[][];
  /** Items that are taken back when the activity ends. */
  recycle?: number | Goods[];
}
export interface TemplateSubActivityRow {
  id: number;
  type: ETemplateSubActivity;
  /** What the part consists of: a shop, or ids in the table `xls`. */
  items?: number | number[] | number[][];
  xls?: string;
  /** The outfits on show. */
  modelShow?: [gender: number, clothes: number][];
  /** What unlocks the paid half: a RECHARGE row or, for the festival and the crossover, a BATTLE_PASS row. */
  preCondition?: number;
  bg?: number;
  icon?: string;
  txtDesc?: number;
  subject?: number;
}
/** A task of a template activity, whose point is counted from the beginning of the turn. */
export interface TemplatePointTaskRow extends ConditionRow {
  itemReward?: number;
  txtDesc?: number;
  /** Where the player can work on it. */
  link?: number;
  linkId?: number;
  total?: number;
  /** What the task adds to the activity's `activityValue` when it completes by itself or is claimed. */
  value?: number;
}

declare module '@/config/tables' {
  interface Tables {
    crazyDraw: CrazyDrawRow;
    limitDraw: CrazyDrawRow;
    quanMinShenYou: QmsyRow;
    syxsClaim: SyxsClaimRow;
    syxsTask: SyxsTaskRow;
    miniActPointTask: MiniActTaskRow;
    miniActRecharge: MiniActRechargeRow;
    starPray: StarPrayRow;
    discountsGift: DiscountsGiftRow;
    starGift: StarGiftRow;
    rankTask: RankTaskRow;
    sxslReward: SxslRewardRow;
    onlineReward: OnlineRewardRow;
    conditionGift: ConditionGiftRow;
    xkrqReward: RankRewardRow;
    jzfyReward: JzfyRewardRow;
    templateActivity: TemplateActivityRow;
    templateSubActivity: TemplateSubActivityRow;
    templatePointTask: TemplatePointTaskRow;
  }
}
