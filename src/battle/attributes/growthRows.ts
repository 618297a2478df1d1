import type { AttributeCell } from '@/config/rows/cards';

/** The bonuses that cards gain in the trial of a godcard's event. */
declare module '@/config/tables' {
  interface Tables {
    fightAssistance: AssistanceRow;
  }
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
