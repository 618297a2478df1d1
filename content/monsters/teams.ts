import type { MonsterTeamRow } from '@/config/rows/monsters';
import { EXlsName } from '@/config/xlsName';
import { range } from '../numbers';
import { table } from '../table';

const common = range(1001, 18);
const bosses = range(2001, 6);

/**
 * The full line-ups, each with the share of the strength at which it is as hard as the others. Otherwise a team that climbs
 * would stand for days before the hard ones, since it gains little more than a percent a day.
 */
const LINE_UPS: [turn: number, strength: number][] = [
  [1, 0.96], [2, 0.92], [3, 0.95], [8, 0.98], [9, 0.89], [11, 1], [13, 1], [15, 0.91],
]; // prettier-ignore

/** Three in front, then three behind; `turn` moves through the monsters so that neighbours differ. */
function lineUp(turn: number, size: number): number[] {
  const cards = [0, 0, 0, 0, 0, 0];
  const places = [1, 4, 0, 2, 3, 5];
  for (let index = 0; index < size; index++) cards[places[index]] = common[(turn * 5 + index * 7) % common.length];
  return cards;
}

/** Every tenth team is led by a boss. */
export function team(
  id: number,
  seed: number,
  { lv, star, rate }: { lv: number; star: number; rate: number },
  size: number,
): MonsterTeamRow {
  const [turn, share] = size === 6 ? LINE_UPS[seed % LINE_UPS.length]! : [seed, 1];
  const cards = lineUp(turn, size);
  const strength = { lv, star, rate: Math.round(rate * share) };
  if (seed % 10) return { id, ...strength, cards, bossId: cards[1] };
  const bossId = bosses[(seed / 10) % bosses.length];
  cards[1] = bossId;
  return { id, ...strength, cards, bossId, isBoss: 1 };
}

/** The star that cards of a level usually have. */
const starAt = (level: number) => 2 + Math.floor(level / 12);
const sizeAt = (step: number) => Math.min(2 + Math.floor(step / 4), 6);

/** In simulated battles the tenth star helps monster teams more than players: a third fewer boss fights are won. */
const tenthStarRelief = (level: number) => (starAt(level) >= 10 ? 600 : 0);

/** The rate at which a team is a match for cards of its level: players win nine battles of ten, against bosses over half. */
const matchAt = (level: number) => 10700 - 7 * level - tenthStarRelief(level);

/** A star makes a team a tenth stronger. It comes in over the levels until the next one, so that no step stands out. */
const easeIn = (level: number) => (level < 12 ? 1 : 0.93 + (0.1 * (level % 12)) / 12);

/** From here on a day brings a player few steps, and a boss at full strength would stop him for days. */
const FIRST_WEAK_BOSS = 80;
const bossRelief = (step: number) => (step >= FIRST_WEAK_BOSS && step % 10 === 0 ? 0.87 : 1);

/** Beyond the first hundred, each step is 1.6 percent stronger, which is what a player gains in a day or two. */
export const strengthAt = (step: number) => {
  const [first, second] = [Math.min(step, 100), Math.max(step - 100, 0)];
  const lv = first + Math.floor(second / 5);
  const rate = matchAt(first) * easeIn(lv) * bossRelief(step) * 5 ** (second / 100);
  return { lv, star: starAt(lv), rate: Math.round(rate) };
};

/** For modes that end before the tower does: beyond step 100, their enemies grow twice as fast. */
export const steepened = (step: number): number => step + Math.max(step - 100, 0);

/** The last step of the road, which a player reaches after half a year. */
const LAST_STEP = 250;

/** A road of rising strength, which towers and chapters share. */
export default table(
  EXlsName.MONSTER_TEAM,
  range(1, LAST_STEP).map((step) => team(step, step, strengthAt(step), sizeAt(step))),
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);

/** 1001 to 1030: as strong as the player's level asks. */
export const byLevel = table(
  EXlsName.MONSTER_TEAM,
  range(1, 30).map((seed) => team(1000 + seed, seed, { lv: -1, star: 0, rate: 10000 }, 6)),
  { cards: EXlsName.GLOBAL_MONSTER, bossId: EXlsName.GLOBAL_MONSTER },
);

/** These teams are always full, so they go easy on players who have few cards yet. */
export const levels = table(
  EXlsName.MONSTER_LEVEL,
  range(1, 150).map((level) => ({
    id: level,
    level,
    star: starAt(level),
    hard: Math.min(3500 + 500 * level, matchAt(level)),
  })),
);
