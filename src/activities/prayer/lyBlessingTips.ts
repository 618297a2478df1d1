import { gutil_char } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { drawPoolEntry } from '@/items/previews/poolSheet';
import { activityNormal } from '../normal/activityNormal';
import type { EBlessingType } from '../normal/normalData';
import { CEREMONY, type Chance, chancesOf, percentText, prayerPool, templatePools } from './odds';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `subActivityId` names the pool of a template activity; without it, `type` is a star prayer. */
    lyBlessingTips: { type: EBlessingType | -1; subActivityId?: number };
  }
}

/** The prizes of a draw pool with their chances, the rarest first. */
export class LyBlessingTips extends UIBase {
  content!: Node;
  grid!: ETileListView<Chance>;

  override init({ type, subActivityId }: Layers['lyBlessingTips']): void {
    createDialog({
      content: this.content,
      host: this,
      tid: subActivityId ? 'sameless_39' : 'LYBLESSINGTIPS_0',
      rows: this.grid,
    });
    const template = subActivityId === CEREMONY ? 'PFACTIVITYCEREMONYMAIN_1' : 'PFXINYUANZHAOHUAN_2';
    fill(this, { desc: gutil_char(subActivityId ? template : 'LYBLESSINGTIPS_1') });
    const pool = subActivityId
      ? (templatePools[subActivityId]?.() ?? [])
      : prayerPool(type === -1 ? undefined : activityNormal.getBlessingDataByType(type));
    this.grid.setRows(chancesOf(pool), (cell, { id, num, per }) => {
      drawPoolEntry(cell, { id, num });
      fill(cell, { per: percentText(per) });
    });
  }
}
