import { goodsOf, gui } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `reward` is a GLOBAL_REWARD row. */
    lyYunshiReward: { reward: number };
  }
}

/** What a star box holds. */
export class LyYunshiReward extends UIBase {
  content!: Node;

  override init({ reward }: { reward: number }): void {
    createDialog({ content: this.content, host: this, tid: 'FORTUNE_BOX' });
    part(this, 'goods', GoodsRowView).show(goodsOf(reward));
    fill(this, { btnOK: () => gui.closeLayer(this) });
  }
}
