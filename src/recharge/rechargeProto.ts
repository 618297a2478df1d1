import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
import type { RewardItem } from '@/ui/frame/helpers/rewards';
import type { Receipt } from './rechargeTypes';

export const ChongZhiProto = {
  CHUANG_JIAN_DING_DAN: 'main.giftHandler.createOrder',
  CHECKPAYEDORDER: 'main.giftHandler.checkPayedOrder',
  GET_BATTLE_PASS_REWARD: 'main.rechargeHandler.getBattlePassReward',
  GET_MONTHCARD_REWARD: 'main.rechargeHandler.getMonthCardReward',
  GET_FIRSTCHARGE_REWARD: 'main.rechargeHandler.getFirstChargeReward',
  GET_DAILYDEAL_REWARD: 'main.rechargeHandler.getDailyDealReward',
  GET_BUY_PRIVILEGE: 'main.rechargeHandler.buyPrivilege',
  GET_RECEIVE_DISCOUNTS: 'main.rechargeHandler.receiveDiscounts',
  GET_RECEIVE_STAR: 'main.rechargeHandler.receiveStar',
  BUY_VIP_GIFT: 'main.vipHandler.buy',
  GET_RECEIVEDAILY: 'main.fundHandler.receiveDaily',
  GET_RECEIVE_MANAGER: 'main.fundHandler.receiveManager',
  GET_RECEIVE_TH: 'main.fundHandler.receiveTh',
  GET_RECEIVE_HH: 'main.fundHandler.receiveHh',
  GET_RECEIVEDAILY_REWARD: 'main.rechargeHandler.receiveDailyReward',
  GET_VIP_MONTH_CARD_REWARD: 'main.rechargeHandler.getVipMonthCardReward',
  /** The client never sends it; vouchers are spent by `isUseCoupon` of an order. */
  USECOUPON: 'main.giftHandler.useCoupon',
} as const;

export const ChongZhiEvent = {
  /** An order was handed to the platform. */
  CHUANG_JIAN_DING_DAN: 'main-giftHandler-createOrder',
  /** An order was delivered. The recharge data is already up to date, and the manager has shown the goods. */
  RECHARGE_SUCCEED: 'recharge-succeed',

  GET_BATTLE_PASS_REWARD: 'main-rechargeHandler-getBattlePassReward',
  GET_MONTHCARD_REWARD: 'main-rechargeHandler-getMonthCardReward',
  GET_FIRSTCHARGE_REWARD: 'main-rechargeHandler-getFirstChargeReward',
  GET_DAILYDEAL_REWARD: 'main-rechargeHandler-getDailyDealReward',
  GET_BUY_PRIVILEGE: 'main-rechargeHandler-buyPrivilege',
  GET_RECEIVE_DISCOUNTS: 'main-rechargeHandler-receiveDiscounts',
  GET_RECEIVE_STAR: 'main-rechargeHandler-receiveStar',
  BUY_VIP_GIFT: 'main-vipHandler-buy',
  GET_RECEIVEDAILY: 'main-fundHandler-receiveDaily',
  GET_RECEIVE_MANAGER: 'main-fundHandler-receiveManager',
  GET_RECEIVE_TH: 'main-fundHandler-receiveTh',
  GET_RECEIVE_HH: 'main-fundHandler-receiveHh',
  GET_RECEIVEDAILY_REWARD: 'main-rechargeHandler-receiveDailyReward',
  /** Not raised; the claim changes the VIP data, which raises `REFRESH_VIP`. */
  GET_VIP_MONTH_CARD_REWARD: 'main-rechargeHandler-getVipMonthCardReward',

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

type Gift = { giftId?: number };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ChongZhiEvent> {
    [ChongZhiEvent.RECHARGE_SUCCEED]: Receipt;
    [ChongZhiEvent.GET_BATTLE_PASS_REWARD]: { ids: number[]; id?: number; reward?: Partial<RewardItem>[] };
    [ChongZhiEvent.GET_MONTHCARD_REWARD]: Success<typeof ChongZhiProto.GET_MONTHCARD_REWARD>;
    [ChongZhiEvent.GET_FIRSTCHARGE_REWARD]: Success<typeof ChongZhiProto.GET_FIRSTCHARGE_REWARD>;
    [ChongZhiEvent.GET_DAILYDEAL_REWARD]: { id?: number; reward?: Partial<RewardItem>[] };
    [ChongZhiEvent.GET_BUY_PRIVILEGE]: Gift;
    [ChongZhiEvent.GET_RECEIVE_DISCOUNTS]: Gift;
    [ChongZhiEvent.GET_RECEIVE_STAR]: Gift;
    [ChongZhiEvent.GET_RECEIVEDAILY]: Gift;
    [ChongZhiEvent.GET_RECEIVE_MANAGER]: Gift;
    [ChongZhiEvent.GET_RECEIVE_TH]: Gift;
    [ChongZhiEvent.GET_RECEIVE_HH]: Gift;
    [ChongZhiEvent.GET_RECEIVEDAILY_REWARD]: object;
  }
}
