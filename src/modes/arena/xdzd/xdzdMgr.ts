import { EMgr, EXlsName, gd, gnet, gui, IManager, receiveStatus, rowsOf, showRewardsByLY, sortByStatus } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { formationMgr } from '@/cards/formation/formationMgr';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERankingType } from '@/core/constants/rankings';
import { assign, clone, mixins } from '@/core/data/objects';
import { DAY_MS, getDayStartTime } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import type { RankBlock } from '@/social/ranking/rankData';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { XdzdMatchState } from '../arenaAccessor';
import { XdzdState } from '../arenaTypes';
import { EXdzdSaiCheng, type XdzdChange, XdzdEvent, XdzdProto, type XdzdRecord, type XdzdTask } from './xdzdProto';
import { COIN, type ContestTimes, FORMATION, periodOf, stageAt } from './xdzdRules';
import { XdzdUtils } from './xdzdUtils';

declare module '@/core/registry' {
  interface Managers {
    xianDaoZhiDian: XdzdManager;
  }
}

const HUB = 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXDZDMain';
export const XdzdDot = {
  /** Likes are left for the last podium. */
  HALL: `${HUB}_pfXDZDDaTing`,
  /** A bet task is fulfilled. */
  BETS: `${HUB}_pfXDZDGuess`,
} as const;

const LINK = 1083;
const TYPE = ERankingType.XDZD;
/** The last contest whose result has been announced. */
const RANK_SEEN = 'lyXDZDPopRank';
/** The last round whose match has been announced. */
const MATCH_SEEN = 'lyXDZDPopMatch';
/** A replay that still runs is closed so long before its round is over. */
const MATCH_END_MS = 5000;
/** The plain members of a push. */
const PUSHED = ['startTs', 'finalNum', 'round', 'betUid', 'amount', 'betNums', 'isReceived'] as const;

export interface XdzdStage extends XdzdMatchState {
  /** The place of the round in the contest; see `periodOf`. */
  period: number;
}

export interface GuessReward {
  id: number;
  point: number;
  reward: number;
  txt: number;
  cur: number;
  status: EReceiveStatus;
}

/** Keeps the tournament's record, and follows the stages of a contest by the server's clock. */
export class XdzdManager extends IManager {
  /** The best three of the last contest. */
  rank: RankBlock | undefined;

  private _match: XdzdRecord = {};
  private _stage: XdzdStage = { state: XdzdState.end, round: 0, startTs: 0, endTs: 0, period: 0 };
  private _openTs: ContestTimes = { startTs: 0, fightStartTs: 0, endTs: 0 };
  private _isFighting = false;
  private _isRead = false;
  /** The beginning of the contest in which a bet of the player waits for its outcome. */
  private betContest: number | undefined;
  private redDaTingInit = false;
  private windowTimer: Timer | undefined;
  private stageTimer: Timer | undefined;
  private matchEndTimer: Timer | undefined;

