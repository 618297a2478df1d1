import type { MonsterTeamRow } from '@/config/rows/monsters';
import { EXlsName } from '@/config/xlsName';
import { levels as cardLevels } from '../cards/levels';
import { attrRateOf, TOP_STAR } from '../cards/stars';
import { range } from '../numbers';
import { table } from '../table';

export interface Strength {
  lv: number;
  star: number;
  rate: number;
}

const common = range(1001, 18);
const bosses = range(2001, 6);

/** The full line-ups, each with the share of the strength at which it is as hard as the others for a young team. */
const LINE_UPS: [turn: number, share: number][] = [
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
export function team(id: number, seed: number, { lv, star, rate }: Strength, size: number): MonsterTeamRow {
  const [turn, share] = size === 6 ? LINE_UPS[seed % LINE_UPS.length]! : [seed, 1];
  const cards = lineUp(turn, size);
  const strength = { lv, star, rate: Math.round(rate * share) };
  if (seed % 10) return { id, ...strength, cards, bossId: cards[1] };
  const bossId = bosses[(seed / 10) % bosses.length];
  cards[1] = bossId;
  return { id, ...strength, cards, bossId, isBoss: 1 };
}

/**
 * The line-ups of later teams. They are few, so that whatever gives a player's cards the most trouble comes back before he
 * has grown by much. See README.md for the shares.
 */
const LATE_LINE_UPS: [turn: number, share: number][] = [
  [1, 0.97], [2, 0.96], [8, 0.96], [9, 0.94], [13, 0.98],
]; // prettier-ignore

/** The companions of all later bosses, and each boss's share, which makes it a little easier than the teams around it. */
const ESCORT = 15;
const BOSS_SHARES = [0.74, 0.85, 0.81, 0.76, 0.81, 0.82];

/** A full team beyond the first hundred steps. Every tenth is led by a boss. */
export function lateTeam(id: number, seed: number, { rate, ...strength }: Strength): MonsterTeamRow {
  const isBoss = seed % 10 === 0;
  const number = (seed / 10) % bosses.length;
  const [turn, share] = isBoss ? [ESCORT, BOSS_SHARES[number]!] : LATE_LINE_UPS[seed % LATE_LINE_UPS.length]!;
  const cards = lineUp(turn, 6);
  if (isBoss) cards[1] = bosses[number]!;
  return { id, ...strength, rate: Math.round(rate * share), cards, bossId: cards[1], ...(isBoss && { isBoss: 1 }) };
}

/** The star that cards of a level usually have. */
const starAt = (level: number) => Math.min(2 + Math.floor(level / 12), TOP_STAR);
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

const FIRST_STEPS = 100;
/** How much stronger each later step is. */
const STEP = 1.0213;

/** What a monster's talents add to its attributes from the twelfth star on. */
const TALENTS: Partial<Record<number, number>> = { 12: 1.095, 13: 1.135, 14: 1.14, 15: 1.145 };

/** How strong monsters of a level are at the same rate. */
function weightAt(lv: number): number {
  const star = starAt(lv);
  return cardLevels[lv - 1]!.attr![0]![1] * attrRateOf(star) * (TALENTS[star] ?? 1);
}

/** The strength of a step on the road. From step 100 on it may be a fraction. */
export function strengthAt(step: number): Strength {
  const lv = step > FIRST_STEPS ? FIRST_STEPS + Math.floor((step - FIRST_STEPS) / 5) : step;
  const first = Math.min(step, FIRST_STEPS);
  const rate = matchAt(first) * easeIn(first);
  if (step <= FIRST_STEPS) return { lv, star: starAt(lv), rate: Math.round(rate * bossRelief(step)) };
  const growth = (STEP ** (step - FIRST_STEPS) * weightAt(FIRST_STEPS)) / weightAt(lv);
  return { lv, star: starAt(lv), rate: Math.round(rate * growth) };
}

/** For modes that end before the tower does: beyond step 100, their enemies grow twice as fast. */
export const steepened = (step: number): number => step + Math.max(step - 100, 0);

/** The last step of the road, which a player reaches after half a year. */
const LAST_STEP = 250;

/** A road of rising strength, which towers and chapters share. */
export default table(
  EXlsName.MONSTER_TEAM,
  range(1, LAST_STEP).map((step) =>
    step > FIRST_STEPS ? lateTeam(step, step, strengthAt(step)) : team(step, step, strengthAt(step), sizeAt(step)),
  ),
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
