import { ResultPanel } from '@/battle/results/resultPanel';
import type { PfFightGuildFightResult } from './pfFightGuildFightResult';

/** A duel that was won. */
export class PfFightSuccessGuildFight extends ResultPanel {
  resultItem!: PfFightGuildFightResult;

  override showReward(): void {
    this.resultItem.showResult(this._result);
  }
}
