import { EXlsName, gxls } from '@/game';
import type { Goods } from '@/config/tables';
import { CARDTYPE, SMUPSTARSPENDCAP } from '../../cardTypes';
import { cardRowOf } from '../../cardValues';
import type { ComposableCard } from '../../formulas/cardSpendAccessor';
import { sortByKeys } from '../../sortCard';
import { CardFilter, mayGiveUp, ownCandidates } from '../../spend/cardFilter';

export const FIRST_STAR = 5;

/** The compositions of a star, the noblest cards first. */
export const zsdMixGetAllCards = (star = FIRST_STAR): ComposableCard[] =>
  sortByKeys(
    gxls.getter.zsdGetAllCardList().filter((entry) => entry.star === star),
    ({ id }) => [-(cardRowOf(id)?.quality ?? 0), -(cardRowOf(id)?.cardCamp ?? 0), id],
  );

export const itemSpendOf = ({ xlsId }: ComposableCard): Goods[] =>
  gxls.getter.getByIdAndName(EXlsName.CARD_MIX, xlsId)?.itemSpend ?? [];

export const neededFor = ({ spend }: ComposableCard): number => spend.reduce((sum, [, count]) => sum + count, 0);

/** A composition as it is sent, where a universal card is its item's id. */
export const requestItemOf = ({ xlsId }: ComposableCard, picks: readonly string[][]) => ({
  id: xlsId,
  cardSpends: picks.flat().map((uniqueId) => uniqueId.split('_')[0]),
});

/** How many of its materials the player has to spare. */
export function foundFor(filter: CardFilter, target: ComposableCard): number {
  const found = filter.compoundCard(target).rcList.flat().length;
  filter.cleanAllTag();
  return found;
}

/**
 * The materials that the page picks by itself, for each requirement. It never takes a universal card, nor a god or saint
 * where any card would do. Of the card's own copies it takes the strongest, whose level the new card keeps.
 */
export function autoPick(filter: CardFilter, { id, spend: spends }: ComposableCard): string[][] {
  const picks: string[][] = [];
  for (const spend of spends) {
    const [rule, count] = spend;
    const isAnyCard = rule === SMUPSTARSPENDCAP.ANY || rule === SMUPSTARSPENDCAP.SAMECAMP;
    const { rcList } = filter.getCardsInFilter({ id, spend, ignoreUid: picks.flat() }, false, isAnyCard);
    if (rule === SMUPSTARSPENDCAP.SELF) rcList.reverse();
    const cards = rcList.filter(({ cardType }) => cardType === CARDTYPE.CARD);
    picks.push(cards.slice(0, count).map(({ uniqueId }) => uniqueId));
  }
  return picks;
}

/** The red dot's rule: whether a card of the first star can be composed from spare ones. */
export function canComposeAny(): boolean {
  const targets = zsdMixGetAllCards();
  // Leaving out the stars that no requirement takes keeps this quick with hundreds of cards. Star 0 takes any.
  const stars = new Set(targets.flatMap(({ spend }) => spend.map(([, , star]) => star)));
  const filter = new CardFilter({
    cards: ownCandidates((card) => (stars.has(card.star) || stars.has(0)) && mayGiveUp(card)),
  });
  return targets.some((target) => filter.compoundCard2(target).canCompound);
}
