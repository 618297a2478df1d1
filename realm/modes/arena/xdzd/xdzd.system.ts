import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { ELogId } from '@/core/constants/logIds';
import { EStatusCode } from '@/core/constants/statusCode';
import { assign } from '@/core/data/objects';
import { getDayStartTime } from '@/core/time/days';
import type { Schedule } from '@/core/time/rounds';
import { XdzdState } from '@/modes/arena/arenaTypes';
import { XdzdProto, type XdzdRecord } from '@/modes/arena/xdzd/xdzdProto';
import * as rules from '@/modes/arena/xdzd/xdzdRules';
import { EChatType } from '@/social/chat/chatTypes';
import { profileOf } from '../../../player/profile';
import { calendarEvent, type Occasion } from '../../../server/calendar';
import { dayNumber } from '../../../server/days';
import { give, isCount, itemGivers } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { refuse, system } from '../../../server/system';
import { sendMail } from '../../../social/mail.system';
import { payByRank, placeOf } from '../../../social/rankings';
import { arenaSeason } from '../duellists';
import { placedCards } from '../rivals';
import { countForTasks, enterContest, noBets, paramsOf, settleBet, tasksOf, unclaimedCoins } from './bets';
import {
  betsStart,
  ensureRanking,
  isOpen,
  isSameContest,
  liveContest,
  noteBet,
  type Round,
  TOURNAMENT,
  winnerOf,
} from './contest';
import type { Match } from './matches';
import { standsOf } from './talk';

const { COIN, EXdzdTaskType, FORMATION, ROUNDS } = rules;

// --- What the client sees

const sideOf = (player: Player) => ({ userInfo: profileOf(player) });

/** A side with its team. */
function teamOf(player: Player) {
  const userInfo = profileOf(player);
  return { userInfo, ce: userInfo.ce, formations: placedCards(player, FORMATION) };
}

/** The winner isn't known before the match has been fought, which is when its bets have closed. */
function matchOf({ realm }: Player, match: Match, describe: typeof sideOf = sideOf) {
  const [matchA, matchB] = match.sides.map((uid) => describe(realm.character(uid)!));
  return { id: match.id, matchA, matchB, winUid: winnerOf(match) };
}

/** The spectators take their seats while the bets are open, and each has a favourite. */
const SPECTATORS = 80;

function betNumsOf({ favour, bets }: Round, startTs: number, round: number, now: number): number[] {
  const [, open] = rules.stageLengths();
  const share = Math.min(1, 0.2 + (0.8 * (now - betsStart(startTs, round))) / open!);
  return [favour, 1 - favour].map((part, side) => Math.round(SPECTATORS * share * part) + bets[side]!);
}

/** Everybody sees at once how the bets stand. */
function showBets(player: Player, round: number): void {
  const { realm } = player;
  const { startTs, rounds } = liveContest(player)!;
  const betNums = betNumsOf(rounds[round]!, startTs, round, realm.now());
  for (const spectator of standsOf(player).members)
    if (realm.isOnline(spectator.uid) && isOpen(spectator)) spectator.notify({ xdzd: { betNums } });
}

const noMatch = { betUid: '', betNums: [0, 0], isReceived: false };

function infoOf(player: Player): XdzdRecord {
  const { realm, view } = player;
  const now = realm.now();
  const entry = enterContest(player);
  const tasks = tasksOf(player);
  if (!entry) return { ...noMatch, startTs: rules.contestTimes(now).fightStartTs, amount: 0, tasks };
  const { contest, round, state } = entry;
  const { bet, coins: amount, packet } = view.tournament;
  const info = { startTs: contest.startTs, ...rules.fieldOf(round), amount, tasks };
  const running = contest.rounds[round];
  if (state === XdzdState.ready || !running) return { ...info, ...noMatch };
  return {
    ...info,
    match: matchOf(player, running.matches[running.shown]!, teamOf),
    betUid: bet?.uid ?? '',
    betNums: betNumsOf(running, contest.startTs, round, now),
    isReceived: packet === round,
  };
}

