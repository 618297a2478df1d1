import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import type { Goods } from '@/config/tables';
import type { Point } from '@/engine/math';
import type { jm } from '@/net/proto/messages';

/** What can stand on a tile of the war's map. */
export enum EJmWarGridType {
  NO_COVER = -1,
  EMPTY = 1,
  DECORATION = 2,
  /** It is the base of the sect that holds it. */
  BUILDING = 3,
  /** A box whose goods go to the whole sect. */
  JM_BOX = 4,
  BOX = 5,
  TOWER = 6,
}

export enum EJmWarBuildingStatus {
  NORMAL = 1,
  /** It falls in the coming night. */
  PREVIEW = 2,
  DESTROY = 3,
}

/** What protects a building. */
export enum EJmWarInvincibleType {
  ITEM = 1,
  BOSS = 2,
}

export enum EJmWarItemId {
  /** These two show where buildings and towers stand under the fog. */
  MJXZ = 2050,
  SZZX = 2051,
  /** These two are for the own base. */
  YYZM = 2052,
  SLCF = 2053,
  /** Weakens another sect's building or tower. */
  JJCR = 2054,
  HYWC = 2055,
  /** Protects a building for a while. */
  TDTS = 2056,
}

/** Two counts of the war that money bars and costs show as items. */
export enum EZMWarDataID {
  /** Supplies for lifting fog. */
  propNum = 2057,
  /** Points for opening boxes. */
  huFaVal = 2058,
}

export enum EZMWarDataType {
  propNum = 'propNum',
  huFaVal = 'huFaVal',
  towerJJCRNum = 'towerJJCRNum',
  baseJJCRNum = 'baseJJCRNum',
  jmMoveNum = 'jmMoveNum',
  bag = 'bag',
}

/** Markers at the screen's edge, for places outside the screen. */
export enum EZMWarTagType {
  BOX = 1,
  FIGHT = 2,
}

/** What the screen of the war's groups is opened for. */
export enum EFormationOperat {
  /** Choose the groups that hold a building. */
  SELECT = 1,
  /** Look at the groups that hold it. */
  VISIT = 2,
  /** Arrange the player's own groups. */
  SET = 3,
  /** Choose the group that attacks. */
  SELECTATTCK = 4,
}

/** The goods of the war's shop, by item. */
export const zmWarItemToShopId: Readonly<Record<EJmWarItemId, number>> = {
  [EJmWarItemId.MJXZ]: 501001,
  [EJmWarItemId.SZZX]: 501002,
  [EJmWarItemId.YYZM]: 501003,
  [EJmWarItemId.SLCF]: 501004,
  [EJmWarItemId.JJCR]: 501005,
  [EJmWarItemId.HYWC]: 501006,
  [EJmWarItemId.TDTS]: 501007,
};

export type WarBuilding = jm.warHandler.WarBuilding;
export type WarEffect = jm.warHandler.WarEffect;
export type WarWarn = jm.warHandler.WarWarn;
export type WarFormation = jm.warHandler.WarFormation;
export type WarCardHp = jm.warHandler.WarCardHp;
export type WarInfo = jm.warHandler.getInfoRsp;

export interface WarTag {
  idPos: string;
  type: EZMWarTagType;
  /** Of an attack only. */
  endTs?: number;
  /** The tile's place on the map's content. */
  v2Pos?: Point;
}

/** What the server pushes when something in the war has changed: any part of these. */
export interface WarPush {
  /** The tile whose fog was lifted. */
  area?: [col: number, row: number];
  /** Columns whose fog has changed in more places. */
  masks?: number[];
  trove?: GoodsItem[];
  bag?: GoodsItem[];
  /** The number bought this week, by the good's id. */
  shopItemBuys?: GoodsItem[];
  /** The key of a box that was opened. */
  boxes?: string;
  cardHpMpList?: WarCardHp[];
  /** Changed fields only. `effects` holds the changed ones, and `delEffects` the ids of those that have ended. */
  buildings?: (Partial<WarBuilding> & { id: string; delEffects?: number[] })[];
  warns?: WarWarn[];
  huFaVal?: number;
  /** Supplies used today. */
  propNum?: number;
  jmMoveNum?: number;
  baseJJCRNum?: number;
  towerJJCRNum?: number;
  round?: number;
  skillIds?: number[];
}

/** A kind of thing on the war's map. */
export interface WarGridRow {
  id: number;
  type: EJmWarGridType;
  /** How many of them the map holds. */
  num: number;
  /** Names the look in the map's prefab. */
  model: string;
  /** A box's item, for its icon and texts. */
  item?: number;
  /** A box's goods, and the protection points that it costs. */
  reward?: number;
  para?: number;
  /** A building's TXT_DESC rows, held and free; a tower's single one. */
  txtDesc?: number | [texts: [held: number, free: number]];
  /** For each number of stationed groups, a TRICKS_SKILLS row that strengthens them. */
  buff?: Goods[];
}

declare module '@/config/tables' {
  interface Tables {
    jieMengWar: WarGridRow;
  }
}
