import { EXlsName, gd, IManager, receiveStatus, rowsOf, sortByStatus } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { ERankingType } from '@/core/constants/rankings';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankBlock } from '@/social/ranking/rankData';
import type { XdzdMatchState } from '../arenaAccessor';
import { XdzdState } from '../arenaTypes';
import { EXdzdSaiCheng, type XdzdRecord } from './xdzdProto';
import { type ContestTimes, periodOf } from './xdzdRules';

export const XdzdDot = {
  /** Likes are left for the last podium. */
  HALL: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXDZDMain_pfXDZDDaTing',
  /** A bet task is fulfilled. */
  BETS: 'lyLLMain_lyLLArenaMain_pfLLArenaMain_lyXDZDMain_pfXDZDGuess',
} as const;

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

/** What belongs to the player's character. Another one begins with a fresh state. */
const fresh = () => ({
  record: {} as XdzdRecord,
  /** The beginning of the contest in which a bet of the player waits for its outcome. */
  betContest: undefined as number | undefined,
  isFighting: false,
});

/** The tournament's record and stage, and the queries on them: the base of `XdzdManager`. */
export abstract class XdzdStore extends IManager {
  /** The best three of the last contest. */
  rank: RankBlock | undefined;
  protected state = fresh();
  protected _stage: XdzdStage = { state: XdzdState.end, round: 0, startTs: 0, endTs: 0, period: 0 };
  protected _openTs: ContestTimes = { startTs: 0, fightStartTs: 0, endTs: 0 };
  protected _isRead = false;

  protected reset(): void {
    this.state = fresh();
  }

  get match(): XdzdRecord {
    return this.state.record;
  }
  /** Whether the match has been fought and its replay isn't over yet. */
  get isFighting(): boolean {
    return this.state.isFighting;
  }
  get stage(): XdzdStage {
    return this._stage;
  }
  /** Whether a record has arrived in this run. */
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

  getPeriod(finalNum?: number, round?: number): number {
    return periodOf(finalNum, round);
  }

  /** The tasks that can be claimed come first, and those that are claimed last. */
  getGuessRewards(): GuessReward[] {
    const tasks = rowsOf(EXlsName.XDZD_TASK).map(({ id, point, guessingReward: reward, txtDesc: txt }) => {
      const { progress: cur = 0, isReceived = false } = this.match.tasks?.find((task) => task.id === id) ?? {};
      return { id, point, reward, txt, cur, status: receiveStatus(cur, point, isReceived) };
    });
    return sortByStatus(tasks.sort((a, b) => a.id - b.id));
  }

  refreshTask(): boolean {
    if (this.saiChengState === EXdzdSaiCheng.FIGHT_END || this._stage.state === XdzdState.end) return false;
    return this.getGuessRewards().some(({ status }) => status === EReceiveStatus.FINISHED);
  }

  /** Whether the player can still like somebody on the last podium. */
  redDaTing(): boolean {
    if (!this.rank?.ranking?.length || this.saiChengState === EXdzdSaiCheng.FIGHT_END) return false;
    return sjRankingMgr.hasLikesLeft(ERankingType.XDZD);
  }
}