/** A section of the bracket. Rounds that haven't been drawn are missing; the client carries the winners forward. */
function fightsOf(player: Player, finalNum: number) {
  const contest = isOpen(player) ? liveContest(player) : undefined;
  const first = rules.AUDITION.rounds + (finalNum === rules.BRACKET.finalNum ? 0 : rules.BRACKET.rounds);
  const rounds = contest?.rounds.slice(first) ?? [];
  const section = (group: number, sizes: readonly number[]) => ({
    matches: sizes.flatMap((size, index) =>
      (rounds[index]?.matches ?? []).slice(group * size, (group + 1) * size).map((match) => matchOf(player, match)),
    ),
  });
  if (!rounds.length) return [];
  return finalNum === rules.BRACKET.finalNum
    ? [0, 1, 2, 3].map((group) => section(group, [4, 2, 1]))
    : [section(0, [2, 1])];
}

// --- The calendar

type Phase = 'ready' | 'bets' | 'fight' | 'rest';
const STAGES = ['ready', 'bets', 'fight'] as const;

/** Each round of a contest is a round of the calendar, and so is the time until the next contest. */
const stages: Schedule<Phase> = (now) => {
  const contest = rules.lastStart(now + 1);
  const { state, round, startTs, endTs } = rules.stageAt(now, contest);
  const first = dayNumber(getDayStartTime(contest)) * (ROUNDS + 1);
  if (state === XdzdState.end)
    return { phase: 'rest', round: first + ROUNDS, startTs: rules.contestEnd(contest), endTs: rules.nextStart(now) };
  return { phase: STAGES[state]!, round: first + round, startTs, endTs };
};

const playersIn = ({ realm, sids }: Occasion) => sids.flatMap((sid) => realm.playersOf(sid)).filter(isOpen);
/** Only players who are online are told; for all others the contest waits until they look. */
const listenersIn = (on: Occasion) =>
  on.realm.clock.present() < on.span.endTs ? playersIn(on).filter(({ uid }) => on.realm.isOnline(uid)) : [];

function beginRound(on: Occasion): void {
  const listeners = listenersIn(on);
  if (!listeners.length) return;
  const { startTs } = on.span;
  const isFirst = startTs === rules.lastStart(startTs + 1);
  for (const player of listeners) {
    if (isFirst) player.notify({ xdzd: { startTs } });
    else enterContest(player);
  }
}

function showMatch(on: Occasion): void {
  for (const player of listenersIn(on)) {
    const { match, betNums, finalNum, round, betUid, isReceived, amount, tasks } = infoOf(player);
    if (match) player.notify({ xdzd: { finalNum, round, match, betNums, betUid, isReceived, amount, tasks } });
  }
}

/** Whether the player has bet, watched, spoken or taken a red packet in this contest. */
const hasJoinedIn = ({ view: { tournament } }: Player, startTs: number) =>
  isSameContest(tournament.startTs, startTs) && Object.keys(tournament.progress).length > 0;

/**
 * Pays everybody's rank, and the coins of those who have joined in. If no player has looked at the week's arena, none is
 * among the contestants.
 */
function payOut(on: Occasion): void {
  const { span } = on;
  const startTs = rules.lastStart(span.startTs);
  const players = playersIn(on);
  const spectators = players.filter((player) => hasJoinedIn(player, startTs));
  if (!spectators.length && !arenaSeason.savedOf(on)) return;
  const contest = liveContest(on)!;
  for (const player of spectators) {
    settleBet(player, contest, span.startTs);
    const coins = player.view.tournament.coins + unclaimedCoins(player);
    assign(player.data.tournament, noBets(startTs));
    player.notify({ xdzd: { amount: 0 } });
    const goods = rules.exchangeOf(coins);
    if (goods.length) sendMail(player, ELogId.MAIL_XDZD_COINS, [coins], goods);
  }
  payByRank(on, TOURNAMENT, ELogId.MAIL_XDZD);
}

const times = calendarEvent({
  spanAt: stages,
  crossServer: true,
  begin: { ready: beginRound, bets: showMatch, fight: showMatch, rest: payOut },
});

// --- Coins, chat and replays

itemGivers[COIN] = (player, id, num) => {
  const { tournament } = player.data;
  tournament.coins += num;
  player.notify({ xdzd: { amount: tournament.coins } });
  return { items: [{ id, num }] };
};

