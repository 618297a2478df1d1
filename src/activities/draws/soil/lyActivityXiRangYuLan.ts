import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { drawPoolEntry, type PoolEntry } from '@/items/previews/poolSheet';
import { soilPrizes } from './soilDrawRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXiRangYuLan: void;
  }
}

/** Everything that a wish for soil can bring, with its chance. */
export class LyActivityXiRangYuLan extends UIBase {
  content!: Node;
  grid!: ETileListView<PoolEntry>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    const pool = soilPrizes();
    const total = pool.reduce((sum, [, , weight = 0]) => sum + weight, 0);
    const entries = pool.map(([id, num, weight = 0]) => ({
      id,
      num,
      per: Math.floor((10_000 * weight) / total) / 100,
    }));
    this.grid.setRows(entries, drawPoolEntry);
  }
}
