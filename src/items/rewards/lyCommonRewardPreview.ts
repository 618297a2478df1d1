/*
 * Builds one item cell per reward by copying a template, then shows the tip and lets the OK button
 * close the layer.
 */
import { type Goods, gui } from '@/game';
import { copyNode, type Label, type Node, UIBase } from '@/ui';
import { setItemInfo } from '../cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCommonRewardPreview: { rewards: Goods[]; tip?: string };
  }
}

/** What a box or a stage will give. */
export class LyCommonRewardPreview extends UIBase {
  /** What all cells are copies of. */
  item!: Node;
  lbTip!: Label;
  btnOK!: Node;

  override init({ rewards, tip = '' }: { rewards: Goods[]; tip?: string }): void {
    const template = this.item;
    for (const [id, num] of rewards) {
      const cell = copyNode(template);
      template.parent!.addChild(cell);
      setItemInfo({ item: cell, id, num });
    }
    // The template goes only after the last copy is made. With no rewards the row ends up empty,
    // and `init` cannot run twice on one instance.
    template.destroy();
    this.lbTip.text = tip;
    gui.onclick(this.btnOK, () => gui.closeLayer(this), true);
  }
}
