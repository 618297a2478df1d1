/*
 * Builds the two tables of event names that the activity code emits and listens to, and types what
 * each event carries. Names for server replies are derived from the route tables, and the client's
 * own names are spread in after them. The declaration at the end adds the payloads to the shared
 * `GameEvents` interface. There, mapped types cover routes with a uniform payload, and the
 * remaining ones are written out by hand.
 */
import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { type DataEventsOf, eventOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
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

/**
 * The later spread wins where two keys are equal. `GET_INFO` is a short name for the reply event
 * of `GET_NORMAL_ACTIVITY_INFO`, not for the `GET_INFO` route of the small offers.
 */
export const NormalActivityEvent = {
  ...replyEvents(NormalActivityProto),
  ...ownNormalEvents,
  GET_INFO: eventOf(NormalActivityProto.GET_NORMAL_ACTIVITY_INFO),
};

/** Events that carry only the data of their reply. */
type WithData = 'QMSY_RECEIVE' | 'GET_SYXS_TURNTABLE';
type OfferWithData = 'GET_EXPANDREDBAG' | 'GET_WORLDBOSS_INFO';

/** Events with data of their own. */
type Own =
  | 'GET_NORMAL_ACTIVITY_INFO'
  | 'CRAZY_DRAW'
  | 'CRAZY_DRAW_CHOOSE'
  | 'LIMIT_DRAW'
  | 'LIMIT_DRAW_CHOOSE'
  | 'SEVEN_LOGIN'
  | 'DRAW_XI_RANG'
  | 'GET_STAR_PRAY_ACTIVITY_REWARD'
  | 'REFRESH_STAR_PRAY'
  | 'REFRESH_STAR_PRAY_FREE';
/**
 * Routes named here or in `Own` are omitted from the mapped reply types, because an interface may
 * not redeclare an inherited member with an incompatible type. Adding a route here therefore means
 * declaring its payload by hand.
 */
type OwnInfo = 'GET_ACTIVITY_INFO' | 'GET_WORLDBOSS_GETMYRANK' | 'GET_JZFY_GETRANKING';

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof ownEvents>,
      EventsOf<typeof ownNormalEvents>,
      DataEventsOf<Pick<typeof ActivityProto, OfferWithData>>,
      DataEventsOf<Pick<typeof NormalActivityProto, WithData>>,
      ReplyEventsOf<Omit<typeof ActivityProto, OfferWithData | OwnInfo>>,
      ReplyEventsOf<Omit<typeof NormalActivityProto, WithData | Own>> {
    [ActivityEvent.XKRQ_STAGE_CHANGE]: { stage: number };
    /**
     * Carries the items that were just evaluated; a timed evaluation lists an item even if its
     * status stayed the same.
     */
    [ActivityEvent.CHANGE]: ActivityChange[];
    [ActivityEvent.CHANGE_INFO]: ActivityChange[];
    [ActivityEvent.GET_ACTIVITY_INFO]: ActivityChange[];
    [ActivityEvent.CHANGE_ROTATEINFO]: EActivityNormalType[];
    /**
     * The keys are those of `RotateInfo`, such as "xinYuan", and windows that end together share
     * one event.
     */
    [ActivityEvent.ACTIVITY_TIME_REFRESH]: { keys: string[] };
    [NormalActivityEvent.CHANGE]: EActivityNormalType[];
    [NormalActivityEvent.GET_INFO]: EActivityNormalType[];
    /** The revealed positions, also those of the limited draw. */
    [NormalActivityEvent.CRAZY_DRAW]: number[];
    [NormalActivityEvent.CRAZY_DRAW_CHOOSE]: number;
    /** The claimed day. */
    [NormalActivityEvent.SEVEN_LOGIN]: number;
    /**
     * `reward` is optional in the reply, so `NonNullable` spares listeners the check for
     * undefined.
     */
    [NormalActivityEvent.DRAW_XI_RANG]: NonNullable<ResponseOf<typeof NormalActivityProto.DRAW_XI_RANG>['reward']>;
    [NormalActivityEvent.GET_STAR_PRAY_ACTIVITY_REWARD]: { type: number; num: number };
    [NormalActivityEvent.REFRESH_STAR_PRAY]: { type: number };
    [NormalActivityEvent.REFRESH_STAR_PRAY_FREE]: { type: number };
    [NormalActivityEvent.REFRESH_SYXS_TURNTABLE]: EActivityNormalType[];
    [NormalActivityEvent.CONDITION_GIFT_OFFERED]: ConditionGift;
  }
}
