import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf, Success } from '@/core/events/reply';
import type { SymyPush } from './shenYuanTypes';

export const ShenYuanProto = {
  GETTEAMINFO: 'main.symyHandler.getTeamInfo',
  CREATETEAM: 'main.symyHandler.create',
  HANDLESQ: 'main.symyHandler.handleSq',
  GETSQLIST: 'main.symyHandler.getSqList',
  KICKMEMBERS: 'main.symyHandler.kickMembers',
  GETTEAMLIST: 'main.symyHandler.getTeamList',
  SEARCH: 'main.symyHandler.search',
  APPLY: 'main.symyHandler.apply',
  REVOKE: 'main.symyHandler.revoke',
  LEAVE: 'main.symyHandler.leave',
  CHANGE_FLOOR: 'main.symyHandler.changeFloor',
  BUY_LIBAO: 'main.symyHandler.buyLiBao',
  EXPLORE_EVENT: 'main.symyHandler.exploreEvent',
  DO_EVENT: 'main.symyHandler.doEvent',
  SIGN_EVENT: 'main.symyHandler.signEvent',
  SKIP_EVENT: 'main.symyHandler.skipEvent',
  GET_ASSIST_LIST: 'main.symyHandler.getAssistList',
  RECEIVED_ASSIST_REWARD: 'main.symyHandler.receivedAssistReward',
  OPEN_BOX: 'main.symyHandler.openBox',
  GETMEMBERFLOOR: 'main.symyHandler.getMemberFloor',
  USESTAMINAITEM: 'main.symyHandler.useStaminaItem',
  GET_WIN_NUM: 'main.symyHandler.getWinNum',
  REFRESH_STAMINA: 'main.symyHandler.refreshStamina',
  REFRESHEVENT: 'main.symyHandler.refreshEvent',
} as const;

export const ShenYuanEvent = {
  GETTEAMINFO: 'main-symyHandler-getTeamInfo',
  CREATETEAM: 'main-symyHandler-create',
  HANDLESQ: 'main-symyHandler-handleSq',
  GETSQLIST: 'main-symyHandler-getSqList',
  KICKMEMBERS: 'main-symyHandler-kickMembers',
  GETTEAMLIST: 'main-symyHandler-getTeamList',
  SEARCH: 'main-symyHandler-search',
  APPLY: 'main-symyHandler-apply',
  REVOKE: 'main-symyHandler-revoke',
  LEAVE: 'main-symyHandler-leave',
  CHANGE_FLOOR: 'main-symyHandler-changeFloor',
  BUY_LIBAO: 'main-symyHandler-buyLiBao',
  EXPLORE_EVENT: 'main-symyHandler-exploreEvent',
  DO_EVENT: 'main-symyHandler-doEvent',
  SIGN_EVENT: 'main-symyHandler-signEvent',
  SKIP_EVENT: 'main-symyHandler-skipEvent',
  GET_ASSIST_LIST: 'main-symyHandler-getAssistList',
  RECEIVED_ASSIST_REWARD: 'main-symyHandler-receivedAssistReward',
  OPEN_BOX: 'main-symyHandler-openBox',
  GETMEMBERFLOOR: 'main-symyHandler-getMemberFloor',
  USESTAMINAITEM: 'main-symyHandler-useStaminaItem',
  GET_WIN_NUM: 'main-symyHandler-getWinNum',
  REFRESH_STAMINA: 'main-symyHandler-refreshStamina',
  REFRESHEVENT: 'main-symyHandler-refreshEvent',
  GET_SYMY_LOGS: 'main-symyHandler-getSymyLogs',
  /** The player's team has been dismissed. */
  DISMISS: 'main-symyHandler-dismiss',
  /** A team has taken the player in. */
  JOIN: 'main-symyHandler-join',
  /** A daily refresh has replaced parts of the record. */
  CHANGE: 'main-symy-change',
  /** A push has changed the record. */
  CHANGE_INFO: 'main-symy-changeInfo',
  MO_LING_CHANGE: 'main-symyHandler-moLingChange',
  /** The current event is over. */
  ISATTACK: 'main-isAttack',
  /** The season's times, or those of the current day, have changed. */
  CHANGE_TIME: 'main-symyHandler-changeTime',
} as const;

type Routes = typeof ShenYuanProto;

/** The events that carry their route's reply. */
type Relayed = Exclude<keyof Routes, 'REFRESHEVENT' | 'GET_ASSIST_LIST'>;
type RelayedEvents = { [Name in Relayed as (typeof ShenYuanEvent)[Name]]: Success<Routes[Name]> };

declare module '@/core/events/gameEvents' {
  interface GameEvents extends Omit<EventsOf<typeof ShenYuanEvent>, keyof RelayedEvents>, RelayedEvents {
    [ShenYuanEvent.REFRESHEVENT]: ResponseOf<Routes['REFRESHEVENT']>;
    /** Without data if the list has changed without a request. Read `assistEvents`. */
    [ShenYuanEvent.GET_ASSIST_LIST]: ResponseOf<Routes['GET_ASSIST_LIST']> | undefined;
    [ShenYuanEvent.JOIN]: { id: number };
    [ShenYuanEvent.DISMISS]: SymyPush;
  }
}
