import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const AdditionalProto = {
  CALC_XIULIAN: 'main.userHandler.calcXiuLian',
  GET_LV_POINT_REWARD: 'main.userHandler.getLvPointReward',
  SET_TITLE: 'main.userHandler.setTitle',
  GET_OFFLINE: 'main.userHandler.getOffline',
  UNLOCK_CLOTHES: 'main.additionalHandler.unlockClothes',
  UNLOCK_PLAT: 'main.additionalHandler.unlockPlat',
  LVUPCLOTHOTHES: 'main.additionalHandler.lvUpClothes',
  LVUPPLAT: 'main.additionalHandler.lvUpPlat',
} as const;

const ownEvents = {
  /** Raised by every push and by a repeated login. */
  UPDATE: 'notify-addition-update',
  /** The worn title has ended. */
  CHANGE_TITLE: 'title-changeTitle',
  NEW_SEVEN_GIFT_CLOSE: 'new-seven-gift-close',
} as const;
export const AdditionalEvent = { ...replyEvents(AdditionalProto), ...ownEvents };

export const XiuLianEvent = { TAB_CHANGE: 'xiuLian-tab-change' } as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<typeof AdditionalProto> {
    [AdditionalEvent.CHANGE_TITLE]: object;
    /** `type` is the index of a tab of the cultivation screen. */
    [XiuLianEvent.TAB_CHANGE]: { type?: number } | undefined;
  }
}

export interface TitleRecord {
  id: number;
  /** When it expires; 0 for never, and -1 for a void title. */
  endTs: number;
  isWear?: boolean;
}

/** Owned clothes or an owned plat. */
export interface Skin {
  id: number;
  lv: number;
}

/** The login member "additional". A push holds only what changed; its lists are merged by id. */
export interface AdditionalData {
  title?: TitleRecord[];
  xiuLian?: {
    /** The time up to which the server has credited cultivation. */
    calcTs?: number;
    /** Whether the reward of each condition of the current realm has been claimed. */
    receivedPoints?: boolean[];
  };
  /** How many of each permanent attribute pill were taken. */
  danYao?: { list?: { id: number; num: number }[] };
  icons?: number[];
  headIconFrames?: { id: number }[];
  bubbleFrames?: { id: number }[];
  clothes?: Skin[];
  plat?: Skin[];
}

declare module '@/net/loginData' {
  interface LoginData {
    additional: AdditionalData;
  }
}

/** The cultivation that went on while the player was away. */
export interface OfflineGains {
  /** The length of the absence in milliseconds. */
  offlineTs: number;
  /** Cultivation per interval. */
  speed: number;
  /** The bonus in parts of 10000. */
  increase: number;
}

export enum EHeadIconType {
  CARD_HEAD = 0,
  CLOTHE_HEAD = 1,
}

/** The `type` of the layer "lySettingResult". */
export enum ESkinResultType {
  CLOTHES = 1,
  PLAT = 2,
}
