import type { Goods, RowId } from '../tables';

/** Items and their texts. */
declare module '../tables' {
  interface Tables {
    globalItem: ItemRow;
    txtItem: ItemTextRow;
    itemMonitor: ItemMonitorRow;
  }
}

export interface ItemRow {
  id: number;
  /** The bag it lies in; 0 for currencies. */
  type: number;
  quality: number;
  /** Whether it can be shown in the chat, where its name opens its details. */
  isLink?: number;
  icon: string;
  /** Equal to the item's id. */
  txtItem: number;
  star?: number;
  /** What using it does. */
  effect?: number;
  /** What for: a card, a reward, attributes. */
  effectPara?: Goods[] | number[][] | number;
  /** How many one use takes. */
  effectSpend?: number;
  /** How many one use takes at most. */
  effectLimit?: number;
  /** For a card's fragments. */
  campType?: number;
  /** Player levels between which it can be used. */
  levelUse?: number;
  levelMax?: number;
  sellPrice?: Goods[];
  /** Where a gained one flies: 1 the money bar, 2 the bag. */
  coordType?: 1 | 2;
  /** Links to where it is found. */
  link?: RowId[];
  score?: number;
  isLight?: 1;
  /** Smelting: seconds each, and what comes out. */
  consume?: number;
  acquire?: Goods[];
  tuZhiType?: number;
  /** What a casket of choice holds, if its choices can be filtered by camp. */
  selectType?: number;
  itemsLink?: number[];
  shopItemsLink?: [shop: number, goods: number][];
}

export interface ItemTextRow {
  id: number;
  name: string;
  desc: string;
  /** What kind of thing it is. */
  typeName: string;
}

/** A money bar. */
export interface ItemMonitorRow {
  id: number;
  items: number[];
  isLeft?: 1;
  pos: [offset: [x: number, y: number]];
}
