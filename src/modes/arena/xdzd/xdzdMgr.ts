import { EMgr, gd, gnet, gxls, showReward } from '@/game';
import { FightEvent } from '@/battle/sim/kinds/fightProto';
import { formationMgr } from '@/cards/formation/formationMgr';
import type { FormationEntry } from '@/cards/formation/formationTypes';
import { ERankingType } from '@/core/constants/rankings';
import { assign, clone, mixins } from '@/core/data/objects';
import { daysBetween, getDayStartTime } from '@/core/time/days';
import { Timer } from '@/core/time/timer';
import type { Layers } from '@/ui/frame/base/layers';
import type { RankBlock } from '@/social/ranking/rankData';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import { uiLink } from '@/shell/links/uiLink';
import { sequenceLayerMgr, SequenceLayerPriority, SequenceLayerType } from '@/shell/popUps/sequenceLayerMgr';
import { addRedPointRules } from '@/shell/redPoints/redPointRules';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { XdzdState } from '../arenaTypes';
import { type XdzdChange, XdzdEvent, XdzdProto, type XdzdRecord, type XdzdTask } from './xdzdProto';
import { COIN, FORMATION, periodOf, stageAt } from './xdzdRules';
import { XdzdDot, XdzdStore } from './xdzdStore';
import { XdzdUtils } from './xdzdUtils';

declare module '@/core/registry' {
  interface Managers {
    xianDaoZhiDian: XdzdManager;
  }
}

const TYPE = ERankingType.XDZD;
/** The last contest whose result has been announced. */
const RANK_SEEN = 'lyXDZDPopRank';
/** The last round whose match has been announced. */
const MATCH_SEEN = 'lyXDZDPopMatch';
/** How long before the end of its round a running replay is closed. */
const MATCH_END_MS = 5000;
/** The plain members of a push. */
const PUSHED = ['startTs', 'finalNum', 'round', 'betUid', 'amount', 'betNums', 'isReceived'] as const;

/** Follows the stages of a contest by the server's clock, and sends the requests. The record is in `XdzdStore`. */
export class XdzdManager extends XdzdStore {
  private windowTimer: Timer | undefined;
  private stageTimer: Timer | undefined;
  private matchEndTimer: Timer | undefined;

  constructor() {
    super(EMgr.XDZD);
    this.onLoginData(this.open);
    this.onPush('xdzd', (_route, change) => this.notify(change));
    this.onPush('arena', (_route, change: object) => this.notify(change));
    this.follow(
      XdzdProto,
      {
        GET_INFO: ({ data }) => this.onInfo(data),
        RECEIVE_TASK_REWARD: showReward,
        GETFORMATION: ({ data: { formations } }) => {
          if (formations) formationMgr.setOneFormationData(FORMATION, formations as FormationEntry[]);
        },
      },
      { RECEICE_REDPACKET: ({ data }) => data.amount ?? 0, GET_BET_RECORDS: ({ data }) => data.records ?? [] },
    );
    this.on(SJRankingEvent.GET_RANKING, ({ body, data }) => {
      if (!body.start) for (const block of data.data ?? []) if (block.type === TYPE) this.takeRanking(block);
    });
    this.on(FightEvent.FIGHT_CLOSE, () => void (this.state.isFighting = false));
    this.on(SJRankingEvent.GIVE_LIKE_RANKING, () => redPointMgr.refresh(XdzdDot.HALL));
  }

  // --- The record

  open(isNew: boolean): void {
    if (isNew) {
      this.reset();
      this.setWindow();
    }
    this.askRanking();
    this.getInfo();
  }

  private askRanking(): void {
    this.rank = undefined;
    sjRankingMgr.getRankingData([TYPE], 0, 2);
  }

  private onInfo(data: XdzdRecord): void {
    const { match, ...rest } = data;
    this.showMissedWin(data);
    mixins(rest, this.match);
    // The match is replaced, since a connection that was lost for a while may have left an earlier one.
    this.match.match = match;
    this.setMatchState();
    this.resetFightRecord();
    if (!this._isRead) {
      this._isRead = true;
      this.emit(XdzdEvent.READY);
      this.checkRankPop();
      this.checkNoticePop();
      this.checkMatchMop();
    }
  }

