import { createDialog, type ETileListView, type Layers, type Node, UIBase } from '@/ui';
import { drawPrize, type Prize, prizeOfBand } from '../kit/prizeRow';
import { activityJZFY } from './jzfyMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyJZFYReward: { id: number };
  }
}

/** Lists the rank rewards for one beast on this server. */
export class LyJZFYReward extends UIBase {
  content!: Node;
  sv!: ETileListView<Prize>;

  override init(parm?: Layers['lyJZFYReward']): void {
    createDialog({ content: this.content, host: this, tid: 'BOSS_RANK_REWARDS' });
    this.sv.setRows(activityJZFY.getRewardItems(parm?.id ?? -1).map(prizeOfBand), drawPrize);
  }
}
