/*
 * Names the server routes of the activities and types the requests and replies of the three that
 * carry activity data. The routes are grouped by feature, and `ActivityProto` gathers the groups
 * for the listed activities, while `NormalActivityProto` holds those with one record each. The
 * event tables are derived from these two objects, so a key added here also becomes the name of a
 * reply event. The values are what is sent to the server and must match its handlers exactly.
 */
import type { ActivityData, EActivityNormalType } from './activityTypes';

/** The small offers. */
export const OfferProto = {
  GET_INFO: 'activity.activityHandler.getInfo',
  GET_DISCOUNTSHOP_INFO: 'activity.activityHandler.getDiscountShopInfo',
  GET_DISCOUNTSHOP_TASK_REWARD: 'activity.activityHandler.getDiscountShopTaskReward',
  GET_INFINITECALL_INFO: 'activity.activityHandler.getInfiniteCall',
  GET_INFINITECALL_REWARD: 'activity.activityHandler.getInfiniteCallReward',
  GET_EXPANDREDBAG: 'activity.activityHandler.getExpandRedBag',
  GET_EXPANDREDBAG_REWARD: 'activity.activityHandler.getExpandRedBagReward',
  GET_MIAOSHA_INFO: 'activity.activityHandler.getMiaoSha',
  GET_MIAOSHA_REWARD: 'activity.activityHandler.getMiaoShaReward',
  GET_MIANFEI: 'activity.activityHandler.getMianFei',
  GET_MIANFEI_REWARD: 'activity.activityHandler.getMianFeiReward',
  GET_MIANFEI_COST: 'activity.activityHandler.getMianFeiCost',
  GET_DAILY_DEAL: 'activity.activityHandler.getDailyDeal',
} as const;

/** The invasion from the void. */
export const XkrqProto = {
  GET_WORLDBOSS_INFO: 'activity.xkrqHandler.getInfo',
  GET_XKRQ_FIGHTLOG: 'activity.xkrqHandler.getFightLog',
  GET_WORLDBOSS_GETMYRANK: 'activity.xkrqHandler.getMyRank',
  REVEIVE_TASK_REWARD: 'activity.xkrqHandler.receiveTaskReward',
} as const;

/** The sealing of the nine provinces. */
export const JzfyProto = {
  GET_BOSS_INFO: 'activity.jzfyHandler.getBossInfo',
  JF_RECORD: 'activity.jzfyHandler.getJfRecord',
  GET_JZFY_INFO: 'activity.jzfyHandler.getInfo',
  GET_JZFY_GETRANKING: 'activity.jzfyHandler.getRanking',
  GET_JZFY_RECEIVEREWARD: 'activity.jzfyHandler.receiveReward',
  GET_JZFY_BOOSFIGHT: 'activity.jzfyHandler.bossFight',
} as const;

/**
 * The groups are spread into one object, so a key has to be unique across them: a repeated one
 * would silently replace the earlier route. `as const` keeps each value a literal type, which the
 * computed keys in `Routes` below depend on.
 */
export const ActivityProto = {
  GET_ACTIVITY: 'activity.activityHandler.getActivity',
  GET_ACTIVITY_INFO: 'activity.activityHandler.getActivityInfo',
  FANLI_REWARD: 'main.mainHandler.getFanLiReward',
  ...OfferProto,
  ...XkrqProto,
  ...JzfyProto,
} as const;

/**
 * Kept apart from `ActivityProto` because its replies have their own event table. Several handlers
 * serve these routes, so the key alone does not tell which one answers.
 */
export const NormalActivityProto = {
  GET_NORMAL_ACTIVITY_INFO: 'activity.activityHandler.getNormalActivityInfo',
  CRAZY_DRAW: 'activity.activityHandler.crazyDraw',
  CRAZY_DRAW_CHOOSE: 'activity.activityHandler.crazyDrawChoose',
  LIMIT_DRAW: 'activity.activityHandler.limitDraw',
  LIMIT_DRAW_CHOOSE: 'activity.activityHandler.limitDrawChoose',
  DRAW_XI_RANG: 'activity.activityHandler.drawXiRang',
  GET_SERVER_GIFT_REWARD: 'activity.activityHandler.getServerGiftReward',
  GET_SERVER_GIFT_REMAINING: 'activity.activityHandler.getServerGiftRemaining',
  SEVEN_LOGIN: 'activity.activityHandler.sevenLogin',
  ONLINE_REWARD: 'activity.activityHandler.onlineReward',
  STAR_PRAY: 'activity.activityHandler.starPray',
  GET_STAR_PRAY_ACTIVITY_REWARD: 'activity.activityHandler.getStarPrayActivityReward',
  REFRESH_STAR_PRAY: 'activity.activityHandler.refreshStarPray',
  REFRESH_STAR_PRAY_FREE: 'activity.activityHandler.refreshStarPrayFree',
  GET_XFCB_CURRENTINFO: 'activity.kfcbHandler.currentInfo',
  GET_XFCB_GETRECORDS: 'activity.kfcbHandler.getRecords',
  GET_XFCB_RECEIVEFL: 'activity.kfcbHandler.receiveFl',
  GET_XFCB_SETCARD: 'activity.kfcbHandler.setCard',
  SXSL_RECEIVE_TASK: 'activity.activityHandler.sxslReceiveTask',
  SXSL_RECEIVE_REWARD: 'activity.activityHandler.sxslReceiveReward',
  SXSL_BUY_JF: 'activity.activityHandler.sxslBuyJf',
  QMSY_RECEIVE: 'activity.activityHandler.qmsyReceive',
  GET_EXCHANGE_REWARD: 'activity.activityHandler.getExchangeReward',
  GET_SYXS_RECEIVETASK: 'activity.syxsHandler.receiveTask',
  GET_SYXS_TURNTABLE: 'activity.syxsHandler.turntable',
  GET_SYXS_CLAIMSHENMOTASK: 'activity.syxsHandler.claimShenMoTask',
  GET_SYXS_CLAIMSHENMO: 'activity.syxsHandler.claimShenMo',
  LUN_HUI_RECEIVE_TASK: 'activity.activityHandler.lunHuiReceiveTask',
  YUN_SHI_EXTRACT: 'activity.activityHandler.yunShiExtract',
  YUN_SHI_RECEIVE_TASK: 'activity.activityHandler.yunShiReceiveTask',
  YUN_SHI_RECEIVEREWARD: 'activity.activityHandler.yunShiReceiveReward',
} as const;

// Every activity adds to these replies, so they travel as plain records.
declare module '@/core/events/reply' {
  // Merges into the shared `Routes` interface, from which a route's request and reply types are
  // looked up.
  interface Routes {
    /**
     * The request has no fields, and the manager sends an empty object. Each part of the reply is
     * optional, so a reader has to cope with a missing list or missing details.
     */
    [ActivityProto.GET_ACTIVITY]: { request: object; response: ActivityData };
    /**
     * The manager sends the ids of items that are in preview. The reply is narrowed to `infos`, so
     * it cannot bring new items, only details for known ones.
     */
    [ActivityProto.GET_ACTIVITY_INFO]: { request: { ids?: number[] }; response: Pick<ActivityData, 'infos'> };
    [NormalActivityProto.GET_NORMAL_ACTIVITY_INFO]: {
      request: { type?: EActivityNormalType };
      response: Pick<ActivityData, 'normalActivity'>;
    };
  }
}
