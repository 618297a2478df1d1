import type { Success } from '@/core/events/reply';

export const XJRHDProto = {
  OPENLATTICE: 'activity.xjrhdHandler.openLattice',
  TONEXT: 'activity.xjrhdHandler.toNext',
} as const;

/** Raised after the successful reply on the route of the same name. */
export const XJRHDEvent = {
  OPENLATTICE: 'activity-xjrhdHandler-openLattice',
  TONEXT: 'activity-xjrhdHandler-toNext',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [XJRHDEvent.OPENLATTICE]: Success<typeof XJRHDProto.OPENLATTICE>;
    [XJRHDEvent.TONEXT]: void;
  }
}
