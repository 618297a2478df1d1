import type { FanLi } from '../activityTypes';
import type { InviteData } from '@/social/invite/inviteTypes';
import type { Goods } from '@/config/tables';
import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

/** The cultivation that the player missed from one source, and the cost of recovering it. */
export interface MissedXiuWei {
  /** How often it was missed: times that are free, and times that are bought. */
  free: number;
  add: number;
  xiuWei: number;
  spend: { id: number; num: number }[];
}

export interface ResFindBack {
  /** It has been bought back. */
  isFindBack: boolean;
  shenYou: Partial<MissedXiuWei>;
  xiuWeiDan: Partial<MissedXiuWei>;
}

export interface PlatformReward {
  /** When the reward for a start from the platform's game box was last taken. */
  startUpTs: number;
  /**
   * The platform's pull-down entry: whether the subscription reward is claimed, the number of daily claims, and the
   * time of the last one.
   */
  dropDown: { isSubscribe?: boolean; count?: number; receivedTs?: number };
}

/** The data of features outside the core game. Other systems add their fields by declaration merging. */
export interface ExternalData {
  resFindBack: Partial<ResFindBack>;
  worldAvg: { lv: number };
  /** The channels for which the reward for a start from the desktop is taken. */
  addToDesktop: { channelIds: string[] };
  platformReward: Partial<PlatformReward>;
  invite?: InviteData;
  fanLi?: FanLi;
}

/** How many daily rewards the pull-down entry has in all. */
export const DROP_DOWN_REWARDS = 7;

export const ExternalProto = {
  GET_FIND_BACK_REWARD: 'main.externalHandler.getFindBackReward',
  GET_ADD_TO_DESKTOP_REWARD: 'main.externalHandler.getAddToDesktopReward',
  GET_SUBSCRIBE_REWARD: 'main.externalHandler.getSubscribeReward',
  GET_DROP_DOWN_REWARD: 'main.externalHandler.getDropDownReward',
  GET_START_UP_REWARD: 'main.externalHandler.getStartUpReward',
} as const;

/** The server's records have changed. */
const ownEvents = {
  EXTERNAL_NOTIFY_RES_FIND_BACK: 'external-notify-res-find-back',
  EXTERNAL_NOTIFY_WORLDAVG: 'external-notify-worldAvg',
  EXTERNAL_NOTIFY_ADD_TO_DESKTOP_REWARD: 'external-notify-add-to-desktop-reward',
  EXTERNAL_NOTIFY_VIP_ENTER_REWARD: 'external-notify-vip-enter-reward',
  EXTERNAL_NOTIFY_DROP_DOWN_REWARD: 'external-notify-drop-down-reward',
} as const;
export const ExternalEvent = { ...replyEvents(ExternalProto), ...ownEvents };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof ExternalProto> {}
}

declare module '@/net/loginData' {
  interface LoginData {
    external: Partial<ExternalData>;
  }
}
declare module '@/config/tables' {
  interface GlobalParams {
    /** Rewards of the platforms: for the desktop, the pull-down entry (subscribed, then daily) and the game box. */
    zhuoMianReward: Goods[];
    xiaLaReward: Goods[];
    xiaLaReward2: Goods[];
    teQuanReward: Goods[];
  }
}
