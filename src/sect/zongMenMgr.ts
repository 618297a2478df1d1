import {
  EMgr,
  EXlsName,
  gd,
  gmgr,
  gnet,
  gui,
  gxls,
  iconNameOf,
  IManager,
  isItemsEnough,
  showRewardsByLY,
} from '@/game';
import { joinGrowth } from '@/battle/attributes/playerGrowth';
import { EJmMagicId, magicKeys } from '@/battle/attributes/sources/magic';
import { CardAttr_Dirty } from '@/cards/store/cardParts';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERankingType } from '@/core/constants/rankings';
import { LOCALSTORAGE_KEYS as KEYS } from '@/core/constants/storageKeys';
import { bonusReaders } from '@/growth/cultivation/ownCultivation';
import { getDayLocalData, setDayLocalData } from '@/core/data/dayData';
import { assign, mixins } from '@/core/data/objects';
import { escapeRichText } from '@/engine/text/markup';
import { Timer } from '@/core/time/timer';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import { addPointSources } from '@/shell/points/pointSources';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { EChatType } from '@/social/chat/chatTypes';
import { chestRowsOf } from '@/social/tasks/taskRules';
import { ETaskType } from '@/social/tasks/taskTypes';
import { inspiredCards } from './boss/bossRules';
import { stepCosts } from './magic/magicRules';
import { jmHongBao } from './redPackets/jmHongBao';
import { ZongMenEvent, ZongMenProto } from './sectEvents';
import { isZMHasPermission } from './sectHelpers';
import {
  type SectApplication,
  type SectAssist,
  type SectBargain,
  type SectData,
  type SectDetail,
  type SectMagic,
  type SectMagicEntry,
  type SectPoints,
  type SectPush,
  type SectSelf,
  type SectWar,
} from './sectTypes';
import { warMode } from './war/battle/warMode';
import type { WarWarn } from './war/warTypes';

declare module '@/core/registry' {
  interface Managers {
    zongMen: ZongMenManager;
  }
}

const DOT = 'lyDFMain_lyZMMain';
export const SectDot = {
  SACRIFICE: `${DOT}_lyZMZhuDian_lyZMJisi`,
  APPLICATIONS: `${DOT}_lyZMZhuDian_GL_SQ`,
  BOSS: `${DOT}_lyZMDC`,
  MAGIC: `${DOT}_lyZMMagic`,
  OWN_ASSIST: `${DOT}_lyZMAssist_self`,
  OTHERS_ASSIST: `${DOT}_lyZMAssist_other`,
  BARGAIN: `${DOT}_lyZMBargainirg`,
  BUILDING: `${DOT}_lyZMBuild_JZ`,
  WAR_WARNING: `${DOT}_lyZMWarMain_warning`,
} as const;

const WAR_MAP = 'lyZMWarMap';
const WAR_ROUND = 'zmWarRound';
/** The currency of the bargains. */
const BARGAIN_ITEM = 202;
/** The members' common counts, which the points read from here. */
const POINTS = [
  EPointKey.JM_JI_SI_PUBLIC,
  EPointKey.JM_EXC_PUBLIC,
  EPointKey.JM_LV,
  EPointKey.JM_ACTIVITY_PUBLIC,
] as const;

/** Owns the player's sect, the player's standing in it, and the requests of the sect's screens. */
export class ZongMenManager extends IManager {
  private _ZongMen: SectDetail = {};
  private _sqList: SectApplication[] = [];
  private _localData: Record<string, unknown> = {};
  private _selfDetail: SectSelf = {};
  private _jmPoint: SectPoints = {};
  private _war: Partial<SectWar> = {};
  private _jmBargains: SectBargain[] = [];
  private _jmBargainsRewards: { id?: number; num?: number }[] = [];
  /** Whether the sect's data has arrived since the login. */
  hasInit = false;
  /** Whether the war's map is about to look for the result of a round. */
  checkRound = false;

  constructor() {
    super(EMgr.ZONG_MEN);
    this.on(TimeTriggerEvent.H_24, () => {
      this._jmBargains = [];
      setDayLocalData(KEYS.ZONGMENBARGAIN, false);
      redPointMgr.refresh(SectDot.BARGAIN);
    });
    this.followSect();
    this.followMembers();
    this.followGrowth();
    this.followBoss();
    this.followAssists();
    this.followBargains();
  }

  // --- Replies

