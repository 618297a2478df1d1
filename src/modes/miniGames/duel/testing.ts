// Plays whole duels without a screen.
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { Duel, type DuelMove, stepsOf } from './duel';
import { copyCards } from './duelCards';
import { roundStartOrEnd, TDPFight } from './duelRules';
import type { DuelAction } from './duelTypes';

/** Who plays: somebody who looks one move ahead, or the automatic move. */
export type Wits = 'thinks' | 'automatic';

export function play(duel: Duel, list: readonly DuelAction[]): void {
  for (const step of stepsOf(list)) {
    if ('leaves' in step) duel.leave(step.leaves);
    else duel.apply(step.action);
  }
}

/** The player's move after which he holds the most cells. */
function bestMove(duel: Duel): DuelMove | undefined {
  let best: { move: DuelMove; lead: number } | undefined;
  for (const [place, held] of Object.entries(duel.selfCardDs)) {
    if (!held.isIdle) continue;
    for (const cell of duel.freeCells()) {
      const trial = new Duel([], [], [...duel.selfCardPool], [...duel.enemyCardPool]);
      trial.cardDatas = copyCards(duel.cardDatas);
      trial.selfCardDs = copyCards(duel.selfCardDs);
      trial.enemyCardDs = copyCards(duel.enemyCardDs);
      const move = { place: Number(place), cell };
      const state = trial.stateFor(trial.place(true, move));
      TDPFight(state);
      roundStartOrEnd(state, false);
      trial.cardDatas = state.cardDatas;
      const { self, enemy } = trial.getSelfEnemyIdxs();
      const lead = self.length - enemy.length + Math.random() / 2;
      if (!best || lead > best.lead) best = { move, lead };
    }
  }
  return best?.move;
}

/** Returns whether the player wins against a duellist. */
export function playDuel(deck: readonly number[], pool: readonly number[], duellistId: number, wits: Wits): boolean {
  const { cardOwn, cardTotal } = gxls.getter.getByIdAndName(EXlsName.TIDEMARK_CARD_AI_GROUP, duellistId)!;
  const duel = new Duel(deck, cardOwn[0], [...pool], [...(cardTotal?.[0] ?? [])]);
  let isSelf = Math.random() > 0.5;
  while (!duel.isGameOver(isSelf)) {
    play(duel, duel.round(true));
    const move = isSelf && wits === 'thinks' ? bestMove(duel) : duel.robot(isSelf);
    play(duel, duel.attack(duel.place(isSelf, move!)));
    play(duel, duel.round(false));
    isSelf = !isSelf;
  }
  const { self, enemy } = duel.getSelfEnemyIdxs();
  return self.length > enemy.length;
}
