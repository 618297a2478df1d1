/** A contest as the realm keeps it: who takes part, who meets whom in each round, and who wins. */
import { ERankingType } from '@/core/constants/rankings';
import { gxls } from '@/config/gxls';
import { assign } from '@/core/data/objects';
import { DAY_MS } from '@/core/time/days';
import {
  AUDITION,
  BRACKET,
  contestEnd,
  contestTimes,
  ROUNDS,
  roundLength,
  stageLengths,
} from '@/modes/arena/xdzd/xdzdRules';
import { briefPowerOf } from '../../../player/brief';
import { groupOf } from '../../../server/gameServers';
import type { Player } from '../../../server/player';
import type { Realm } from '../../../server/realm';
import { clearRanking, type OnServer, setScore, standingsOf } from '../../../social/rankings';
import { isScreenOpen } from '../../trials/trials';
import { arenaSeason } from '../duellists';
import { fight, type Match } from './matches';
import { talkOnStands } from './talk';

export const TOURNAMENT = ERankingType.XDZD;
const { finalNum: FIELD } = AUDITION;
const { finalNum: QUALIFIED } = BRACKET;
/** A victory in the bracket counts for more than a whole audition, so that nobody is ranked above those who came further. */
const BRACKET_WEIGHT = 10;

export interface Round {
  /** In the knock-out rounds, in the order of the bracket. */
  matches: Match[];
  /** The index of the match on which everybody bets. */
  shown: number;
  /** The share of the spectators who are for the left side. */
  favour: number;
  /** The players' own bets on each side. */
  bets: [number, number];
}

export interface Contest {
  startTs: number;
  /** Best first. */
  contestants: { uid: string; points: number }[];
  rounds: Round[];
  /** Whether the ranking shows this contest's result. */
  isRanked?: boolean;
}

declare module '../../../server/system' {
  interface SharedRecords {
    /** The latest contest of each group of servers, named by its first server. */
    tournaments: Record<number, Contest>;
  }
}

export const isOpen = (player: Player): boolean => isScreenOpen(player, 'lyXDZDMain');

export const winnerOf = ({ sides, winner }: Match): string | undefined =>
  winner === undefined ? winner : sides[winner];

/** Contests are days apart. A saved start may be some hours off, if the device was in another time zone then. */
export const isSameContest = (startTs: number, otherTs: number): boolean => Math.abs(startTs - otherTs) < DAY_MS;

// --- Times of a round

export const roundStart = (startTs: number, round: number): number => startTs + round * roundLength();
export const betsStart = (startTs: number, round: number): number => roundStart(startTs, round) + stageLengths()[0]!;
export const fightStart = (startTs: number, round: number): number =>
  roundStart(startTs, round + 1) - stageLengths()[2]!;

// --- The draw

/** Whoever has a place in this week's arena of all servers and has unlocked the tournament takes part, and stand-ins fill the field. */
function contestantsOf(on: OnServer, drawTs: number): Contest['contestants'] {
  const { xdzdInitialRatio: points, xdzdRobot } = gxls.getter.getXdzdPara();
  // A contest may be drawn long after it began, when somebody first looks.
  const mayFight = (player?: Player) => !player || (player.view.createTs < drawTs && isOpen(player));
  const duellists = arenaSeason.savedOf(on) ? standingsOf(on, ERankingType.LL_KUA_FU) : [];
  const ranked = duellists.flatMap(({ id }) => (mayFight(on.realm.players.get(id)) ? id : []));
  const others = xdzdRobot
    ? groupOf(on.sid)
        .flatMap((sid) => on.realm.standInsOf(sid))
        .sort((a, b) => b.standIn!.lv - a.standIn!.lv)
        .map(({ uid }) => uid)
    : [];
  return [...new Set([...ranked, ...others])].slice(0, FIELD).map((uid) => ({ uid, points }));
}

/** The order in which the seeds of a bracket stand, so that the best two can only meet in its final. */
function bracketOrder(size: number): number[] {
  let order = [0];
  while (order.length < size) {
    const last = 2 * order.length - 1;
    order = order.flatMap((seed) => [seed, last - seed]);
  }
  return order;
}

const inPairs = (uids: readonly string[]): Match[] =>
  Array.from({ length: Math.floor(uids.length / 2) }, (_, index) => ({
    sides: [uids[2 * index]!, uids[2 * index + 1]!],
  }));

function pairingOf(realm: Realm, { contestants, rounds }: Contest): Match[] {
  const round = rounds.length;
  if (round < AUDITION.rounds) {
    // Neighbours in points and power meet, so that most matches are worth a bet.
    const powers = new Map(contestants.map(({ uid }) => [uid, powerOf(realm, uid) * (0.9 + 0.2 * Math.random())]));
    const inOrder = contestants.toSorted((a, b) => b.points - a.points || powers.get(b.uid)! - powers.get(a.uid)!);
    return inPairs(inOrder.map(({ uid }) => uid));
  }
  if (round === AUDITION.rounds)
    return inPairs(bracketOrder(QUALIFIED).flatMap((seed) => contestants[seed]?.uid ?? []));
  return inPairs(rounds[round - 1]!.matches.flatMap((match) => winnerOf(match) ?? []));
}

const powerOf = (realm: Realm, uid: string) => briefPowerOf(realm.character(uid)!);

