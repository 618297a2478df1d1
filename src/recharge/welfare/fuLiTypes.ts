import type { Goods } from '@/config/tables';
import type { EventsOf } from '@/core/events/gameEvents';

export const FuLiProto = {
  DAILY_SIGN: 'activity.activityHandler.dailySign',
  DAILY_SIGN_ACC_REWARD: 'activity.activityHandler.dailySignAccReward',
  LV_REWARD: 'activity.activityHandler.lvReward',
  DRAW_YU_SHU: 'activity.activityHandler.drawYuShu',
  GET_YU_SHU_NUM_REWARD: 'activity.activityHandler.getYuShuNumReward',
} as const;

export const FuLiEvent = {
  DAILY_SIGN: 'activity-activityHandler-dailySign',
  DAILY_SIGN_ACC_REWARD: 'activity-activityHandler-dailySignAccReward',
  LV_REWARD: 'activity-activityHandler-lvReward',
  DRAW_YU_SHU: 'activity-activityHandler-drawYuShu',
  GET_YU_SHU_NUM_REWARD: 'activity-activityHandler-getYuShuNumReward',
} as const;

export interface DailySign {
  /** The DAILY_SIGN row of the current cycle. */
  id: number;
  /** Today's slot, which is also the number of days signed before today. */
  day: number;
  /** Today's signs: 0, 1 or 2. */
  signNum: number;
  accReceivedIds: number[];
}

/** The money tree's day: the shakes, what they have paid, and the milestones claimed. */
export interface YuShu {
  num: number;
  total: number;
  receivedIds: number[];
}

export interface SubscriptionRow {
  /** This is also the RECHARGE id of the term. */
  id: number;
  days: number;
  /** The reward of the first subscription, and that of every term. */
  limitReward: number;
  reward: number;
  /** Terms of at least so many days add a reward. */
  addReward: [days: number, reward: number][];
  /** The money tree's bonus, in parts of 10000. */
  langXuanIncrease: number;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof FuLiEvent> {
    [FuLiEvent.DRAW_YU_SHU]: { rates?: number[] };
    [FuLiEvent.GET_YU_SHU_NUM_REWARD]: { num?: number };
  }
}
declare module '@/activities/normal/normalData' {
  interface NormalActivityData {
    dailySign?: DailySign;
    /** The levels whose reward is claimed. */
    lvReward?: number[];
    /** The purses of free coins that the player has taken today. */
    freeCoins?: number[];
    yuShu?: YuShu;
  }
}
declare module '@/config/tables' {
  interface Tables {
    /** One entry for each day of the cycle. */
    dailySign: { id: number; reward: Goods[] };
    /** The id is the number of signed days that opens the box. */
    accSign: { id: number; reward: Goods[] };
    /** The id is the player level. */
    levelReward: { id: number; reward: Goods[]; txtDesc: number; linkId: number };
    /** `item` is the base gain of a shake. */
    yuShu: { id: number; item: Goods[]; phasedRewards: [reward: number, shakes: number][] };
    subscriptionCard: SubscriptionRow;
  }
  interface GlobalParams {
    /** The point that must be above 0 for the day's second sign. */
    doubleSignPayMulti: number;
    yuShuLimit: number;
    /** The free coins of each day. */
    mianFeiReward: Goods[];
  }
}
