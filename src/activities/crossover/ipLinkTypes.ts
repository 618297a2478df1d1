// The crossover's parts, links, routes and tables.
import type { Goods } from '@/config/tables';
import type { EventsOf } from '@/core/events/gameEvents';

/** The parts by the page that shows each, as the template's row binds them. */
export const IPLinkSub = {
  RECRUIT: 'pfIPLinkRecruit',
  GIFT: 'lyIPLinkGift',
  PASS: 'lyIPLinkXKJS',
  TOWER: 'lyIPLinkYaoTa',
  SIGN: 'lyIPLinkSign',
  MERCHANT: 'lyIPLinkShangHui',
  BOSS: 'lyIpLinkMainTaiSuiInvade',
  PACKS: 'lyIPLinkShop',
} as const;

export const IPLinkLink = {
  HUB: 8802,
  RECRUIT: 8730,
  BOSS: 3133,
  MERCHANT: 3134,
  GIFT: 8850,
  SIGN: 8851,
  PASS: 8852,
  TOWER: 8853,
  PACKS: 8854,
} as const;

export const IpLinkActivityProto = {
  SAODANGFIGHTTOWER: 'activity.ldhdHandler.saoDangFightTower',
  BUYFIGHTTOWERNUM: 'activity.ldhdHandler.buyFightTowerNum',
} as const;
export const IpLinkSignProto = { SHENNVSIGN: 'activity.ldhdHandler.shenNvSign' } as const;
export const IpLinkGiftProto = {
  SETCARD: 'activity.ldhdHandler.setCard',
  RECEIVESTAR: 'activity.ldhdHandler.receiveStar',
} as const;
export const IpLinkXKJSProto = { BATTLE_PASS_REWARD: 'activity.ldhdHandler.getBattlePassReward' } as const;

/** Raised by the client alone. */
export const IpLinkActivityEvent = {
  /** The crossover's record has arrived. */
  READY: 'activity.ldhdHandler.ready',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof IpLinkActivityEvent> {}
}

/** A star of the chosen card, with a free gift and one for sale. The RECHARGE row has the same id. */
export interface StarLevelRow {
  id: number;
  star: number;
  commonReward: number;
  payReward: number;
}

/** A day of the sign-in. The days of one `step` are shown together. */
export interface SignInRow {
  id: number;
  step: number;
  day: number;
  reward: number;
}

/** A floor of the tower; the id is its number, from 1. */
export interface IPLinkFloorRow {
  id: number;
  monsterTeam: number;
  /** Paid by each victory and sweep, and by the first victory alone. */
  reward: number;
  firstReward: number;
}

declare module '@/config/tables' {
  interface Tables {
    starLevelUp: StarLevelRow;
    signInActivity: SignInRow;
    ldhdTower: IPLinkFloorRow;
  }
}
declare module '../tables/parameterAccessor' {
  interface LimitActivityParams {
    /** Fights with the boss in a day, its team, what each fight gives, and the items that its screen shows. */
    bossLimit?: number;
    battleArray?: number;
    bossReward?: Goods[];
    rewardShow?: number[][];
    /** How many of the chosen card some of the star gifts hold. */
    starGiftSpecial?: [tier: number, num: number][];
    /** Free fights in the tower a day, those for sale, and their price from step to step. */
    climbTowerLimit?: number;
    climbTowerBuy?: number;
    climbTowerCost?: [last: number, item: number, num: number][];
  }
}
