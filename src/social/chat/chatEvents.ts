import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
import type { ChatRecord, EChatType, EmojiType } from './chatTypes';

export const ChatProto = {
  GET_DATA: 'gate.chatHandler.getChat',
  SEND_DATA: 'gate.chatHandler.sendChat',
  CLOSE_PRIVATE_CHAT: 'gate.chatHandler.closePrivateChat',
} as const;

export const ChatEvent = {
  GET_DATA: 'gate-chatHandler-getChat',
  SEND_DATA: 'gate-chatHandler-sendChat',
  CLOSE_PRIVATE_CHAT: 'gate-chatHandler-closePrivateChat',
  /** A line has been added. */
  CHANGE_DATA: 'gate-changeData',
  /** The list of private partners has changed. */
  USERCHANGE_DATA: 'gate-userChat-changeData',
  SELECT_EMOJI: 'gate-select-emoji',
  REDPOINT_CHANGE: 'gate-redPoint-change',
} as const;

export interface ChatChange {
  type: EChatType;
  data: ChatRecord;
  /** The partner of a private message. */
  slUid?: string;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ChatEvent> {
    [ChatEvent.GET_DATA]: Success<typeof ChatProto.GET_DATA>['data'];
    [ChatEvent.SEND_DATA]: Success<typeof ChatProto.SEND_DATA>;
    [ChatEvent.CLOSE_PRIVATE_CHAT]: Success<typeof ChatProto.CLOSE_PRIVATE_CHAT>;
    [ChatEvent.CHANGE_DATA]: ChatChange;
    [ChatEvent.USERCHANGE_DATA]: { newUid?: string };
    [ChatEvent.SELECT_EMOJI]: { type: EmojiType; id: number };
    [ChatEvent.REDPOINT_CHANGE]: { type: EChatType; uid?: string };
  }
}
