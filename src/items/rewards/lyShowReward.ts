import { type RewardItem, UIEvent } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import type { ETileListView, Layers, Node } from '@/ui';
import { drawReward } from './rewardCell';
import { cultivationIn, RewardPopUp } from './rewardPopUp';

const COLUMNS = 4;
const ROW_HEIGHT = 166;
const RIM = 84;
const DESC_HEIGHT = 40;

/** Shows what the player has received, four in a row. */
export class LyShowReward extends RewardPopUp {
  grid!: ETileListView<RewardItem>;
  kuang!: Node;

  private _items: RewardItem[] = [];

  override init({ items, desc = '' }: Layers['lyShowReward']): void {
    this._items = items;
    const rows = Math.ceil(items.length / COLUMNS);
    this.kuang.height = RIM + Math.min(3, rows) * ROW_HEIGHT + (desc ? DESC_HEIGHT : 0);
    this.grid.setValue({ data: items, params: { item_setter: drawReward, auto_center: rows === 1 } });
    this.appear([this.grid], desc);
    tellGuide(this.node.name);
  }

  /** Rewards that arrive while others are shown join them. */
  override reset({ items, desc }: Layers['lyShowReward']): void {
    this.init({ items: this.isClosing ? items : [...this._items, ...items], desc });
  }

  override onRemove(): void {
    const xiuWei = cultivationIn(this._items);
    if (xiuWei) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: xiuWei.num });
  }
}
