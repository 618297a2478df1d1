/*
 * Shows the reward for passing a board, without claiming it, and closes on OK.
 */
import { gui } from '@/game';
import { createDialog, fill, type Node, part, UIBase } from '@/ui';
import { goodsOf } from '@/config/lookups/tableRows';
import { GoodsRowView } from '@/items/kit';
import { boardRowsOf } from './yunYouRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyYYJiangLi: { mapId?: number } | void;
  }
}

/** What the chest at the top of a roaming board holds. */
export class LyYYJiangLi extends UIBase {
  content!: Node;

  override init({ mapId }: { mapId?: number } = {}): void {
    createDialog({ host: this, content: this.content, tid: 'YUNYOU_CHEST' });
    // The rows run from the bottom of the board to its top, so the last one carries the
    // passReward. Without a mapId, board 1 is shown.
    part(this, 'goods', GoodsRowView).show(goodsOf(boardRowsOf(mapId).at(-1)?.passReward));
    fill(this, { btnOk: () => gui.closeLayer(this) });
  }
}
