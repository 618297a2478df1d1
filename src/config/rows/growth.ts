import type { Goods } from '../tables';
import type { AttributeCell } from './cards';

/** The artifacts and treasures of the player. */
declare module '../tables' {
  interface Tables {
    shenQi: ArtifactRow;
    shenQiLv: ArtifactLevelRow;
    shenQiStar: TreasureStarRow;
    lingBao: TreasureRow;
    lingBaoLv: TreasureLevelRow;
    lingBaoStar: TreasureStarRow;
  }
}

export interface ArtifactRow {
  id: number;
  /** Its name and description among the item texts. */
  name: number;
  quality: number;
  /** Which kind: sword, pearl, bell … */
  type: number;
  maxLevel: number;
  maxStar: number;
  /** The skill that the role uses while the artifact is worn. */
  equipSkill: number;
  fragmentId: number;
  attr: AttributeCell;
}

export interface ArtifactLevelRow {
  id: number;
  /** Factors of the artifact's attributes, in parts of 10000; every one must be listed. */
  attr: AttributeCell;
  levelSpend?: Goods[];
  /** Also due on levels that end in a breakthrough. */
  breakSpend?: Goods[];
}

/** One star of one quality. */
export interface TreasureStarRow {
  id: number;
  /** The quality. */
  type: number;
  star: number;
  elevateAttribute: number;
  elevateSkill: number;
  /** Fragments for the next star: [1, number] of its own, else [quality, number] of any. */
  starDebris?: [kind: number, num: number][];
  starSpend?: Goods[];
}

export interface TreasureRow {
  id: number;
  name: number;
  quality: number;
  maxStar: number;
  /** A passive skill. */
  equipSkill: number;
  fragmentId: number;
  attr: AttributeCell;
}

export interface TreasureLevelRow {
  id: number;
  levelSpend?: Goods[];
  /** Scales of the passive skill, and of how often a growing one counts, in parts of 10000. */
  lvAttribute: number;
  takeEffect: number;
}