  private followSect(): void {
    this.onSuccess(ZongMenProto.GET_INFO, (reply) => {
      this.initLocalData();
      this.setData(reply.data);
      this.hasInit = true;
      this.emit(ZongMenEvent.GET_INFO, reply);
    });
    this.onSuccess(ZongMenProto.CREATE, (reply) => {
      this.setData(reply.data);
      this.emit(ZongMenEvent.CREATE, reply);
    });
    this.onSuccess(ZongMenProto.UPDATE, (reply) => {
      mixins(reply.body, this._ZongMen);
      this.emit(ZongMenEvent.UPDATE, reply);
      this.emit(ZongMenEvent.UPDATE_DETAIL);
    });
    this.onSuccess(ZongMenProto.LEAVE, (reply) => {
      this.clearZMData();
      assign(this._selfDetail, { jiSiNum: 0, zhiWeiId: 0, leaveTs: reply.data.leaveTs ?? 0 });
      redPointMgr.refreshIterChild(DOT);
      this.emit(ZongMenEvent.LEAVE, reply);
    });
    this.onSuccess(ZongMenProto.SEARCH, (reply) => this.emit(ZongMenEvent.SEARCH, reply));
    this.onSuccess(ZongMenProto.APPLY, (reply) => this.emit(ZongMenEvent.APPLY, reply));
    this.onSuccess(ZongMenProto.GET_JMLIST, (reply) => this.emit(ZongMenEvent.GET_JMLIST, reply));
    this.onSuccess(ZongMenProto.GET_JMINFO_BY_JMID, ({ data }) =>
      this.emit(ZongMenEvent.GET_JMINFO_BY_JMID, data.jmDetail),
    );
  }

  private followMembers(): void {
    this.onSuccess(ZongMenProto.GET_MEMBERS, (reply) => this.emit(ZongMenEvent.GET_MEMBERS, reply));
    this.onSuccess(ZongMenProto.KICK_MEMBERS, (reply) => this.emit(ZongMenEvent.KICK_MEMBERS, reply));
    this.onSuccess(ZongMenProto.UPDATE_ZHIWEI, (reply) => {
      this.emit(ZongMenEvent.UPDATE_ZHIWEI, reply);
      this.emit(ZongMenEvent.MEMBER_CHANGE);
    });
    this.onSuccess(ZongMenProto.GET_SQ_LIST, (reply) => {
      this._sqList = reply.data.sqList ?? [];
      this.emit(ZongMenEvent.GET_SQ_LIST, reply);
      redPointMgr.refresh(SectDot.APPLICATIONS);
    });
    this.onSuccess(ZongMenProto.HANDLE_SQ, (reply) => {
      const { rc = 0, uids = [] } = reply.data;
      if (rc > 0) {
        gui.showTips(String(gxls.getter.getByIdAndName(EXlsName.RC, rc)?.txt ?? ''));
        return;
      }
      this._sqList = this._sqList.filter(({ userInfo }) => !uids.includes(userInfo?.uid ?? ''));
      redPointMgr.refresh(SectDot.APPLICATIONS);
      this.emit(ZongMenEvent.HANDLE_SQ, reply);
    });
  }

  private followGrowth(): void {
    this.onSuccess(ZongMenProto.JI_SI, (reply) => {
      if (reply.data.jiSiNum) {
        this._selfDetail.jiSiNum = reply.data.jiSiNum;
        redPointMgr.refresh(SectDot.SACRIFICE);
      }
      this.emit(ZongMenEvent.JI_SI, reply);
    });
    this.onSuccess(ZongMenProto.GET_JI_SI_LOGS, (reply) => this.emit(ZongMenEvent.GET_JI_SI_LOGS, reply));
    this.onSuccess(ZongMenProto.LV_UP_MAGIC, () => this.emit(ZongMenEvent.LV_UP_MAGIC));
    this.onSuccess(ZongMenProto.RESET_MAGIC, () => this.emit(ZongMenEvent.RESET_MAGIC));
  }

