/** The entries of a card's `equipment`. */
import type { CARDEQUIPTYPE } from '@/cards/cardTypes';
import { type Worn, wornIn } from '@/cards/gear/equipment/slotRules';
import type { CardItem } from '@/cards/store/cardItem';
import type { Player } from '../../server/player';
import { changeCard, ownCard } from '../ownCards';
import { withSlot } from './pieces';

export const setWorn = (player: Player, card: CardItem, slot: CARDEQUIPTYPE, piece: Worn | null): void =>
  changeCard(player, card, { equipment: withSlot(card.equipment, slot - 1, piece) });

/** A copy of the individual piece that a request names, if the card wears it in one of the slots. */
export function findWorn(
  player: Player,
  { uniqueId, _id }: { uniqueId?: string; _id?: string },
  slots: readonly CARDEQUIPTYPE[],
) {
  const card = ownCard(player, uniqueId);
  for (const slot of slots) {
    const piece = wornIn(card?.equipment, slot);
    if (card && _id && piece?._id === _id)
      return { piece, save: (changed: Worn | null) => setWorn(player, card, slot, changed) };
  }
  return undefined;
}
