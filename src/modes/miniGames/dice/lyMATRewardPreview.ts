import { goodsOf, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Node, part, type TileNode, UIBase } from '@/ui';
import { GoodsRowView } from '@/items/kit';
import { type FloorRow, floorRows, isComplete } from './latticeRules';
import { matInfo } from './matMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** Begins at a floor; by default at the player's. */
    lyMATRewardPreview: { floor?: number };
  }
}

/** The prizes of all floors. */
export class LyMATRewardPreview extends UIBase {
  content!: Node;
  list!: ETileListView<FloorRow>;

  override init({ floor }: { floor?: number } = {}): void {
    createDialog({ host: this, content: this.content, tid: 'MAT_FLOORS' });
    const { layer = 1 } = matInfo().lattice ?? {};
    this.list.setRows(floorRows(), this.drawFloor, { keepPos: (floor ?? layer) - 1 });
  }

  private drawFloor(cell: TileNode, { id, reward }: FloorRow): void {
    const { layer = 1, receivedIds = [], resetCount = 0 } = matInfo().lattice ?? {};
    const isDone = id < layer || resetCount > 0 || (id === layer && isComplete(id, receivedIds));
    fill(cell, { floor: sprintf_g('MINIACTIVITYTEMPLATE_4', id), here: id === layer && !isDone, done: isDone });
    part(cell, 'goods', GoodsRowView).show(goodsOf(reward), { received: isDone });
  }
}
