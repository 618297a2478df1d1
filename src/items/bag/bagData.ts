/** What an entry of the bag holds. Things with a state of their own, such as gear, carry more; see the systems of gear. */
export interface BagItem {
  id: number;
  num: number;
  /** Of one thing that is unlike others of its id. */
  _id?: string;
  lv?: number;
  /** Its slot, once it has been listed. */
  idx?: number;
  [more: string]: unknown;
}

/** By the key of each kind ("prop", "neiDan"), the slots; an empty one is null or missing. */
export type BagData = Record<string, (BagItem | null | undefined)[]>;

/** A push: by kind, the slots that changed; without `data` a slot is empty now. */
export type BagPush = Record<string, { idx: number; data?: BagItem }[]>;

/** Goods as requests carry them; `idx` is the chosen thing of a casket of choice. */
export interface UsedItem {
  id: number;
  num: number;
  idx?: number;
}

export const BagProto = {
  ITEM_USE: 'main.bagHandler.useBagItems',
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
  /** The kinds of the push. */
  keys: string[];
  /** Everything that came, went or changed its number; a cleared slot leaves an empty entry. */
  ids: (number | undefined)[];
  /** Slot by slot, by how much the number has changed. */
  changes: { id?: number; num: number }[];
}

declare module '@/core/events/eventDispatcher' {
  interface GameEvents {
    'bag-change': BagChange;
  }
}
declare module '@/net/loginData' {
  interface LoginData {
    bag: BagData;
  }
}
