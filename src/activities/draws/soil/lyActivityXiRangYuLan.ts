import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { poolOdds } from '@/items/previews/odds';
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
    createDialog({ content: this.content, host: this, tid: 'sameless_39', rows: this.grid });
    const pool = soilPrizes();
    const odds = poolOdds(pool);
    const entries = pool.map(([id, num], index) => ({ id, num, per: odds[index]! }));
    this.grid.setRows(entries, drawPoolEntry);
  }
}
