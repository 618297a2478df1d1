import type { EventsOf } from '@/core/events/gameEvents';
import { eventOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import { ActivityProto, NormalActivityProto } from './activityProto';
import type { ActivityChange, EActivityNormalType } from './activityTypes';
import type { ConditionGift } from './normal/normalData';

const ownEvents = {
  /** The first list after a login has arrived. */
  BEREADY: 'activity-be-ready',
  CHANGE: 'activity-change',
  CHANGE_INFO: 'activity-change-info',
  CHANGE_ROTATEINFO: 'activity-change-rotateInfo',
  /** A rotating activity has begun or ended. */
  ACTIVITY_TIME_REFRESH: 'activity-time-refresh',
  XKRQ_STAGE_CHANGE: 'activity-xkrq-stage-change',
  GET_WORLDBOSS_RANK: 'activity-xkrq-rank',
} as const;

const ownNormalEvents = {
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
} as const;

export const ActivityEvent = { ...replyEvents(ActivityProto), ...ownEvents };

export const NormalActivityEvent = {
  ...replyEvents(NormalActivityProto),
  ...ownNormalEvents,
  GET_INFO: eventOf(NormalActivityProto.GET_NORMAL_ACTIVITY_INFO),
};

/** These two events carry something else than their route's reply. */
type OwnData = 'GET_ACTIVITY_INFO' | 'GET_WORLDBOSS_GETMYRANK';

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof ownEvents>,
      EventsOf<typeof ownNormalEvents>,
      ReplyEventsOf<Omit<typeof ActivityProto, OwnData>>,
      ReplyEventsOf<typeof NormalActivityProto> {
    [ActivityEvent.XKRQ_STAGE_CHANGE]: { stage: number };
    [ActivityEvent.CHANGE]: ActivityChange[];
    [ActivityEvent.CHANGE_INFO]: ActivityChange[];
    [ActivityEvent.GET_ACTIVITY_INFO]: ActivityChange[];
    [ActivityEvent.CHANGE_ROTATEINFO]: EActivityNormalType[];
    [ActivityEvent.ACTIVITY_TIME_REFRESH]: { keys: string[] };
    [NormalActivityEvent.CHANGE]: EActivityNormalType[];
    [NormalActivityEvent.REFRESH_SYXS_TURNTABLE]: EActivityNormalType[];
    [NormalActivityEvent.CONDITION_GIFT_OFFERED]: ConditionGift;
  }
}
