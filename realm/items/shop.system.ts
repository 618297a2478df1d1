import { isSubscribed } from '@/recharge/rechargeRules';
import { EShopId } from '@/core/constants/shops';
import { EStatusCode } from '@/core/constants/statusCode';
import {
  freeRefreshesLeft,
  goodsOnSale,
  paidRefreshLimit,
  refreshCostOf,
  shopRowOf,
  unmetLimit,
} from '@/items/shop/shopTerms';
import { SHANGHUI_PROTO, EShopRefreshType, type ShopData, type ShopRow } from '@/items/shop/shopTypes';
import { EPointKey } from '@/shell/points/pointKeys';
import { vipLvOf } from '../recharge/vip.system';
import { isLinkOpen } from '../server/links';
import { pay } from '../server/goods';
import type { Received } from '../server/goods';
import { buyWithinLimit, claimedIds, claimReply, type Tally } from '../server/limits';
import type { Player } from '../server/player';
import { count } from '../server/points';
import { Refusal, refuse, system } from '../server/system';
import { allShops, notifyShops, recordOf, restock, savedShop, shopDataOf, tallyOf } from './shops';

const gifts: Tally = { key: 'shop.gifts', per: 'day' };

const wholeData = (player: Player): ShopData => ({
  ...shopDataOf(player, allShops()),
  freeRewardShopIds: claimedIds(player, gifts),
});

/** Returns the shop's row if the player may use the shop. */
function enterShop(player: Player, shopId: number): ShopRow | Refusal {
  const row = shopRowOf(shopId);
  if (!row) return refuse(EStatusCode.INVALID_PARAM);
  return isLinkOpen(player, row.linkId) && (player.realm.lists.shopRules[shopId]?.isOpen?.(player) ?? true)
    ? row
    : refuse(EStatusCode.NOT_OPEN);
}

/** Sells a good of any shop. The caller sends the shop's new state. */
export function sellGood(player: Player, shopId: number, id: number, num: number): { reward: Received } | Refusal {
  const shop = enterShop(player, shopId);
  if (shop instanceof Refusal) return shop;
  const good = goodsOnSale(recordOf(player, shop)).find(({ row }) => row.id === id);
  if (!good) return refuse(EStatusCode.DATA_CHANGE);
  const { row } = good;
  const buyer = { vipLv: vipLvOf(player), serverDay: player.realm.openDay(player.sid) };
  if (good.isLocked || unmetLimit(row, buyer)) return refuse(EStatusCode.CONDITION_NOT_MET);

  const offer = { id: row.id, goods: row.items, price: row.price ?? [], limit: row.maxNum };
  const result = buyWithinLimit(player, tallyOf(player, row), offer, num);
  if (result instanceof Refusal) return result;
  count(player, EPointKey.SHOP_BUY, num);
  player.realm.lists.shopRules[shopId]?.onBought?.(player, num);
  const restocks = shop.refreshType === EShopRefreshType.SELLOUT;
  if (restocks && goodsOnSale(recordOf(player, shop)).every(({ isSoldOut }) => isSoldOut))
    restock(savedShop(player, shop), shop);
  return result;
}

/** Gives the shop's free gift of the day. */
export function takeShopGift(player: Player, shopId: number): { reward: Received } | Refusal {
  const row = enterShop(player, shopId);
  if (row instanceof Refusal) return row;
  if (!row.reward) return refuse(EStatusCode.INVALID_PARAM);
  return buyWithinLimit(player, gifts, { id: shopId, goods: row.reward, price: [], limit: 1 });
}

export const isShopGiftTaken = (player: Player, shopId: number): boolean => claimedIds(player, gifts).includes(shopId);

export default system({
  shopRules: {
    [EShopId.SHOP31]: {
      isOpen: (player) => isSubscribed(player.realm.lists.rechargeParts.subscriptionCard?.(player), player.realm.now()),
    },
  },
  start: () => ({ shops: {} }),
  login: (player) => ({ shop: wholeData(player) }),
  newDay: (player) => ({ refreshShop: wholeData(player) }),

  pointReaders: {
    [EPointKey.SHOP_UNLOCK]: ({ view }, shopId) => view.shops[shopId]?.level ?? 1,
  },

  routes: {
    [SHANGHUI_PROTO.BUY](player, { shopId = 0, id = 0, num = 0 }) {
      const result = sellGood(player, shopId, id, num);
      return result instanceof Refusal ? result : notifyShops(player, shopId);
    },

    [SHANGHUI_PROTO.REFRESH](player, { shopId = 0 }) {
      const row = enterShop(player, shopId);
      if (row instanceof Refusal) return row;
      const shop = savedShop(player, row);
      const cost = refreshCostOf(shopId, shop);
      if (!cost) return refuse(EStatusCode.INVALID_PARAM);
      if (freeRefreshesLeft(shopId, shop)) {
        shop.free++;
        if (row.freeSeconds) shop.freeEndTs ||= player.realm.now() + row.freeSeconds * 1000;
      } else {
        if (shop.buy >= paidRefreshLimit(shopId, vipLvOf(player))) return refuse(EStatusCode.NO_TIMES_LEFT);
        const refusal = pay(player, [cost]);
        if (refusal) return refusal;
        shop.buy++;
      }
      restock(shop, row);
      return notifyShops(player, shopId);
    },

    [SHANGHUI_PROTO.REFRESH_AUTO]: (player) => player.notify({ shop: shopDataOf(player, allShops()) }),

    [SHANGHUI_PROTO.REFRESH_FREE]: (player, { shopId = 0 }) =>
      shopRowOf(shopId) ? notifyShops(player, shopId) : refuse(EStatusCode.INVALID_PARAM),

    [SHANGHUI_PROTO.RECEIVE_FREE_REWARD](player, { shopId = 0 }) {
      return claimReply(takeShopGift(player, shopId), () => player.notify({ shop: { freeRewardShopIds: [shopId] } }));
    },
  },
});
