import { ResultPanel } from '@/battle/results/resultPanel';
import type { PfFightGuildFightResult } from './pfFightGuildFightResult';

/** A duel that was lost. */
export class PfFightFailureGuildFight extends ResultPanel {
  resultItem!: PfFightGuildFightResult;

  override _showPanel(): void {
    this.resultItem.showResult(this._result, false);
  }
}