/** A match of a real player is shown while one takes part, and otherwise the one whose weaker side is strongest. */
function drawRound(realm: Realm, contest: Contest): void {
  const matches = pairingOf(realm, contest);
  const weights = matches.map(({ sides }) => {
    const players = sides.filter((uid) => realm.players.has(uid)).length;
    return players * 1e12 + Math.min(...sides.map((uid) => powerOf(realm, uid)));
  });
  const shown = weights.indexOf(Math.max(...weights));
  const [left, right] = matches[shown]!.sides.map((uid) => powerOf(realm, uid) ** 2 || 1);
  const favour = Math.min(0.88, Math.max(0.12, left! / (left! + right!) + 0.3 * (Math.random() - 0.5)));
  contest.rounds.push({ matches, shown, favour, bets: [0, 0] });
}

/** Counts a player's own bet. */
export function noteBet({ realm, sid }: OnServer, round: number, side: number): void {
  realm.record('tournaments')[groupOf(sid)[0]!]!.rounds[round]!.bets[side]!++;
}

// --- The course of a contest

const isFought = ({ matches }: Round) => matches[0]!.winner !== undefined;

/**
 * Battles are fought where a player takes part, and where somebody can watch them: in the bracket and in the shown match.
 */
function fightRound(realm: Realm, group: number, contest: Contest, round: number): void {
  const { matches, shown } = contest.rounds[round]!;
  const endTs = roundStart(contest.startTs, round + 1);
  const sids = groupOf(group);
  const isWatched =
    contest.startTs === contestTimes(realm.clock.present()).fightStartTs &&
    sids.some((sid) => realm.playersOf(sid).some(({ view }) => view.createTs < endTs));
  const victory = gxls.getter.getXdzdPara().xdzdVictoryPoints * (round < AUDITION.rounds ? 1 : BRACKET_WEIGHT);
  const reached = new Map(contest.contestants.map((each) => [each.uid, each]));
  matches.forEach((match, index) => {
    const isOwn = match.sides.some((uid) => realm.players.has(uid));
    const isPublic = round >= AUDITION.rounds || index === shown;
    const hasBattle = isOwn || (isWatched && isPublic);
    fight(realm, match, { group, round, ts: fightStart(contest.startTs, round), hasBattle });
    reached.get(winnerOf(match)!)!.points += victory;
  });
  // Neighbours in power meet, so most have won half of their matches. Among those, the stronger are ahead.
  contest.contestants.sort((a, b) => b.points - a.points || powerOf(realm, b.uid) - powerOf(realm, a.uid));
}

/** Draws and fights the rounds that have begun by `ts`. */
function play(realm: Realm, group: number, contest: Contest, ts: number): void {
  for (let round = 0; round < ROUNDS && betsStart(contest.startTs, round) <= ts; round++) {
    if (!contest.rounds[round]) {
      if (!round) contest.contestants = contestantsOf({ realm, sid: group }, betsStart(contest.startTs, 0));
      drawRound(realm, contest);
      if (contest.startTs) talkOnStands(realm, group, betsStart(contest.startTs, round));
    }
    if (fightStart(contest.startTs, round) <= ts && !isFought(contest.rounds[round]!))
      fightRound(realm, group, contest, round);
  }
}

/** The ranking keeps a contest's result until the next one is over. */
function rank(on: OnServer, contest: Contest): void {
  clearRanking(on, TOURNAMENT);
  for (const { uid, points } of contest.contestants) setScore(on.realm.character(uid)!, TOURNAMENT, points);
  contest.isRanked = true;
}

const isDue = (contest: Contest, ts: number): boolean => {
  const next = contest.rounds.length;
  const last = contest.rounds[next - 1];
  return (
    (next < ROUNDS && betsStart(contest.startTs, next) <= ts) ||
    (!!last && !isFought(last) && fightStart(contest.startTs, next - 1) <= ts) ||
    (!contest.isRanked && contestEnd(contest.startTs) <= ts)
  );
};

/**
 * The contest that began last, with everything that has happened. Nothing of it exists before somebody looks.
 * Returns nothing between midnight and the start of a contest.
 */
export function liveContest(on: OnServer): Readonly<Contest> | undefined {
  const { realm } = on;
  const ts = realm.now();
  const { fightStartTs: startTs } = contestTimes(ts);
  if (ts < startTs) return;
  const group = groupOf(on.sid)[0]!;
  const known = realm.view('tournaments')[group];
  if (known?.startTs === startTs && !isDue(known, ts)) return known;
  const tournaments = realm.record('tournaments');
  if (!known || !isSameContest(known.startTs, startTs)) tournaments[group] = { startTs, contestants: [], rounds: [] };
  const contest = assign(tournaments[group]!, { startTs });
  play(realm, group, contest, ts);
  if (contestEnd(startTs) <= ts && !contest.isRanked) rank(on, contest);
  return contest;
}

/** The result of the last contest. On a realm that has never seen one it is made up, so that the podium isn't empty. */
export function ensureRanking(player: Player): void {
  liveContest(player);
  if (standingsOf(player, TOURNAMENT).length) return;
  const contest: Contest = { startTs: 0, contestants: [], rounds: [] };
  play(player.realm, groupOf(player.sid)[0]!, contest, Infinity);
  rank(player, contest);
}
