import { showReward, showRewardUnlessOpen } from '@/game';
import { dataOf } from '@/core/events/replyEvents';
import { NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto, OfferProto } from '../activityProto';
import { normalTypesOf } from '../activityTypes';
import type { ActivityNormal } from './activityNormal';

/** Follows the replies of the normal activities. Claims show their reward, and queries bring what is never pushed. */
export function followReplies(to: ActivityNormal): void {
  const { LIMIT_DRAW, LIMIT_DRAW_CHOOSE, ...others } = NormalActivityProto;
  to.follow(
    others,
    {
      GET_NORMAL_ACTIVITY_INFO: ({ data }) => to.take(data.normalActivity),
      GET_XFCB_CURRENTINFO: ({ data }) => to.take({ kfcb: { records: data.records } }),
      GET_XFCB_GETRECORDS: ({ data }) => to.take({ kfcb: { records: data.records } }),

      CRAZY_DRAW_CHOOSE: showReward,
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
      GET_SYXS_TURNTABLE: showRewardUnlessOpen('lyActivitySYXSDrawLots'),
      DRAW_XI_RANG: showRewardUnlessOpen('lyXiRangActivity'),
      LUN_HUI_RECEIVE_TASK: showReward,
      YUN_SHI_EXTRACT: showReward,
      YUN_SHI_RECEIVE_TASK: showReward,
      YUN_SHI_RECEIVEREWARD: showReward,
    },
    {
      GET_NORMAL_ACTIVITY_INFO: ({ data }) => normalTypesOf(data.normalActivity ?? {}),
      CRAZY_DRAW: ({ data }) => data.idxs ?? [],
      CRAZY_DRAW_CHOOSE: ({ body }) => body.idx ?? 0,
      SEVEN_LOGIN: ({ body }) => body.day ?? 0,
      QMSY_RECEIVE: dataOf,
      DRAW_XI_RANG: ({ data }) => data.reward ?? [],
      GET_SYXS_TURNTABLE: dataOf,
      GET_STAR_PRAY_ACTIVITY_REWARD: ({ body: { id = 0, num = 0 } }) => ({ type: id, num }),
      REFRESH_STAR_PRAY: ({ body }) => ({ type: body.id ?? 0 }),
      REFRESH_STAR_PRAY_FREE: ({ body }) => ({ type: body.id ?? 0 }),
    },
  );
  // Both draws share a screen, which listens to the events of the first.
  to.onSuccess(LIMIT_DRAW, ({ data }) => to.emit(NormalActivityEvent.CRAZY_DRAW, data.idxs ?? []));
  to.onSuccess(LIMIT_DRAW_CHOOSE, (reply) => {
    showReward(reply);
    to.emit(NormalActivityEvent.CRAZY_DRAW_CHOOSE, reply.body.idx ?? 0);
  });

  to.follow(
    OfferProto,
    {
      GET_INFINITECALL_INFO: ({ data }) => to.take({ infiniteCall: data }),
      GET_INFINITECALL_REWARD: showReward,
      GET_MIAOSHA_REWARD: showReward,
      GET_MIANFEI_REWARD: showReward,
      GET_MIANFEI_COST: ({ data }) => (to.offers.mianFeiCostNum = data.costNum ?? 0),
      GET_DAILY_DEAL: ({ data }) => (to.offers.dailyDealStatus = data.status ?? 0),
      GET_DISCOUNTSHOP_INFO: ({ data }) => (to.offers.discountShopInfo = data),
    },
    { GET_EXPANDREDBAG: dataOf },
  );
}
