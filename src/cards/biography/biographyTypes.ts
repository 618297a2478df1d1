/** The arrows stop only at the items of this type. */
export const CARD_ITEM = 2;

export interface BiographyData {
  cardID: number;
  items: readonly { id: number; type?: number }[];
}
