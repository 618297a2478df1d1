import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
import type { Treasure } from '../treasures/treasureRules';

export const ShenQiProto = {
  LVUP: 'main.shenQiHandler.lvlUp',
  STARUP: 'main.shenQiHandler.starUp',
  WEAR: 'main.shenQiHandler.setSlots',
} as const;

export const ShenQiEvent = {
  LVUP: 'main-shenQiHandler-lvlUp',
  STARUP: 'main-shenQiHandler-starUp',
  WEAR: 'main-shenQiHandler-setSlots',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ShenQiEvent> {
    [ShenQiEvent.LVUP]: Success<typeof ShenQiProto.LVUP>;
    [ShenQiEvent.STARUP]: Success<typeof ShenQiProto.STARUP>;
    [ShenQiEvent.WEAR]: Success<typeof ShenQiProto.WEAR>;
  }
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
