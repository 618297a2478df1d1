import { sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { shareText } from './prayRules';
import type { PrayFloorRow } from './towerRows';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityPrayPreview: { list: readonly PrayFloorRow[] };
  }
}

/** The gifts of all floors of the prayer tower, each with its share of its floor. */
export class LyFestivalActivityPrayPreview extends UIBase {
  content!: Node;
  list!: ETileListView<PrayFloorRow>;

  override init({ list }: Layers['lyFestivalActivityPrayPreview']): void {
    createDialog({ content: this.content, host: this, tid: 'LYFESTIVALACTIVITY_31' });
    this.list.setRows([...list], (cell, { rewards }, index) => {
      const total = rewards.reduce((sum, [, , weight]) => sum + weight, 0);
      fill(cell, { title: sprintf_g('LYFESTIVALACTIVITY_33', index + 1) });
      const goods = part(cell, 'goods', GoodsRowView);
      goods.show(rewards.map(([id, num]) => ({ id, num })));
      goods.cells.forEach((item, each) => fill(item, { share: shareText(rewards[each]![2], total) }));
    });
  }
}
