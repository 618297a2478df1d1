import type { Goods } from '@/config/tables';
import type { ERechargeType } from '@/core/constants/recharge';
import type { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import type { EBattlePassType, EBuyPayType, ELimitTimeType, EShopItemType, VipKey } from './rechargeTypes';

declare module '@/config/tables' {
  interface Tables {
    recharge: RechargeRow;
    rechargeShop: ShopItemRow;
    rechargePara: { id: 'xianYuMultiple' | 'subscriptionHead'; content: [id: number, num: number][] };
    vipBase: VipRow;
    vipTxt: VipTextRow;
    privilege: PrivilegeRow;
    monthCard: MonthCardRow;
    dailyDeal: DailyDealRow;
    firstCharge: FirstChargeRow;
    firstChargeNew: FirstRechargeRow;
    syxsGift: SyxsGiftRow;
    subjectSubActivity: SubjectGiftRow;
    battlePass: BattlePassRow;
    battlePassReward: BattlePassRewardRow;
    welfareFund: WelfareFundRow;
  }
}

/** Anything that is sold for money, vouchers or items. */
export interface RechargeRow {
  id: number;
  name: string;
  type: ERechargeType;
  /** 0 or absent for a row that is free or priced in items. */
  money?: number;
  /** 1 for a row that vouchers can't pay for. */
  xianWangYu?: number;
  /** Purchases in a period. A row without a limit can be bought once. */
  limit?: number;
  limitType?: ELimitTimeType;
  /** A GLOBAL_REWARD id. */
  reward?: number;
  /** The price in items of a row without `money`. */
  xianYu?: Goods[];
  /** 1 while the row is on sale. */
  isOpen?: number;
  /** Each platform's product id, under the adapter's `sdkType`. */
  [sdkType: string]: string | number | Goods[] | undefined;
}

/** An entry of a list of the recharge screen. Its price, limit and goods are those of the RECHARGE row `pay`. */
export interface ShopItemRow {
  id: number;
  type: EShopItemType;
  pay: number;
  point?: number;
  para?: number;
  openDay?: number;
  /** The pack's picture, counted from 1. */
  icon?: number;
  /** The worth of the goods, in percent of the price. */
  cost?: number;
}

/** The bonus columns hold parts of 10000, seconds or counts. */
export interface VipRow extends Record<VipKey, number> {
  id: number;
  level: number;
  /** The VIP points that this level needs. */
  vipIntegral: number;
  /** The highest level that a player of this level may look at. */
  previewLevel: number;
  gift?: number;
  price?: Goods[];
  originalPrice?: Goods[];
  /** The first item labels the level's tab. */
  show?: Goods[];
  monthCardReward?: number;
  /** Index of the level's emblem. */
  icon?: number;
}

export interface VipTextRow {
  id: number;
  level: number;
  /** The key of the line's text. */
  txt: string;
  vipBase?: VipKey;
  /** 1 shows the value as a percentage, 2 as hours. */
  type?: number;
  isNew?: number;
}

export interface PrivilegeRow {
  id: number;
  privilegeType: EPrivilegeType;
  /** The numbers of its effect. */
  para: number | number[];
  priceType: EBuyPayType;
  /** A RECHARGE id, or goods. */
  price: number | Goods[];
  limit: number;
  limitType: ELimitTimeType;
  /** How long a purchase lasts; for ever when absent. */
  days?: number;
  levelLimit?: number;
  openDay?: number;
  showItem?: number;
  reward?: number;
  txtDesc: number;
}

/** A card is either bought (`pay`, types 1 and 2) or earned by recharging (`needPay`, types 1 and 2 again). */
export interface MonthCardRow {
  id: number;
  type: number;
  days: number;
  /** The daily reward. */
  reward: number;
  pay?: number;
  /** The reward given at the purchase. */
  payReturn?: number;
  needPay?: number;
  linkId?: number;
}

export interface DailyDealRow {
  id: number;
  pay?: number;
  reward: number;
  /** Set on a bundle: the deals that it buys at once. */
  contain?: number[];
  /** The value shown beside the deal; 0 for a free deal. */
  price: number;
  icon?: string;
}

export interface FirstChargeRow {
  id: number;
  /** The tier: the money to recharge in all. */
  pay: number;
  day: number;
  para: number;
  reward: number;
}

/** An offer that is sold after its predecessor. Its id is a RECHARGE id. */
export interface ChainedOffer {
  id: number;
  /** The next offer; 0 or absent on the last. */
  nextShow?: number;
}
export interface FirstRechargeRow extends ChainedOffer {
  txtDesc?: number;
}
export interface SyxsGiftRow extends ChainedOffer {
  txtDesc?: number;
}
export interface SubjectGiftRow extends ChainedOffer {
  /** The chain: a SUBJECT_ACTIVITY id. */
  type: number;
  txtDesc?: number;
}

export interface BattlePassRow {
  id: number;
  type: EBattlePassType;
  /** The point that measures progress. */
  point: number;
  pay: number;
  /** The reward given at the purchase. */
  payReturn?: number;
  /** The pass is listed once this point has reached `para`. */
  points?: number;
  para?: number;
  /** Set when the common track must be bought too. */
  common?: number;
  privilegeType?: EPrivilegeType;
  privilegePara?: number;
}

export interface BattlePassRewardRow {
  id: number;
  passId: number;
  para: number;
  commonReward?: number;
  payReward: number;
  /** 1 if reaching this level raises a notice about the paid track. */
  isPop?: number;
}

export interface WelfareFundRow {
  id: number;
  type?: number;
  pay: number;
  /** One entry for each day. */
  reward: Goods[];
}
