import type { AttributeCell } from '@/config/rows/cards';

/** Tables of systems that aren't built yet. Move each to its system when that is built. */
declare module '@/config/tables' {
  interface Tables {
    jieMengMagic: SectMagicRow;
    jieMengMagicLv: SectMagicLevelRow;
    jieMengBase: { id: number; levelAddition?: number };
    fightAssistance: AssistanceRow;
  }
}

export interface SectMagicRow {
  id: number;
  career: number;
  /** Attribute ids, one for each step of a level. */
  attribute: [attributes: number[]];
}

/** Each magic has a column with the values of its attributes at this level. */
export interface SectMagicLevelRow {
  id: number;
  [magic: `magic${number}`]: [values: number[]] | undefined;
}

/** A trial's bonus for all cards and for two featured cards, each given as the card's id followed by attributes. */
export interface AssistanceRow {
  id: number;
  shenKaChallengeId: number;
  level: number;
  allCardAttr?: AttributeCell;
  appointCardAttr1?: [card: [id: number], ...attributes: AttributeCell];
  appointCardAttr2?: [card: [id: number], ...attributes: AttributeCell];
}
