import type { EventsOf } from '@/core/events/gameEvents';
import type { RequestOf, ResponseOf } from '@/core/events/reply';
import { type DataEventsOf, replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { CityInfo, FightNotice } from './wmzbTypes';

export const WmzbProto = {
  PRE_PARE_WAR: 'activity.wmzbHandler.prepareWar',
  OPEN_FLOWER: 'activity.wmzbHandler.openFlower',
  GET_CURRENT_INFO: 'activity.wmzbHandler.getCurrentInfo',
  GUESS: 'activity.wmzbHandler.guess',
  GUESS_JM_LIST: 'activity.wmzbHandler.guessJmList',
  JM_LIST_KF: 'activity.wmzbHandler.jmListByKf',
  TO_NEXT: 'activity.wmzbHandler.toNext',
  FIGHT_JM_CITY: 'activity.wmzbHandler.fightJmCity',
  CHECK_JM_AND_PERSON: 'activity.wmzbHandler.checkJmAndPerson',
  REFRESH_STAMINA: 'activity.wmzbHandler.refreshStamina',
  RECEIVE_TASK: 'activity.wmzbHandler.receiveTask',
  GROUP_DETAILS: 'activity.wmzbHandler.groupDetails',
  GUESS_REWARD_RECEIVE: 'activity.wmzbHandler.guessRewardReceive',
  WINDOWS_OPEN: 'activity.wmzbHandler.windowsOpen',
  FIGHT_BOSS: 'activity.wmzbHandler.fightBoss',
  FIGHT_AND_GUARD: 'activity.wmzbHandler.fightAndGuard',
  ONLINE_DATA: 'activity.wmzbHandler.onLineData',
} as const;

const ownEvents = {
  /** A push has changed the war's record. */
  REFRESH_INFO: 'activity-wmzb-refresh-info',
  /** The main screen has seen a new phase. */
  STATE_CHANGE: 'activity-wmzb-state-change',
  /** Somebody has attacked. */
  NOTIFY_FIGHT: 'activity-wmzb-notify-fight',
  FIGHT_ROUND_END: 'activity-wmzb-notify-fight-round-end',
  /** The war has other times than before. */
  TIME_CHNGE: 'activity-wmzb-notify-time-change',
  CITY_INFO_CHANGE: 'activity-wmzb-notify-city-info-change',
} as const;

/** Events for the war's screens: the replies on its routes, and its news. */
export const WmzbEvent = { ...replyEvents(WmzbProto), ...ownEvents };

/** Events that carry the whole reply. The others carry only its data. */
type WithReply = 'PRE_PARE_WAR' | 'OPEN_FLOWER';

declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends
      EventsOf<typeof ownEvents>,
      DataEventsOf<Omit<typeof WmzbProto, WithReply | 'FIGHT_AND_GUARD'>>,
      ReplyEventsOf<Pick<typeof WmzbProto, WithReply>> {
    [WmzbEvent.FIGHT_AND_GUARD]: {
      req: RequestOf<typeof WmzbProto.FIGHT_AND_GUARD>;
      rsp: ResponseOf<typeof WmzbProto.FIGHT_AND_GUARD>;
    };
    [ownEvents.NOTIFY_FIGHT]: FightNotice;
    [ownEvents.CITY_INFO_CHANGE]: CityInfo[];
  }
}
