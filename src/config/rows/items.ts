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
  /** The bag category of the item; 0 for currencies. */
  type: number;
  quality: number;
  /** Whether it can be shown in the chat, where its name opens its details. */
  isLink?: number;
  icon: string;
  /** Equal to the item's id. */
  txtItem: number;
  star?: number;
  /** The kind of effect that using the item has. */
  effect?: number;
  /** The effect's parameter: a card, a reward or attributes. */
  effectPara?: Goods[] | number[][] | number;
  /** The number of items that one use consumes. */
  effectSpend?: number;
  /** The largest number that can be used at once. */
  effectLimit?: number;
  /** The camp of a card fragment. */
  campType?: number;
  /** Player levels between which it can be used. */
  levelUse?: number;
  levelMax?: number;
  sellPrice?: Goods[];
  /** The target of the fly-in animation when the item is gained: 1 the money bar, 2 the bag. */
  coordType?: 1 | 2;
  /** Links to the screens where the item can be obtained. */
  link?: RowId[];
  score?: number;
  isLight?: 1;
  /** The smelting time per item in seconds; the next field is the product. */
  consume?: number;
  acquire?: Goods[];
  tuZhiType?: number;
  /** The kind of contents of a selection box whose choices can be filtered by camp. */
  selectType?: number;
  itemsLink?: number[];
  shopItemsLink?: [shop: number, goods: number][];
}

export interface ItemTextRow {
  id: number;
  name: string;
  desc: string;
  /** The display name of the item's category. */
  typeName: string;
}

/** A money bar. */
export interface ItemMonitorRow {
  id: number;
  items: number[];
  isLeft?: 1;
  pos: [offset: [x: number, y: number]];
}
