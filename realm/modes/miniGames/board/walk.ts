// What happens on every walking board.
import { hasEmptySlot, STEP_SLOTS, type Walk } from '@/modes/miniGames/board/boardRows';
import { EStatusCode } from '@/core/constants/statusCode';
import { pay } from '../../../server/goods';
import type { Player } from '../../../server/player';
import { type Refusal, refuse } from '../../../server/system';
import type { Goods } from '@/config/tables';

const LONGEST_STEP = 6;

/** Fills the empty slots, for a price. */
export function appraise(player: Player, walk: Walk, cost: readonly Goods[]): Refusal | undefined {
  if (!hasEmptySlot(walk)) return refuse(EStatusCode.CONDITION_NOT_MET);
  const refusal = pay(player, cost);
  if (refusal) return refusal;
  const fresh = () => 1 + Math.floor(Math.random() * LONGEST_STEP);
  walk.steps = Array.from({ length: STEP_SLOTS }, (_, idx) => walk.steps?.[idx] || fresh());
  return undefined;
}

/** Takes a step out of its slot and returns its length. `cur` is where the client sees the figure. */
export function takeStep(walk: Walk, idx = -1, cur = 0): number | Refusal {
  if (cur !== (walk.cur ?? 0)) return refuse(EStatusCode.POS_ERROR);
  const step = walk.steps?.[idx];
  if (!step) return refuse(EStatusCode.INVALID_PARAM);
  walk.steps = walk.steps!.with(idx, 0);
  return step;
}
