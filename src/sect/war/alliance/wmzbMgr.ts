import { EMgr, gd, gnet, gui, showReward, today } from '@/game';
import { ActivityEvent } from '@/activities/activityEvents';
import { mixinArrById } from '@/core/data/lists';
import { mixins } from '@/core/data/objects';
import { ERankingType } from '@/core/constants/rankings';
import { ERoute } from '@/core/constants/serverRoutes';
import { dataOf } from '@/core/events/replyEvents';
import { getDayStartTime } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { ChongZhiEvent } from '@/recharge/rechargeProto';
import { uiLink } from '@/shell/links/uiLink';
import { LinkTableEvent } from '@/shell/openings/openingEvents';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { ZongMenEvent } from '../../sectEvents';
import { zongMenMgr } from '../../zongMenMgr';
import { showSpoils, type Spoils } from './fight/spoils';
import { betweenFightsDots } from './betweenFightsDots';
import { settlementAt } from './warPhases';
import { WmzbDot } from './wmzbDots';
import { WmzbEvent, WmzbProto } from './wmzbProto';
import { WAR_LINK, WmzbStore } from './wmzbStore';
import {
  type EIsWindowStatus,
  EPhaseStatus,
  type EPrepareWarType,
  EWMZBState,
  type EWMZBRecordType,
  type EWMZBSkillType,
  type WmzbPush,
} from './wmzbTypes';

declare module '@/core/registry' {
  interface Managers {
    wanMengZhengBa: WmzbManager;
  }
}

/** The storage key for the day on which the player dismissed the announcement at login. */
export const ENTRANCE_SEEN = 'wmzbEntrance';
/** Milliseconds after which an unanswered request is repeated. */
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

const { NotOpen } = EWMZBState;

/** Follows the alliance war and its phases, and sends the requests. The war's record is in `WmzbStore`. */
export class WmzbManager extends WmzbStore {
  private readonly _clock = Timer.sec().then(() => this.followPhases());

