import { EMgr, gnet, gui, gxls, iconNameOf, showReward, showRewardsByLY } from '@/game';
import type { EJmMagicId } from '@/battle/attributes/sources/magic';
import { ERankingType } from '@/core/constants/rankings';
import { dataOf } from '@/core/events/replyEvents';
import { escapeRichText } from '@/engine/text/markup';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { SectDot } from './sectDots';
import { SectProto, ZongMenEvent } from './sectEvents';
import { SectStore } from './sectStore';
import type { SectData } from './sectTypes';

/** The currency of the bargains. */
const BARGAIN_ITEM = 202;

/** The requests of the sect's screens, and what the player is shown when they succeed. */
export abstract class SectRequests extends SectStore {
  constructor() {
    super(EMgr.ZONG_MEN);
    const { HANDLE_SQ, PUBLISH_ASSIST_TASK, ...others } = SectProto;
    this.follow(
      others,
      {
        GET_INFO: ({ data }) => {
          const wasOutside = this.hasInit && !this.id;
          this.initLocalData();
          this.setData(data);
          this.state.hasInit = true;
          if (wasOutside && this.id) this.welcome();
        },
        CREATE: ({ data }) => {
          // After a lost connection the login has already brought the sect, and maybe what changed in it since.
          if (!this.id) this.setData(data);
        },
        GET_SQ_LIST: ({ data }) => {
          this.sect.applications = data.sqList ?? [];
          redPointMgr.refresh(SectDot.APPLICATIONS);
        },
        GET_DC_RANKING: (reply) => {
          // The shared rank list takes it as the reply to a request for this ranking.
          const asRanking = { ...reply, body: { ...reply.body, types: [ERankingType.JM_DC] } };
          this.emit(SJRankingEvent.GET_RANKING, asRanking as never);
        },
        GATHER_MEMBERS: () => gui.tidTip('LYZMDC_21'),
        BUY_INSPIRE_TIMES: () => gui.tidTip('LYZMDC_22'),
        BUY_DC_TIMES: () => gui.tidTip('sameless_98'),
        JI_SI: showReward,
        RESET_MAGIC: showReward,
        SAO_DANG_DC: showReward,
        GET_ASSIST_REWARD: showReward,
        GET_ASSIST_BOX_REWARD: () =>
          showRewardsByLY(gxls.getter.getJmConfig().assistReward.map(([id, num]) => ({ id, num }))),
        GET_BATGAINLIST: ({ data }) => {
          this.sect.bargains = data.list ?? [];
          this.sect.bargainRewards = data.reward ?? [];
          redPointMgr.refresh(SectDot.BARGAIN);
        },
        BARGAIN: ({ data: { price } }) => {
          if (price) gui.tidTip('LYZMBARGAINIRG_10', iconNameOf(BARGAIN_ITEM), -price);
        },
        BUYBARGAIN: showReward,
      },
      {
        GET_ASSIST_LIST: dataOf,
        GET_ASSIST_REWARD: ({ body }) => body.id ?? 0,
        GET_ASSIST_LOGS: ({ data }) => data.list ?? [],
        GET_JMINFO_BY_JMID: ({ data }) => data.jmDetail,
      },
    );
    this.onSuccess(HANDLE_SQ, (reply) => {
      if (reply.data.rc) rcTips(reply.data.rc);
      else this.emit(ZongMenEvent.HANDLE_SQ, reply);
    });
    this.onSuccess(PUBLISH_ASSIST_TASK, () => this.emit(ZongMenEvent.PUBLISH_ASSIST_TASK));
  }

  /** Takes the data set of a login or a founding. */
  protected abstract setData(data: SectData): void;

  /** Wherever the player is when a sect takes him in. */
  protected welcome(): void {
    gui.tidTip('ZM_JOIN_6', escapeRichText(this.name));
    this.emit(ZongMenEvent.JM_LOCAL_JOIN);
  }

  magicLevelUp(id: EJmMagicId, num = 1) {
    return gnet.request(SectProto.LV_UP_MAGIC, { id, num });
  }
  magicReset(id: EJmMagicId) {
    return gnet.request(SectProto.RESET_MAGIC, { id });
  }
  getDcInfo() {
    return gnet.query(SectProto.GET_DC_INFO, {});
  }
  buyDcTimes(num = 1) {
    return gnet.request(SectProto.BUY_DC_TIMES, { num });
  }
  dcSaoDang(id: number) {
    return gnet.request(SectProto.SAO_DANG_DC, { id });
  }
  buyDcInspireTimes(num = 1) {
    return gnet.request(SectProto.BUY_INSPIRE_TIMES, { num });
  }
  dcGatherMembers() {
    return gnet.request(SectProto.GATHER_MEMBERS, {});
  }
  getDcRanking(id: number, start: number, stop: number, isLast = false) {
    return gnet.query(SectProto.GET_DC_RANKING, { id, start, stop, isLast });
  }
  getJmInfoByJmID(id: number) {
    return gnet.request(SectProto.GET_JMINFO_BY_JMID, { id });
  }
  getAssistList() {
    return gnet.query(SectProto.GET_ASSIST_LIST, {});
  }
  getAssistLogs() {
    return gnet.query(SectProto.GET_ASSIST_LOGS, {});
  }
  getAssistReward(id: number) {
    return gnet.request(SectProto.GET_ASSIST_REWARD, { id });
  }
  getAssistBoxReward() {
    return gnet.request(SectProto.GET_ASSIST_BOX_REWARD, {});
  }
  assist(ts: number, isBuy = false) {
    const request = gnet.request(SectProto.ASSIS, { ts, isBuy });
    // Somebody else may have completed it meanwhile.
    request.onEnd(
      () => {},
      () => void this.getAssistList(),
    );
    return request;
  }
  publishAssistTask(id: number, isNotify = false) {
    return gnet.request(SectProto.PUBLISH_ASSIST_TASK, { id, isNotify });
  }
  getBargainList() {
    this.sect.bargains = [];
    return gnet.query(SectProto.GET_BATGAINLIST, {});
  }
  sendBargain() {
    return gnet.request(SectProto.BARGAIN, {});
  }
  buyBargain() {
    return gnet.request(SectProto.BUYBARGAIN, {});
  }
}
