/** These rules compute the refunds for a card. The previews and the realm both use them. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ECardBackType } from '../cardTypes';
import { cardRowOf } from '../cardValues';
import { levelRefundOf } from '../gear/equipment/levelRules';
import { faQiRefundOf } from '../gear/faQi/faQiRules';
import type { CardItem } from '../store/cardItem';

type StarReturn =
  | [kind: ECardBackType.SELF_ID_FRAGMENT | ECardBackType.SELF_CAMP_FRAGMENT, num: number]
  | [kind: ECardBackType.ITEM, item: number, num: number]
  | [kind: ECardBackType.SELF_ID, num: number, star: number];

declare module '@/config/tables' {
  interface Tables {
    /** Read by level for `levelReturn`, and by star for `starReturn`. */
    cardReturn: { id: number; levelReturn: Goods[]; starReturn: Goods[] };
    /** The id is the star of the card that is reset. */
    starBack: { id: number; spend: Goods[]; return: StarReturn[] };
    /** The id is the star of the card that is replaced. */
    cardDisplace: { id: number; cardSpend: [count: number, star: number][]; displaceSpend: Goods[] };
  }
  interface GlobalParams {
    cardCampFragment: [camp: number, item: number][];
  }
}

/** The most cards that one request resolves. */
export const maxSelect = 10;

/** Each entry computes the refund for one kind of gear from the record of the card that wears it. */
export const gearReturns: Record<string, (card: CardItem) => Goods[]> = {
  equipment: ({ equipment = [] }) => equipment.flatMap((piece): Goods[] => (piece?.id ? [[piece.id, 1]] : [])),
  strengthening: ({ equipment = [] }) => equipment.flatMap((piece) => (piece ? levelRefundOf(piece) : [])),
  faQi: ({ faQi = [] }) => faQi.flatMap((tool) => (tool?.id ? faQiRefundOf(tool) : [])),
};

export const gearReturnOf = (card: CardItem): Goods[] => Object.values(gearReturns).flatMap((rule) => rule(card));

export const levelReturnOf = ({ lv }: Pick<CardItem, 'lv'>): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.CARD_RETURN, lv)?.levelReturn ?? [];

/** Returns the goods for resolving a card, not counting its gear. */
export const resolveReturnOf = (card: Pick<CardItem, 'lv' | 'star'>): Goods[] => [
  ...levelReturnOf(card),
  ...(gxls.getter.getByIdAndName(EXlsName.CARD_RETURN, card.star)?.starReturn ?? []),
];

/** The goods with the cards' gear, summed and ordered by item id. Pieces of equipment are listed one by one. */
export function listReturns(goods: readonly Goods[], cards: readonly CardItem[]): Goods[] {
  const pieces = cards.flatMap(gearReturns.equipment);
  const sums = gxls.getter.addXlsGoods(goods, cards.flatMap(gearReturnOf));
  return [...sums.filter(([id]) => !pieces.some(([piece]) => piece === id)), ...pieces].sort(([a], [b]) => a - b);
}

export interface StarReset {
  spend: Goods[];
  /** The goods don't include the card's gear. */
  goods: Goods[];
  /** The copies of the card that come back. */
  copies?: { num: number; star: number };
}

/** Undefined for a card whose star can't be reset. */
export function starResetOf(card: Pick<CardItem, 'id' | 'lv' | 'star'>): StarReset | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.STAR_BACK, card.star);
  const { cardFragment, cardCamp } = cardRowOf(card.id) ?? {};
  if (!row) return undefined;
  const campFragment = gxls.getter.getGlobalParamById('cardCampFragment')?.find(([camp]) => camp === cardCamp)?.[1];
  const reset: StarReset = { spend: row.spend, goods: [...levelReturnOf(card)] };
  for (const entry of row.return) {
    if (entry[0] === ECardBackType.SELF_ID) reset.copies = { num: entry[1], star: entry[2] };
    else if (entry[0] === ECardBackType.ITEM) reset.goods.push([entry[1], entry[2]]);
    else {
      const item = entry[0] === ECardBackType.SELF_ID_FRAGMENT ? cardFragment : campFragment;
      if (item) reset.goods.push([item, entry[1]]);
    }
  }
  return reset;
}

export interface Replacement {
  spend: Goods[];
  /** How many copies of the new card it takes. */
  count: number;
  accepts(material: Pick<CardItem, 'id' | 'star'>): boolean;
}

/** Undefined for a card whose star can't be moved. The material must be another card that can reach that star. */
export function replacementOf(card: Pick<CardItem, 'id' | 'star'>): Replacement | undefined {
  const row = gxls.getter.getByIdAndName(EXlsName.CARD_DISPLACE, card.star);
  if (!row) return undefined;
  const [[count, star]] = row.cardSpend;
  return {
    spend: row.displaceSpend,
    count,
    accepts: (material) =>
      material.star === star && material.id !== card.id && (cardRowOf(material.id)?.maxStar ?? 0) >= card.star,
  };
}
