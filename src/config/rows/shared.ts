import type { Goods, RowId } from '../tables';

/** Rows that the shared lookups read and that belong to no single system. */
declare module '../tables' {
  interface Tables {
    txtDesc: DescriptionRow;
    globalPara: ParameterRow;
    globalReward: RewardRow;
    idToAttr: AttributeRow;
    skillPerks: PassiveSkillRow;
  }
}

/** A constant of the rules, by name. */
export interface ParameterRow {
  id: string;
  content: unknown;
}

/** Goods that are given together; in pools the third value of each is its weight. */
export interface RewardRow {
  id: number;
  reward: Goods[];
}

/** An attribute of cards and roles, or a currency; tables name it by its id. */
export interface AttributeRow {
  id: number;
  /** The key in attribute maps, or in the player's record for a currency. */
  attr: string;
  name: string;
  /** The value counts hundredths of a percent. */
  isPercent?: 1;
}

/** A passive skill or talent: it gives a bonus, but does nothing in battle by itself. */
export interface PassiveSkillRow {
  id: number;
  /** An `EPassiveSkillType`. */
  skillType: number;
  /** What it raises: an attribute id, the name of a skill's field, or the id of a product. */
  effectType1?: RowId;
  /** By how much. */
  effectType2: number;
  /** With skills that grow by a point's progress: how much progress counts once. */
  effectType3?: number;
  /** And how often at most. */
  effectType4?: number;
  /** The value counts hundredths of a percent. */
  isPercent?: 1;
  /** Only for cards of this camp. */
  camp?: number;
  /** Only for cards of this career. */
  career?: number;
  txtSkill?: number;
  txtSkillPerks?: number;
}

/** A name, a description and a rule, for whatever needs them. */
export interface DescriptionRow {
  id: number;
  name?: string;
  desc?: string;
  rule?: string;
  ruleTitle?: string;
  source?: string;
  source2?: string;
  source3?: string;
}
