import type { ResponseOf, Route, Success } from '@/core/events/reply';
import type { ActivityProto, NormalActivityProto } from './activityProto';
import type { ActivityChange, EActivityNormalType } from './activityTypes';
import type { ConditionGift } from './normal/normalData';

export const ActivityEvent = {
  /** The first list after a login has arrived. */
  BEREADY: 'activity-be-ready',
  CHANGE: 'activity-change',
  CHANGE_INFO: 'activity-change-info',
  CHANGE_ROTATEINFO: 'activity-change-rotateInfo',
  /** A rotating activity has begun or ended. */
  ACTIVITY_TIME_REFRESH: 'activity-time-refresh',
  XKRQ_STAGE_CHANGE: 'activity-xkrq-stage-change',
  GET_WORLDBOSS_RANK: 'activity-xkrq-rank',

  // Raised after the successful reply on the route of the same name.
  GET_ACTIVITY: 'activity-activityHandler-getActivity',
  GET_ACTIVITY_INFO: 'activity-activityHandler-getActivityInfo',
  FANLI_REWARD: 'main-mainHandler-getFanLiReward',
  GET_DISCOUNTSHOP_INFO: 'activity-activityHandler-getDiscountShopInfo',
  GET_DISCOUNTSHOP_TASK_REWARD: 'activity-activityHandler-getDiscountShopTaskReward',
  GET_INFINITECALL_REWARD: 'activity-activityHandler-getInfiniteCallReward',
  GET_EXPANDREDBAG: 'activity-activityHandler-getExpandRedBag',
  GET_EXPANDREDBAG_REWARD: 'activity-activityHandler-getExpandRedBagReward',
  GET_MIAOSHA_INFO: 'activity-activityHandler-getMiaoSha',
  GET_MIAOSHA_REWARD: 'activity-activityHandler-getMiaoShaReward',
  GET_MIANFEI: 'activity-activityHandler-getMianFei',
  GET_MIANFEI_REWARD: 'activity-activityHandler-getMianFeiReward',
  GET_MIANFEI_COST: 'activity-activityHandler-getMianFeiCost',
  GET_DAILY_DEAL: 'activity-activityHandler-getDailyDeal',
  GET_WORLDBOSS_INFO: 'activity-xkrqHandler-getInfo',
  GET_XKRQ_FIGHTLOG: 'activity-xkrqHandler-getFightLog',
  GET_WORLDBOSS_GETMYRANK: 'activity-xkrqHandler-getMyRank',
  REVEIVE_TASK_REWARD: 'activity-xkrqHandler-receiveTaskReward',
  GET_BOSS_INFO: 'activity-jzfyHandler-getBossInfo',
  JF_RECORD: 'activity-jzfyHandler-getJfRecord',
  GET_JZFY_GETRANKING: 'activity-jzfyHandler-getRanking',
  GET_JZFY_RECEIVEREWARD: 'activity-jzfyHandler-receiveReward',
  GET_JZFY_BOOSFIGHT: 'activity-jzfyHandler-bossFight',
} as const;

export const NormalActivityEvent = {
  /** The login data or the daily refresh has been applied. */
  DATA: 'normalActivity-data-set',
  CHANGE: 'normalActivity-change',
  REFRESH_QMSY: 'normalActivity-refresh-qmsy',
  REFRESH_SYXS_TURNTABLE: 'normalActivity-refresh-turntable',
  /** The new-server ranking has moved on to its next kind. */
  REFRESH_XFCB_ACTIVITY: 'normalActivity-refresh-xfcb',
  LUN_HUI_REFRESH: 'normalActivity-refresh-lunHui',
  YUN_SHI_REFRESH: 'normalActivity-refresh-yunShi',
  CONDITION_GIFT_REFRESH: 'normalActivity-refresh-conditionGift',
  CONDITION_GIFT_OFFERED: 'normalActivity-offer-conditionGift',
  GET_INFO: 'activity-activityHandler-getNormalActivityInfo',

  // Raised after the successful reply on the route of the same name.
  CRAZY_DRAW: 'activity-activityHandler-crazyDraw',
  CRAZY_DRAW_CHOOSE: 'activity-activityHandler-crazyDrawChoose',
  DRAW_XI_RANG: 'activity-activityHandler-drawXiRang',
  GET_SERVER_GIFT_REWARD: 'activity-activityHandler-getServerGiftReward',
  GET_SERVER_GIFT_REMAINING: 'activity-activityHandler-getServerGiftRemaining',
  SEVEN_LOGIN: 'activity-activityHandler-sevenLogin',
  ONLINE_REWARD: 'activity-activityHandler-onlineReward',
  STAR_PRAY: 'activity-activityHandler-starPray',
  GET_STAR_PRAY_ACTIVITY_REWARD: 'activity-activityHandler-getStarPrayActivityReward',
  REFRESH_STAR_PRAY: 'activity-activityHandler-refreshStarPray',
  REFRESH_STAR_PRAY_FREE: 'activity-activityHandler-refreshStarPrayFree',
  GET_XFCB_CURRENTINFO: 'activity-kfcbHandler-currentInfo',
  GET_XFCB_GETRECORDS: 'activity-kfcbHandler-getRecords',
  GET_XFCB_RECEIVEFL: 'activity-kfcbHandler-receiveFl',
  GET_XFCB_SETCARD: 'activity-kfcbHandler-setCard',
  SXSL_RECEIVE_TASK: 'activity-activityHandler-sxslReceiveTask',
  SXSL_RECEIVE_REWARD: 'activity-activityHandler-sxslReceiveReward',
  SXSL_BUY_JF: 'activity-activityHandler-sxslBuyJf',
  QMSY_RECEIVE: 'activity-activityHandler-qmsyReceive',
  GET_EXCHANGE_REWARD: 'activity-activityHandler-getExchangeReward',
  GET_SYXS_RECEIVETASK: 'activity-syxsHandler-receiveTask',
  GET_SYXS_TURNTABLE: 'activity-syxsHandler-turntable',
  GET_SYXS_CLAIMSHENMOTASK: 'activity-syxsHandler-claimShenMoTask',
  GET_SYXS_CLAIMSHENMO: 'activity-syxsHandler-claimShenMo',
  LUN_HUI_RECEIVE_TASK: 'activity-activityHandler-lunHuiReceiveTask',
  YUN_SHI_EXTRACT: 'activity-activityHandler-yunShiExtract',
  YUN_SHI_RECEIVE_TASK: 'activity-activityHandler-yunShiReceiveTask',
  YUN_SHI_RECEIVEREWARD: 'activity-activityHandler-yunShiReceiveReward',
} as const;

