/** Gear that characters are created with. */
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardItem } from '@/cards/store/cardItem';
import { bagKeyOf } from '@/core/constants/bagTypes';
import { kindOf } from '../../server/goods';
import type { Player } from '../../server/player';
import type { Piece } from './pieces';

/** The records of the cards in the main formation. */
export function teamOf({ data }: Player): CardItem[] {
  const entries = data.formations[EFormationType.DEFAULT] ?? [];
  return data.cards.filter((card) => entries.some(({ uniqueId }) => uniqueId === card.uniqueId));
}

/** Adds pieces to a new character's bag, without a push. */
export function stockBag({ data }: Player, pieces: readonly Piece[]): void {
  for (const piece of pieces) (data.bag[bagKeyOf(kindOf(piece.id))] ??= []).push({ ...piece, num: 1 });
}