export default system({
  start: () => ({ tournament: { ...noBets(), notes: [] } }),
  records: () => ({ tournaments: {} }),
  events: { tournament: times },

  onChat(player, type) {
    if (type === EChatType.XDZD && enterContest(player)) countForTasks(player, EXdzdTaskType.SEND_CHAT);
  },

  onReplay(player, type, id) {
    if (type !== EFightType.XDZD || !enterContest(player)) return;
    const { watched = [] } = player.view.tournament;
    if (watched.includes(id)) return;
    player.data.tournament.watched = [...watched, id];
    countForTasks(player, EXdzdTaskType.WATCH_VIDEO);
  },

  rankings: {
    [TOURNAMENT]: { crossServer: true, dataOf: (player) => ({ score: placeOf(player, TOURNAMENT).score }) },
  },

  chatRooms: {
    [EChatType.XDZD]: (player) => (isOpen(player) ? standsOf(player) : undefined),
  },

  routes: {
    [XdzdProto.GET_INFO]: infoOf,

    [XdzdProto.RECEICE_REDPACKET](player) {
      const entry = enterContest(player);
      if (entry?.state !== XdzdState.guess) return refuse(EStatusCode.NOT_OPEN);
      const { contest, round } = entry;
      const { xdzdGuessingRedPacket: amount, xdzdGuessingRedPacketTime: seconds } = paramsOf();
      if (player.realm.now() >= betsStart(contest.startTs, round) + 1000 * seconds) return refuse(EStatusCode.NOT_OPEN);
      const { tournament } = player.data;
      if (tournament.packet === round) return refuse(EStatusCode.ALREADY_RECEIVED);
      tournament.packet = round;
      tournament.coins += amount;
      countForTasks(player, EXdzdTaskType.RECEIVED_RED_PACKET);
      player.notify({ xdzd: { isReceived: true, amount: tournament.coins } });
      return { isReceived: true, amount };
    },

    [XdzdProto.BET_UID](player, { betUid = '', amount }) {
      const entry = enterContest(player);
      if (entry?.state !== XdzdState.guess) return refuse(EStatusCode.NOT_OPEN);
      const { contest, round } = entry;
      const { matches, shown } = contest.rounds[round]!;
      const side = matches[shown]!.sides.indexOf(betUid);
      const { bet, coins } = player.view.tournament;
      if (side < 0 || bet) return refuse(EStatusCode.DATA_CHANGE);
      if (!isCount(amount, coins)) return refuse(EStatusCode.INVALID_PARAM);
      const { tournament } = player.data;
      tournament.bet = { round, uid: betUid, amount };
      tournament.coins -= amount;
      noteBet(player, round, side);
      countForTasks(player, EXdzdTaskType.JOIN_BET);
      showBets(player, round);
      player.notify({ xdzd: { betUid, amount: tournament.coins } });
      return { amount: tournament.coins };
    },

    [XdzdProto.RECEIVE_TASK_REWARD](player, { id = 0 }) {
      const task = gxls.getter.getByIdAndName(EXlsName.XDZD_TASK, id);
      if (!task) return refuse(EStatusCode.INVALID_PARAM);
      if (!enterContest(player)) return refuse(EStatusCode.NOT_OPEN);
      const { claimed, progress } = player.view.tournament;
      if (claimed.includes(id)) return refuse(EStatusCode.ALREADY_RECEIVED);
      if ((progress[task.type] ?? 0) < task.point) return refuse(EStatusCode.CONDITION_NOT_MET);
      player.data.tournament.claimed.push(id);
      player.notify({ xdzd: { tasks: tasksOf(player) } });
      return { reward: give(player, [[COIN, task.guessingReward]]).items };
    },

    [XdzdProto.GET_BET_RECORDS](player) {
      enterContest(player);
      const { notes } = player.view.tournament;
      return { records: notes.map(({ match, ...note }) => ({ ...note, match: matchOf(player, match) })) };
    },

    /** Asked for by whoever enters the hall, before he reads the ranking. */
    [XdzdProto.GETHISTORYINFO](player) {
      if (!isOpen(player)) return refuse(EStatusCode.NOT_OPEN);
      ensureRanking(player);
    },

    [XdzdProto.GETFINALFIGHTS]: (player, { finalNum = 0 }) => ({ fights: fightsOf(player, finalNum) }),
  },
});
