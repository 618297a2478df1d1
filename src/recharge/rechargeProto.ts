import type { EventsOf } from '@/core/events/gameEvents';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { RewardItem } from '@/ui/frame/helpers/rewards';
import type { Receipt } from './rechargeTypes';

/** Gifts for a purchase. Their events carry the id of the gift. */
export const GiftProto = {
  GET_BUY_PRIVILEGE: 'main.rechargeHandler.buyPrivilege',
  GET_RECEIVE_DISCOUNTS: 'main.rechargeHandler.receiveDiscounts',
  GET_RECEIVE_STAR: 'main.rechargeHandler.receiveStar',
  GET_RECEIVEDAILY: 'main.fundHandler.receiveDaily',
  GET_RECEIVE_MANAGER: 'main.fundHandler.receiveManager',
  GET_RECEIVE_TH: 'main.fundHandler.receiveTh',
  GET_RECEIVE_HH: 'main.fundHandler.receiveHh',
  GET_RECEIVEDAILY_REWARD: 'main.rechargeHandler.receiveDailyReward',
} as const;

export const RechargeClaimProto = {
  GET_BATTLE_PASS_REWARD: 'main.rechargeHandler.getBattlePassReward',
  GET_MONTHCARD_REWARD: 'main.rechargeHandler.getMonthCardReward',
  GET_FIRSTCHARGE_REWARD: 'main.rechargeHandler.getFirstChargeReward',
  GET_DAILYDEAL_REWARD: 'main.rechargeHandler.getDailyDealReward',
  BUY_VIP_GIFT: 'main.vipHandler.buy',
  GET_VIP_MONTH_CARD_REWARD: 'main.rechargeHandler.getVipMonthCardReward',
} as const;

export const ChongZhiProto = {
  ...GiftProto,
  ...RechargeClaimProto,
  CHUANG_JIAN_DING_DAN: 'main.giftHandler.createOrder',
  CHECKPAYEDORDER: 'main.giftHandler.checkPayedOrder',
  /** The client never sends it; vouchers are spent by `isUseCoupon` of an order. */
  USECOUPON: 'main.giftHandler.useCoupon',
} as const;

const ownEvents = {
  /** An order was handed to the platform. */
  CHUANG_JIAN_DING_DAN: 'main-giftHandler-createOrder',
  /** An order was delivered. The recharge data is already up to date, and the manager has shown the goods. */
  RECHARGE_SUCCEED: 'recharge-succeed',
  REFRESH_RECORDINFO: 'refresh_recordInfo',
  REFRESH_VIP: 'main-giftHandler-refresh-vip',
  REFRESH_GIFT: 'main-giftHandler-refresh-gift',
  REFRESH_PRIVILEGE: 'refresh-privilege',
  REFRESH_JI_JIN_GUAN_JIA: 'refreshJijinguanjia',
  REFRESH_RECEIVEDAILY_REWARD: 'refresh-receiveDailyReward',
  REFRESH_NEWSERVER: 'refresh-new-server',
  REFLASH_KFCB_RECEIVE: 'main-rechargeHandler-reflashKFCBReceive',
  REFRESH_XINYUAN_STORE: 'main-giftHandler-refresh-xinyuan-store',
  STORE_HOUSE_NOTIFY: 'chongzhi-store-house-notify',
  REFRESH_DING_YUE: 'refresh_ding_yue',
  /** The recharge data had its daily refresh. */
  REFRESH_H24: 'refresh_h24',
  /** Any part of the recharge data has changed, also by a login or the daily refresh. */
  CHANGE: 'recharge-change',
} as const;

const giftEvents = replyEvents(GiftProto);

export const ChongZhiEvent = { ...giftEvents, ...replyEvents(RechargeClaimProto), ...ownEvents };

type Goods = Partial<RewardItem>[];

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof ownEvents>,
      EventsOf<typeof giftEvents, { giftId?: number }>,
      ReplyEventsOf<Omit<typeof RechargeClaimProto, 'GET_BATTLE_PASS_REWARD' | 'GET_DAILYDEAL_REWARD'>> {
    [ChongZhiEvent.GET_BATTLE_PASS_REWARD]: { ids: number[]; id?: number; reward?: Goods };
    [ChongZhiEvent.GET_DAILYDEAL_REWARD]: { id?: number; reward?: Goods };
    [ChongZhiEvent.RECHARGE_SUCCEED]: Receipt;
  }
}
