import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import type { Goods } from '@/config/tables';

export const JzjxProto = {
  GETINFO: 'main.jzjxHandler.getInfo',
  BUYCHALLENGETIME: 'main.jzjxHandler.buyChallengeTime',
  GETPKLIST: 'main.jzjxHandler.getPKList',
  SWEEP: 'main.jzjxHandler.sweep',
} as const;

export const JzjxEvent = {
  GETINFO: 'main-jzjxHandler-getInfo',
  BUYCHALLENGETIME: 'main-jzjxHandler-buyChallengeTime',
  GETPKLIST: 'main-jzjxHandler-getPKList',
  SWEEP: 'main-jzjxHandler-sweep',
} as const;

export enum EJZJXOpenState {
  /** The window is over. */
  NONE,
  WAIT,
  RUNNING,
}

/** What the purchase dialog sells. */
export enum EBuyTime {
  JZJX,
}

type Ladder = typeof JzjxProto;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof JzjxEvent> {
    [JzjxEvent.GETINFO]: ResponseOf<Ladder['GETINFO']>;
    [JzjxEvent.BUYCHALLENGETIME]: ResponseOf<Ladder['BUYCHALLENGETIME']>;
    [JzjxEvent.GETPKLIST]: ResponseOf<Ladder['GETPKLIST']>;
    [JzjxEvent.SWEEP]: ResponseOf<Ladder['SWEEP']>;
  }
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