  constructor() {
    super(EMgr.XDZD);
    this.onSuccess(XdzdProto.GET_INFO, ({ data }) => this.onInfo(data));
    this.onSuccess(XdzdProto.RECEICE_REDPACKET, ({ data: { isReceived, amount = 0 } }) => {
      this._match.isReceived = isReceived;
      this._match.amount = (this._match.amount ?? 0) + amount;
      this.emit(XdzdEvent.RECEICE_REDPACKET, amount);
    });
    this.onSuccess(XdzdProto.BET_UID, ({ body, data }) => {
      this._match.betUid = body.betUid;
      this._match.amount = data.amount;
      this.betContest = this._match.startTs;
      this.emit(XdzdEvent.BET_UID);
    });
    this.onSuccess(XdzdProto.RECEIVE_TASK_REWARD, ({ data: { reward = [] } }) => {
      if (reward.length) showRewardsByLY(reward);
      this.emit(XdzdEvent.RECEIVE_TASK_REWARD);
    });
    this.onSuccess(XdzdProto.GET_BET_RECORDS, ({ data }) => this.emit(XdzdEvent.GET_BET_RECORDS, data.records ?? []));
    this.onSuccess(XdzdProto.GETFINALFIGHTS, (reply) => this.emit(XdzdEvent.GETFINALFIGHTS, reply));
    this.onSuccess(XdzdProto.GETHISTORYINFO, (reply) => this.emit(XdzdEvent.GETHISTORYINFO, reply));
    this.onSuccess(XdzdProto.GETFORMATION, (reply) => {
      const { formations } = reply.data;
      if (formations) formationMgr.setOneFormationData(FORMATION, formations as FormationEntry[]);
      this.emit(XdzdEvent.GETFORMATION, reply);
    });
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (!body.start) for (const block of data.data ?? []) if (block.type === TYPE) this.takeRanking(block);
    });
    this.on(FightEvent.FIGHT_CLOSE, () => void (this._isFighting = false));
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, () => redPointMgr.refresh(XdzdDot.HALL));
  }

  get match(): XdzdRecord {
    return this._match;
  }
  get stage(): XdzdStage {
    return this._stage;
  }
  /** Whether the match has been fought and its replay isn't over yet. */
  get isFighting(): boolean {
    return this._isFighting;
  }
  get isRead(): boolean {
    return this._isRead;
  }
  get openTs(): ContestTimes {
    return this._openTs;
  }

  get saiChengState(): EXdzdSaiCheng {
    const { startTs, fightStartTs, endTs } = this._openTs;
    const now = gd.sysTs;
    if (!this._isRead || now < startTs || now >= endTs) return EXdzdSaiCheng.NODE;
    if (now < fightStartTs) return EXdzdSaiCheng.WAIT;
    return this._stage.state === XdzdState.end ? EXdzdSaiCheng.FIGHT_END : EXdzdSaiCheng.RUNNING;
  }

  // --- The record

  open(isNew: boolean): void {
    if (isNew) {
      this.redDaTingInit = false;
      this._match = {};
      this.betContest = undefined;
      this._isFighting = false;
      this.setWindow();
    }
    this.rank = undefined;
    sjRankingMgr.getRankingData([TYPE], 0, 2);
    this.getInfo();
  }

  private onInfo(data: XdzdRecord): void {
    const { match, ...rest } = data;
    this.showMissedWin(data);
    mixins(rest, this._match);
    // The match is replaced, since a connection that was lost for a while may have left an earlier one.
    this._match.match = match;
    redPointMgr.refresh(XdzdDot.BETS);
    this.setMatchState();
    this.resetFightRecord();
    if (!this._isRead) {
      this._isRead = true;
      redPointMgr.refresh(XdzdDot.HALL);
      this.emit(XdzdEvent.READY);
      this.checkRankPop();
      this.checkNoticePop();
      this.checkMatchMop();
    }
    this.emit(XdzdEvent.GET_INFO);
  }

  /** The push of a won bet may have been lost with the connection. Its coins are then the only ones not known yet. */
  private showMissedWin({ startTs, betUid, amount = 0 }: XdzdRecord): void {
    const num = this.betContest === startTs && !betUid ? amount - (this._match.amount ?? 0) : 0;
    this.betContest = betUid ? startTs : undefined;
    if (num > 0) gui.openLayer('lyXDZDRewards', { items: [{ id: COIN, num }] });
  }

  /** Also called with the pushes of the arena, which have none of the tournament's members. */
  notify(change: XdzdChange | null | undefined): void {
    if (!change) return;
    const { tasks, match, reward, startTs, betNums, amount } = change;
    const own = PUSHED.filter((member) => change[member] !== undefined).map((member) => [member, change[member]]);
    mixins(Object.fromEntries(own), this._match);
    if (tasks) this.mixTask(tasks);
    if (match) this._match.match = clone(match);
    if (startTs) this.getInfo();
    if (betNums) {
      this.refreshState();
      this.emit(XdzdEvent.GUESS_CHANGE);
    }
    if (tasks) redPointMgr.refresh(XdzdDot.BETS);
    if (match?.id) {
      this._isFighting = true;
      this.emit(XdzdEvent.GUESS_MATCH_START);
    } else if (match) {
      this.emit(XdzdEvent.GUESS_MATCH_CHANGE);
    }
    if (amount !== undefined && reward) gui.openLayer('lyXDZDRewards', { items: reward });
  }

  /** Changes the tasks with these ids, and adds those that are new. */
  mixTask(tasks: readonly XdzdTask[]): void {
    const known = (this._match.tasks ??= []);
    for (const task of tasks) {
      const old = known.find(({ id }) => id === task.id);
      if (old) assign(old, task);
      else known.push({ ...task });
    }
  }

  private takeRanking(block: RankBlock): void {
    // The first list of a new realm is empty.
    if (!this.rank?.ranking?.length) {
      this.rank = block;
      this.checkRankPop();
    }
    if (this.redDaTingInit) return;
    this.redDaTingInit = true;
    redPointMgr.refresh(XdzdDot.HALL);
  }

  // --- The contest's times

  /** One timer waits for the window's next change, so that a player who stays sees every contest begin. */
  private setWindow(): void {
    this._openTs = XdzdUtils.getXDZDTimes();
    const { fightStartTs, endTs } = this._openTs;
    const isAhead = gd.sysTs < fightStartTs;
    this.windowTimer?.stop();
    this.windowTimer = Timer.to(isAhead ? fightStartTs : endTs)
      .then(() => {
        this.setWindow();
        this.setMatchState();
        this.emit(isAhead ? XdzdEvent.FIGHTSTART : XdzdEvent.SAICHENGEND, {});
      })
      .start();
  }

  /** Finds the running stage, and waits for the next one. */
  setMatchState(): void {
    const { startTs: windowTs, fightStartTs } = XdzdUtils.getXDZDTimes();
    // The record may still name the contest before this window's.
    const { startTs: known = 0 } = this._match;
    const startTs = known > windowTs ? known : fightStartTs;
    const stage = stageAt(gd.sysTs, startTs);
    this._stage = { ...stage, period: periodOf(this._match.finalNum, this._match.round) };
    this.stageTimer?.stop();
    this.matchEndTimer?.stop();
    const next = stage.state === XdzdState.end ? stage.startTs : stage.endTs;
    if (stage.state === XdzdState.fight) {
      this.matchEndTimer = Timer.to(next - MATCH_END_MS)
        .then(() => {
          this._isFighting = false;
          this.emit(XdzdEvent.GUESS_MATCH_END);
        })
        .start();
    }
    if (gd.sysTs <= next)
      this.stageTimer = Timer.to(next)
        .then(() => this.onStageChange())
        .start();
  }

  /** Asks for the new round, match or balance, since its push may come seconds later, or came while this clock was behind. */
  private onStageChange(): void {
    this.refreshState();
    if (!this._match.match && uiLink.checkLink(LINK)) this.getInfo();
  }

  refreshState(): void {
    this.setMatchState();
    this.resetFightRecord();
    this.emit(XdzdEvent.GUESS_MATCH_STATE);
  }

  /** Between two matches there is nothing to bet on. */
  resetFightRecord(): void {
    const { state } = this._stage;
    if (state !== XdzdState.ready && state !== XdzdState.end) return;
    delete this._match.match;
    assign(this._match, { isReceived: false, betUid: '', betNums: [0, 0] });
  }

  getPeriod(finalNum?: number, round?: number): number {
    return periodOf(finalNum, round);
  }

  // --- Bet tasks and red dots

  /** The tasks that can be claimed come first, and those that are claimed last. */
  getGuessRewards(): GuessReward[] {
    const tasks = rowsOf(EXlsName.XDZD_TASK).map(({ id, point, guessingReward: reward, txtDesc: txt }) => {
      const { progress: cur = 0, isReceived = false } = this._match.tasks?.find((task) => task.id === id) ?? {};
      return { id, point, reward, txt, cur, status: receiveStatus(cur, point, isReceived) };
    });
    return sortByStatus(tasks.sort((a, b) => a.id - b.id));
  }

  refreshTask(): boolean {
    if (this.saiChengState === EXdzdSaiCheng.FIGHT_END || this._stage.state === XdzdState.end) return false;
    return this.getGuessRewards().some(({ status }) => status === EReceiveStatus.FINISHED);
  }

  redDaTing(): boolean {
    if (!this.rank?.ranking?.length) {
      this.redDaTingInit = false;
      return false;
    }
    if (this.saiChengState === EXdzdSaiCheng.FIGHT_END) return false;
    return sjRankingMgr.hasLikesLeft(TYPE);
  }

  // --- Pop-ups at login

  /** The result, on the day after a contest. */
  checkRankPop(now = gd.sysTs): void {
    const last = XdzdUtils.getLastTime(now);
    const age = now - getDayStartTime(last);
    if (!this.rank?.ranking?.length || age <= DAY_MS || age >= 2 * DAY_MS || gd.user.get(RANK_SEEN, 0) === last) return;
    this.announce('lyXDZDPopRank', { ranking: this.rank, timeTs: last });
  }

  noteRankSeen(timeTs: number): void {
    gd.user.set(RANK_SEEN, timeTs);
  }

  /** The coming contest, on its day. */
  checkNoticePop(now = gd.sysTs): void {
    const time = XdzdUtils.getNextTime(now);
    if (getDayStartTime(time) < now && now < time && sequenceLayerMgr.loginCheckValid())
      this.announce('lyXDZDPopNotice', { time });
  }

  /** The match of the round, once. */
  checkMatchMop(): void {
    const { match } = this._match;
    const { roundKey } = this;
    const isNews = () => this.roundKey === roundKey && gd.user.get(MATCH_SEEN, '') !== roundKey;
    const isOn = [XdzdState.guess, XdzdState.fight].includes(this._stage.state);
    if (isOn && match?.matchA && match.matchB && isNews())
      this.announce('lyXDZDPopMatch', { match: clone(match) }, isNews);
  }

  noteMatchSeen(): void {
    gd.user.set(MATCH_SEEN, this.roundKey);
  }

  private get roundKey(): string {
    const { startTs, finalNum, round } = this._match;
    return [startTs, finalNum, round].join();
  }

  private announce(layerName: string, parm: object, isValid?: () => boolean): void {
    if (!uiLink.checkLink(LINK)) return;
    const { BEFOREDIALOG: priority } = SequenceLayerPriority;
    sequenceLayerMgr.add({ layerName, popType: SequenceLayerType.Normal, priority, parm, isValid });
  }

  // --- Requests

  /** Sent at each login, also when the connection is down again right now. */
  getInfo(): void {
    gnet.send(XdzdProto.GET_INFO, {}, false, true);
  }
  receiveRedPacket() {
    return gnet.request(XdzdProto.RECEICE_REDPACKET, {});
  }
  betUid(betUid: string, amount: number) {
    return gnet.request(XdzdProto.BET_UID, { betUid, amount });
  }
  receiveTaskReward(id: number) {
    return gnet.request(XdzdProto.RECEIVE_TASK_REWARD, { id });
  }
  getBetRecords() {
    return gnet.query(XdzdProto.GET_BET_RECORDS, {});
  }
}

export const xdzdMgr = new XdzdManager();

addRedPointRules({
  [XdzdDot.HALL]: () => xdzdMgr.redDaTing(),
  [XdzdDot.BETS]: () => xdzdMgr.refreshTask(),
});
