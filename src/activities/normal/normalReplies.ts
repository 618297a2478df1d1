import { showReward } from '@/game';
import { NormalActivityProto, OfferProto } from '../activityProto';
import type { ActivityNormal } from './activityNormal';

/** Follows the replies of the normal activities. Claims show their reward, and queries bring what is never pushed. */
export function followReplies(to: ActivityNormal): void {
  to.follow(NormalActivityProto, {
    GET_NORMAL_ACTIVITY_INFO: ({ data }) => to.take(data.normalActivity),
    GET_XFCB_CURRENTINFO: ({ data }) => to.take({ kfcb: { records: data.records } }),
    GET_XFCB_GETRECORDS: ({ data }) => to.take({ kfcb: { records: data.records } }),

    CRAZY_DRAW_CHOOSE: showReward,
    LIMIT_DRAW_CHOOSE: showReward,
    SEVEN_LOGIN: showReward,
    ONLINE_REWARD: showReward,
    GET_SERVER_GIFT_REWARD: showReward,
    GET_SERVER_GIFT_REMAINING: showReward,
    GET_STAR_PRAY_ACTIVITY_REWARD: showReward,
    GET_XFCB_RECEIVEFL: showReward,
    SXSL_RECEIVE_TASK: showReward,
    SXSL_RECEIVE_REWARD: showReward,
    QMSY_RECEIVE: showReward,
    GET_EXCHANGE_REWARD: showReward,
    GET_SYXS_RECEIVETASK: showReward,
    GET_SYXS_CLAIMSHENMOTASK: showReward,
    LUN_HUI_RECEIVE_TASK: showReward,
    YUN_SHI_EXTRACT: showReward,
    YUN_SHI_RECEIVE_TASK: showReward,
    YUN_SHI_RECEIVEREWARD: showReward,
  });

  to.follow(OfferProto, {
    GET_INFINITECALL_INFO: ({ data }) => to.take({ infiniteCall: data }),
    GET_INFINITECALL_REWARD: showReward,
    GET_MIANFEI_COST: ({ data }) => (to.offers.mianFeiCostNum = data.costNum ?? 0),
    GET_DAILY_DEAL: ({ data }) => (to.offers.dailyDealStatus = data.status ?? 0),
    GET_DISCOUNTSHOP_INFO: ({ data }) => (to.offers.discountShopInfo = data),
  });
}
