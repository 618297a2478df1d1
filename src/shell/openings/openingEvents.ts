import type { EventsOf } from '@/core/events/gameEvents';
import type { RewardItem } from '@/net/proto/messages';

export const SystempOpenProto = {
  /** Records that the player has seen these features announced. */
  RECORD_FUN_COPEN: 'main.userGlobalHandler.recordFuncOpen',
} as const;

export const SystempOpenEvent = {
  /** Announcements were switched on or off. */
  FUN_COPEN: 'systempOpenEvent-open',
  RECORD_FUN_COPEN: 'main-userGlobalHandler-recordFuncOpen',
} as const;

export const FuncNoticeProto = {
  RECEIVE_FUNC_NOTICE_REWARD: 'main.userGlobalHandler.receiveFuncNoticeReward',
} as const;
export const FuncNoticeEvent = {
  RECEIVE_FUNC_NOTICE_REWARD: 'main-userGlobalHandler-receiveFuncNoticeReward',
} as const;

export const LayerUnlockEvent = {
  OPEN: 'layer-unlock-open',
  /** Never raised, because the watched links don't lock again. */
  CLOSE: 'layer-unlock-close',
} as const;

export const LinkTableEvent = { TRIGGER: 'linkTable_trigger' } as const;

/** The unlocked features that a player has seen. */
export interface UserGlobal {
  /** The FUNCTION_OPEN ids of the features that have been announced. */
  funcOpen?: number[];
  /** The links whose unlock reward has been claimed. */
  funcNotice?: { receivedIds: number[] };
}

declare module '@/net/loginData' {
  interface LoginData {
    userGlobal?: UserGlobal;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof SystempOpenEvent>, EventsOf<typeof FuncNoticeEvent> {
    [FuncNoticeEvent.RECEIVE_FUNC_NOTICE_REWARD]: { ids: number[]; reward: RewardItem[] };
    [SystempOpenEvent.RECORD_FUN_COPEN]: number;
    [LayerUnlockEvent.OPEN]: { linkID: number };
    [LayerUnlockEvent.CLOSE]: { linkID: number };
    /** Links that have just opened. */
    [LinkTableEvent.TRIGGER]: number[];
  }
}
