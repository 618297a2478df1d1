import type { AttributeCell } from '@/config/rows/cards';

/** Tables that the sources read and whose systems do not exist yet; each moves to its system when that comes. */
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

/** What a trial lends to all cards, and to two of them: first the card's id, then attributes. */
export interface AssistanceRow {
  id: number;
  shenKaChallengeId: number;
  level: number;
  allCardAttr?: AttributeCell;
  appointCardAttr1?: [card: [id: number], ...attributes: AttributeCell];
  appointCardAttr2?: [card: [id: number], ...attributes: AttributeCell];
}
