// Who may guess and what a guess is worth, for both sides.
import { type Phase, settlementAt, stateAt } from '../warPhases';
import { EIsWindowStatus } from '../wmzbTypes';
import type { Span } from '@/core/time/timeSpans';

/** The sects that a guess names. */
export const CHOICES = 3;

/** Guesses are taken while the last round is being prepared. */
export const isGuessOpen = (phases: readonly Phase[], war: Span, now: number): boolean =>
  settlementAt(phases, stateAt(phases, war, now), now) === EIsWindowStatus.MEDIUM;

/** By the places that a guess has hit. */
const tiers: Record<string, number> = { _1_2_3: 1, _1_2: 2, _1_3: 3, _1: 3, _2_3: 4, _2: 4, _3: 5, '': 6 };

/** The tier of a guess by the sects on the podium, the winner first; 0 without a guess. */
export function tierOf(podium: readonly number[], guess: readonly number[]): number {
  if (!guess.length) return 0;
  const hit = podium.map((id, index) => (guess.includes(id) ? `_${index + 1}` : ''));
  return tiers[hit.join('')] ?? 0;
}
