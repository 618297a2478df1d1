/*
 * Shows a given list of goods in a dialog, with an optional tip beneath them.
 */
import type { Goods } from '@/game';
import { createDialog, type Label, type Node, UIBase } from '@/ui';
import type { GoodsRowView } from '../kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCommonRewardPreview: { rewards: Goods[]; tip?: string };
  }
}

/** Previews the rewards of a box or a stage. */
export class LyCommonRewardPreview extends UIBase {
  content!: Node;
  goods!: GoodsRowView;
  lbTip!: Label;

  override init({ rewards, tip = '' }: { rewards: Goods[]; tip?: string }): void {
    createDialog({ content: this.content, host: this, tid: 'LYCOMMONREWARDPREVIEW_0' });
    this.goods.show(rewards);
    this.lbTip.text = tip;
    // With no tip, or an empty one, the label's node is switched off instead of staying as a blank
    // line.
    this.lbTip.node.active = !!tip;
  }
}
