import type { AttributeCell } from '@/config/rows/cards';
import type { Goods } from '@/config/tables';
import type { CostRow } from './equipmentAccessor';
import type { EWeaponSpendType } from './gearTypes';

/** Tables of what cards wear. */
declare module '@/config/tables' {
  interface Tables {
    equipBaseNew: EquipmentRow;
    equipSuit: EquipmentSuitRow;
    equipStrong: EquipmentLevelRow;
    equipRefine: EquipmentLevelRow;
    jadeBase: JadeRow;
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
    gouYuPara: { id: string; content: unknown };
    neiDanBasic: NeiDanRow;
    neiDanAttr: NeiDanLevelRow;
    neiDanSuit: NeiDanSuitRow;
    neiDanRandomAttr: { id: number; attr: AttributeCell };
  }
  interface GlobalParams {
    /** The stars at which the slots open. */
    cardEquipSlot: number;
    cardLFuBaoSlot: number;
    cardRFuBaoSlot: number;
    cardMagicSlot: number;
    /** For each card quality from 1, the stars at which its tool slots open. */
    faQiSlots: number[][];
    /** Where an empty wear list leads: the sources of two items, and a link. */
    equipmentLink: number;
    jadeLink: number;
    weaponLink: number;
    /** The item that stands in for a missing copy of any weapon. */
    shenBingFragmentId: number;
    weaponRecycleSpend: Goods[];
  }
}

/** One column for each of the four main attributes. */
export type AttributeColumns = Partial<Record<'attack' | 'hp' | 'def' | 'mDef', number>>;

/** The cards and camps that may wear an item. */
export interface WearLimits {
  limitCard?: number | number[];
  limitCamp?: number | number[];
}

/** A piece of equipment. Its attribute columns scale the values of its levels, in parts of 10000. */
export interface EquipmentRow extends AttributeColumns, WearLimits {
  id: number;
  /** The slot that it fits, 1 to 4. */
  type: number;
  quality: number;
  star: number;
  attr: AttributeCell;
  /** Whether it counts for a suit. */
  suit?: number;
  skills?: number[];
  score?: number;
  maxStrong?: number;
  maxRefine?: number;
  /** Factors of the levels' costs, in parts of 10000. */
  spendStrong?: number;
  spendRefine?: number;
}

/** A level of strengthening or refining, from 0. */
export interface EquipmentLevelRow extends AttributeColumns {
  id: number;
  /** The cost of the next level. */
  levelSpend?: Goods[];
  /** The total refund for all levels up to this one. */
  levelReturn?: Goods[];
}

/** The skill type that an entry of a jade is drawn from, or several. */
export type JadeSkillCell = number | [types: number[]];

export interface JadeRow extends WearLimits {
  id: number;
  quality: number;
  score?: number;
  /** A jade has one of the common attributes, and one of the high ones if there are any. */
  commonProperties: [attribute: number, min: number, max: number][];
  highProperties?: [attribute: number, min: number, max: number][];
  passiveSkill1?: JadeSkillCell;
  passiveSkill2?: JadeSkillCell;
  passiveSkill3?: JadeSkillCell;
  passiveSkill4?: JadeSkillCell;
  recastSpend?: Goods[];
  /** The second cost of a recast: without locks, and for each lock. */
  unlockRecastSpend?: Goods[];
  lockRecastSpend?: Goods[];
  /** After so many recasts the player picks among the skills of the type `luckyRecast`. */
  luckyTime?: number;
  luckyRecast?: number;
  /** The cost of turning it into the jade with the next id. */
  quenchingSpend?: Goods[];
  /** 1 hides the button. */
  recastShow?: 1;
  /** 1 if the player chooses its entries, so that none turns up by chance. */
  isComposed?: 1;
  quenchingShow?: 1;
  fusionShow?: 1;
}

/** The set bonuses for two, three and four pieces of at least this quality and star. */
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

export type WeaponSpend =
  | [kind: EWeaponSpendType.SELF, copies: number]
  | [kind: EWeaponSpendType.ITEM, id: number, num: number];

export interface WeaponRow extends WearLimits {
  id: number;
  attr: AttributeCell;
  score?: number;
  /** How much of a universal fragment recycling returns for each copy that was used up, in percent. */
  copyReturn: number;
  [talent: TalentColumn]: number | undefined;
}