type Normal = typeof NormalActivityProto;

/** Events that carry a part of their route's reply, as listed below. */
type OwnPayload =
  | 'GET_ACTIVITY_INFO'
  | 'GET_EXPANDREDBAG'
  | 'GET_WORLDBOSS_INFO'
  | 'GET_WORLDBOSS_GETMYRANK'
  | 'GET_JZFY_GETRANKING'
  | 'CRAZY_DRAW'
  | 'CRAZY_DRAW_CHOOSE'
  | 'SEVEN_LOGIN'
  | 'QMSY_RECEIVE'
  | 'DRAW_XI_RANG'
  | 'GET_SYXS_TURNTABLE'
  | 'STAR_PRAY'
  | 'GET_STAR_PRAY_ACTIVITY_REWARD'
  | 'REFRESH_STAR_PRAY'
  | 'REFRESH_STAR_PRAY_FREE';

/** An event that is named like a route carries that route's reply. */
type WithReplies<Events extends Record<string, string>, Routes extends Record<string, Route>> = {
  [Name in Exclude<keyof Events, OwnPayload> as Events[Name]]: Name extends keyof Routes
    ? Success<Routes[Name]>
    : unknown;
};

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends WithReplies<typeof ActivityEvent, typeof ActivityProto>, WithReplies<typeof NormalActivityEvent, Normal> {
    [ActivityEvent.BEREADY]: void;
    [NormalActivityEvent.DATA]: void;
    [NormalActivityEvent.REFRESH_QMSY]: void;
    [NormalActivityEvent.REFRESH_XFCB_ACTIVITY]: void;
    [NormalActivityEvent.LUN_HUI_REFRESH]: void;
    [NormalActivityEvent.YUN_SHI_REFRESH]: void;
    [NormalActivityEvent.CONDITION_GIFT_REFRESH]: void;
    [ActivityEvent.XKRQ_STAGE_CHANGE]: { stage: number };
    [ActivityEvent.CHANGE]: ActivityChange[];
    [ActivityEvent.CHANGE_INFO]: ActivityChange[];
    [ActivityEvent.GET_ACTIVITY_INFO]: ActivityChange[];
    [ActivityEvent.CHANGE_ROTATEINFO]: EActivityNormalType[];
    [ActivityEvent.ACTIVITY_TIME_REFRESH]: { keys: string[] };
    [ActivityEvent.GET_EXPANDREDBAG]: ResponseOf<typeof ActivityProto.GET_EXPANDREDBAG>;
    [NormalActivityEvent.CHANGE]: EActivityNormalType[];
    [NormalActivityEvent.GET_INFO]: EActivityNormalType[];
    [NormalActivityEvent.REFRESH_SYXS_TURNTABLE]: EActivityNormalType[];
    [NormalActivityEvent.CONDITION_GIFT_OFFERED]: ConditionGift;
    /** The revealed positions. */
    [NormalActivityEvent.CRAZY_DRAW]: number[];
    [NormalActivityEvent.CRAZY_DRAW_CHOOSE]: number;
    /** The claimed day. */
    [NormalActivityEvent.SEVEN_LOGIN]: number;
    [NormalActivityEvent.QMSY_RECEIVE]: ResponseOf<Normal['QMSY_RECEIVE']>;
    [NormalActivityEvent.DRAW_XI_RANG]: NonNullable<ResponseOf<Normal['DRAW_XI_RANG']>['reward']>;
    [NormalActivityEvent.GET_SYXS_TURNTABLE]: ResponseOf<Normal['GET_SYXS_TURNTABLE']>;
    [NormalActivityEvent.STAR_PRAY]: { type: number; num: number; ids: number[] };
    [NormalActivityEvent.GET_STAR_PRAY_ACTIVITY_REWARD]: { type: number; num: number };
    [NormalActivityEvent.REFRESH_STAR_PRAY]: { type: number };
    [NormalActivityEvent.REFRESH_STAR_PRAY_FREE]: { type: number };
  }
}
