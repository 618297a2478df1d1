import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { Treasure } from '../treasures/treasureRules';

export const ShenQiProto = {
  LVUP: 'main.shenQiHandler.lvlUp',
  STARUP: 'main.shenQiHandler.starUp',
  WEAR: 'main.shenQiHandler.setSlots',
} as const;

export const ShenQiEvent = replyEvents(ShenQiProto);

declare module '@/core/events/gameEvents' {
  interface GameEvents extends ReplyEventsOf<typeof ShenQiProto> {}
}

/** A push holds only the changed artifacts, and the slots only if they changed. */
export interface ShenQiData {
  actList?: Treasure[];
  /** The artifact of each slot, 0 for none. */
  slots?: number[];
}

declare module '../additional/additionalTypes' {
  interface AdditionalData {
    shenQi?: ShenQiData;
  }
}

/** Selects the buttons in an artifact's item details. */
export enum EShenQiDetailEnterType {
  /** The way to the slots. */
  normal = 1,
  withoutBtns = 2,
  /** Level-up and star-up. */
  sqSpace = 3,
}