/** Its attribute columns are what smelting to this level adds, in parts of 10000 of the weapon's attributes. */
export interface WeaponLevelRow extends AttributeColumns {
  /** The level, from 0. */
  id: number;
  levelSpend?: WeaponSpend[];
  /** The goods returned for recycling a weapon of this level, with a universal fragment for each copy. */
  return?: Goods[];
  /** Factors of the weapon's attributes, in parts of 10000. */
  attr?: AttributeCell;
  /** The attributes that this level adds to those of the lower levels. */
  talentAttr?: AttributeCell;
  talentUnlock?: TalentColumn;
}

export interface FaQiRow {
  id: number;
  /** A passive skill for each level. */
  skills: number[];
  unlockSpends?: Goods[];
  fragmentId?: number;
  price?: Goods[];
}

/** The costs and refunds of raising, resetting and forgetting a tool, by its level. */
export interface FaQiReturnRow {
  id: number;
  levelSpend?: CostRow[];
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
  /** The skill's group, such as attack or defence. */
  type?: number;
  /** 1 for the skills that jades roll. */
  TuJiantype?: number;
  /** The skill that quenching turns this one into. */
  nextId?: number;
}

/** Among skills of the same type, a card keeps the one with the highest priority. */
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
  quality?: number;
  attr?: AttributeCell;
  skills?: number;
  /** Its places for passive skills. Without any it can be neither fed nor refined. */
  passiveNum?: number;
  limitCard?: number | number[];
}

export interface XiRangPassiveRow {
  id: number;
  name?: string;
  quality?: number;
  /** How likely a roll is to give it. */
  weight?: number;
  attr: AttributeCell;
  /** The attributes that each level after the first adds. */
  growAttr: AttributeCell;
}

export interface GouYuRow {
  id: number;
  star: number;
  /** The piece's kind; two kinds in one slot make a pair. */
  type: number;
  attr: AttributeCell;
  /** The costs of making it yin or yang, and of quenching it towards either. */
  awakeSpend?: Goods[];
  yinSpend?: Goods[];
  yangSpend?: Goods[];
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
  /** The skill's category, from 1. */
  show?: number;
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
  /** The pill's suit. */
  type: number;
  /** The first is the main one, which strengthening raises; each place should have its own. */
  baseAttr: AttributeCell;
  /** The peerless skills that it can hold. */
  wuShuangSkill?: [skill: number][];
  /** 0 for those that cannot be strengthened. */
  lv?: number;
}

/** A step of strengthening. */
export interface NeiDanLevelRow {
  id: number;
  quality: number;
  neiDanType: number;
  level: number;
  /** The experience from the previous level to this one. */
  expend?: number;
  baseAttr?: AttributeCell;
  /** A milestone, which also raises one random attribute. */
  isStrengthen?: 1;
  randomAttr?: AttributeCell;
}

export interface NeiDanSuitRow {
  id: number;
  type: number;
  txtDesc?: number;
  icon?: string;
  suitAttr: [pieces: number, attribute: number, value: number][];
  /** The skill of a whole set, by its lowest star. */
  starSkill: [star: number, skill: number][];
}

/** The rows of NEI_DAN_PARA by their keys. */
export interface NeiDanParams {
  /** How many pills one compound takes. */
  compound: number;
  compoundSpend: [star: number, item: number, num: number][];
  expStone: [item: number, exp: number][];
  /** The experience that a pill gives as material, by its star. */
  expStar: [star: number, exp: number][];
  /** The highest star of any material, and the highest level of a material for strengthening. */
  neiDanLimit: number;
  neiDanStrengthenLimit: number;
  awakeSpend: Goods[];
  baptizeSpend: Goods[];
  /** Added once to a baptism that keeps anything. */
  lockSpend: Goods[];
  randomAttrNum: [quality: number, count: number][];
  randomAttr: [quality: number, position: number, pool: number][];
  /** The size of a whole set. */
  neiDanNum: number;
  /** The cards that have the page. */
  neiDanShowLimit: [star: number, level: number][];
}

/** The rows of GOU_YU_PARA by their keys. */
export interface GouYuParams {
  /** The lowest star of a card that wears magatama. */
  gouYuUnlockCard: number;
  /** The levels that open the six positions, slot by slot. */
  gouYuUnlockSlots: number[];
  /** How many pieces a star-up and a transformation take. */
  compound: number;
  transform: number;
  refineYin: AttributeCell;
  refineYang: AttributeCell;
  starMax: number;
  /** The chance, in parts of 10000, that a transformation of so many yin or yang pieces gives such a piece. */
  changeRate: [pieces: number, chance: number][];
}
