import { fill } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ArenaPanel } from './arenaPanel';
import { changeOf, LOSS } from './pfFightArenaResult';

/** The defeat panel of a duel. After a fight for a spirit it shows the rewards alone. */
export class PfFightFailureArena extends ArenaPanel {
  protected readonly isWin = false;

  protected override showDes(): void {
    super.showDes();
    if (this.isSpirit) fill(this, { desc1: false, desc2: false });
  }

  override _showPanel(): void {
    this.showReward();
    if (this.isSpirit) fill(this, { arenaItem: false });
  }

  protected rankText(rank: string, change: number): string {
    return rank + (change ? changeOf(change, LOSS) : '');
  }

  private get isSpirit(): boolean {
    return this._result.fightType === EFightType.FU_LING;
  }
}
