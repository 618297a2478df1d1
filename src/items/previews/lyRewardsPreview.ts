/*
 * Turns weighted goods into a grid of items with their chances, computed by `poolOdds` and drawn
 * by `drawPoolEntry`.
 */
import { assign } from '@/core/data/objects';
import type { Goods } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { Align } from '@/engine/widgets/align';
import { poolOdds } from './odds';
import { drawPoolEntry, type PoolEntry } from './poolSheet';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `rewards` are [id, num, weight]. `isTop` puts the description `dec` above them. */
    lyRewardsPreview: { title: string; dec?: string; rewards: readonly Goods[]; isTop?: boolean };
  }
}

/** A pool of rewards with the chances that their weights give. */
export class LyRewardsPreview extends UIBase {
  content!: Node;
  grid!: ETileListView<PoolEntry>;

  override init({ title, dec = '', rewards, isTop }: Layers['lyRewardsPreview']): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' }).setTitle(title);
    fill(this, { desc: dec });
    // `PoolSheet` has its description at the bottom, so both parts swap places here. In the
    // 760-high content the description, 92 high, spans 664 to 756 from the bottom, and the pool
    // ends at 660, which leaves 4 between them.
    if (isTop) {
      const [pool, desc] = [part(this, 'pool', Align), part(this, 'desc', Align)];
      assign(pool, { top: 100, bottom: 0 });
      desc.bottom = 664;
      pool.apply();
      desc.apply();
    }
    // The odds keep the order of `rewards`, so `index` pairs them: weights 1, 1 and 2 give 25, 25
    // and 50.
    const odds = poolOdds(rewards);
    this.grid.setRows(
      rewards.map(([id, num], index) => ({ id, num, per: odds[index] })),
      drawPoolEntry,
    );
  }
}
