import { EGender } from '@/core/constants/gameCodes';
import { gameServers } from './gameServers';
import { standInName } from './standInNames';

/** The values from which systems build a stand-in's record. Reading them never builds the record. */
export interface StandIn {
  /** From 0 for the server's weakest to 29 for its strongest. */
  index: number;
  /** It rises while the server is young. */
  lv: number;
  /** A seed for a system's repeatable random choices. */
  seed: number;
}

export interface StandInIdentity {
  uid: string;
  sid: number;
  name: string;
  gender: number;
  standIn: StandIn;
}

const PER_SERVER = 30;
/** The strongest stand-in's level on an old server, on a young one, and what a day adds until both are the same. */
const [OLD_TOP, YOUNG_TOP, LEVELS_A_DAY] = [98, 60, 2];
/** The levels that they gain in a day after that. */
const LATE_LEVELS_A_DAY = 0.55;
const TOP_LEVEL = 150;

/** The days in which most of the others catch up with the strongest, so that a daily player keeps finding equals. */
const CATCH_UP = 9;
/** How steeply levels rise from the weakest to the strongest on the first day, and after those days. */
const [STEEP, FLAT] = [2, 0.5];

/**
 * The level of a stand-in on a server that has been played on for `days` days. Levels lie closer together at the low
 * end, where a new player looks for opponents. The strong ones grow with their server, as its players do, and most of the
 * others follow them.
 */
export function standInLevel(sid: number, index: number, days = 0): number {
  const { daysOpen = 0 } = gameServers.find((each) => each.sid === sid) ?? {};
  const youngDays = daysOpen > 100 ? 0 : (OLD_TOP - YOUNG_TOP) / LEVELS_A_DAY;
  const topLv =
    days < youngDays
      ? YOUNG_TOP + LEVELS_A_DAY * days
      : Math.min(TOP_LEVEL, OLD_TOP + Math.floor(LATE_LEVELS_A_DAY * (days - youngDays)));
  const steepness = STEEP - (STEEP - FLAT) * Math.min(1, days / CATCH_UP);
  return 1 + index + Math.round((topLv - PER_SERVER) * (index / (PER_SERVER - 1)) ** steepness);
}

/**
 * What part of a day's free tries a stand-in uses in modes where each one counts. The strongest come every day, as a
 * daily player does, and the weakest look in now and then.
 */
export const diligenceOf = ({ index }: StandIn): number => (index + 1) / PER_SERVER;

/** The characters that the realm plays itself on a server, the weakest first. They are the same in every run. */
export function standInsOf(sid: number): readonly StandInIdentity[] {
  let list = known.get(sid);
  if (!list) known.set(sid, (list = identitiesOn(sid)));
  return list;
}

const known = new Map<number, readonly StandInIdentity[]>();

function identitiesOn(sid: number): StandInIdentity[] {
  const server = gameServers.findIndex((each) => each.sid === sid);
  if (server < 0) return [];
  return Array.from({ length: PER_SERVER }, (_, index) => {
    const number = server * PER_SERVER + index;
    return {
      uid: `9${sid}${String(index).padStart(4, '0')}`,
      sid,
      name: standInName(number),
      gender: index % 2 ? EGender.FEMALE : EGender.MALE,
      standIn: { index, lv: standInLevel(sid, index), seed: 7919 * (number + 1) },
    };
  });
}
