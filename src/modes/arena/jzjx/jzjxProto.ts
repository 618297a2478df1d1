import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { Goods } from '@/config/tables';

export const JzjxProto = {
  GETINFO: 'main.jzjxHandler.getInfo',
  BUYCHALLENGETIME: 'main.jzjxHandler.buyChallengeTime',
  GETPKLIST: 'main.jzjxHandler.getPKList',
  SWEEP: 'main.jzjxHandler.sweep',
} as const;

export const JzjxEvent = replyEvents(JzjxProto);

export enum EJZJXOpenState {
  /** The window is over. */
  NONE = 0,
  WAIT = 1,
  RUNNING = 2,
}

/** What the purchase dialog sells. */
export enum EBuyTime {
  JZJX = 0,
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<typeof JzjxProto> {}
}

declare module '@/activities/tables/parameterAccessor' {
  interface YyzcParams {
    /** Free and purchasable challenges a day, and the price of one. */
    jzjxFreeTime?: number;
    jzjxPayTime?: number;
    jzjxPaySpend?: Goods[];
    /** What a challenge pays. */
    jzjxWinReward?: Goods[];
    jzjxLoseReward?: Goods[];
  }
}
