import type { Goods } from '@/config/tables';

/** What a cell's box is made of. The great one needs no key, and appears once enough others are open. */
export enum EHuntBox {
  WOOD = 1,
  JADE = 2,
  GREAT = 3,
}

/** A box on the map; its id is that of its cell. */
export interface HuntBox {
  id: number;
  type?: EHuntBox;
}

/** The player's record of the hunt. Times are the server's. */
export interface HuntRecord {
  startTs?: number;
  endTs?: number;
  keys?: number;
  /** When the next key is due; 0 while the player has as many as grow back. */
  keysRefreshTs?: number;
  /** The cell on which the player stands. */
  location?: number;
  /** The row of the present map. */
  mapId?: number;
  boxes?: HuntBox[];
  /** The boxes that are open on the present map. */
  receivedIds?: number[];
  /** The boxes that the player has opened in this hunt. */
  openBoxCount?: number;
  resetStatus?: boolean;
  /** The number of the hunt, from 1. The shop changes with it. */
  periods?: number;
}

/** A map's layout by cells. The boxes are listed from the nearest to the farthest kind. */
export interface HuntMapRow {
  id: number;
  start: number;
  /** Where the great box appears; rock until then. */
  shrine: number;
  walls: number[];
  wood: number[];
  jade: number[];
}

/** What a kind of box holds; its id is the kind. */
export interface HuntBoxRow {
  id: EHuntBox;
  /** What opening it takes. */
  spend?: Goods[];
  /** These are always in it. */
  sureReward: Goods[];
  /** One of these joins them. */
  luckReward: [id: number, num: number, weight: number][];
}

/** A pack whose last three goods the player picks. Its id is that of its RECHARGE row. */
export interface HuntGiftRow {
  id: number;
  /** The first entry of each lists the rewards to pick from. */
  optionalReward1: number[][];
  optionalReward2: number[][];
  optionalReward3: number[][];
  /** The number of its picture, from 1. */
  bg: number;
}

declare module '@/config/tables' {
  interface Tables {
    dxxbMap: HuntMapRow;
    dxxbBox: HuntBoxRow;
    dxxbOptionalRecharge: HuntGiftRow;
  }
}
