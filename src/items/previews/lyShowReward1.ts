import type { Goods } from '@/game';
import { createDialog, type ETileListView, type Layers, type Node, UIBase } from '@/ui';
import { setItemInfo } from '../cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `key` names the event whose title is shown. */
    lyShowReward1: { reward?: readonly Goods[]; key?: string };
  }
}

/** The dialog's titles by key. An unknown key gets that of YFYK. */
const titles: Record<string, string> = { YFYK: 'sameless_39' };

/** Shows which items an event can yield, without amounts. */
export class LyShowReward1 extends UIBase {
  content!: Node;
  grid!: ETileListView<Goods>;

  override init({ reward = [], key = '' }: Layers['lyShowReward1']): void {
    createDialog({ content: this.content, host: this, tid: titles[key] ?? titles.YFYK });
    this.grid.setRows(reward, (item, [id]) => setItemInfo({ item, id }));
  }
}
