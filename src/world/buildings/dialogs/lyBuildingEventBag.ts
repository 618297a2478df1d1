/*
 * Fills a dialog with the items that a run has collected. The bag is read once from
 * buildingEventMgr when the layer opens, so later finds do not appear until it is opened again.
 */
import { type Goods, gxls } from '@/game';
import { createDialog, type ETileListView, type Layers, type Node, UIBase } from '@/ui';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { buildingEventMgr } from '../buildingEventMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyBuildingEventBag: { id: number };
  }
}

/** Shows the items found during a run. */
export class LyBuildingEventBag extends UIBase {
  content!: Node;
  grid!: ETileListView<{ id: number; num: number }>;

  override init({ id: buildingId }: Layers['lyBuildingEventBag']): void {
    // Without a run for this building the list is empty, and the dialog still opens.
    const bag = buildingEventMgr.getBuildingData(buildingId)?.bag ?? [];
    const items = gxls.getter.accIdNumByXlsGoods(bag.map(({ id, num = 0 }): Goods => [id, num]));
    createDialog({ content: this.content, host: this, tid: 'BUILDING_BAG', rows: this.grid });
    this.grid.setRows(items, (item, { id, num }) => setItemInfo({ item, id, num }));
  }
}