  constructor() {
    super(EMgr.WMZB);
    this.onLoginData(this.open);
    this.onPush('activity', (route, { wmzb }) => wmzb && this.notify(route, wmzb));
    this.onPushRoute(ERoute.NOTIFY_WMZB, this.notify);
    this.followReplies();
    this.on([ActivityEvent.GET_ACTIVITY, LinkTableEvent.TRIGGER], this.sendGetInfoRequest);
    const { GET_INFO, CREATE, JM_LOCAL_JOIN, JM_LOCAL_LEAVE } = ZongMenEvent;
    this.on([GET_INFO, CREATE, JM_LOCAL_JOIN, JM_LOCAL_LEAVE], this.checkSect);
    this.on(ChongZhiEvent.REFRESH_RECORDINFO, () => redPointMgr.refresh(WmzbDot.GIFT));
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (body.types?.[0] !== ERankingType.WMZB_JM) return;
      const { rank = 0, score = 0 } = data.data?.[0]?.myJmRankData ?? {};
      this.openSettlement(rank, score);
    });
  }

  private followReplies(): void {
    const { PRE_PARE_WAR, OPEN_FLOWER, FIGHT_AND_GUARD, ...others } = WmzbProto;
    // The screens of the tree and of the cities show their prizes themselves, after the animation.
    const showUnlessOpen = (screens: readonly string[], spoils: Spoils) => {
      if (!screens.some((name) => gui.getLayer(name))) showSpoils(spoils);
    };
    this.follow(
      { PRE_PARE_WAR, OPEN_FLOWER },
      { PRE_PARE_WAR: showReward, OPEN_FLOWER: ({ data }) => showUnlessOpen(['lyWMZBYuPuTiMain'], data) },
    );
    this.onSuccess(FIGHT_AND_GUARD, ({ body, data }) => this.emit(WmzbEvent.FIGHT_AND_GUARD, { req: body, rsp: data }));
    this.follow(
      others,
      {
        GET_CURRENT_INFO: ({ data }) => {
          const { startTs, endTs } = this.data;
          this.state.record = data;
          this.checkTimes(startTs, endTs);
          this._checkForSequenceLayer();
          this._initTimer();
        },
        GUESS: () => redPointMgr.refresh(WmzbDot.QUIZ),
        RECEIVE_TASK: showReward,
        FIGHT_BOSS: showReward,
        FIGHT_JM_CITY: ({ data }) => showUnlessOpen(['lyWMZBFight', 'lyWMZBCityMap'], data),
        GUESS_REWARD_RECEIVE: (reply) => {
          showReward(reply);
          redPointMgr.refresh(WmzbDot.QUIZ_REWARD);
        },
        ONLINE_DATA: ({ data: { onLineData } }) => {
          const own = this.wmzbCityWar.myCityInfo;
          if (own && onLineData) mixins(onLineData, own);
        },
      },
      dataOf,
    );
  }

  // --- The login and pushes

  open(isLogin: boolean): void {
    // Pushes may have been lost with the connection.
    if (!isLogin) return this.getStartTs() ? this.sendGetInfoRequest() : undefined;
    this.reset();
    this._clock.stop();
  }

  /** A member of another sect fights for another city, or for none. During the login the record is yet to come. */
  private checkSect(): void {
    const hasChanged = zongMenMgr.id !== this.state.sectId;
    this.state.sectId = zongMenMgr.id;
    if (hasChanged && this.getStartTs()) this.sendGetInfoRequest();
  }

  private checkTimes(startTs = 0, endTs = 0): void {
    if (startTs !== this.getStartTs() || endTs !== this.getEndTs()) this.emit(WmzbEvent.TIME_CHNGE);
  }

  notify(_route: string, { infos }: { infos?: WmzbPush }): void {
    if (!infos) return;
    const { jmCityList, receiveList, specialFight, phaseStatus, ...rest } = infos;
    const { data } = this;
    const { startTs, endTs } = data;
    if (jmCityList) {
      merge(jmCityList, (data.jmCityList ??= []));
      this.emit(WmzbEvent.CITY_INFO_CHANGE, jmCityList);
    }
    if (receiveList) merge(receiveList, (data.receiveList ??= []));
    mixins(rest, data);
    if (specialFight) this.emit(WmzbEvent.NOTIFY_FIGHT, specialFight);
    if (phaseStatus) this.takePhaseStatus(phaseStatus);
    this.checkTimes(startTs, endTs);
    this.refreshPoint(infos);
    this.emit(WmzbEvent.REFRESH_INFO);
  }

  private takePhaseStatus(status: EPhaseStatus): void {
    this.data.phaseStatus = status;
    if (status !== EPhaseStatus.ADD_JF_OVER) return this.sendGetInfoRequest();
    const settlement = settlementAt(this.getStateTimeStamp(), this.state.phase, gd.sysTs);
    if (settlement) this.showSettleLayer(settlement);
    this.emit(WmzbEvent.FIGHT_ROUND_END);
  }

  private refreshPoint({ point, receiveTaskIds, lowerNum, higherNum, layer }: WmzbPush): void {
    if (point || receiveTaskIds) redPointMgr.refresh(WmzbDot.ASSIST);
    if (lowerNum || higherNum) redPointMgr.refresh(WmzbDot.DONATIONS);
    if (layer) redPointMgr.refresh(WmzbDot.TOWER);
  }

  // --- The phases

  private _initTimer(): void {
    if (!this.isRunning) this._clock.stop();
    else if (!this._clock.active) this._clock.start();
  }

  private followPhases(): void {
    const before = this.state.phase;
    const phase = (this.state.phase = this.getCurrentState());
    if (phase === before) return;
    if (phase === NotOpen) {
      this.closeAllLayer();
      this._clock.stop();
    }
    // The cities have new groups, or the next war has begun at the same moment. The push may have been missed.
    if (before !== NotOpen) this.sendGetInfoRequest();
  }

  /** Whoever is elsewhere in the game isn't told. */
  closeAllLayer(): void {
    const open = LAYERS.filter((name) => gui.checkLayer(name));
    for (const name of open) gui.closeLayer(name);
    if (open.length) gui.tidTip('LYWMZB_80');
  }

  // --- Pop-ups

  /** Announces the war at each login of its first day, until the player has dismissed that. */
  private _checkForSequenceLayer(): void {
    const isFirstDay = getDayStartTime(gd.sysTs) === getDayStartTime(this.getStartTs());
    if (this.state.isAnnounced || !isFirstDay || !this.isOpen()) return;
    if (gd.user.get(ENTRANCE_SEEN, '') === today()) return;
    this.state.isAnnounced = true;
    sequenceLayerMgr.add({
      layerName: 'lyWMZBEntrance',
      popType: SequenceLayerType.Login,
      priority: SequenceLayerPriority.LOGIN_WMZB_ENTRANCE,
    });
  }

  /** Shows a settlement once its ranking is there. Asked for a settlement that has been shown, it does nothing. */
  showSettleLayer(type: EIsWindowStatus): void {
    const { state } = this;
    if (state.settlement === type || this.data.windows?.includes(type) || gd.sysTs < state.settleRetryTs) return;
    state.settlement = type;
    // The settlement names the own place, which this brings before the ranking.
    this.sendGetInfoRequest();
    const retry = () => {
      state.settlement = 0;
      state.settleRetryTs = gd.sysTs + ASK_AGAIN_MS;
    };
    sjRankingMgr.getRankingData([ERankingType.WMZB_JM], 0, 2, true)?.onEnd(() => {}, retry);
  }

  private openSettlement(myRank: number, score: number): void {
    const type = this.state.settlement;
    if (!type || myRank < 0) return;
    this.state.settlement = 0;
    const { windows = [] } = this.data;
    // A reply from before it was shown may have led to another request.
    if (windows.includes(type)) return;
    this.data.windows = [...windows, type];
    sequenceLayerMgr.announce('lyWMZBSettlement', { type, myRank, score });
  }

  // --- Requests

  sendGetInfoRequest(): void {
    if (uiLink.checkLink(WAR_LINK)) gnet.query(WmzbProto.GET_CURRENT_INFO, {});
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
    return gnet.query(WmzbProto.ONLINE_DATA, {});
  }
}

/** An empty list clears the held one. */
function merge<Item extends { id?: number }>(pushed: readonly Item[], held: Item[]): void {
  if (pushed.length) mixinArrById(pushed as readonly (Item & { id: number })[], held as (Item & { id: number })[]);
  else held.length = 0;
}

export const wmzbMgr = new WmzbManager();

addRedPointRules(betweenFightsDots(wmzbMgr));