  private followBoss(): void {
    this.onSuccess(ZongMenProto.GET_DC_INFO, () => this.emit(ZongMenEvent.GET_DC_INFO));
    this.onSuccess(ZongMenProto.GET_DC_RANKING, (reply) => {
      // The shared rank list takes it as the reply to a request for this ranking.
      const asRanking = { ...reply, body: { ...reply.body, types: [ERankingType.JM_DC] } };
      this.emit(SJRankingEvent.GET_RANKING, asRanking as never);
      this.emit(ZongMenEvent.GET_DC_RANKING, reply);
    });
    this.onSuccess(ZongMenProto.GATHER_MEMBERS, () => gui.tidTip('LYZMDC_21'));
    this.onSuccess(ZongMenProto.BUY_INSPIRE_TIMES, () => gui.tidTip('LYZMDC_22'));
    this.onSuccess(ZongMenProto.BUY_DC_TIMES, () => {
      gui.tidTip('sameless_98');
      this.emit(ZongMenEvent.BUY_DC_TIMES);
    });
    this.onSuccess(ZongMenProto.SAO_DANG_DC, ({ data }) => {
      showRewardsByLY(data.reward ?? []);
      this.emit(ZongMenEvent.SAO_DANG_DC);
    });
  }

  private followAssists(): void {
    this.onSuccess(ZongMenProto.PUBLISH_ASSIST_TASK, () => this.emit(ZongMenEvent.PUBLISH_ASSIST_TASK));
    this.onSuccess(ZongMenProto.GET_ASSIST_LIST, ({ data }) => this.emit(ZongMenEvent.GET_ASSIST_LIST, data));
    this.onSuccess(ZongMenProto.GET_ASSIST_LOGS, ({ data }) =>
      this.emit(ZongMenEvent.GET_ASSIST_LOGS, data.list ?? []),
    );
    this.onSuccess(ZongMenProto.GET_ASSIST_REWARD, ({ data, body }) => {
      showRewardsByLY(data.reward ?? []);
      this.emit(ZongMenEvent.GET_ASSIST_REWARD, body.id ?? 0);
    });
    this.onSuccess(ZongMenProto.GET_ASSIST_BOX_REWARD, () => {
      showRewardsByLY(gxls.getter.getJmConfig().assistReward.map(([id, num]) => ({ id, num })));
      this.emit(ZongMenEvent.GET_ASSIST_BOX_REWARD);
    });
    this.onproto(ZongMenProto.ASSIS, ({ rc }) => {
      // Somebody else may have completed the request meanwhile.
      if (rc) this.getAssistList();
      else this.emit(ZongMenEvent.ASSIS);
    });
  }

  private followBargains(): void {
    this.onSuccess(ZongMenProto.GET_BATGAINLIST, ({ data }) => {
      this._jmBargains = data.list ?? [];
      this._jmBargainsRewards = data.reward ?? [];
      redPointMgr.refresh(SectDot.BARGAIN);
      this.emit(ZongMenEvent.GET_BATGAINLIST);
    });
    this.onSuccess(ZongMenProto.BARGAIN, ({ data: { price } }) => {
      if (price) gui.tidTip('LYZMBARGAINIRG_10', iconNameOf(BARGAIN_ITEM), -price);
      this.emit(ZongMenEvent.BARGAIN);
    });
    this.onSuccess(ZongMenProto.BUYBARGAIN, ({ data: { reward } }) => {
      if (reward?.length) showRewardsByLY(reward);
      this.emit(ZongMenEvent.BUYBARGAIN);
    });
  }

  // --- Data from the server

  /** Runs at each login. */
  open(isNew: boolean): void {
    if (isNew) {
      this._ZongMen = {};
      this._sqList = [];
      this._localData = {};
      this._selfDetail = {};
      this._jmPoint = {};
      this._war = {};
      this._jmBargainsRewards = [];
      jmHongBao.clear();
      this.hasInit = false;
      // What the player has seen counts until the game is started again.
      gd.user.set(KEYS.ZM_MAGIC, []);
      gd.user.set(KEYS.ZM_DC, 0);
      gd.user.set(KEYS.ZM_ASSIST, false);
    }
    // They may be those of an earlier day.
    this._jmBargains = [];
    // Pushes may have been lost with the connection.
    gnet.send(ZongMenProto.GET_INFO, {}, false, true);
    gmgr.get(EMgr.ZM_WAR)?.open(isNew);
  }

