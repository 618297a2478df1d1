import { gxls } from '@/config/gxls';
import { goodsOf } from '@/config/lookups/tableRows';
import { ERechargeType } from '@/core/constants/recharge';
import { EStatusCode } from '@/core/constants/statusCode';
import { firstPurchaseMultiple } from '@/recharge/rechargeRules';
import { EShopItemType } from '@/recharge/rechargeTypes';
import { addCount, claimedIds, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { isReached } from '../server/points';
import { refuse, system } from '../server/system';
import type { Product } from './products';

const firstPurchases: Tally = { key: 'recharge.firstPurchases', per: 'ever' };
const giftOf = (player: Player) => ({ xianYu: claimedIds(player, firstPurchases) });
const itemOf = (id: number) => gxls.getter.getByIdAndName('rechargeShop', id);

/** Sells the rows of the table "rechargeShop"; `giftId` is the item's id. */
export const shopItem = {
  offer(player, { row, giftId }) {
    const item = itemOf(giftId);
    if (item?.pay !== row.id) return refuse(EStatusCode.INVALID_PARAM);
    const { point = 0, para = 0, openDay = 0 } = item;
    if (!isReached(player, point, para) || player.realm.openDay(player.sid) < openDay)
      return refuse(EStatusCode.NOT_OPEN);
    return gxls.getter.arrayMultiplyByTimes(goodsOf(row.reward), firstPurchaseMultiple(item, giftOf(player)));
  },
  deliver(player, { giftId }) {
    if (itemOf(giftId)!.type === EShopItemType.XIAN_YU) addCount(player, firstPurchases, giftId, 1);
  },
} satisfies Product;

export default system({
  products: { [ERechargeType.PAY]: shopItem, [ERechargeType.GIFT]: shopItem },
  rechargeParts: {
    gift: giftOf,
  },
});
