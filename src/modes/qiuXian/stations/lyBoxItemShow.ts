import { type Goods, gui, gutil_char } from '@/game';
import { createDialog, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `tip` and `title` are text keys or texts. */
    lyBoxItemShow: { rewards: readonly Goods[]; tip?: string; title?: string };
  }
}

/** What a chest holds that can't be opened yet. */
export class LyBoxItemShow extends UIBase {
  content!: Node;

  override init({ rewards, tip, title = 'TIP' }: Layers['lyBoxItemShow']): void {
    createDialog({ content: this.content, host: this, tid: title });
    part(this, 'goods', GoodsRowView).show(rewards);
    fill(this, {
      tip: { show: !!tip, text: tip && gutil_char(tip) },
      btnOk: () => gui.closeLayer(this),
    });
  }
}
