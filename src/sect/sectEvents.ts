import type { EventsOf } from '@/core/events/gameEvents';
import type { ResponseOf, Success } from '@/core/events/reply';
import type { jm } from '@/net/proto/messages';
import type { HongBao, HongBaoPush, SectDetail } from './sectTypes';

/** The sect server's routes. */
export const ZongMenProto = {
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
  HONGBAOGETLIST: 'jm.hongBaoHandler.getList',
  HONGBAOGETMYLIST: 'jm.hongBaoHandler.getMyList',
  HONGBAORECEIVE: 'jm.hongBaoHandler.receive',
  HONGBAOSEND: 'jm.hongBaoHandler.send',
  HONGBAOSEEDETAILS: 'jm.hongBaoHandler.seeDetails',
  GET_JMINFO_BY_JMID: 'jm.jmHandler.getJmInfoByJmId',
} as const;

export const ZongMenEvent = {
  GET_INFO: 'jm-jmHandler-getInfo',
  CREATE: 'jm-jmHandler-create',
  UPDATE: 'jm-jmHandler-update',
  HANDLE_SQ: 'jm-jmHandler-handleSq',
  GET_MEMBERS: 'jm-jmHandler-getMembers',
  KICK_MEMBERS: 'jm-jmHandler-kickMembers',
  SEARCH: 'jm-jmHandler-search',
  APPLY: 'jm-jmHandler-apply',
  LEAVE: 'jm-jmHandler-leave',
  UPDATE_ZHIWEI: 'jm-jmHandler-updateZhiWei',
  GET_JMLIST: 'jm-jmHandler-getJmList',
  JI_SI: 'jm-jmHandler-jiSi',
  /** The server has ended the player's membership. */
  JM_LOCAL_LEAVE: 'jm-local-leave',
  /** Something in the sect has changed. */
  UPDATE_DETAIL: 'jm-update-detail',
  /** Members, positions or the sect's size have changed. */
  MEMBER_CHANGE: 'jm-member-change',
  GET_JI_SI_LOGS: 'jm-jmHandler-getJiSiLogs',
  GET_SQ_LIST: 'jm-jmHandler-getSqList',
  LV_UP_MAGIC: 'jm-jmHandler-lvUpMagic',
  RESET_MAGIC: 'jm-jmHandler-resetMagic',
  GET_DC_INFO: 'jm-daoChangHandler-getInfo',
  BUY_DC_TIMES: 'jm-daoChangHandler-buyTimes',
  SAO_DANG_DC: 'jm-daoChangHandler-saoDang',
  GET_DC_RANKING: 'jm-daoChangHandler-getRanking',
  PUBLISH_ASSIST_TASK: 'jm-daoChangHandler-publishAssistTask',
  GET_ASSIST_LIST: 'jm-jmHandler-getAssistList',
  GET_ASSIST_REWARD: 'jm-jmHandler-getAssistReward',
  GET_ASSIST_LOGS: 'jm-jmHandler-getAssistLogs',
  ASSIS: 'jm-jmHandler-assist',
  GET_ASSIST_BOX_REWARD: 'jm-jmHandler-getAssistBoxReward',
  /** The player's own requests for help have changed. */
  SELF_ASSIST_CHANGE: 'jm-self-assist-change',
  GET_BATGAINLIST: 'jm-bargainHandler-getBargainList',
  BARGAIN: 'jm-bargainHandler-bargain',
  BUYBARGAIN: 'jm-bargainHandler-buyBargain',
  NEWHONGBAO: 'jm-new-hongBao',
  HONGBAOGETLIST: 'jm-hongBaoHandler-getList',
  HONGBAOGETMYLIST: 'jm-hongBaoHandler-getMyList',
  HONGBAORECEIVE: 'jm-hongBaoHandler-receive',
  HONGBAOSEND: 'jm-hongBaoHandler-send',
  HONGBAOSEEDETAILS: 'jm-hongBaoHandler-seeDetails',
  HONGBAOWITHOUTSHOW: 'jm-hongBao-withoutShow',
  HONGBAODATA: 'jm-hongBao-data',
  GET_JMINFO_BY_JMID: 'jm-jmHandler-getJmInfoByJmId',
} as const;

declare module '@/core/events/gameEvents' {
  interface GameEvents extends EventsOf<typeof ZongMenEvent> {
    [ZongMenEvent.GET_INFO]: Success<typeof ZongMenProto.GET_INFO>;
    [ZongMenEvent.CREATE]: Success<typeof ZongMenProto.CREATE>;
    [ZongMenEvent.UPDATE]: Success<typeof ZongMenProto.UPDATE>;
    [ZongMenEvent.HANDLE_SQ]: Success<typeof ZongMenProto.HANDLE_SQ>;
    /** Also the members of another sect; `body.id` names it. */
    [ZongMenEvent.GET_MEMBERS]: Success<typeof ZongMenProto.GET_MEMBERS>;
    [ZongMenEvent.KICK_MEMBERS]: Success<typeof ZongMenProto.KICK_MEMBERS>;
    [ZongMenEvent.SEARCH]: Success<typeof ZongMenProto.SEARCH>;
    [ZongMenEvent.APPLY]: Success<typeof ZongMenProto.APPLY>;
    [ZongMenEvent.LEAVE]: Success<typeof ZongMenProto.LEAVE>;
    [ZongMenEvent.UPDATE_ZHIWEI]: Success<typeof ZongMenProto.UPDATE_ZHIWEI>;
    [ZongMenEvent.GET_JMLIST]: Success<typeof ZongMenProto.GET_JMLIST>;
    [ZongMenEvent.JI_SI]: Success<typeof ZongMenProto.JI_SI>;
    [ZongMenEvent.JM_LOCAL_LEAVE]: SectDetail;
    [ZongMenEvent.GET_JI_SI_LOGS]: Success<typeof ZongMenProto.GET_JI_SI_LOGS>;
    [ZongMenEvent.GET_SQ_LIST]: Success<typeof ZongMenProto.GET_SQ_LIST>;
    [ZongMenEvent.GET_DC_RANKING]: Success<typeof ZongMenProto.GET_DC_RANKING>;
    [ZongMenEvent.GET_ASSIST_LIST]: ResponseOf<typeof ZongMenProto.GET_ASSIST_LIST>;
    /** The id of the item whose reward was claimed. */
    [ZongMenEvent.GET_ASSIST_REWARD]: number;
    [ZongMenEvent.GET_ASSIST_LOGS]: jm.jmHandler.JmAssistLog[];
    /** All packets of the push, also those that this player can't take. */
    [ZongMenEvent.NEWHONGBAO]: HongBao[];
    [ZongMenEvent.HONGBAOGETLIST]: Success<typeof ZongMenProto.HONGBAOGETLIST>;
    [ZongMenEvent.HONGBAOGETMYLIST]: Success<typeof ZongMenProto.HONGBAOGETMYLIST>;
    [ZongMenEvent.HONGBAORECEIVE]: Success<typeof ZongMenProto.HONGBAORECEIVE>;
    [ZongMenEvent.HONGBAOSEND]: Success<typeof ZongMenProto.HONGBAOSEND>;
    [ZongMenEvent.HONGBAOSEEDETAILS]: Success<typeof ZongMenProto.HONGBAOSEEDETAILS>;
    /** Whether the page that was drawn last is empty. */
    [ZongMenEvent.HONGBAOWITHOUTSHOW]: boolean;
    [ZongMenEvent.HONGBAODATA]: HongBaoPush;
    [ZongMenEvent.GET_JMINFO_BY_JMID]: SectDetail | undefined;
  }
}
