import { type Goods, gui } from '@/game';
import { createDialog, fill, type Layers, type Node, UIBase } from '@/ui';
import { input } from '@/engine/input/input';
import { showItemDetail } from '../cells/showItemDetail';
import type { GoodsRowView } from '../kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySelectItem: { items: readonly Goods[]; defaultIdx?: number; callback: (index: number) => void };
  }
}

/** Lets the player pick one of several goods. A tap on the picked one shows its details. */
export class LySelectItem extends UIBase {
  content!: Node;
  goods!: GoodsRowView;

  private _index = 0;

  override init({ items, defaultIdx = 0, callback }: Layers['lySelectItem']): void {
    createDialog({ content: this.content, host: this, tid: 'LYSELECTITEM_0' });
    const onTap = (index: number) => {
      if (index !== this._index) {
        // A second tap explains the item, but a double click only selects it.
        input.cover();
        this.select(index);
      } else if (!gui.checkLayer('lyItemDetail2') && !gui.checkLayer('lyItemDetailBox'))
        showItemDetail(items[index]![0]);
    };
    const confirm = () => {
      callback(this._index);
      gui.closeLayer(this);
    };
    this.goods.show(items, { onTap });
    this.select(items[defaultIdx] ? defaultIdx : 0);
    fill(this, { btnOK: confirm });
  }

  private select(index: number): void {
    this._index = index;
    this.goods.cells.forEach((cell, at) => fill(cell, { iconSelect: at === index }));
  }
}
