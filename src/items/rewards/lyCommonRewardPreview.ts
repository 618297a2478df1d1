import type { Goods } from '@/config/tables';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import type { Label } from '@/engine/text/label';
import { setItemInfo } from '../cells/setItemInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyCommonRewardPreview: { rewards: Goods[]; tip?: string };
  }
}

/** What a box or a stage will give. */
export class LyCommonRewardPreview extends UIBase {
  /** What all cells are copies of. */
  item: Node | null = null;
  lbTip: Label | null = null;
  btnOK: Node | null = null;

  override init({ rewards, tip = '' }: { rewards: Goods[]; tip?: string }): void {
    const template = this.item!;
    for (const [id, num] of rewards) {
      const cell = copyNode(template);
      template.parent!.addChild(cell);
      setItemInfo({ item: cell, id, num });
    }
    template.destroy();
    this.lbTip!.text = tip;
    gui.onclick(this.btnOK, () => gui.closeLayer(this), true);
  }
}
