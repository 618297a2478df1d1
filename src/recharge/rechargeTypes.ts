import type { RewardItem } from '@/ui/frame/helpers/rewards';
import type { ERechargeType } from '@/core/constants/recharge';

/** Whether a track of a battle pass is bought. */
export enum EPayStatus {
  NONE = 1,
  BUY = 2,
}

/** Whether a price is paid with goods or through `chong`. */
export enum EBuyPayType {
  COMMON = 1,
  PAY = 2,
}

/** When a purchase limit renews. */
export enum ELimitTimeType {
  NONE = 0,
  DAY = 1,
  WEEK = 2,
  MONTH = 3,
  FOREVER = 4,
  ACTIVITY = 5,
}

export enum EBattlePassType {
  NONE = 0,
  JING_JIE = 1,
  CAMPTOWER = 2,
  SILINGTA = 3,
  BUZHOUSHAN = 4,
  DAYUZHISHUI = 5,
}

/** The list in which a recharge shop item is shown. */
export enum EShopItemType {
  XIAN_YU = 1,
  WEEKLY = 2,
  MONTHLY = 3,
  FLASH_DAILY = 4,
  FLASH_WEEKLY = 5,
  FLASH_MONTHLY = 6,
  XIAN_WANG_YU = 7,
  DAILY = 8,
  DISCOUNT_SHOP = 9,
}

export const battlePassType = { level: EBattlePassType.JING_JIE, campTower: EBattlePassType.CAMPTOWER } as const;
export const battlePassId = { level: 1101, campTower: 1201 } as const;
export const privilegeId = { yfyk: 2005, qmsy: 2002 } as const;

/** The bonus columns of VIP_BASE, by the system that applies them. */
export const vipKeys = {
  shenYou: ['xianShiIncrease', 'xiuWeiIncrease', 'lingQiIncrease', 'timeLimitIncrease'],
  miZhangHuanJing: ['resScriptBuy'],
  hunQIGe: ['hunQiBuy'],
  xiRang: ['xiRangBuy'],
  shenMoBag: ['cardBagIncrease'],
  langXuanYuShu: ['langXuanIncrease'],
  guanXing: ['xingXiuDiscount'],
} as const;
export type VipKey = (typeof vipKeys)[keyof typeof vipKeys][number];

/** The ids of the links that lead to the recharge screens. */
export const RechargeLink = {
  RECHARGE: 3002,
  MONTH_CARD: 3029,
  BATTLE_PASS: 3030,
  DAILY_DEAL: 3032,
  PRIVILEGE: 3034,
  GIFT_SHOP: 3055,
  FUND_TH: 3058,
  FUND_HH: 3059,
  DAILY_FIRST_CHARGE: 3066,
  VIP: 3072,
} as const;

/** A RECHARGE row that was bought in its current period. */
export interface PurchaseRecord {
  num: number;
  /** The goods that the player picked at the last purchase, for a pack with choices. */
  options?: { id: number; num: number }[];
}

/** By RECHARGE row. One that wasn't bought has no entry. */
export type PurchaseRecords = Record<number, PurchaseRecord | undefined>;

export interface RechargeVip {
  lv: number;
  /** VIP points. */
  jf: number;
  /** The levels whose gift is bought. */
  receivedIds: number[];
  /** When the VIP month card's daily reward was last claimed. */
  receivedTs?: number;
}

export interface Privilege {
  id: number;
  /** 0 for a privilege without an end. */
  endTs: number;
  /** When `num` returns to 0; -1 for never. */
  refreshTs: number;
  num: number;
}

export interface MonthCard {
  /** 0 for a card that has never run. */
  endTs: number;
  /** Money recharged towards a card that is earned instead of bought. */
  pay: number;
  receivedTs: number;
}

export interface PayStatusRecvIds {
  status: EPayStatus;
  /** BATTLE_PASS_REWARD ids. */
  receivedIds: number[];
}

export interface BattlePass {
  common?: PayStatusRecvIds;
  pay?: PayStatusRecvIds;
}

export interface Fund {
  id?: number;
  payed?: boolean;
  startTs?: number;
  endTs?: number;
  receiveDays?: number[];
}

/** The player's recharge data. A push replaces whole parts. Other systems add parts by declaration merging. */
export interface RechargeData {
  record: PurchaseRecords;
  vip?: RechargeVip;
  /** `xianYu` lists the shop items whose first-purchase bonus is used up. */
  gift?: { xianYu: number[] };
  privilege?: Privilege[];
  monthCard?: Record<number, MonthCard | undefined>;
  dailyDeal?: { receivedIds: number[] };
  /** `startTs` holds the time at which each tier was reached. */
  firstCharge?: { receivedIds: number[]; startTs: Record<number, number | undefined> };
  dailyFirstRecharge?: { receivedIds: number[] };
  battlePass?: Record<number, BattlePass | undefined>;
  fundManager?: { daily?: { received?: boolean }; activity?: { received?: boolean }; th?: Fund; hh?: Fund };
  /** An `endTs` of -1 means no end. */
  subscriptionCard?: { payed?: boolean; startTs?: number; endTs?: number };
  kfcb?: { discounts?: { pay?: Bought[] }; star?: { pay?: Bought[]; free?: Bought[] } };
  newServerDiscounts?: { pay?: Bought[] };
  xinYuan?: { jf?: number };
  mountainRecharge?: { id: number; jf: number };
}

interface Bought {
  id: number;
  num?: number;
}

/** A delivered order. */
export interface Receipt {
  /** Differs for each receipt. The same one may arrive again after a lost connection. */
  key: string;
  /** The RECHARGE row. */
  id: number;
  type: ERechargeType;
  giftId: number;
  reward: RewardItem[];
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `data` is the recharge tab's sub-tab, or the privilege card to scroll to. */
    lyCZMain: { idx?: number; data?: { idx?: number; id?: number } } | void;
    lyFLMain: { idx?: number } | void;
    lyActivityFundMain: { idx?: number } | void;
    lyBattlePassMain: { idx?: number } | void;
    lyBattlePassCampTower: void;
    lyBattlePassBuZhouShan: void;
    lyBattlePassDaYuZhiShui: void;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    recharge: RechargeData;
  }
}
