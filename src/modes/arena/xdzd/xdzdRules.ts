// The client and the realm share these rules of the tournament.
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { addDays, getWeekStartTime } from '@/core/time/days';
import { EFormationType } from '@/cards/formation/formationTypes';
import type { XdzdMatchState } from '../arenaAccessor';

/** What a bet task counts. */
export enum EXdzdTaskType {
  JOIN_BET = 1,
  BET_WIN = 2,
  WATCH_VIDEO = 3,
  SEND_CHAT = 4,
  RECEIVED_RED_PACKET = 5,
}

declare module '@/config/tables' {
  interface Tables {
    xdzdTask: {
      id: number;
      type: EXdzdTaskType;
      /** The count that it takes. */
      point: number;
      /** The coins that it pays. */
      guessingReward: number;
      txtDesc: number;
    };
  }
}

export const FORMATION = EFormationType.XDZD;
/** The item id of the coin that bets are placed in. It never lies in the bag. */
export const COIN = 2104001;

/** The fields of a contest: how many contestants play it, and in how many rounds. */
const FIELDS = [
  { finalNum: 128, rounds: 6 },
  { finalNum: 32, rounds: 3 },
  { finalNum: 4, rounds: 2 },
] as const;
export const [AUDITION, BRACKET, FINALS] = FIELDS;
export const ROUNDS = AUDITION.rounds + BRACKET.rounds + FINALS.rounds;

/** The field and the round within it, of a contest's round counted from 0. */
export function fieldOf(round: number): { finalNum: number; round: number } {
  let first = 0;
  for (const { finalNum, rounds } of FIELDS) {
    if (round < first + rounds) return { finalNum, round: round - first + 1 };
    first += rounds;
  }
  return { finalNum: FINALS.finalNum, round: FINALS.rounds };
}

/** Returned for a round that no contest has. */
export const NO_PERIOD = -1;

/** 0 for the audition, and then the number of the knock-out round. */
export function periodOf(finalNum: number = AUDITION.finalNum, round = 1): number {
  if (finalNum === AUDITION.finalNum) return 0;
  if (finalNum === BRACKET.finalNum && round >= 1 && round <= BRACKET.rounds) return round;
  if (finalNum === FINALS.finalNum && round >= 1 && round <= FINALS.rounds) return BRACKET.rounds + round;
  return NO_PERIOD;
}

// --- Times

export interface ContestTimes {
  /** Midnight of the contest day. */
  startTs: number;
  fightStartTs: number;
  /** Midnight of the next contest day. */
  endTs: number;
}

/** The midnights of the contest days in the weeks around a time, in order. */
function contestDays(now: number): number[] {
  const monday = getWeekStartTime(now);
  const days = gxls.getter.getXdzdPara().xdzdOpenDay[0].map((day) => (day + 6) % 7);
  return [-7, 0, 7].flatMap((week) => days.map((day) => addDays(monday, week + day))).sort((a, b) => a - b);
}

function fightStartOn(day: number): number {
  const [hour, minute] = gxls.getter.getXdzdPara().xdzdOpenTime[0];
  return new Date(day).setHours(hour, minute, 0, 0);
}

/** The window of the contest that began last; it lasts until the next contest day. */
export function contestTimes(now: number): ContestTimes {
  const days = contestDays(now);
  const index = days.findLastIndex((day) => day <= now);
  return { startTs: days[index]!, fightStartTs: fightStartOn(days[index]!), endTs: days[index + 1]! };
}

/** The start of the last contest before a time. */
export const lastStart = (now: number): number =>
  contestDays(now)
    .map(fightStartOn)
    .findLast((ts) => ts < now) ?? 0;

export const nextStart = (now: number): number =>
  contestDays(now)
    .map(fightStartOn)
    .find((ts) => ts > now) ?? 0;

/** The milliseconds of a round's stages: getting ready, bets, fight. */
export const stageLengths = (): number[] =>
  gxls.getter.getXdzdPara().xdzdStageTime[0].map((seconds) => 1000 * Number(seconds));

export const roundLength = (): number => stageLengths().reduce((sum, length) => sum + length, 0);

export const contestEnd = (startTs: number): number => startTs + ROUNDS * roundLength();

/** The round and stage of the contest that started at `startTs`. */
export function stageAt(now: number, startTs: number): XdzdMatchState {
  const endTs = contestEnd(startTs);
  const stage = gxls.getter.calXdzdMatchState(now, startTs, endTs);
  // The last moment belongs to the time after the contest, not to a twelfth round.
  return stage.round < ROUNDS ? stage : gxls.getter.calXdzdMatchState(endTs + 1, startTs, endTs);
}

// --- Bets

/** How many coins are exchanged at most. A won bet doubles the stake, so eleven in a row would pay weeks of income. */
export const MOST_EXCHANGED = 4000;

/** What the coins that are left after a contest are exchanged for, by the hundred. */
export function exchangeOf(coins: number): Goods[] {
  const hundreds = Math.floor(Math.min(coins, MOST_EXCHANGED) / 100);
  if (!hundreds) return [];
  return gxls.getter.getXdzdPara().xdzdGuessingRewards.map(([id, num]): Goods => [id, num * hundreds]);
}
