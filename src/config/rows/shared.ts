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
  /** Marks a value in hundredths of a percent. */
  isPercent?: 1;
}

/** A passive skill or talent: it gives a bonus, but does nothing in battle by itself. */
export interface PassiveSkillRow {
  id: number;
  /** An `EPassiveSkillType`. */
  skillType: number;
  /** The bonus target: an attribute id, the name of a skill's field, or a product id. */
  effectType1?: RowId;
  /** The size of the bonus. */
  effectType2: number;
  /** The progress per step, for skills that grow with a point. */
  effectType3?: number;
  /** The maximum number of steps. */
  effectType4?: number;
  /** Marks a value in hundredths of a percent. */
  isPercent?: 1;
  /** Only for cards of this camp. */
  camp?: number;
  /** Only for cards of this career. */
  career?: number;
  txtSkill?: number;
  txtSkillPerks?: number;
}

/** A general-purpose text row with a name, a description and a rule. */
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
