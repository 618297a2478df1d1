import type { EventsOf } from '@/core/events/gameEvents';

export const CangBaoProto = {
  OPEN_BOX: 'activity.xbHandler.openBox',
  REFRESH_KEYS: 'activity.xbHandler.refreshKeys',
  RESET_BOX: 'activity.xbHandler.resetBox',
  SAVE_LOCATION: 'activity.xbHandler.saveLocation',
} as const;

/** Raised when the request of the same name has succeeded. */
export const CangBaoEvent = {
  OPEN_BOX: 'activity-xbHandler-openBox',
  REFRESH_KEYS: 'activity-xbHandler-refreshKeys',
  RESET_BOX: 'activity-xbHandler-resetBox',
  SAVE_LOCATION: 'activity-xbHandler-saveLocation',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof CangBaoEvent> {}
}
