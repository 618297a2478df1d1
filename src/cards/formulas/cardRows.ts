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
  rewards: Goods[];
  /** What is drawn when luck is due, after so many draws without it. */
  luckyRewards?: Goods[];
  guarantees?: number;
  freeCount?: number;
  /** Draws a day. */
  max?: number;
  /** For pools that are paid with the energy of earlier draws. */
  spendPower?: number;
}
