import { EShopId } from '@/core/constants/shops';
import { EPointKey } from '@/shell/points/pointKeys';
import { type ShopRule } from '../items/shops';
import { count } from '../server/points';
import { system } from '../server/system';
import { sectIdOf } from './sectRecords';
import { changeSect, countForSect } from './sects';

/** The sect's shops serve members only, and what they buy counts for all. */
const rule: ShopRule = {
  isOpen: (player) => !!sectIdOf(player),
  onBought(player, num) {
    count(player, EPointKey.JM_EXC_PERSONAL, num);
    changeSect(player.realm, sectIdOf(player), (sect) => countForSect(player.realm, sect, 'jmExcPublic', num));
  },
};

export default system({
  shopRules: {
    [EShopId.SHOP7]: rule,
    [EShopId.SHOP16]: rule,
  },
});
