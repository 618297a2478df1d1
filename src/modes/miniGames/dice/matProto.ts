import { type DataEventsOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const XJRHDProto = {
  OPENLATTICE: 'activity.xjrhdHandler.openLattice',
  TONEXT: 'activity.xjrhdHandler.toNext',
} as const;

export const XJRHDEvent = replyEvents(XJRHDProto);

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends ReplyEventsOf<Pick<typeof XJRHDProto, 'OPENLATTICE'>>, DataEventsOf<Pick<typeof XJRHDProto, 'TONEXT'>> {}
}