  /** The push of a won bet may have been lost with the connection. Its coins are then the only ones not known yet. */
  private showMissedWin({ startTs, betUid, amount = 0 }: XdzdRecord): void {
    const num = this.state.betContest === startTs && !betUid ? amount - (this.match.amount ?? 0) : 0;
    this.state.betContest = betUid ? startTs : undefined;
    if (num > 0) this.showWin([{ id: COIN, num }]);
  }

  /** Bets may be won while the player is in a battle. He then sees them all at once. */
  private showWin(won: Layers['lyXDZDRewards']['items']): void {
    const { items = [] } = sequenceLayerMgr.waitingFor('lyXDZDRewards') ?? {};
    sequenceLayerMgr.announce('lyXDZDRewards', { items: gxls.getter.accGoodsItem([...items, ...won], 'id', 'num') });
  }

  /** Also called with the pushes of the arena, which have none of the tournament's members. */
  notify(change: XdzdChange | null | undefined): void {
    if (!change) return;
    const { tasks, match, reward, startTs, betNums, amount, betUid } = change;
    const own = PUSHED.filter((member) => change[member] !== undefined).map((member) => [member, change[member]]);
    mixins(Object.fromEntries(own), this.match);
    if (tasks) this.mixTask(tasks);
    if (match) this.match.match = clone(match);
    if (betUid) this.state.betContest = this.match.startTs;
    if (startTs) this.getInfo();
    if (betNums) {
      this.refreshState();
      this.emit(XdzdEvent.GUESS_CHANGE);
    }
    if (tasks) redPointMgr.refresh(XdzdDot.BETS);
    if (match?.id) {
      this.state.isFighting = true;
      this.emit(XdzdEvent.GUESS_MATCH_START);
    } else if (match) {
      this.emit(XdzdEvent.GUESS_MATCH_CHANGE);
    }
    if (amount !== undefined && reward) this.showWin(reward);
  }

  /** Changes the tasks with these ids, and adds those that are new. */
  mixTask(tasks: readonly XdzdTask[]): void {
    const known = (this.match.tasks ??= []);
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
        this.askRanking();
        this.emit(isAhead ? XdzdEvent.FIGHTSTART : XdzdEvent.SAICHENGEND, {});
      })
      .start();
  }

  /** Finds the running stage, and waits for the next one. */
  setMatchState(): void {
    const { startTs: windowTs, fightStartTs } = XdzdUtils.getXDZDTimes();
    // The record may still name the contest before this window's.
    const { startTs: known = 0 } = this.match;
    const startTs = known > windowTs ? known : fightStartTs;
    const stage = stageAt(gd.sysTs, startTs);
    this._stage = { ...stage, period: periodOf(this.match.finalNum, this.match.round) };
    this.stageTimer?.stop();
    this.matchEndTimer?.stop();
    const next = stage.state === XdzdState.end ? stage.startTs : stage.endTs;
    if (stage.state === XdzdState.fight) {
      this.matchEndTimer = Timer.to(next - MATCH_END_MS)
        .then(() => {
          this.state.isFighting = false;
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
    if (!this.match.match && uiLink.check('lyXDZDMain')) this.getInfo();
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
    delete this.match.match;
    assign(this.match, { isReceived: false, betUid: '', betNums: [0, 0] });
  }

  // --- Pop-ups at login

  /** The result, on the day after a contest. */
  checkRankPop(now = gd.sysTs): void {
    const last = XdzdUtils.getLastTime(now);
    if (!this.rank?.ranking?.length || daysBetween(last, now) !== 1 || gd.user.get(RANK_SEEN, 0) === last) return;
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
    const { match } = this.match;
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
    const { startTs, finalNum, round } = this.match;
    return [startTs, finalNum, round].join();
  }

  private announce(layerName: string, parm: object, isValid?: () => boolean): void {
    if (!uiLink.check('lyXDZDMain')) return;
    const { BEFOREDIALOG: priority } = SequenceLayerPriority;
    // A reconnection can bring the news while the player is elsewhere.
    sequenceLayerMgr.add({ layerName, popType: SequenceLayerType.Login, priority, parm, isValid });
  }

  // --- Requests

  /** Sent at each login. */
  getInfo(): void {
    gnet.query(XdzdProto.GET_INFO, {});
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
