/** These types describe a card's gear as the server sends it. An empty slot is absent, or has no id. */

/** Slots of a card's `equipment`; the entry worn in slot s is element s - 1. */
export enum EEquipmentType {
  EQUIPMENT_1 = 1,
  EQUIPMENT_2 = 2,
  EQUIPMENT_3 = 3,
  EQUIPMENT_4 = 4,
  JADE_LEFT = 5,
  JADE_RIGHT = 6,
  WEAPON = 7,
}

/** Places of pills (NeiDan). */
export enum ENeiDanType {
  LEFT_TOP = 1,
  RIGHT_TOP = 2,
  LEFT_BOTTOM = 3,
  RIGHT_BOTTOM = 4,
}

/** The kinds of cost for a weapon's next level. */
export enum EWeaponSpendType {
  SELF = 1,
  ITEM = 2,
}

/** Rows of TXT_DESC with the rules of a dialog. */
export enum EGearRules {
  EQUIPMENT = 20,
  RECAST = 1300001,
  LUCKY = 1300002,
}

export const GOU_YU_SLOTS = ['slot1', 'slot2', 'slot3'] as const;
export const GOU_YU_ITEMS = ['item1', 'item2'] as const;

/** An attribute id and its value. */
export interface AttrNum {
  id: number;
  num: number;
}

export type Slots<T> = readonly (T | null | undefined)[];

/** A piece of equipment, a jade or a weapon. */
export interface EquipmentEntry {
  id?: number;
  /** The unique id of a jade or a weapon. */
  _id?: string;
  /** A weapon's level, from 0. */
  lv?: number;
  /** The strengthening level of a piece of equipment, or the smelting level of a weapon. */
  strongLv?: number;
  refineLv?: number;
  /** A jade's entries. `nextAttrSkills` holds the result of a recast that has not been saved. */
  attrSkills?: RolledEntry[];
  nextAttrSkills?: RolledEntry[];
  /** Recasts since the last lucky one. */
  recastNum?: number;
  quenchingNum?: number;
  score?: number;
}

/** An attribute with its value, or a passive skill, which has no `num`. */
export interface RolledEntry {
  id: number;
  num?: number;
}

export interface FaQiEntry {
  id?: number;
  lv?: number;
}

export interface PassiveEntry {
  id: number;
  lv?: number;
}

export interface XiRangEntry {
  id?: number;
  /** Soil stacks until it has devoured another; from then on it has a unique id. */
  _id?: string;
  passiveSkills?: PassiveEntry[];
  /** The result of a refining that has not been saved. */
  tempSkills?: PassiveEntry[];
  devourLv?: number;
  score?: number;
}

export interface GouYuItem {
  id: number;
  _id?: string;
  /** 1 yin, 2 yang, 0 neither. */
  type?: number;
  /** The attribute that the piece gains from being yin or yang. */
  attr?: Partial<AttrNum>;
  /** The result of a quenching that has not been saved. */
  nextAttr?: AttrNum | null;
  nextType?: number;
}

/** A push is merged into the card's record, so an emptied position arrives as null. */
export interface GouYuSlot {
  item1?: GouYuItem | null;
  item2?: GouYuItem | null;
}

export interface GouYuRecord {
  lv: number;
  slot1: GouYuSlot;
  slot2: GouYuSlot;
  slot3: GouYuSlot;
}

export interface NeiDanEntry {
  /** The item. */
  id: number;
  _id?: string;
  star: number;
  lv?: number;
  /** Gathered towards the next level. */
  exp?: number;
  isLock?: boolean;
  type: ENeiDanType;
  suitType: number;
  skill?: number;
  attrs?: AttrNum[];
  /** For each strengthening milestone, this holds the index in `attrs` that it raised. */
  record?: number[];
  /** The result of a baptism that has not been saved. */
  tempAttrs?: AttrNum[];
  tempSkill?: number;
}

/** Potential: the skills that have been unlocked. */
export interface QianNengRecord {
  ids?: number[];
  /** The stars whose potential is unlocked. */
  stars?: number[];
}
