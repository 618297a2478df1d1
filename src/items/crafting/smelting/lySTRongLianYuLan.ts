/*
 * Shows a list of items with their counts and leaves the list unchanged. The caller passes the
 * items and may replace the title and the tip; without these keys, the smelting texts are used.
 * `init` sets up the dialog with the grid first and then gives the grid its rows.
 */
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { setItemInfo } from '../../cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `tittle` and `tTip` are text keys. */
    lySTRongLianYuLan: { items: GoodsItem[]; tittle?: string; tTip?: string };
  }
}

/** Lists the items that are chosen for smelting. */
export class LySTRongLianYuLan extends UIBase {
  content!: Node;
  grid!: ETileListView<GoodsItem>;

  override init({ items, tittle, tTip }: Layers['lySTRongLianYuLan']): void {
    createDialog({ content: this.content, host: this, tid: tittle ?? 'LYSTRONGLIANYULAN_0', rows: this.grid });
    fill(this, { tip: { tid: tTip ?? 'LYSTRONGLIANYULAN_1' } });
    this.grid.setRows(items, (cell, { id, num }) => setItemInfo({ item: cell, id, num }));
  }
}
