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
  /** Id of the item text with the artifact's name and description. */
  name: number;
  quality: number;
  /** The kind of artifact, such as sword, pearl or bell. */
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
  /** An extra cost on levels that end in a breakthrough. */
  breakSpend?: Goods[];
}

/** One star level for treasures of one quality. */
export interface TreasureStarRow {
  id: number;
  /** The treasure quality that the row applies to. */
  type: number;
  star: number;
  elevateAttribute: number;
  elevateSkill: number;
  /** Fragments for the next star: [1, count] for the treasure's own, or [quality, count] for any of that quality. */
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
  /** Multipliers for the passive skill's bonus and for the step limit of a growing skill, in parts of 10000. */
  lvAttribute: number;
  takeEffect: number;
}
