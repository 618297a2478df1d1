import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf } from '@/core/events/reply';
import { replyEvents, type ReplyEventsOf } from '@/core/events/replyEvents';
import type { HongBao, HongBaoPush, SectDetail } from './sectTypes';

/** The routes of the red packets. */
export const HongBaoProto = {
  HONGBAOGETLIST: 'jm.hongBaoHandler.getList',
  HONGBAOGETMYLIST: 'jm.hongBaoHandler.getMyList',
  HONGBAORECEIVE: 'jm.hongBaoHandler.receive',
  HONGBAOSEND: 'jm.hongBaoHandler.send',
  HONGBAOSEEDETAILS: 'jm.hongBaoHandler.seeDetails',
} as const;

/** The other routes of the sect server. */
export const SectProto = {
  GET_INFO: 'jm.jmHandler.getInfo',
  CREATE: 'jm.jmHandler.create',
  UPDATE: 'jm.jmHandler.update',
  HANDLE_SQ: 'jm.jmHandler.handleSq',
  GET_MEMBERS: 'jm.jmHandler.getMembers',
  KICK_MEMBERS: 'jm.jmHandler.kickMembers',
  SEARCH: 'jm.jmHandler.search',
  APPLY: 'jm.jmHandler.apply',
  LEAVE: 'jm.jmHandler.leave',
  UPDATE_ZHIWEI: 'jm.jmHandler.updateZhiWei',
  GET_JMLIST: 'jm.jmHandler.getJmList',
  JI_SI: 'jm.jmHandler.jiSi',
  GET_JI_SI_LOGS: 'jm.jmHandler.getJiSiLogs',
  GET_SQ_LIST: 'jm.jmHandler.getSqList',
  LV_UP_MAGIC: 'jm.jmHandler.lvUpMagic',
  RESET_MAGIC: 'jm.jmHandler.resetMagic',
  GET_DC_INFO: 'jm.daoChangHandler.getInfo',
  BUY_DC_TIMES: 'jm.daoChangHandler.buyTimes',
  SAO_DANG_DC: 'jm.daoChangHandler.saoDang',
  BUY_INSPIRE_TIMES: 'jm.daoChangHandler.buyInspireTimes',
  GATHER_MEMBERS: 'jm.daoChangHandler.gatherMembers',
  GET_DC_RANKING: 'jm.daoChangHandler.getRanking',
  PUBLISH_ASSIST_TASK: 'jm.jmHandler.publishAssistTask',
  ASSIS: 'jm.jmHandler.assist',
  GET_ASSIST_LIST: 'jm.jmHandler.getAssistList',
  GET_ASSIST_LOGS: 'jm.jmHandler.getAssistLogs',
  GET_ASSIST_REWARD: 'jm.jmHandler.getAssistReward',
  GET_ASSIST_BOX_REWARD: 'jm.jmHandler.getAssistBoxReward',
  GET_BATGAINLIST: 'jm.bargainHandler.getBargainList',
  BARGAIN: 'jm.bargainHandler.bargain',
  BUYBARGAIN: 'jm.bargainHandler.buyBargain',
  GET_JMINFO_BY_JMID: 'jm.jmHandler.getJmInfoByJmId',
} as const;

export const ZongMenProto = { ...SectProto, ...HongBaoProto } as const;

const ownEvents = {
  PUBLISH_ASSIST_TASK: 'jm-daoChangHandler-publishAssistTask',
  /** A sect has taken the player in. */
  JM_LOCAL_JOIN: 'jm-local-join',
  /** The server has ended the player's membership. */
  JM_LOCAL_LEAVE: 'jm-local-leave',
  /** Something in the sect has changed. */
  UPDATE_DETAIL: 'jm-update-detail',
  /** Members, positions or the sect's size have changed. */
  MEMBER_CHANGE: 'jm-member-change',
  /** The player's own requests for help have changed. */
  SELF_ASSIST_CHANGE: 'jm-self-assist-change',
  NEWHONGBAO: 'jm-new-hongBao',
  HONGBAOWITHOUTSHOW: 'jm-hongBao-withoutShow',
  HONGBAODATA: 'jm-hongBao-data',
} as const;

/** Events for the sect's screens: the replies on its routes, and news of the sect. */
export const ZongMenEvent = { ...replyEvents(ZongMenProto), ...ownEvents };

/** Events that carry only a part of their reply. */
type Part = 'GET_ASSIST_LIST' | 'GET_ASSIST_REWARD' | 'GET_ASSIST_LOGS' | 'GET_JMINFO_BY_JMID';

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ownEvents>, ReplyEventsOf<Omit<typeof ZongMenProto, Part>> {
    [ZongMenEvent.GET_ASSIST_LIST]: ResponseOf<typeof SectProto.GET_ASSIST_LIST>;
    /** The claimed request. */
    [ZongMenEvent.GET_ASSIST_REWARD]: number;
    [ZongMenEvent.GET_ASSIST_LOGS]: NonNullable<ResponseOf<typeof SectProto.GET_ASSIST_LOGS>['list']>;
    [ZongMenEvent.GET_JMINFO_BY_JMID]: SectDetail | undefined;
    [ownEvents.JM_LOCAL_LEAVE]: SectDetail;
    /** All packets of the push, also those that this player can't take. */
    [ownEvents.NEWHONGBAO]: HongBao[];
    /** Whether the page that was drawn last is empty. */
    [ownEvents.HONGBAOWITHOUTSHOW]: boolean;
    [ownEvents.HONGBAODATA]: HongBaoPush;
  }
}
