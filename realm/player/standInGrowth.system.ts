import { cardRowOf } from '@/cards/cardValues';
import { assign } from '@/core/data/objects';
import { standInCardGrowth } from '../cards/cards.system';
import { outfitWithArms } from '../cards/gear/armsOutfit';
import { outfitWithMagatama } from '../cards/gear/gouYu/magatamaOutfit';
import { outfitWithSoils } from '../cards/gear/xiRang/soilOutfit';
import { system } from '../server/system';
import { standInLooks } from './standInLooks';

/** Stand-ins keep their cards, raise them, and put on the gear of their new level. */
export default system({
  grow(player) {
    const { data, standIn } = player;
    const { lv } = standIn!;
    Object.assign(data.userInfo, standInLooks(standIn!, data.gender), { lv });
    for (const card of data.cards) {
      const grown = standInCardGrowth(lv, cardRowOf(card.id)!);
      assign(card, { lv: grown.lv, star: Math.max(card.star, grown.star) });
    }
    for (const outfit of [outfitWithArms, outfitWithSoils, outfitWithMagatama]) outfit(player);
  },
});
