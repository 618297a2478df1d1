import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';

export const XdzdProto = {
  GET_INFO: 'activity.xdzdHandler.getInfo',
  RECEICE_REDPACKET: 'activity.xdzdHandler.receiveRedPacket',
  BET_UID: 'activity.xdzdHandler.betUid',
  RECEIVE_TASK_REWARD: 'activity.xdzdHandler.receiveTaskReward',
  GET_BET_RECORDS: 'activity.xdzdHandler.getBetRecords',
  GETFINALFIGHTS: 'activity.xdzdHandler.getFinalFights',
  GETHISTORYINFO: 'activity.xdzdHandler.getHistoryInfo',
  GETFORMATION: 'activity.xdzdHandler.getFormation',
} as const;

const ownEvents = {
  /** The counts of bets have changed. */
  GUESS_CHANGE: 'activity-xdzdHandler-guessChange',
  /** The match has been fought and can be watched. */
  GUESS_MATCH_START: 'activity-xdzdHandler-guessMatchStart',
  /** Its fight is nearly over. */
  GUESS_MATCH_END: 'activity-xdzdHandler-guessMatchEnd',
  /** The round has its two sides. */
  GUESS_MATCH_CHANGE: 'activity-xdzdHandler-guessMatchChange',
  GUESS_MATCH_STATE: 'activity-xdzdHandler-guessMatchState',
  /** A contest begins. */
  FIGHTSTART: 'xdzd-fight-start',
  /** The window of a contest is over, and the next one begins. */
  SAICHENGEND: 'xdzd-saiCheng-end',
  /** The first record of this run has arrived. */
  READY: 'xdzd-ready',
} as const;

/** Events for the tournament's screens: the replies on its routes, and its news. */
export const XdzdEvent = { ...replyEvents(XdzdProto), ...ownEvents };

/** The sides of a match, and a bound for loops over them. */
export enum XdzdSide {
  left = 0,
  right = 1,
  all = 2,
}

/** The phase of the week. */
export enum EXdzdSaiCheng {
  /** No record has arrived yet. */
  NODE = 0,
  WAIT = 1,
  RUNNING = 2,
  FIGHT_END = 3,
}

type Routes = typeof XdzdProto;

export type XdzdRecord = Partial<ResponseOf<Routes['GET_INFO']>>;
export type XdzdMatch = NonNullable<XdzdRecord['match']>;
export type XdzdMatchSide = NonNullable<XdzdMatch['matchA']>;
export type XdzdTask = NonNullable<XdzdRecord['tasks']>[number];
export type XdzdBet = NonNullable<ResponseOf<Routes['GET_BET_RECORDS']>['records']>[number];

/** A pushed part of the record. A settled bet comes with what it has won. */
export type XdzdChange = Partial<Omit<XdzdRecord, 'ts' | 'param'>> & { reward?: { id: number; num: number }[] };

declare module '@/net/loginData' {
  interface Changes {
    xdzd: XdzdChange;
  }
}
declare module '@/core/events/gameEvents' {
  interface GameEvents
    extends EventsOf<typeof ownEvents>, ReplyEventsOf<Omit<typeof XdzdProto, 'RECEICE_REDPACKET' | 'GET_BET_RECORDS'>> {
    /** The amount. */
    [XdzdEvent.RECEICE_REDPACKET]: number;
    [XdzdEvent.GET_BET_RECORDS]: XdzdBet[];
    [ownEvents.FIGHTSTART]: object;
    [ownEvents.SAICHENGEND]: object;
  }
}
