import {
  EMgr,
  EXlsName,
  gd,
  getNumById,
  gmgr,
  gnet,
  gui,
  gxls,
  IManager,
  type RewardItem,
  showRewardsByLY,
  today,
} from '@/game';
import { addBattleMode } from '@/battle/flow/battleModes';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { formationMgr } from '@/cards/formation/formationMgr';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { CardOptions } from '@/cards/formulas/cardAccessor';
import { bagKeyOf, EBagType } from '@/core/constants/bagTypes';
import { EKuaFuFunId } from '@/core/constants/gameCodes';
import { ERechargeType } from '@/core/constants/recharge';
import { ERoute } from '@/core/constants/serverRoutes';
import { assign, mixins } from '@/core/data/objects';
import type { Success } from '@/core/events/reply';
import { getTimeInterval } from '@/core/time/timeSpans';
import { addDays, DAY_MS, getDayStartTime, HOUR_MS } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import { BagEvent, type BagChange } from '@/items/bag/bagData';
import { userMgr } from '@/player/userMgr';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/popUp';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { rcTips } from '@/ui/frame/helpers/rcTips';
import { healthShare, spiritBonus } from './explore/exploreRules';
import { ShenYuanEvent, ShenYuanProto } from './shenYuanProto';
import { type AbyssTimes, floorOf, LINK, phaseAt } from './shenYuanRules';
import {
  EShenYuanOpenState,
  ESymyEventType,
  type SymyApplication,
  type SymyAssist,
  type SymyEvent,
  type SymyPush,
  type SymyRecord,
  type SymyTeam,
} from './shenYuanTypes';

declare module '@/core/registry' {
  interface Managers {
    shenYuan: ShenYuanManager;
  }
}

const DOT = 'lyLLMain_lyYYZCMain_lyShenYuanMain';
export const AbyssDot = {
  ALL: DOT,
  APPLY: `${DOT}_apply`,
  BOX: `${DOT}_box`,
  GIFT: `${DOT}_gift`,
  STATE: `${DOT}_state`,
  EXPLORE: `${DOT}_state_explore`,
  LOG: `${DOT}_state_log`,
} as const;

/** Keys of the player's storage. */
export const AbyssKey = {
  /** The player doesn't want to be reminded that the next floor is open. */
  ALERT: 'LYSHENYUANALERT',
  /** A chest or a key has arrived since the chest screen was last open. */
  NEW_BOX: 'shenYuanBox',
  NEW_KEY: 'shenYuanBoxKey',
  /** The date on which the player has ticked "not today" on the announcement. */
  ANNOUNCED: 'shenYuanOnLine',
} as const;

const LAYERS = [
  'lyShenYuanAlert',
  'lyShenYuanAllTeams',
  'lyShenYuanApply',
  'lyShenYuanBox',
  'lyShenYuanDetail',
  'lyShenYuanExplore',
  'lyShenYuanGift',
  'lyShenYuanLog',
  'lyShenYuanHelpBook',
  'lyShenYuanMain',
  'lyShenYuanMainTeamDetail',
  'lyShenYuanMap',
  'lyShenYuanMoLing',
  'lyShenYuanNextFloor',
  'lyShenYuanOnLine',
  'lyShenYuanRank',
  'lyShenYuanRankTeam',
  'lyShenYuanReplace',
  'lyShenYuanShop',
  'lyShenYuanTeamSearch',
  'lyShenYuanTeamSetting',
] as readonly string[];

/** The routes whose replies change nothing here. */
const RELAYED = [
  'KICKMEMBERS',
  'GETTEAMLIST',
  'SEARCH',
  'APPLY',
  'REVOKE',
  'BUY_LIBAO',
  'EXPLORE_EVENT',
  'SKIP_EVENT',
  'GETMEMBERFLOOR',
  'USESTAMINAITEM',
  'GET_WIN_NUM',
  'REFRESH_STAMINA',
] as const;

const NO_TIMES: AbyssTimes = { startTs: 0, endTs: 0, startTeamTs: 0, endTeamTs: 0, startExploreTs: 0, endExploreTs: 0 };

