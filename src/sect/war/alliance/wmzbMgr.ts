import { EMgr, gd, gnet, gui, IManager, type RewardItem, showRewardsByLY, today } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { mixinArrById } from '@/core/data/lists';
import { mixins } from '@/core/data/objects';
import { ERankingType } from '@/core/constants/rankings';
import { getDayStartTime } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import { UserEvent } from '@/player/userEvents';
import { EUserDataType } from '@/player/userRecord';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { PointEvent } from '@/shell/points/pointMgr';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { ZongMenEvent } from '../../sectEvents';
import { zongMenMgr } from '../../zongMenMgr';
import { type CityLevel, cityLevelOf } from './cityLevels';
import { sideDots } from './sideRedPoints';
import { endOf, type Phase, phasesFrom, settlementAt, startOf, stateAt } from './warPhases';
import { WmzbCityWar } from './wmzbCityWar';
import { WmzbDot } from './wmzbDots';
import { WmzbEvent, WmzbProto } from './wmzbProto';
import {
  type CityInfo,
  type EIsWindowStatus,
  EPhaseStatus,
  type EPrepareWarType,
  EWMZBState,
  type EWMZBRecordType,
  type EWMZBSkillType,
  type WmzbData,
  type WmzbPush,
} from './wmzbTypes';

declare module '@/core/registry' {
  interface Managers {
    wanMengZhengBa: WmzbManager;
  }
}

export const WAR_LINK = 1088;

export { WmzbDot };

/** What the player's device keeps: the day on which the announcement at login was dismissed. */
export const ENTRANCE_SEEN = 'wmzbEntrance';
/** What the server hasn't answered is asked for again after this time, not every second. */
export const ASK_AGAIN_MS = 5000;

/** The screens that close when the war is over. */
const LAYERS: readonly string[] = [
  'lyWMZBMain',
  'lyWMZBEntrance',
  'lyWMZBCityMap',
  'lyWMZBCityDetail',
  'lyWMZBCityPreWarMain',
  'lyWMZBFight',
  'lyWMZBFightRecord',
  'lyWMZBDamageRule',
  'lyWMZBTLZH',
  'lyWMZBTLZHSelect',
  'lyWMZBTLZHRule',
  'lyWMZBTLZHRewardPreview',
  'lyWMZBSchedule',
  'lyWMZBSelectGroup',
  'lyWMZBJoinInfo',
  'lyWMZBQuizMain',
  'lyWMZBQuizResult',
  'lyWMZBQuizReward',
  'lyWMZBGift',
  'lyWMZBJMAssist',
  'lyWMZBDonateDetail',
  'lyWMZBHelpDetail',
  'lyWMZBYuPuTiMain',
  'lyWMZBYPTRewardYuLan',
  'lyWMZBGuildRank',
  'lyWMZBRank',
  'lyWMZBRankReward',
  'lyWMZBSettlement',
];

const { NotOpen, Prepare, Fight3, Award } = EWMZBState;

/** Owns the alliance war's record, follows its phases by the server's clock, and sends the requests. */
export class WmzbManager extends IManager {
  readonly wmzbCityWar = new WmzbCityWar(() => this._wmzbData);
  private _wmzbData: WmzbData = {};
  private _startTs = 0;
  private _endTs = 0;
  private _stateTimeStamp: Phase[] = [];
  private _curState = NotOpen;
  /** The settlement that waits for the sects' ranking; 0 for none. */
  private _showSettleType = 0;
  /** Until then no settlement is asked for, because the latest request has failed. */
  private _settleRetryTs = 0;
  private _sequenceLayerAdded = { wmzbEntrance: false };
  private _timer: Timer | undefined;
  private _sectId = 0;

