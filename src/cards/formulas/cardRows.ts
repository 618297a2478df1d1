import type { CardSpend } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';

declare module '@/config/tables' {
  interface Tables {
    cardMix: CompositionRow;
    cardRandom: DrawRow;
  }
  interface GlobalParams {
    /** The card capacity at first, its limit, what a purchase adds and what that costs. */
    cardInitial: number;
    cardMax: number;
    cardIncrement: number;
    cardExpend: Goods[];
    /** How many cards one tap composes from fragments. */
    cardMixMax: number;
    /** The star at which each chapter of a biography opens. */
    cardBiographyStars: number[];
    /** The condition that opens each artifact slot. */
    shenQiLimit: [point: number, level: number][];
    /** The items that stand in for any card of a star. */
    universalCard: [star: number, item: number][];
  }
}

/** A card that others are composed into. */
export interface CompositionRow {
  id: number;
  cardReward: [card: number, num: number, star: number][];
  cardSpend: CardSpend[];
  itemSpend?: Goods[];
}

/** A pool that cards are drawn from. */
export interface DrawRow {
  id: number;
  /** The price of one draw and of several: in items, and in jade for those that are missing. */
  singleItem?: Goods[];
  multiItem?: Goods[];
  singleYu?: Goods[] | '';
  multiYu?: Goods[] | '';
  /** Entries of item, count and weight; in an energy pool the first number is a card. A draw takes from all three lists. */
  rewards: Goods[];
  luckyRewards?: Goods[];
  /** The best rewards. One of them comes at the latest with draw number `guarantees` after the last one. */
  highRewards?: Goods[];
  guarantees?: number;
  freeCount?: number;
  /** Draws a day. */
  max?: number;
  /** The energy cost, in pools that are paid with the energy of earlier draws. */
  spendPower?: number;
  /** The energy that each draw adds. */
  power?: number;
  vipLv?: number;
}
