import type { Goods } from '@/config/tables';

/** The player's levels, looks and names. */
declare module '@/config/tables' {
  interface Tables {
    actorLevel: ActorLevelRow;
    bigLevel: BigLevelRow;
    txtLevel: LevelTextRow;
    headIcon: HeadIconRow;
    randomName: RandomNameRow;
    serverName: ServerNameRow;
  }
  interface GlobalParams {
    nameChangeSpend: Goods[];
    sexChange: Goods[];
  }
}

/** A player level; ten make a realm. */
export interface ActorLevelRow {
  id: number;
  txtLevel: number;
  /** The cost of the next level, with the cultivation first. The last level has none. */
  levelSpend?: Goods[];
  /** Items that the next level costs as well. */
  breakSpend?: Goods[];
  /** Cultivation gained in each interval. */
  xiuWei: number;
  /** The role's attributes at this level, as pairs of attribute id and value. */
  effect: [attribute: number, value: number][];
}

/** A realm, by its last level. */
export interface BigLevelRow {
  id: number;
  txtLevel: number;
  /** The conditions for leaving the realm, as [point, value]. A realm that has them ends in a tribulation. */
  conditions?: [point: number, value: number][];
  /** One for each condition. */
  rewards?: Goods[];
  /** Where each condition is worked at. */
  linkId?: number[];
  cardLimit: number;
  shenQiLimit?: number;
  lingBaoLimit?: number;
  /** The most turns in one spin of the compass. */
  compassRate?: number;
  /** Cultivation pills a day. */
  xiuWeiDanLimit: number;
  /** The links that open in this realm. */
  txtLevelPreview?: [links: number[]];
}

export interface LevelTextRow {
  id: number;
  name: string;
  /** The realm alone. */
  state: string;
}

export interface HeadIconRow {
  id: number;
  icon: string;
  /** 0 a card's portrait, 1 a dress. */
  type: number;
  txtCard: number;
  /** The id of the card or clothes that unlock the icon. It is absent if everybody may use the icon. */
  para?: number;
  link?: number;
}

/** Rows "xing" (surnames), "nanMing" and "nvMing" (given names of men and women). */
export interface RandomNameRow {
  id: string;
  value: string[];
}

export interface ServerNameRow {
  id: number;
  serverName: string;
  group: number;
  groupName: string;
  area: number;
}