  constructor() {
    super(EMgr.WMZB);
    this.listenToReplies();
    this.on([ActivityEvent.GET_ACTIVITY, LinkTableEvent.TRIGGER], this.sendGetInfoRequest);
    const { GET_INFO, UPDATE_DETAIL, CREATE, LEAVE, JM_LOCAL_LEAVE } = ZongMenEvent;
    this.on([GET_INFO, UPDATE_DETAIL, CREATE, LEAVE, JM_LOCAL_LEAVE], this.checkSect);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(WmzbDot.GIFT));
    this.on(PointEvent.CHANGE, () => redPointMgr.refreshIterChild(WmzbDot.MAIN));
    this.on(UserEvent.USERINFO_CHANGE, (keys) => {
      if (keys.includes(EUserDataType.XIAN_YU)) redPointMgr.refresh(WmzbDot.GIFT);
    });
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (body.types?.[0] !== ERankingType.WMZB_JM) return;
      const { rank = 0, score = 0 } = data.data?.[0]?.myJmRankData ?? {};
      this.openSettlement(rank, score);
    });
  }

  private listenToReplies(): void {
    this.onSuccess(WmzbProto.GET_CURRENT_INFO, ({ data }) => this.takeInfo(data));
    this.onSuccess(WmzbProto.GUESS, () => {
      this.emit(WmzbEvent.GUESS);
      redPointMgr.refresh(WmzbDot.QUIZ);
    });
    this.onSuccess(WmzbProto.GUESS_JM_LIST, ({ data }) => this.emit(WmzbEvent.GUESS_JM_LIST, data));
    this.onSuccess(WmzbProto.JM_LIST_KF, ({ data }) => this.emit(WmzbEvent.JM_LIST_KF, data));
    this.onSuccess(WmzbProto.PRE_PARE_WAR, (reply) => {
      showReward(reply.data.reward);
      this.emit(WmzbEvent.PRE_PARE_WAR, reply);
    });
    this.onSuccess(WmzbProto.OPEN_FLOWER, (reply) => this.emit(WmzbEvent.OPEN_FLOWER, reply));
    this.onSuccess(WmzbProto.TO_NEXT, () => this.emit(WmzbEvent.TO_NEXT));
    this.onSuccess(WmzbProto.FIGHT_JM_CITY, ({ data }) => this.emit(WmzbEvent.FIGHT_JM_CITY, data));
    this.onSuccess(WmzbProto.FIGHT_BOSS, ({ data }) => this.emit(WmzbEvent.FIGHT_BOSS, data));
    this.onSuccess(WmzbProto.CHECK_JM_AND_PERSON, ({ data }) => this.emit(WmzbEvent.CHECK_JM_AND_PERSON, data));
    this.onSuccess(WmzbProto.REFRESH_STAMINA, () => this.emit(WmzbEvent.REFRESH_STAMINA));
    this.onSuccess(WmzbProto.RECEIVE_TASK, ({ data }) => {
      showReward(data.reward);
      this.emit(WmzbEvent.RECEIVE_TASK);
    });
    this.onSuccess(WmzbProto.GROUP_DETAILS, ({ data }) => this.emit(WmzbEvent.GROUP_DETAILS, data));
    this.onSuccess(WmzbProto.GUESS_REWARD_RECEIVE, ({ data }) => {
      showReward(data.reward);
      redPointMgr.refresh(WmzbDot.QUIZ_REWARD);
      this.emit(WmzbEvent.GUESS_REWARD_RECEIVE);
    });
    this.onSuccess(WmzbProto.FIGHT_AND_GUARD, ({ body, data }) =>
      this.emit(WmzbEvent.FIGHT_AND_GUARD, { req: body, rsp: data }),
    );
    this.onSuccess(WmzbProto.ONLINE_DATA, ({ data: { onLineData } }) => {
      const own = this.wmzbCityWar.myCityInfo;
      if (own && onLineData) mixins(onLineData, own);
    });
  }

  // --- The record

  open(isLogin: boolean): void {
    if (!isLogin) return;
    this._wmzbData = {};
    this._startTs = this._endTs = this._showSettleType = this._settleRetryTs = 0;
    this._stateTimeStamp = [];
    this._curState = NotOpen;
    this._sequenceLayerAdded.wmzbEntrance = false;
    this._timer?.stop();
  }

  /** A member of another sect fights for another city, or for none. During the login the record is yet to come. */
  private checkSect(): void {
    const hasChanged = zongMenMgr.id !== this._sectId;
    this._sectId = zongMenMgr.id;
    if (hasChanged && this._startTs) this.sendGetInfoRequest();
  }

  private takeInfo(data: WmzbData): void {
    this._wmzbData = data;
    this.takeTimes(data);
    this._checkForSequenceLayer();
    this._initTimer();
    this.emit(WmzbEvent.GET_CURRENT_INFO);
  }

  /** A push may carry only one of the two times. */
  private takeTimes({ startTs = this._startTs, endTs = this._endTs }: WmzbPush): void {
    if (startTs === this._startTs && endTs === this._endTs) return;
    this._startTs = startTs;
    this._endTs = endTs;
    this._updateTimeStamp();
  }

  private _updateTimeStamp(): void {
    this._stateTimeStamp = [];
    this.emit(WmzbEvent.TIME_CHNGE);
  }

  notify(_route: string, { infos }: { infos?: WmzbPush }): void {
    if (!infos) return;
    const { jmCityList, receiveList, specialFight, phaseStatus, ...rest } = infos;
    if (jmCityList) {
      merge(jmCityList, (this._wmzbData.jmCityList ??= []));
      this.emit(WmzbEvent.CITY_INFO_CHANGE, jmCityList);
    }
    if (receiveList) merge(receiveList, (this._wmzbData.receiveList ??= []));
    mixins(rest, this._wmzbData);
    if (specialFight) this.emit(WmzbEvent.NOTIFY_FIGHT, specialFight);
    if (phaseStatus) this.takePhaseStatus(phaseStatus);
    this.takeTimes(infos);
    this.refreshPoint(infos);
    this.emit(WmzbEvent.REFRESH_INFO);
  }

  private takePhaseStatus(status: EPhaseStatus): void {
    this._wmzbData.phaseStatus = status;
    if (status !== EPhaseStatus.ADD_JF_OVER) return this.sendGetInfoRequest();
    const settlement = settlementAt(this.getStateTimeStamp(), this._curState, gd.sysTs);
    if (settlement) this.showSettleLayer(settlement);
    this.emit(WmzbEvent.FIGHT_ROUND_END);
  }

  private refreshPoint({ point, receiveTaskIds, lowerNum, higherNum, layer }: WmzbPush): void {
    if (point || receiveTaskIds) redPointMgr.refresh(WmzbDot.ASSIST);
    if (lowerNum || higherNum) redPointMgr.refresh(WmzbDot.DONATIONS);
    if (layer) redPointMgr.refresh(WmzbDot.TOWER);
  }

  get data(): WmzbData {
    return this._wmzbData;
  }
  getJoinServerIds(): number[] {
    return this._wmzbData.gids ?? [];
  }
  /** 0 while the player's sect takes no part. */
  getMyCityId(): number {
    return this._wmzbData.myCityId ?? 0;
  }
  getSelfCityInfo(): CityInfo | null {
    return this.wmzbCityWar.myCityInfo;
  }
  getJmCityInfoList(): CityInfo[] | undefined {
    return this._wmzbData.jmCityList;
  }
  getGuildMasterClothes(cityId: number, uid: string): { clothes?: number; gender?: number } | undefined {
    const member = this.wmzbCityWar.getCityInfoByCityID(cityId)?.list?.find((each) => each.uid === uid);
    return member && { clothes: member.clothes, gender: member.gender };
  }
  getWMZBChengChiInfoById(level: number): CityLevel | undefined {
    return cityLevelOf(level);
  }

  // --- The phases

  getStartTs(): number {
    return this._startTs;
  }
  getEndTs(): number {
    return this._endTs;
  }

  /** Whether the player can take part now. With `showTip` the player is told why not. */
  isOpen(showTip = false): boolean {
    if (!uiLink.checkLink(WAR_LINK, showTip)) return false;
    if (gd.sysTs >= this._startTs && gd.sysTs < this._endTs) return true;
    if (showTip) gui.tidTip('LYWMZB_80');
    return false;
  }

  getStateTimeStamp(): Phase[] {
    if (!this._stateTimeStamp.length) this._stateTimeStamp = phasesFrom(this._startTs);
    return this._stateTimeStamp;
  }
  getEndStampByState(state: EWMZBState): number {
    return endOf(this.getStateTimeStamp(), state, gd.sysTs);
  }
  /** The whole seconds until a phase ends. */
  secondsLeft(state: EWMZBState): number {
    return Math.max(0, Math.floor((this.getEndStampByState(state) - gd.sysTs) / 1000));
  }
  getStartStampByState(state: EWMZBState): number {
    return startOf(this.getStateTimeStamp(), state, gd.sysTs, this._startTs);
  }
  getCurrentState(): EWMZBState {
    return stateAt(this.getStateTimeStamp(), { startTs: this._startTs, endTs: this._endTs }, gd.sysTs);
  }

  private _initTimer(): void {
    const isRunning = gd.sysTs >= this._startTs && gd.sysTs < this._endTs;
    if (!isRunning) return this._timer?.stop();
    this._timer ??= Timer.sec().then(() => this.followPhases());
    if (!this._timer.active) this._timer.start();
  }

  private followPhases(): void {
    const before = this._curState;
    this._curState = this.getCurrentState();
    if (this._curState === before) return;
    if (this._curState === Prepare || this._curState === Fight3) redPointMgr.refresh(WmzbDot.QUIZ);
    if (this._curState === Award) redPointMgr.refresh(WmzbDot.QUIZ_REWARD);
    redPointMgr.refresh([WmzbDot.DONATIONS, WmzbDot.ASSIST, WmzbDot.GIFT]);
    if (this._curState !== NotOpen) return;
    this.closeAllLayer();
    gui.tidTip('LYWMZB_80');
    this._timer?.stop();
    // The next war may have begun at the same moment.
    this.sendGetInfoRequest();
  }

  closeAllLayer(): void {
    for (const name of LAYERS) if (gui.checkLayer(name)) gui.closeLayer(name);
  }

  // --- Pop-ups

  /** Announces the war at each login of its first day, until the player has dismissed that. */
  private _checkForSequenceLayer(): void {
    const isFirstDay = getDayStartTime(gd.sysTs) === getDayStartTime(this._startTs);
    if (this._sequenceLayerAdded.wmzbEntrance || !isFirstDay || !this.isOpen()) return;
    if (gd.user.get(ENTRANCE_SEEN, '') === today()) return;
    this._sequenceLayerAdded.wmzbEntrance = true;
    sequenceLayerMgr.add({
      layerName: 'lyWMZBEntrance',
      popType: SequenceLayerType.Login,
      priority: SequenceLayerPriority.LOGIN_WMZB_ENTRANCE,
    });
  }

  /** Shows a settlement once its ranking is there. Asked for a settlement that has been shown, it does nothing. */
  showSettleLayer(type: EIsWindowStatus): void {
    if (this._showSettleType === type || this._wmzbData.windows?.includes(type)) return;
    if (gd.sysTs < this._settleRetryTs) return;
    this._showSettleType = type;
    const retry = () => {
      this._showSettleType = 0;
      this._settleRetryTs = gd.sysTs + ASK_AGAIN_MS;
    };
    sjRankingMgr.getRankingData([ERankingType.WMZB_JM], 0, 2, true)?.onEnd(() => {}, retry);
  }

  private openSettlement(myRank: number, score: number): void {
    const type = this._showSettleType;
    if (!type || myRank < 0) return;
    this._showSettleType = 0;
    this._wmzbData.windows = [...(this._wmzbData.windows ?? []), type];
    gui.openLayer('lyWMZBSettlement', { type, myRank, score });
  }

  // --- The player's preparations

  getYuPuTiData(): Pick<WmzbData, 'layer' | 'receiveList'> {
    const { layer, receiveList } = this._wmzbData;
    return { layer, receiveList };
  }
  /** Whether the floor's special cell is open, so that the next floor is due. */
  getSpecialStatus(): boolean {
    return !!this._wmzbData.receiveList?.some(({ specialStatus }) => specialStatus);
  }
  getReceiveTaskIds(): number[] {
    return this._wmzbData.receiveTaskIds ?? [];
  }
  getPointValueByPoint(point: string): number {
    return this._wmzbData.point?.[point] ?? 0;
  }
  getChengChiDonateInfo(): { lowerNum: number; higherNum: number } {
    const { lowerNum = 0, higherNum = 0 } = this._wmzbData;
    return { lowerNum, higherNum };
  }
  getPrepareUsers(): string[] {
    return this._wmzbData.prepareUsers ?? [];
  }
  getPrepareList(): NonNullable<WmzbData['prepareList']> {
    return this._wmzbData.prepareList ?? [];
  }
  getMyGuessIds(): number[] {
    return this._wmzbData.guessIds ?? [];
  }
  isReceiveQuizReward(): boolean {
    return !!this._wmzbData.isGuessReceived;
  }

  // --- Requests

  sendGetInfoRequest(): void {
    if (uiLink.checkLink(WAR_LINK)) gnet.send(WmzbProto.GET_CURRENT_INFO, {}, false, true);
  }
  guessJmList() {
    return gnet.query(WmzbProto.GUESS_JM_LIST, {});
  }
  sendGuessRewardRequest() {
    return gnet.request(WmzbProto.GUESS_REWARD_RECEIVE, {});
  }
  /** The first and the last place, from 0. */
  sendGetGuildRankRequest(start: number, stop: number) {
    return gnet.request(WmzbProto.JM_LIST_KF, { start, stop });
  }
  sendGroupDetailsRequest(round: number, groupId: number) {
    return gnet.request(WmzbProto.GROUP_DETAILS, { round, groupId });
  }
  sendWindowOpenRequest(type: EIsWindowStatus) {
    return gnet.request(WmzbProto.WINDOWS_OPEN, { type });
  }
  sendDonate(type: EPrepareWarType) {
    return gnet.request(WmzbProto.PRE_PARE_WAR, { type });
  }
  receiveTask(id: number) {
    return gnet.request(WmzbProto.RECEIVE_TASK, { id });
  }
  openFlower(id: number) {
    return gnet.request(WmzbProto.OPEN_FLOWER, { id });
  }
  toNext() {
    return gnet.request(WmzbProto.TO_NEXT, {});
  }
  /** Attacks a city, or strikes with a skill. */
  fightJmCity(attack: { cityId: number; isPayFight: boolean; skill?: EWMZBSkillType }) {
    return gnet.request(WmzbProto.FIGHT_JM_CITY, attack);
  }
  sendFightBoss(isPayFight: boolean) {
    return gnet.request(WmzbProto.FIGHT_BOSS, { isPayFight });
  }
  refreshStamina() {
    return gnet.request(WmzbProto.REFRESH_STAMINA, {});
  }
  sendFightAndGuard(type: EWMZBRecordType) {
    return gnet.query(WmzbProto.FIGHT_AND_GUARD, { type });
  }
  sendOnlineData() {
    return gnet.request(WmzbProto.ONLINE_DATA, {});
  }
}

const showReward = (reward: readonly Partial<RewardItem>[] = []) => {
  if (reward.length) showRewardsByLY(reward);
};

/** An empty list clears the held one. */
function merge<Item extends { id?: number }>(pushed: readonly Item[], held: Item[]): void {
  if (pushed.length) mixinArrById(pushed as readonly (Item & { id: number })[], held as (Item & { id: number })[]);
  else held.length = 0;
}

export const wmzbMgr = new WmzbManager();

addRedPointRules(sideDots(wmzbMgr));
