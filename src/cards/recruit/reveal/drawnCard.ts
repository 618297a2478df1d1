import { cardRowOf, smCreatNewCardDataById } from '../../cardValues';
import { cardStorage } from '../../store/cardStorage';

export interface DrawnCard {
  id: number;
  star: number;
}

/** An own card's unique id, a card id as a number or a text, or a record. */
export type CardEntry = string | number | DrawnCard;

/** Returns nothing for an entry that names no card. */
export function resolveCard(entry: CardEntry): DrawnCard | undefined {
  const known = typeof entry === 'string' ? cardStorage.getCardByUid(entry) : typeof entry === 'object' && entry;
  const card = known || smCreatNewCardDataById(Number(entry));
  return cardRowOf(card.id) && card;
}

/** Whether a card was released as it was drawn. The reply then has its card id in place of a unique id. */
export const isReleased = (entry: CardEntry): boolean => typeof entry === 'string' && !cardStorage.getCardByUid(entry);

export const qualityOf = ({ id }: DrawnCard): number => cardRowOf(id)?.quality ?? 1;

/** The animation in which a quality's light plays. */
export const hueOf = (quality: number): string => ['zise', 'chengse', 'hongse'][Math.min(quality, 5) - 3] ?? 'lanse';
