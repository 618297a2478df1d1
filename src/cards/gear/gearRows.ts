import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import type { CostRow } from './equipmentAccessor';

/** Tables of what cards wear. */
declare module '@/config/tables' {
  interface Tables {
    equipBaseNew: EquipmentRow;
    equipSuit: EquipmentSuitRow;
    weaponBase: WeaponRow;
    weaponLv: WeaponLevelRow;
    faQiBase: FaQiRow;
    faQiReturn: FaQiReturnRow;
    passiveSkillBase: PassiveBattleSkillRow;
    skillsExt: SkillExtensionRow;
    xiRangBase: XiRangRow;
    xiRangPassive: XiRangPassiveRow;
    gouYuBase: GouYuRow;
    gouYuSkill: GouYuSkillRow;
    gouYuSlotLevel: GouYuLevelRow;
    neiDanBasic: NeiDanRow;
    neiDanAttr: NeiDanLevelRow;
    neiDanSuit: NeiDanSuitRow;
  }
}

export interface EquipmentRow {
  id: number;
  /** The slot that it fits, 1 to 4. */
  type: number;
  quality: number;
  star: number;
  attr: AttributeCell;
  /** Whether it counts for a suit. */
  suit?: number;
  skills?: number[];
}

/** What two, three and four pieces give that are at least of this quality and star. */
export interface EquipmentSuitRow {
  id: number;
  suitQuality: number;
  suitStar: number;
  suit2?: AttributeCell;
  suit3?: AttributeCell;
  suit4?: AttributeCell;
}

/** A column with the skill that some level unlocks. */
export type TalentColumn = `talent${string}`;

export interface WeaponRow {
  id: number;
  attr: AttributeCell;
  /** The cards that may wear it. */
  limitCard?: number | number[];
  [talent: TalentColumn]: number | undefined;
}

export interface WeaponLevelRow {
  /** The level, from 0. */
  id: number;
  /** Factors of the weapon's attributes, in parts of 10000. */
  attr?: AttributeCell;
  /** What this level adds; levels add up. */
  talentAttr?: AttributeCell;
  talentUnlock?: TalentColumn;
}

export interface FaQiRow {
  id: number;
  /** A passive skill for each level. */
  skills: number[];
}

/** What resetting and forgetting a tool cost and return, by its level. */
export interface FaQiReturnRow {
  id: number;
  resetSpend?: CostRow[];
  resetReturn?: CostRow[];
  forgetSpend?: CostRow[];
  forgetReturn?: CostRow[];
}

/** A passive skill that enters battle as another one. */
export interface PassiveBattleSkillRow {
  id: number;
  skillBuff: number;
  txtSkill?: number;
}

/** Of skills of the same type a card keeps the one of the highest priority. */
export interface SkillExtensionRow {
  id: number;
  type?: number;
  priority?: number;
  txtSkill?: number;
  /** Combat power. */
  ce?: number;
}

/** It has either attributes or a skill. */
export interface XiRangRow {
  id: number;
  attr?: AttributeCell;
  skills?: number;
}

export interface XiRangPassiveRow {
  id: number;
  attr: AttributeCell;
  /** What each further level adds. */
  growAttr: AttributeCell;
}

export interface GouYuRow {
  id: number;
  star: number;
  /** Its kind; two kinds in one slot make a pair. */
  type: number;
  attr: AttributeCell;
}

/** The skills of a pair of kinds. */
export interface GouYuSkillRow {
  id: number;
  star: number;
  type: number;
  active: [kinds: [number, number]];
  skill: number;
  /** When both pieces are yin, and when both are yang. */
  yin: number;
  yang: number;
}

export interface GouYuLevelRow {
  id: number;
  levelSpend?: Goods[];
  attr?: AttributeCell;
}

export interface NeiDanRow {
  id: number;
  itemId: number;
  quality: number;
  neiDanType: number;
  /** Its suit. */
  type: number;
  /** The first is the main one, which strengthening raises; each place should have its own. */
  baseAttr: AttributeCell;
  /** 0 for those that cannot be strengthened. */
  lv?: number;
}

/** A step of strengthening. */
export interface NeiDanLevelRow {
  id: number;
  quality: number;
  neiDanType: number;
  level: number;
  baseAttr?: AttributeCell;
  /** A milestone, which also raises one random attribute. */
  isStrengthen?: 1;
  randomAttr?: AttributeCell;
}

export interface NeiDanSuitRow {
  id: number;
  type: number;
  suitAttr: [pieces: number, attribute: number, value: number][];
  /** The skill of a whole set, by its lowest star. */
  starSkill: [star: number, skill: number][];
}