/** Keeps the player's state in the abyss, the team and its requests for help, and sends the requests of all its screens. */
export class ShenYuanManager extends IManager {
  private _data: SymyRecord = {};
  private _team: SymyTeam | undefined;
  private _sqList: SymyApplication[] = [];
  private _assistEvents: SymyAssist[] = [];
  private _openTs = NO_TIMES;
  private _keyNum = 0;
  private _timer: Timer | undefined;
  private _staminaTimer: Timer | undefined;
  /** Whether the announcement has been considered since the login. */
  private _isAnnounced = false;
  /** The floor to which a push has moved the player; 0 once it has been shown. */
  newFloor = 0;

  constructor() {
    super(EMgr.SHEN_YUAN);
    this.on(TimeTriggerEvent.H_24, () => this.updateTimes());
    this.on(BagEvent.BAG_CHANGE, this.onBagChange);
    this.on(PointEvent.DATA, this.announce);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(AbyssDot.GIFT));
    this.followTeam();
    this.followEvents();
  }

  // --- What the server sends

  setData(symy: SymyRecord | undefined, isNew: boolean): void {
    if (isNew) {
      this._team = undefined;
      this._sqList = [];
      this._assistEvents = [];
      this._isAnnounced = false;
    }
    this._data = symy ?? {};
    this.updateTimes();
    this.awaitStamina();
    this.askForTeam();
    userMgr.resetKuaFuGroup(EKuaFuFunId.SYMY);
    this.updateHaveBoxKeyNum();
    this.newFloor = 0;
    gd.user.set(AbyssKey.ALERT, false);
    if (pointMgr.inited) this.announce();
    // After a lost connection, the screens are still open.
    if (!isNew) this.emit(ShenYuanEvent.CHANGE);
  }

  /** Takes a push of the abyss, or the abyss's part of a push or refresh of the trial record. */
  notify(route: string, data: SymyPush | null | undefined, isRefresh = false): void {
    if (!data) return;
    const { symy } = data;
    if (isRefresh) {
      assign(this._data, symy);
      this.emit(ShenYuanEvent.CHANGE);
      // A new season begins without teams.
      this.askForTeam();
    } else {
      if (symy) this.merge(symy, route === ERoute.NOTIFY_SYMY);
      this.emit(ShenYuanEvent.CHANGE_INFO);
    }
    if (symy) this.followRecord(symy);
    this.followNews(data);
  }

  private merge({ event, ...rest }: SymyRecord, isOwnRoute: boolean): void {
    if (event) {
      const isOver = event.id === 0;
      // An enemy belongs to its event, so that a new one doesn't inherit its wounds.
      const isSame = event.id === undefined || event.id === this._data.event?.id;
      if (isSame && !isOver) mixins(event, (this._data.event ??= {}));
      else this._data.event = isOver ? {} : event;
      if (isOver && isOwnRoute) {
        if (rest.curFloor) {
          this.newFloor = this._data.curFloor = rest.curFloor;
          this.clearAssistEvents();
          this.getAssistList();
        }
        this.emit(ShenYuanEvent.ISATTACK);
      }
    }
    const { silverBox = 0, goldBox = 0 } = this._data;
    if ((rest.silverBox ?? 0) > silverBox || (rest.goldBox ?? 0) > goldBox) gd.user.set(AbyssKey.NEW_BOX, true);
    mixins(rest, this._data);
  }

  private followRecord(symy: SymyRecord): void {
    if ('silverBox' in symy || 'goldBox' in symy) redPointMgr.refresh(AbyssDot.BOX);
    if (symy.stamina !== undefined || symy.staminaRefreshTs) {
      this.awaitStamina();
      redPointMgr.refreshIterChild(AbyssDot.STATE);
    }
    if (symy.liBao) redPointMgr.refresh(AbyssDot.GIFT);
    if (symy.attrBag) this.emit(ShenYuanEvent.MO_LING_CHANGE);
    if (symy.startTs || symy.endTs) this.updateTimes();
  }

  private followNews(data: SymyPush): void {
    if (data.sq || data.revoke) {
      this.getSqList();
      redPointMgr.refresh(AbyssDot.APPLY);
    }
    if (data.join) {
      this.getTeamInfo();
      gui.tidTip('ABYSS_JOINED');
      this.emit(ShenYuanEvent.JOIN, { id: data.join });
    }
    if (data.dismiss) {
      this.getTeamInfo();
      this.emit(ShenYuanEvent.DISMISS, data);
    }
    if (data.assist) {
      this.noteAssist(data.assist);
      redPointMgr.refresh(AbyssDot.EXPLORE);
    }
  }

  // --- The season

  getSYMYData(): SymyRecord {
    return this._data;
  }

  get openTs(): AbyssTimes {
    return this._openTs;
  }

  /** The season's times, with the hours of exploration that are running at `now` or come next. */
  getSYMYOpenTs(now = gd.sysTs): AbyssTimes {
    const { startTs = 0, endTs = 0 } = this._data;
    const { symyBeginTime, symyTeamTime = 0, symyExploreTime } = gxls.getter.getYyzcBaseConfig();
    if (!startTs || !symyBeginTime || !symyExploreTime) return NO_TIMES;
    const [hour, minute] = symyBeginTime[1];
    const startTeamTs = new Date(startTs).setHours(hour, minute, 0, 0);
    const atSeconds = now - (now % 1000);
    const today = getTimeInterval(symyExploreTime, atSeconds);
    const hours = now < today.endTs ? today : getTimeInterval(symyExploreTime, addDays(atSeconds, 1));
    return {
      startTs,
      endTs,
      startTeamTs,
      endTeamTs: startTeamTs + symyTeamTime * HOUR_MS,
      startExploreTs: hours.startTs,
      endExploreTs: hours.endTs,
    };
  }

  getCurState(): EShenYuanOpenState {
    return phaseAt(this._openTs, gd.sysTs);
  }

  /** Computes the times anew now and at each of their boundaries, so that no screen counts down to a time gone by. */
  private updateTimes(): void {
    this._openTs = this.getSYMYOpenTs();
    this._timer?.stop();
    const next = Math.min(...Object.values(this._openTs).filter((ts) => ts > gd.sysTs));
    this._timer = Number.isFinite(next)
      ? Timer.to(next)
          .then(() => this.updateTimes())
          .start()
      : undefined;
    redPointMgr.refreshIterChild(DOT);
    this.emit(ShenYuanEvent.CHANGE_TIME);
  }

  /** Whether the player can open the abyss; its main screen tells what can be done there now. */
  checkCanEnterShenYuan(showTip = false): boolean {
    if (!uiLink.check(LINK, showTip)) return false;
    if (!this.isInGroup && showTip) gui.tidTip('sameless_161');
    return this.isInGroup;
  }

  /** Whether the player's server takes part. */
  get isInGroup(): boolean {
    const servId = gmgr.get(EMgr.ACCOUNT).servId;
    return userMgr.getKuaFuGroup(EKuaFuFunId.SYMY)?.includes(servId) ?? false;
  }

  /** Queues the announcement of a new season on its first day, at most once a login. */
  private announce(): void {
    const { startTs } = this._openTs;
    if (this._isAnnounced || !startTs || !sequenceLayerMgr.loginCheckValid()) return;
    this._isAnnounced = true;
    const isFirstDay = this.getCurState() !== EShenYuanOpenState.END && gd.sysTs < getDayStartTime(startTs) + DAY_MS;
    const isWanted = gd.user.get(AbyssKey.ANNOUNCED, '') !== today();
    if (!isFirstDay || !isWanted || !uiLink.check(LINK)) return;
    sequenceLayerMgr.add({
      layerName: 'lyShenYuanOnLine',
      popType: SequenceLayerType.Login,
      priority: SequenceLayerPriority.LOGIN_SHEN_YUAN_ONLINE,
    });
  }

  closeAllLy(): void {
    for (const name of LAYERS) gui.closeLayer(name);
  }

  // --- The team

  /** Without an `id`, the player has no team. */
  get teamSelf(): SymyTeam {
    return this._team ?? {};
  }

  get sqList(): readonly SymyApplication[] {
    return this._sqList;
  }

  private followTeam(): void {
    this.onSuccess(ShenYuanProto.GETTEAMINFO, (reply) => {
      if (!reply.body.id) this._team = reply.data.team;
      redPointMgr.refresh(AbyssDot.APPLY);
      redPointMgr.refreshIterChild(AbyssDot.STATE);
      this.emit(ShenYuanEvent.GETTEAMINFO, reply);
    });
    this.onSuccess(ShenYuanProto.CREATETEAM, (reply) => {
      this._team = reply.data.team;
      this._data.createTeam = (this._data.createTeam ?? 0) + 1;
      redPointMgr.refreshIterChild(AbyssDot.STATE);
      this.emit(ShenYuanEvent.CREATETEAM, reply);
    });
    this.onSuccess(ShenYuanProto.HANDLESQ, (reply) => {
      this.getTeamInfo();
      this.getSqList();
      if (reply.data.rc) rcTips(reply.data.rc);
      this.emit(ShenYuanEvent.HANDLESQ, reply);
    });
    this.onSuccess(ShenYuanProto.GETSQLIST, (reply) => {
      this._sqList = reply.data.sqList ?? [];
      redPointMgr.refresh(AbyssDot.APPLY);
      this.emit(ShenYuanEvent.GETSQLIST, reply);
    });
    this.onSuccess(ShenYuanProto.LEAVE, (reply) => {
      this._team = undefined;
      this._sqList = [];
      redPointMgr.refreshIterChild(DOT);
      this.emit(ShenYuanEvent.LEAVE, reply);
    });
  }

  /** Asks for all that concerns the own team. Nobody has one before the abyss opens to him. */
  private askForTeam(): void {
    if (!uiLink.check(LINK)) return;
    this.getTeamInfo();
    this.getSqList();
    this.getAssistList();
  }

  /** Asks for the own team, or for another one. */
  getTeamInfo(id?: number) {
    return gnet.query(ShenYuanProto.GETTEAMINFO, id ? { id } : {});
  }
  getSqList() {
    return gnet.request(ShenYuanProto.GETSQLIST, {});
  }
  createTeam(name: string) {
    return gnet.request(ShenYuanProto.CREATETEAM, { name });
  }
  /** Accepts an applicant. Without arguments, it refuses all. */
  handleSq(accept = false, uid = '') {
    return gnet.request(ShenYuanProto.HANDLESQ, accept ? { uid } : {});
  }
  getAllTeams(page: number, pageSize: number) {
    return gnet.query(ShenYuanProto.GETTEAMLIST, { page, pageSize });
  }
  searchTeam(text: string) {
    return gnet.request(ShenYuanProto.SEARCH, { text });
  }
  /** Applies to a team or, if an application is pending, withdraws it. */
  applyTeam(id: number, pending: number) {
    return gnet.request(pending ? ShenYuanProto.REVOKE : ShenYuanProto.APPLY, { id });
  }
  leaveTeam() {
    return gnet.request(ShenYuanProto.LEAVE, {});
  }

  // --- Exploring

  /** The events for which the team-mates and the player have asked help, one for each finder. */
  get assistEvents(): readonly SymyAssist[] {
    return this._assistEvents;
  }

  clearAssistEvents(): void {
    this._assistEvents = [];
  }

  /** How often an event has been finished in this season. */
  getPointNum(event: number): number {
    return this._data.eventCounts?.[event] ?? 0;
  }

  private followEvents(): void {
    for (const name of RELAYED)
      this.onSuccess(ShenYuanProto[name], (reply) => this.emit(ShenYuanEvent[name], reply as never));
    this.onSuccess(ShenYuanProto.CHANGE_FLOOR, (reply) => {
      this.clearAssistEvents();
      this.emit(ShenYuanEvent.CHANGE_FLOOR, reply);
    });
    this.onSuccess(ShenYuanProto.DO_EVENT, (reply) => {
      this.queueResults(reply);
      this.emit(ShenYuanEvent.DO_EVENT, reply);
    });
    this.onSuccess(ShenYuanProto.SIGN_EVENT, (reply) => {
      const { event } = this._data;
      if (event?.id && event.id === reply.body.id) {
        event.isSign = true;
        this.noteAssist({ ...event, uid: userMgr.uid, name: userMgr.name });
      }
      this.emit(ShenYuanEvent.SIGN_EVENT, reply);
    });
    this.onSuccess(ShenYuanProto.GET_ASSIST_LIST, ({ data }) => {
      this._assistEvents = data.list ?? [];
      redPointMgr.refreshIterChild(AbyssDot.STATE);
      this.emit(ShenYuanEvent.GET_ASSIST_LIST, data);
    });
    this.onSuccess(ShenYuanProto.RECEIVED_ASSIST_REWARD, (reply) => {
      this._assistEvents = this._assistEvents.filter(({ uid, winName }) => !winName || uid !== userMgr.uid);
      redPointMgr.refresh(AbyssDot.LOG);
      showRewardsByLY(reply.data.reward);
      this.emit(ShenYuanEvent.RECEIVED_ASSIST_REWARD, reply);
    });
    this.onSuccess(ShenYuanProto.OPEN_BOX, (reply) => {
      showRewardsByLY(reply.data.reward);
      this.emit(ShenYuanEvent.OPEN_BOX, reply);
    });
    this.onSuccess(ShenYuanProto.REFRESHEVENT, ({ data }) => {
      if (data.event) this._data.event = data.event;
      if (data.hp && data.maxHp) assign(this._data, { hp: data.hp, maxHp: data.maxHp });
      this.emit(ShenYuanEvent.REFRESHEVENT, data);
    });
  }

  /** Shows what an event has paid, and then the offer that it has opened. */
  private queueResults({ data, body }: Success<typeof ShenYuanProto.DO_EVENT>): void {
    const reward = (data.reward ?? []) as RewardItem[];
    const shared = { popType: SequenceLayerType.Normal, isMultiplePop: true };
    const { AFTERUPLV, AFTERUPLV2 } = SequenceLayerPriority;
    if (reward.length)
      sequenceLayerMgr.add(
        { ...shared, layerName: 'lyShowReward', priority: AFTERUPLV, parm: { items: reward } },
        true,
      );
    if (gxls.getter.getByIdAndName(EXlsName.SYMY_EVENT, body.id ?? 0)?.eventType === ESymyEventType.LI_BAO)
      sequenceLayerMgr.add({ ...shared, layerName: 'lyShenYuanShop', priority: AFTERUPLV2 }, true);
  }

  private noteAssist({ uid, name, id, data, coldEndTs = 0, winName, reward }: SymyAssist): void {
    const assist = { uid, name, id, data, coldEndTs, winName, reward };
    const index = this._assistEvents.findIndex((each) => each.uid === uid);
    if (index < 0) this._assistEvents = [...this._assistEvents, assist];
    else this._assistEvents = this._assistEvents.with(index, assist);
    if (winName) redPointMgr.refresh(AbyssDot.LOG);
    this.emit(ShenYuanEvent.GET_ASSIST_LIST);
  }

  /** Fills in what the spirits add to the cards that fight in the abyss. */
  getFormationCardOpts(opts: CardOptions = {}): CardOptions {
    return assign(opts, spiritBonus(this._data.attrBag));
  }

  doEvent({ id }: Pick<SymyEvent, 'id'>) {
    return gnet.request(ShenYuanProto.DO_EVENT, { id });
  }
  skipEvent(_event?: Pick<SymyEvent, 'id'>) {
    return gnet.request(ShenYuanProto.SKIP_EVENT, {});
  }
  refreshEvent() {
    return gnet.request(ShenYuanProto.REFRESHEVENT, {});
  }
  openBox({ type }: { type: ESymyEventType }) {
    return gnet.request(ShenYuanProto.OPEN_BOX, { type });
  }
  getAssistList() {
    return gnet.request(ShenYuanProto.GET_ASSIST_LIST, {});
  }
  receiveAssistReward() {
    return gnet.request(ShenYuanProto.RECEIVED_ASSIST_REWARD, {});
  }

  // --- Chests

  private get boxKeys(): [key: number, num: number][] {
    return gxls.getter.getYyzcBaseConfig().symyBoxOpen ?? [];
  }

  updateHaveBoxKeyNum(): void {
    this._keyNum = this.boxKeys.reduce((sum, [key]) => sum + getNumById(key), 0);
  }

  private onBagChange({ keys, ids }: BagChange): void {
    if (!keys.includes(bagKeyOf(EBagType.PROP)) || !this.boxKeys.some(([key]) => ids.includes(key))) return;
    const before = this._keyNum;
    this.updateHaveBoxKeyNum();
    if (this._keyNum <= before) return;
    gd.user.set(AbyssKey.NEW_KEY, true);
    redPointMgr.refresh(AbyssDot.BOX);
  }

  /** Lit while a chest can be opened, or until new chests or keys have been looked at. */
  refreshBox(): boolean {
    if (this.getCurState() === EShenYuanOpenState.END) return false;
    const chests = [this._data.silverBox ?? 0, this._data.goldBox ?? 0];
    return (
      (gd.user.get(AbyssKey.NEW_BOX, false) && chests.some((num) => num > 0)) ||
      this.boxKeys.some(([key, need], kind) => chests[kind]! > 0 && getNumById(key) >= need) ||
      (gd.user.get(AbyssKey.NEW_KEY, false) && this.boxKeys.some(([key]) => getNumById(key) > 0))
    );
  }

  // --- Red dots

  hasApplications(): boolean {
    const isLeading = this.teamSelf.captain === userMgr.uid && this.getCurState() !== EShenYuanOpenState.END;
    return isLeading && this._sqList.length > 0;
  }

  private get exploreCost(): number {
    return gxls.getter.getByIdAndName(EXlsName.SYMY_MAP, floorOf(this._data))?.stamina ?? Infinity;
  }

  /** Asks for the stamina once it has grown enough for an exploration, which lights the dot. */
  private awaitStamina(): void {
    this._staminaTimer?.stop();
    const { stamina = 0, staminaRefreshTs = 0 } = this._data;
    const missing = this.exploreCost - stamina;
    if (missing <= 0 || !staminaRefreshTs || !Number.isFinite(missing)) return;
    const { symyStaminaTime = 0 } = gxls.getter.getYyzcBaseConfig();
    this._staminaTimer = Timer.to(staminaRefreshTs + 1000 * symyStaminaTime * (missing - 1))
      .then(() => void gnet.send(ShenYuanProto.REFRESH_STAMINA, {}))
      .start();
  }

  /** Lit while there is stamina for an exploration. */
  canExplore(): boolean {
    const { stamina = 0 } = this._data;
    return !!this.teamSelf.id && this.getCurState() === EShenYuanOpenState.START && stamina >= this.exploreCost;
  }

  hasFreePack(): boolean {
    if (!uiLink.check(LINK)) return false;
    return chongZhiMgr
      .getRechargeDataByType(ERechargeType.SYMY)
      .some(({ id, money, xianYu, limit = 1 }) => !money && !xianYu && chongZhiMgr.getCZItemNum(id) < limit);
  }

  /** The log can only be reached while the abyss is open. */
  hasWonAssist(): boolean {
    return (
      this.getCurState() === EShenYuanOpenState.START &&
      this._assistEvents.some(({ uid, winName }) => uid === userMgr.uid && !!winName)
    );
  }
}

export const shenyuanMgr = new ShenYuanManager();

addRedPointRules({
  [AbyssDot.APPLY]: () => shenyuanMgr.hasApplications(),
  [AbyssDot.BOX]: () => shenyuanMgr.refreshBox(),
  [AbyssDot.GIFT]: () => shenyuanMgr.hasFreePack(),
  [AbyssDot.EXPLORE]: () => shenyuanMgr.canExplore(),
  [AbyssDot.LOG]: () => shenyuanMgr.hasWonAssist(),
});

addBattleMode([EFightType.SYMY_EVENT, EFightType.SYMY_ASSIST], {
  cardOpts: () => shenyuanMgr.getFormationCardOpts(),
  successPanel: 'pfFightSymyResult',
  failurePanel: 'pfFightSymyResult',
});
addBattleMode(EFightType.SYMY_EVENT, {
  cardHpMpList() {
    const hpPer = healthShare(shenyuanMgr.getSYMYData());
    return hpPer < 1 ? formationMgr.get(EFormationType.DEFAULT).map(({ uniqueId }) => ({ uniqueId, hpPer })) : [];
  },
});
