import { cardRowOf } from '@/cards/cardValues';
import { EFormationType, FormationLength } from '@/cards/formation/formationTypes';
import { assign } from '@/core/data/objects';
import { betterCards, standInCardGrowth } from '../cards/cards.system';
import { strongestTeam } from '../cards/formation.system';
import { outfitTeam } from '../cards/gear/outfits.system';
import { system } from '../server/system';
import { standInLooks } from './standInLooks';

/** Stand-ins raise their cards or take better ones, and put on the gear of their new level. */
export default system({
  grow(player) {
    const { data, standIn } = player;
    const { lv } = standIn!;
    assign(data.userInfo, { ...standInLooks(standIn!, data.gender, player.sid), lv });
    const better = betterCards(standIn!, data.cards);
    if (better)
      assign(data, {
        cards: better,
        formations: { [EFormationType.DEFAULT]: strongestTeam(better.slice(0, FormationLength)) },
      });
    for (const card of data.cards) {
      const grown = standInCardGrowth(lv, cardRowOf(card.id)!);
      assign(card, { lv: grown.lv, star: Math.max(card.star, grown.star) });
    }
    outfitTeam(player);
  },
});
