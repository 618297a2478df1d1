import { cardStorage } from '../store/cardStorage';
import type { SMCard } from '../store/smCard';
import type { FormationEntry } from './formationTypes';
import { placeByCareer } from './placeByCareer';

const DYZS_CARDS = 5;

const cardsOf = (uniqueIds: readonly string[]): SMCard[] =>
  uniqueIds.flatMap((id) => cardStorage.getCardByUidAllType(id) ?? []);

/** The best team of these cards. `locked` ones take part in any case, `blocked` places stay empty. */
export function formationQuickSet(
  uniqueIds: readonly string[],
  { locked = [], blocked }: { locked?: readonly string[]; blocked?: readonly number[] } = {},
): FormationEntry[] {
  return placeByCareer(cardsOf(uniqueIds), { first: cardsOf(locked), blocked });
}

/** The strongest cards, each of another kind. Where they stand is the mode's affair. */
export function dyzsFormationQuickSet(uniqueIds: readonly string[]): Pick<FormationEntry, 'uniqueId'>[] {
  const cards = cardsOf(uniqueIds).sort((a, b) => b.ce - a.ce);
  const oneOfEach = cards.filter((card, index) => cards.findIndex(({ id }) => id === card.id) === index);
  return oneOfEach.slice(0, DYZS_CARDS).map(({ uniqueId }) => ({ uniqueId }));
}
