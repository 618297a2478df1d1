import { ESpecialRewardType, EXlsName, gxls, type RewardItem, UIEvent } from '@/game';
import { tellGuide } from '@/shell/guide/tellGuide';
import { type ETileListView, fill, type Layers, type Node, part, Skeleton, type TileNode, tween } from '@/ui';
import { drawReward } from './rewardCell';
import { cultivationIn, RewardPopUp } from './rewardPopUp';

const COLUMNS = 4;
const ROW_HEIGHT = 166;
const RIM = 84;
const DESC_HEIGHT = 40;
/** Seconds between two rewards, and the time that a chest takes to burst open before the first. */
const INTERVAL = 0.08;
const CHEST_TIME = 0.5;

/** Cards and treasures come after all items. */
const rankOf = ({ id, $type = ESpecialRewardType.ITEM }: RewardItem): number =>
  $type === ESpecialRewardType.ITEM ? (gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id)?.quality ?? 0) : 100;

/** Shows what the player has received, four in a row. */
export class LyShowReward extends RewardPopUp {
  grid!: ETileListView<RewardItem>;
  kuang!: Node;

  private _items: RewardItem[] = [];
  /** The rewards in the order of their entrance, the best last. */
  private _order: RewardItem[] = [];
  private _wait = 0;

  override init({ items, desc = '', isChest }: Layers['lyShowReward']): void {
    this._items = items;
    this._order = items.toSorted((a, b) => rankOf(a) - rankOf(b));
    this._wait = isChest ? CHEST_TIME : 0;
    fill(this, { chest: !!isChest });
    if (isChest) part(this, 'chest', Skeleton).play('animation2');
    const rows = Math.ceil(items.length / COLUMNS);
    this.kuang.height = RIM + Math.min(3, rows) * ROW_HEIGHT + (desc ? DESC_HEIGHT : 0);
    const params = { item_setter: drawReward, auto_center: rows === 1, effect: this.enterCell };
    this.grid.setValue({ data: items, params });
    this.appear([this.grid], desc);
    tellGuide(this.node.name);
  }

  private readonly enterCell = (cell: TileNode): void => {
    const item = this.grid.listItems.find(({ node }) => node === cell);
    const delay = this._wait + INTERVAL * (item ? this._order.indexOf(item.data) : 0);
    cell.scale = 0.01;
    tween(cell).delay(delay).to(0.3, { scale: 1 }, { easing: 'backOut' }).start();
  };

  /** Rewards that arrive while others are shown join them. Those that come while it closes replace them. */
  override reset(rewards: Layers['lyShowReward']): void {
    const { items, desc } = rewards;
    if (this.isClosing) this.tellCultivation();
    this.init(this.isClosing ? rewards : { items: [...this._items, ...items], desc });
  }

  override onRemove(): void {
    this.tellCultivation();
  }

  private tellCultivation(): void {
    const upNum = cultivationIn(this._items);
    if (upNum !== undefined) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum });
  }
}
