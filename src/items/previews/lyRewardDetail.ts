/*
 * Shows rewards in a dialog whose title, description and button callback are all optional.
 */
import { gui } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import type { GoodsList, GoodsRowView } from '../kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyRewardDetail: { title?: string; des?: string; rewards: GoodsList; ok?: () => void };
  }
}

/** A titled row of rewards with a button that calls back. */
export class LyRewardDetail extends UIBase {
  content!: Node;
  goods!: GoodsRowView;

  override init({ title, des = '', rewards, ok }: Layers['lyRewardDetail']): void {
    const dialog = createDialog({ content: this.content, host: this, tid: 'sameless_39' });
    // Without a title the dialog keeps the one that `sameless_39` gives.
    if (title) dialog.setTitle(title);
    this.goods.show(rewards);
    // The layer is told to close before `ok` runs; without `ok` the button just closes.
    const confirm = () => {
      gui.closeLayer(this);
      ok?.();
    };
    fill(this, { des: { show: !!des, text: des }, btnOK: confirm });
  }
}
