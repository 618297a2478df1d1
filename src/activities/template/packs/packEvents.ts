import type { Picks } from './picks';

export const JrzxActivityEvent = {
  /** The contents of a pack have been chosen. */
  SELECT: 'optionalGift-select',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    [JrzxActivityEvent.SELECT]: { id: number; list: Picks };
  }
}