  private setData({ jmDetail, sqList, selfDetail, jmPoint, war }: SectData): void {
    if (jmDetail) {
      const wasMember = !!this.id;
      this._ZongMen = jmDetail;
      this.welcome();
      // The membership ended while the line was down.
      if (wasMember && !this.id) this.onRemoved(jmDetail, (selfDetail?.leaveTs ?? 0) > this.leaveTs);
    }
    this._sqList = sqList ?? this._sqList;
    if (selfDetail) {
      this._selfDetail = selfDetail as SectSelf;
      if (selfDetail.magic) gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.MAGIC_DIRTY);
      if (selfDetail.hongBao) jmHongBao.setData(selfDetail.hongBao);
    }
    if (jmPoint) {
      this._jmPoint = jmPoint;
      this.checkPoints(jmPoint);
    }
    if (war) {
      this._war = war;
      gmgr.get(EMgr.ZM_WAR)?.setWarn((war.warns ?? []) as WarWarn[]);
    }
    // Every dot of the sect depends on whether the player is in one.
    redPointMgr.refreshIterChild(DOT);
  }

  /** Announces the points that these counts carry. A weekly reset sends zeros. */
  private checkPoints(points: SectPoints): void {
    const changed = POINTS.filter((key) => points[key] !== undefined);
    if (!changed.length) return;
    pointMgr.notify_ext(changed.map((key) => gxls.getter.getPointType(key, EPointCycleType.WEEKLY)));
    redPointMgr.refresh(SectDot.BUILDING);
  }

  notify(_route: string, push: SectPush | undefined): void {
    if (!push) return;
    const before = this.id;
    const dots: RedPointName[] = [];
    let hasNewMembers = false;
    const { applied } = this._selfDetail;
    if (push.selfDetail) {
      hasNewMembers = push.selfDetail.zhiWeiId !== undefined;
      dots.push(...this.mergeSelf(push.selfDetail));
    }
    if (push.jmDetail) {
      const { id, memberNum, buildValue, mengZhu } = push.jmDetail;
      mixins(push.jmDetail, this._ZongMen);
      if (id === 0) this.onRemoved(push.jmDetail);
      hasNewMembers ||= !!memberNum || buildValue !== undefined || !!mengZhu;
    }
    if (push.sqList?.length) {
      this.addApplications(push.sqList);
      dots.push(SectDot.APPLICATIONS);
    }
    if (push.answered) {
      this._sqList = this._sqList.filter(({ userInfo }) => !push.answered!.includes(userInfo?.uid ?? ''));
      dots.push(SectDot.APPLICATIONS);
    }
    if (push.jmPoint) {
      mixins(push.jmPoint, this._jmPoint);
      this.checkPoints(push.jmPoint);
    }
    if (push.war) dots.push(...this.mergeWar(push.war));
    if (push.bargain?.uid) {
      this.mergeBargain(push.bargain);
      dots.push(SectDot.BARGAIN);
    }
    if (this.id !== before) {
      this.welcome(applied);
      redPointMgr.refreshIterChild(DOT);
      // The new sect's log and talk.
      if (this.id && gmgr.get(EMgr.CHAT).hasHistory) gmgr.get(EMgr.CHAT).initChatData();
    } else redPointMgr.refresh(dots);
    this.emit(ZongMenEvent.UPDATE_DETAIL);
    if (hasNewMembers && this.id) this.emit(ZongMenEvent.MEMBER_CHANGE);
  }

  /** Whoever has applied may be anywhere when the sect accepts him. */
  private welcome(applied = this._selfDetail.applied): void {
    if (applied?.includes(this.id)) gui.tidTip('ZM_JOIN_6', escapeRichText(this.name));
  }

  /** `hasLeft` says that it was the player's own wish. */
  private onRemoved(detail: SectDetail, hasLeft = false): void {
    this.clearZMData();
    if (!hasLeft) gui.tidTip('LYZMMAIN_10');
    this.emit(ZongMenEvent.JM_LOCAL_LEAVE, detail);
  }

  private mergeSelf(change: SectPush['selfDetail'] & {}): RedPointName[] {
    const { jiSiNum, daoChang, assist, magic, hongBao, zhiWeiId } = change;
    const held = this._selfDetail;
    const dots: RedPointName[] = [];
    if (jiSiNum !== undefined && jiSiNum !== held.jiSiNum) dots.push(SectDot.SACRIFICE);
    if (zhiWeiId !== undefined) dots.push(SectDot.APPLICATIONS);
    if (daoChang) dots.push(SectDot.BOSS);
    if (assist?.free !== undefined) dots.push(SectDot.OTHERS_ASSIST);
    if (assist?.tasks || held.assist?.isReceivedBox !== undefined) dots.push(SectDot.OWN_ASSIST);
    mixins(change, held);
    if (assist?.tasks) this.emit(ZongMenEvent.SELF_ASSIST_CHANGE);
    if (magic) {
      gmgr.get(EMgr.CARD).updateCardAttr(CardAttr_Dirty.MAGIC_DIRTY);
      dots.push(SectDot.MAGIC);
    }
    // Whoever joins a sect gets the first counts by a push.
    if (hongBao && !jmHongBao.data && !hongBao.list) jmHongBao.setData(hongBao);
    else if (hongBao) jmHongBao.notify(hongBao);
    return dots;
  }

  /** An application may come twice: by a push and in the list. */
  private addApplications(list: readonly SectApplication[]): void {
    const uids = list.map(({ userInfo }) => userInfo?.uid);
    this._sqList = [...this._sqList.filter(({ userInfo }) => !uids.includes(userInfo?.uid)), ...list];
  }

  private mergeWar(war: SectPush['war'] & {}): RedPointName[] {
    const manager = gmgr.get(EMgr.ZM_WAR);
    const dots: RedPointName[] = [];
    const isOnMap = !!gui.getLayer(WAR_MAP);
    manager?.notify(war);
    if (war.isSettle !== undefined) {
      this._war.isSettle = war.isSettle;
      if (war.isSettle && this.hasInit) {
        assign(this._war, { warns: [], isDestroyWarn: false });
        dots.push(SectDot.WAR_WARNING);
        if (isOnMap) manager?.openSettel();
      }
    }
    if (war.isDestroyWarn !== undefined) {
      this._war.isDestroyWarn = war.isDestroyWarn;
      dots.push(SectDot.WAR_WARNING);
    }
    if (war.groupId !== undefined) this._war.groupId = war.groupId;
    if (isOnMap && war.round && !this.checkRound) {
      this.checkRound = true;
      // The map first shows what has fallen.
      const timer = Timer.by(1.5).then(() => {
        timer.stop();
        if (this.checkRound) this.checkWarRoundSettle(false);
      });
      timer.start();
    }
    return dots;
  }

  private mergeBargain(bargain: SectBargain): void {
    const held = this._jmBargains.find(({ uid }) => uid === bargain.uid);
    if (held) mixins(bargain, held);
    else this._jmBargains.push({ ...bargain });
  }

  /** Forgets the sect. The player's own record stays, with the magics. */
  clearZMData(): void {
    this._ZongMen = {};
    this._sqList = [];
    this._localData = {};
    this._war = {};
    this._jmBargains = [];
    this._jmBargainsRewards = [];
    jmHongBao.clear();
    gd.user.set(KEYS.ZM_MAIN, {});
    for (const channel of [EChatType.JM_SYS, EChatType.JM]) gmgr.get(EMgr.CHAT).setChatDataByType([], channel);
    redPointMgr.refresh(SectDot.APPLICATIONS);
  }

  // --- What the player has

  getData(): SectDetail {
    return this._ZongMen;
  }
  /** 0 without a sect. */
  get id(): number {
    return this._ZongMen.id ?? 0;
  }
  get name(): string {
    return this._ZongMen.name ?? '';
  }
  get icon(): number {
    return this._ZongMen.icon ?? 0;
  }
  /** 0 without a sect. */
  get selfZhiWeiId(): number {
    return this._selfDetail.zhiWeiId ?? 0;
  }
  get jiSiNum(): number {
    return this._selfDetail.jiSiNum ?? 0;
  }
  get leaveTs(): number {
    return this._selfDetail.leaveTs ?? 0;
  }
  /** Whether the player's application waits for the sect's answer. */
  hasApplied(id: number): boolean {
    return !!this._selfDetail.applied?.includes(id);
  }
  getSQList(): SectApplication[] {
    return this._sqList;
  }
  /** What a former sect has reached doesn't count. */
  getPointData(key: string): number {
    return (this.id && this._jmPoint[key as keyof SectPoints]) || 0;
  }
  get magic(): SectMagic | undefined {
    return this._selfDetail.magic;
  }
  getMagicInfo(id: EJmMagicId): SectMagicEntry | undefined {
    return this.magic?.[magicKeys[id]];
  }
  getDcBossInfo(): SectSelf['daoChang'] {
    return this._selfDetail.daoChang;
  }
  getAssistInfo(): SectAssist | undefined {
    return this._selfDetail.assist;
  }
  get bargains(): readonly SectBargain[] {
    return this._jmBargains;
  }
  get bargainsRewards(): readonly { id?: number; num?: number }[] {
    return this._jmBargainsRewards;
  }
  get jmHongBao(): typeof jmHongBao {
    return jmHongBao;
  }
  get warGroupId(): number {
    return this._war.groupId ?? 0;
  }
  get isSettle(): boolean {
    return !!this._war.isSettle;
  }
  get isWarDestroyWarning(): boolean {
    return !!this._war.isDestroyWarn;
  }

  /** Notes about the sect that the player's device keeps. */
  get localData(): Readonly<Record<string, unknown>> {
    return this._localData;
  }
  setLocalData(entries: readonly { key: string; val: unknown }[]): void;
  setLocalData(key: string, val: unknown): void;
  setLocalData(...[first, val]: [string, unknown] | [readonly { key: string; val: unknown }[], unknown?]): void {
    const entries = typeof first === 'string' ? [{ key: first, val }] : first;
    for (const entry of entries) this._localData[entry.key] = entry.val;
    gd.user.set(KEYS.ZM_MAIN, this._localData);
  }
  initLocalData(): void {
    this._localData = gd.user.get(KEYS.ZM_MAIN, this._localData) ?? {};
  }

  // --- Red dots

  canSacrifice(): boolean {
    return !!this.id && !this.jiSiNum && isItemsEnough(gxls.getter.getJmConfig().jiSiSpend);
  }

  hasApplications(): boolean {
    return !!this.id && !!this._sqList.length && isZMHasPermission(this.selfZhiWeiId, 'sq');
  }

  refreshMagicRedPoint(): boolean {
    if (!this.id) return false;
    const seen = [...gd.user.get<string[]>(KEYS.ZM_MAGIC, []), ...getDayLocalData<string[]>(KEYS.ZM_MAGIC_DAY, [])];
    return Object.entries(this.magic ?? {}).some(([key, entry]) => !seen.includes(key) && this.canRaise(entry));
  }

  /** Whether a magic has a next step that the player can pay. */
  canRaise(entry: SectMagicEntry): boolean {
    const costs = stepCosts(entry);
    return costs.length > 0 && isItemsEnough(costs);
  }

  refreshDCRedPoint(): boolean {
    return gd.user.get<number>(KEYS.ZM_DC, 0) !== 1 && this.checkDCRedHasNum();
  }

  /** Whether tries at the boss are left. */
  checkDCRedHasNum(): boolean {
    const { buy = 0, use = 0 } = this.getDcBossInfo() ?? {};
    return !!this.id && (gxls.getter.getJmConfig().dcFree ?? 0) + buy - use > 0;
  }

  /** Whether the daily chest or a fulfilled request waits. */
  refreshSelfAssist(): boolean {
    if (!this.id) return false;
    const { isReceivedBox, tasks = [] } = this.getAssistInfo() ?? {};
    const goal = gxls.getter.getJmConfig().assistRewardNum;
    const point = gxls.getter.getPointType(EPointKey.JM_ASSIST_NUM, EPointCycleType.DAILY);
    const isChestReady = !isReceivedBox && !!goal && pointMgr.progress(point, goal)[0] >= goal;
    return isChestReady || tasks.some(({ status }) => status === EReceiveStatus.FINISHED);
  }

  refreshOtherAssist(): boolean {
    const given = this.getAssistInfo()?.free ?? 0;
    return !!this.id && !gd.user.get(KEYS.ZM_ASSIST, false) && (gxls.getter.getJmConfig().assistFree ?? 0) > given;
  }

  refreshRedPointByBargainirg(): boolean {
    return !!this.id && !getDayLocalData(KEYS.ZONGMENBARGAIN, false);
  }

  /** Whether a building task or a chest above them can be claimed. */
  hasGetBuildRewards(): boolean {
    if (!this.id) return false;
    const tasks = gmgr.get(EMgr.REN_WU);
    if (tasks.getRWItemsNum(ETaskType.JZ) > 0) return true;
    const points = pointMgr.get(gxls.getter.getPointType(EPointKey.JM_ACTIVITY_PUBLIC, EPointCycleType.WEEKLY));
    const claimed = tasks.getRankIds(ETaskType.JZ);
    return chestRowsOf(ETaskType.JZ).some(({ id, activity = 0 }) => activity <= points && !claimed.includes(id));
  }

  // --- Requests

  magicLevelUp(id: EJmMagicId, num = 1) {
    return gnet.request(ZongMenProto.LV_UP_MAGIC, { id, num });
  }
  magicReset(id: EJmMagicId) {
    return gnet.request(ZongMenProto.RESET_MAGIC, { id });
  }
  getDcInfo() {
    return gnet.query(ZongMenProto.GET_DC_INFO, {});
  }
  buyDcTimes(num = 1) {
    return gnet.request(ZongMenProto.BUY_DC_TIMES, { num });
  }
  dcSaoDang(id: number) {
    return gnet.request(ZongMenProto.SAO_DANG_DC, { id });
  }
  buyDcInspireTimes(num = 1) {
    return gnet.request(ZongMenProto.BUY_INSPIRE_TIMES, { num });
  }
  dcGatherMembers() {
    return gnet.request(ZongMenProto.GATHER_MEMBERS, {});
  }
  getDcRanking(id: number, start: number, stop: number, isLast = false) {
    return gnet.query(ZongMenProto.GET_DC_RANKING, { id, start, stop, isLast });
  }
  getJmInfoByJmID(id: number) {
    return gnet.request(ZongMenProto.GET_JMINFO_BY_JMID, { id });
  }
  getAssistList() {
    return gnet.request(ZongMenProto.GET_ASSIST_LIST, {});
  }
  getAssistLogs() {
    return gnet.request(ZongMenProto.GET_ASSIST_LOGS, {});
  }
  getAssistReward(id: number) {
    return gnet.request(ZongMenProto.GET_ASSIST_REWARD, { id });
  }
  getAssistBoxReward() {
    return gnet.request(ZongMenProto.GET_ASSIST_BOX_REWARD, {});
  }
  assist(ts: number, isBuy = false) {
    return gnet.request(ZongMenProto.ASSIS, { ts, isBuy });
  }
  publishAssistTask(id: number, isNotify = false) {
    return gnet.request(ZongMenProto.PUBLISH_ASSIST_TASK, { id, isNotify });
  }
  getBargainList() {
    this._jmBargains = [];
    return gnet.request(ZongMenProto.GET_BATGAINLIST, {});
  }
  sendBargain() {
    return gnet.request(ZongMenProto.BARGAIN, {});
  }
  buyBargain() {
    return gnet.request(ZongMenProto.BUYBARGAIN, {});
  }

  // --- The sect war

  /** Shows the result of the war's last round once. With `settles`, the war's own result follows it. */
  checkWarRoundSettle(settles: boolean): boolean {
    this.checkRound = false;
    const war = gmgr.get(EMgr.ZM_WAR);
    const round = war?.round ?? 0;
    if (round <= 2 || gd.user.get(WAR_ROUND, 0) === round || !gui.getLayer(WAR_MAP)) return false;
    gui.openLayer('lyZMWarRoundSettle', () => settles && war?.openSettel());
    return true;
  }

  closeZMWarMap(): void {
    if (!gmgr.get(EMgr.FIGHT).fighting && gui.getLayer(WAR_MAP)) gmgr.get(EMgr.ZM_WAR)?.openSettel();
  }
}

