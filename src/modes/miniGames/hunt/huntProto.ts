import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const CangBaoProto = {
  OPEN_BOX: 'activity.xbHandler.openBox',
  REFRESH_KEYS: 'activity.xbHandler.refreshKeys',
  RESET_BOX: 'activity.xbHandler.resetBox',
  SAVE_LOCATION: 'activity.xbHandler.saveLocation',
} as const;

export const CangBaoEvent = replyEvents(CangBaoProto);

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<typeof CangBaoProto> {}
}
