import { goodsOf, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import type { ECampTowerType } from '@/battle/sim/kinds/fightTypes';
import { GoodsRowView } from '@/items/kit';
import { liLianMgr } from '../liLianMgr';
import type { TowerRow } from '../trialRows';
import { floorsOf } from './towerRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `tabIdx` is the tower's camp. */
    lyPassReward: { type: 'LLClimbingTower'; tabIdx: ECampTowerType };
  }
}

/** Lists each floor's reward for its first victory. The goods come with that victory, so nothing is claimed here. */
export class LyPassReward extends UIBase {
  content!: Node;
  list!: ETileListView<TowerRow>;

  override init({ tabIdx: camp }: Layers['lyPassReward']): void {
    const { maxFloor = 1 } = liLianMgr.getCampTowerByType(camp);
    createDialog({ content: this.content, host: this, tid: 'LYPASSREWARD_TITLE' });
    this.list.setRows(floorsOf(camp), (cell, { lv, firstReward, reward }) => {
      fill(cell, { floor: sprintf_g('sameless_36', lv) });
      part(cell, 'goods', GoodsRowView).show([...goodsOf(firstReward), ...goodsOf(reward)], {
        received: lv < maxFloor,
      });
    });
    this.list.scroll_to(Math.max(0, maxFloor - 2));
  }
}
