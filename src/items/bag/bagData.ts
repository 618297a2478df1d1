import type { Reply } from '@/core/events/reply';
import type { EventsOf } from '@/core/events/gameEvents';

/** One slot of the bag. Items with their own state, such as gear, carry further fields. */
export interface BagItem {
  id: number;
  num: number;
  /** Unique id of an item that has its own state. */
  _id?: string;
  lv?: number;
  /** Slot index; set by `getBagList`. */
  idx?: number;
  [more: string]: unknown;
}

/** The slots of each bag, by its key ("prop", "neiDan"). An empty slot is null or missing. */
export type BagData = Record<string, (BagItem | null | undefined)[]>;

/** The changed slots, by bag key. A slot without `data` has been emptied. */
export type BagPush = Record<string, { idx: number; data?: BagItem }[]>;

/** An item in a request; `idx` is the option chosen from a choice casket. */
export interface UsedItem {
  id: number;
  num: number;
  idx?: number;
}

export const BagProto = {
  ITEM_USE: 'main.bagHandler.useBagItems',
  /** No request goes out on this route, since items are joined by using them (`sendJoin`). */
  ITEM_JOIN: 'main.bagHandler.joinBagItems',
  ITEM_SELL: 'main.bagHandler.sellBagItems',
} as const;

export const BagEvent = {
  ITEM_USE: 'main-bagHandler-use',
  ITEM_JOIN: 'main-bagHandler-join',
  ITEM_SELL: 'main-bagHandler-sell',
  BAG_CHANGE: 'bag-change',
  ITEM_DETAIL_SELECT_BOX: 'bag-item-detail-select-box',
  ITEM_DETAIL_SELECT_CAMP: 'bag-item-detail-select-camp',
} as const;

export interface BagChange {
  /** Keys of the bags that changed. */
  keys: string[];
  /** Ids of the items added, removed or changed in amount. A cleared slot adds `undefined`. */
  ids: (number | undefined)[];
  /** The change in amount for each slot. */
  changes: { id?: number; num: number }[];
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof BagEvent> {
    [BagEvent.BAG_CHANGE]: BagChange;
    /** The chosen camp; 0 for all. */
    [BagEvent.ITEM_DETAIL_SELECT_CAMP]: number;
    [BagEvent.ITEM_USE]: Reply<typeof BagProto.ITEM_USE>;
    [BagEvent.ITEM_JOIN]: Reply<typeof BagProto.ITEM_JOIN>;
    [BagEvent.ITEM_SELL]: Reply<typeof BagProto.ITEM_SELL>;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    bag: BagData;
  }
  interface Changes {
    bag: BagPush;
  }
}
