import type { EventsOf } from '@/core/events/gameEvents';
import type { RewardItem } from '@/net/proto/messages';

export const SystempOpenProto = {
  /** The player has seen these functions announced. */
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
  /** Nothing that is watched here closes again. */
  CLOSE: 'layer-unlock-close',
} as const;

export const LinkTableEvent = { TRIGGER: 'linkTable_trigger' } as const;

/** The unlocked features that a player has seen. */
export interface UserGlobal {
  /** Functions that were announced, by the ids of FUNCTION_OPEN. */
  funcOpen?: number[];
  /** Links whose reward for opening has been taken. */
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
