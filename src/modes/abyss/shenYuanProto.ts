import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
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

const ownEvents = {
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

/** Events for the screens of the abyss: the replies on its routes, and news. */
export const ShenYuanEvent = { ...replyEvents(ShenYuanProto), ...ownEvents };

/** The event of every other route carries its whole reply. */
type DataOnly = 'GET_ASSIST_LIST' | 'REFRESHEVENT';

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<Omit<typeof ShenYuanProto, DataOnly>> {
    [ShenYuanEvent.REFRESHEVENT]: ResponseOf<typeof ShenYuanProto.REFRESHEVENT>;
    /** Without data if the list has changed without a request. Read `assistEvents`. */
    [ShenYuanEvent.GET_ASSIST_LIST]: ResponseOf<typeof ShenYuanProto.GET_ASSIST_LIST> | undefined;
    [ownEvents.JOIN]: { id: number };
    [ownEvents.DISMISS]: SymyPush;
  }
}
