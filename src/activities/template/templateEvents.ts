import type { EventsOf } from '@/core/events/gameEvents';
import type { Success } from '@/core/events/reply';
import type { RewardItem } from '@/net/proto/messages';
import type { TemplateActivityProto as Proto } from './templateProto';

export const TemplateActivityEvent = {
  /** The first list after a login has arrived. */
  BEREADY: 'templateActivity-be-ready',
  /** These activities have begun, ended or got other times. */
  CHANGE: 'templateActivity-change',
  /** These activities' records have changed. */
  CHANGE_INFO: 'templateActivity-change-info',

  // Raised after the successful reply on the route of the same name.
  GETTEMPLATEACTIVITY: 'activity-templateHandler-getTemplateActivity',
  LOTTERY: 'activity-templateHandler-getLottery',
  RECEIVEDPOINTTASK: 'activity-templateHandler-receivedPointTask',
  BUYSHOPITEM: 'activity-templateHandler-buyShopItem',
  RECEIVEFREEREWARD: 'activity-templateHandler-receiveShopFreeReward',
  GETLOTTERYLOGS: 'activity-templateHandler-getLotteryLogs',
  SET_XINYUAN: 'activity-templateHandler-setTemplateXinYuan',
  XINYUAN_DRAW: 'activity-templateHandler-xinYuanTemplateDraw',
} as const;

export const ShenKaActivityEvent = {
  RECEIVE_CHAPTER_BOX: 'activity-shenKaHandler-getChapterReward',
  TRYOUT_CARD: 'activity-shenKaHandler-tryOutCard',
  DAILYGIFT: 'activity-shenKaHandler-doDailyGift',
  LOADINGZHAOHUAN: 'shenKa-loading-zhaoHuan',
} as const;

export const ShenQiActivityEvent = {
  SIGN: 'activity-shenQiHandler-sign',
  RECEIVE_POINT_TASK: 'activity-shenQiHandler-receivePointTask',
  START_LOTTERY: 'shenQi-start-lottery',
  END_LOTTERY: 'shenQi-end-lottery',
} as const;

type Replies = {
  [Name in Exclude<keyof typeof Proto, 'XINYUAN_DRAW'> as (typeof TemplateActivityEvent)[Name]]: Success<
    (typeof Proto)[Name]
  >;
};

declare module '@/core/events/gameEvents' {
  interface GameEvents extends Replies, EventsOf<typeof ShenKaActivityEvent>, EventsOf<typeof ShenQiActivityEvent> {
    [TemplateActivityEvent.BEREADY]: void;
    [TemplateActivityEvent.CHANGE]: number[];
    [TemplateActivityEvent.CHANGE_INFO]: { ids: number[] };
    [TemplateActivityEvent.XINYUAN_DRAW]: RewardItem[];
    /** While a god is being called, the godcard's screen takes no taps. */
    [ShenKaActivityEvent.LOADINGZHAOHUAN]: { isShow: boolean };
  }
}