export const zongMenMgr = new ZongMenManager();

joinGrowth('magic', () => zongMenMgr.magic);
bonusReaders.jm = () => (zongMenMgr.id ? { lv: zongMenMgr.getData().lv } : undefined);
addBattleMode(EFightType.WAR, warMode);
addBattleMode(EFightType.JM_DC, { cardOpts: () => inspiredCards(zongMenMgr.getDcBossInfo() ?? {}, gd.sysTs) });
addPointSources(Object.fromEntries(POINTS.map((key) => [key, () => zongMenMgr.getPointData(key)])));
addRedPointRules({
  [SectDot.SACRIFICE]: () => zongMenMgr.canSacrifice(),
  [SectDot.APPLICATIONS]: () => zongMenMgr.hasApplications(),
  [SectDot.BOSS]: () => zongMenMgr.refreshDCRedPoint(),
  [SectDot.MAGIC]: () => zongMenMgr.refreshMagicRedPoint(),
  [SectDot.OWN_ASSIST]: () => zongMenMgr.refreshSelfAssist(),
  [SectDot.OTHERS_ASSIST]: () => zongMenMgr.refreshOtherAssist(),
  [SectDot.BARGAIN]: () => zongMenMgr.refreshRedPointByBargainirg(),
  [SectDot.BUILDING]: () => zongMenMgr.hasGetBuildRewards(),
  [SectDot.WAR_WARNING]: () => zongMenMgr.isWarDestroyWarning,
});
