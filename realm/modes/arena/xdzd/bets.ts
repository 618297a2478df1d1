/** The players' coins, bets and bet tasks. */
import { EXlsName } from '@/config/xlsName';
import { rowsOf } from '@/config/lookups/tableRows';
import { gxls } from '@/config/gxls';
import { assign } from '@/core/data/objects';
import { COIN, contestTimes, EXdzdTaskType, stageAt } from '@/modes/arena/xdzd/xdzdRules';
import { XdzdState } from '@/modes/arena/arenaTypes';
import type { Player } from '../../../server/player';
import { type Contest, isOpen, isSameContest, liveContest, roundStart, winnerOf } from './contest';
import type { Match } from './matches';

interface BetNote {
  match: Match;
  /** What it won, or 0. */
  amount: number;
  round: number;
}

interface Bets {
  /** The contest that all of this belongs to. */
  startTs: number;
  coins: number;
  /** The bet that isn't decided yet. Rounds are counted from 0. */
  bet: { round: number; uid: string; amount: number } | null;
  /** The round whose red packet has been taken. */
  packet: number;
  /** How often the player has done what a task counts. */
  progress: { [Type in EXdzdTaskType]?: number };
  claimed: number[];
  /** The matches that the player has watched, by the ids of their records. */
  watched?: string[];
}

declare module '../../../server/system' {
  interface PlayerRecord {
    tournament: Bets & {
      /** The latest first, those of earlier contests included. */
      notes: BetNote[];
    };
  }
}

const NOTES = 20;
const NO_PACKET = -1;

export const noBets = (startTs = 0, coins = 0): Bets => ({
  startTs,
  coins,
  bet: null,
  packet: NO_PACKET,
  progress: {},
  claimed: [],
  watched: [],
});

export const paramsOf = () => gxls.getter.getXdzdPara();

/** The running contest with its round and stage, for a player who may bet in it. Whoever comes first gets free coins. */
export function enterContest(
  player: Player,
): { contest: Readonly<Contest>; round: number; state: XdzdState } | undefined {
  const now = player.realm.now();
  const { round, state } = stageAt(now, contestTimes(now).fightStartTs);
  if (state === XdzdState.end || !isOpen(player)) return;
  const contest = liveContest(player)!;
  if (!isSameContest(player.view.tournament.startTs, contest.startTs))
    assign(player.data.tournament, noBets(contest.startTs, paramsOf().xdzdGuessingFreeNumber));
  settleBet(player, contest);
  return { contest, round, state };
}

/** Pays a bet once its round is over, so that the winner isn't given away before the fight has been watched. */
export function settleBet(player: Player, contest: Readonly<Contest>, ts = player.realm.now()): void {
  const { bet, startTs } = player.view.tournament;
  if (!bet || !isSameContest(startTs, contest.startTs) || ts < roundStart(contest.startTs, bet.round + 1)) return;
  const { matches, shown } = contest.rounds[bet.round]!;
  const match = matches[shown]!;
  const won = winnerOf(match) === bet.uid ? Math.round(bet.amount * paramsOf().xdzdGuessingNumber) : 0;
  const { tournament } = player.data;
  tournament.bet = null;
  tournament.coins += won;
  tournament.notes = [{ match: { ...match }, amount: won, round: bet.round + 1 }, ...tournament.notes].slice(0, NOTES);
  if (!won) return;
  const { coins: amount } = tournament;
  player.notify({ xdzd: { amount, reward: [{ id: COIN, num: won }] } });
  countForTasks(player, EXdzdTaskType.BET_WIN);
}

export const tasksOf = ({ view: { tournament } }: Player) =>
  rowsOf(EXlsName.XDZD_TASK).map(({ id, type }) => ({
    id,
    progress: tournament.progress[type] ?? 0,
    isReceived: tournament.claimed.includes(id),
  }));

/** What the player has earned with tasks and not claimed. */
export const unclaimedCoins = ({ view: { tournament } }: Player): number =>
  rowsOf(EXlsName.XDZD_TASK)
    .filter(({ id, type, point }) => !tournament.claimed.includes(id) && (tournament.progress[type] ?? 0) >= point)
    .reduce((sum, { guessingReward }) => sum + guessingReward, 0);

/** Counts what a bet task asks for, if the player takes part in the running contest. */
export function countForTasks(player: Player, type: EXdzdTaskType): void {
  const { tournament } = player.data;
  tournament.progress[type] = (tournament.progress[type] ?? 0) + 1;
  player.notify({ xdzd: { tasks: tasksOf(player) } });
}
