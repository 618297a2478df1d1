import type { EventsOf } from '@/core/events/gameEvents';

// Names and kinds that the systems of activities share with the main screen.

export const ActivityEvent = {
  /** The list of activities has come. */
  GET_ACTIVITY: 'activity-activityHandler-getActivity',
  /** Records whose state has changed. */
  CHANGE: 'activity-change',
  /** Kinds of normal activities that take turns. */
  CHANGE_ROTATEINFO: 'activity-change-rotateInfo',
  XKRQ_STAGE_CHANGE: 'activity-xkrq-stage-change',
  GET_MIANFEI_COST: 'activity-activityHandler-getMianFeiCost',
  GET_DAILY_DEAL: 'activity-activityHandler-getDailyDeal',
} as const;

export const NormalActivityEvent = {
  /** Kinds that have changed. */
  CHANGE: 'normalActivity-change',
  GET_XFCB_CURRENTINFO: 'activity-kfcbHandler-currentInfo',
  REFRESH_QMSY: 'normalActivity-refresh-qmsy',
  LUN_HUI_REFRESH: 'normalActivity-refresh-lunHui',
  YUN_SHI_REFRESH: 'normalActivity-refresh-yunShi',
  CONDITION_GIFT_REFRESH: 'normalActivity-refresh-conditionGift',
} as const;

export const TemplateActivityEvent = { CHANGE_INFO: 'templateActivity-change-info' } as const;

export enum EActivityType {
  XKRQ = 1,
  JZFY = 2,
}

export enum EActivityStatus {
  STAND = 1,
  PREVIEW,
  ACTIVE,
  END,
}

/** Activities of which there is one record each. */
export enum EActivityNormalType {
  SEVEN_LOGIN = 1,
  ONLINE_REWARD,
  STAR_PRAY,
  KFCB,
  XSHD,
  SYXS,
  XIN_YUAN,
  CRAZY_DRAW,
}

/** An activity of the server's list. */
export interface ActivityRecord {
  type: EActivityType;
  status: EActivityStatus;
  startTs: number;
  endTs: number;
}

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ActivityEvent>, EventsOf<typeof NormalActivityEvent> {
    [ActivityEvent.CHANGE]: Pick<ActivityRecord, 'type' | 'status'>[];
    [ActivityEvent.CHANGE_ROTATEINFO]: EActivityNormalType[];
    [NormalActivityEvent.CHANGE]: EActivityNormalType[];
    [TemplateActivityEvent.CHANGE_INFO]: { ids: number[] };
  }
}
