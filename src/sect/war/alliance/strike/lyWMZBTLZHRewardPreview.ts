import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBTLZHRewardPreview: readonly number[];
  }
}

/** What a strike can bring. */
export class LyWMZBTLZHRewardPreview extends UIBase {
  content!: Node;
  grid!: ETileListView<number>;

  override init(ids: readonly number[]): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZBCITYMAP_27', rows: this.grid });
    this.grid.setRows([...ids], (item, id) => setItemInfo({ item, id }));
  }
}
