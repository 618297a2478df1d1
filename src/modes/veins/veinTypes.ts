import type { EventsOf } from '@/core/events/gameEvents';
import type { MountainPlunder, MountainPull, MountainTree, RewardItem } from '@/net/proto/messages';

export const VEINS_LINK = 5018;
/** A mountain has so many slots for trees. */
export const SLOTS = 6;

/** Whose mountain a screen shows. */
export enum ETreeStatus {
  /** The player's own one. */
  SELF = 1,
  PLUNDER = 2,
}

export enum EDongTianState {
  /** Nothing is known yet. */
  None,
  /** A squirrel is free, and not too tired. */
  Available,
  Doing,
  Tired,
}

/** Where head markers stand beside what they mark. */
export const DongTianHeadPos = {
  left_head: { x: -30, y: 100 },
  right_head: { x: 65, y: 116 },
  pfitem: { x: 0, y: -70 },
} as const;

export const DongTianProto = {
  GETINFO: 'main.mountainHandler.getInfo',
  BUY: 'main.mountainHandler.buy',
  GET_LISTS: 'main.mountainHandler.getLists',
  PULL: 'main.mountainHandler.pull',
  CALLBACK: 'main.mountainHandler.callback',
  GET_ONE_INFO: 'main.mountainHandler.getOneInfo',
  REFRESH: 'main.mountainHandler.refresh',
} as const;

export const DongTianEvent = {
  /** The player has another squirrel. */
  REFRESH_HS_NUM: 'refresh-hs-num',
  /** The own mountain has new data. */
  GETINFO: 'main-mountainHandler-getInfo',
  BUY: 'main-mountainHandler-buy',
  /** The search has found somebody. */
  REFRESH_DT_SEARCH: 'refresh-dt-search',
  /** Squirrels have set out. */
  PULL: 'main-mountainHandler-pull',
  CALLBACK: 'main-mountainHandler-callback',
  OTHERCALLBACK: 'main-mountainHandler-othercallback',
  PULL_FINISH: 'main-mountainHandler-pull-finish',
  RESOURCES: 'main-mountainHandler-resources',
  GET_ONE_INFO: 'main-mountainHandler-getOneInfo',
  /** The visited mountain has new data. */
  OTHER: 'main-mountainHandler-other',
  /** The player returns to his own mountain. */
  HOME: 'main-mountainHandler-home',
  /** The player sets out for another mountain. */
  GO: 'main-mountainHandler-go',
  /** The storehouse may have closed for good. */
  REFRESH_DING_BTN: 'main-mountainHandler-refresh-ding-btn',
  REFRESH_JUMPDOOR_NUM: 'main-mountainHandler-refresh-jumpdoor-num',
  REFRESH_STORE_HOUSE_FIRST: 'refresh-store-house-first',
  STATE_CHANGE: 'dong-tian-state-change',
} as const;

/** The login data, and what a push may change. */
export interface MountainData {
  squirrelNum: number;
  tired: number;
  trees: MountainTree[];
  pull: MountainPull[];
  plunder: MountainPlunder[];
  /** Refreshes that were paid by watching an advertisement. */
  ad?: { count?: number };
  /** When other neighbours can be searched again. The client keeps it. */
  searchRefreshTs?: number;
}

declare module '@/net/loginData' {
  interface LoginData {
    mountain?: Partial<MountainData>;
  }
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof DongTianEvent> {
    [DongTianEvent.GETINFO]: { reward: RewardItem[]; luckIdx?: number } | void;
    [DongTianEvent.PULL]: { targetUid: string[] };
    [DongTianEvent.OTHERCALLBACK]: { idx?: number; targetUid?: string };
  }
}
