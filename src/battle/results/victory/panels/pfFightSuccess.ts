import type { RewardItem } from '@/game';
import { fill } from '@/ui';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { ResultPanel } from '../../resultPanel';

declare module '@/core/events/gameEvents' {
  interface GameEvents {
    /** The flood hunt's screen keeps what its battles have paid. */
    'daYuZhiShui-show-reward': { rewards: RewardItem[] };
  }
}

/** The victory panel of every type without one of its own. */
export class PfFightSuccess extends ResultPanel {
  protected override showDes(): void {
    if (!this.rewards.length) fill(this, { imgbar: false, desc1: false, desc2: false });
    if (this._result.fightType === EFightType.JZJX) fill(this, { desc1: { tid: 'LYFIGHTSUCCESS_12' } });
    this.remarkOnReplay();
  }

  override showReward(): void {
    if (this._result.fightType === EFightType.DYZS) this.emit('daYuZhiShui-show-reward', { rewards: this.rewards });
    super.showReward();
  }
}
