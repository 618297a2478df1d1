import type { MonsterTeamRow } from '@/config/rows/monsters';
import { strengthAt } from '../../monsters/teams';

/**
 * Monsters who endure much and hit little. They guard the later rounds of modes in which a team fights on with its wounds.
 * Others leave much to luck, which takes a team far ahead on one day and then holds it up for a week.
 */
const GUARDS = [1003, 1004, 1008, 1011, 1013, 1017];

/**
 * A team of all guards. `turn` moves them through the places, `step` is one of the road of monster teams, and `share` says
 * how much of its strength they have.
 */
export function guards(id: number, turn: number, step: number, share: number): MonsterTeamRow {
  const { rate, ...strength } = strengthAt(step);
  const cards = GUARDS.map((_, index) => GUARDS[(turn + index) % GUARDS.length]!);
  return { id, ...strength, rate: Math.round(rate * share), cards, bossId: cards[1] };
}
