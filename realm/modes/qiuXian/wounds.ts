import type { CarriedCard } from '@/battle/flow/battleModes';
import { battleCard, hasFallen } from '@/cards/battleCard';
import { EFormationAssistType } from '@/cards/cardTypes';
import { cardAt, growthOf } from '../../cards/formation.system';
import type { Player } from '../../server/player';

const { SELF, ROBOT } = EFormationAssistType;

/** The shares of their full health that fallen and living cards gain. */
export interface Cure {
  fallen?: number;
  living?: number;
}

/** The cards' state after a cure. Those that are whole again, or gone, need no entry. */
export function cured(player: Player, cards: readonly CarriedCard[], { fallen = 0, living = 0 }: Cure): CarriedCard[] {
  const growth = growthOf(player);
  return cards.flatMap((state) => {
    const { uniqueId, curHp = 0 } = state;
    const card = [SELF, ROBOT].map((type) => cardAt(player, { uniqueId, type, position: 1 })).find((each) => !!each);
    if (!card) return [];
    const gain = hasFallen(state) ? fallen : living;
    if (!gain) return [state];
    const full = battleCard(card, growth).baseAttr.hp ?? 0;
    const hp = Math.max(0, curHp) + Math.ceil(full * gain);
    return hp >= full ? [] : [{ ...state, curHp: hp }];
  });
}
