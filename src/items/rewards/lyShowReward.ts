import {
  EResourceId,
  ESpecialRewardType,
  EXlsName,
  gui,
  gxls,
  qualityColorHex,
  type RewardItem,
  UIEvent,
} from '@/game';
import {
  type ETileListView,
  fill,
  type Layers,
  type Node,
  type RichText,
  type Skeleton,
  type TileNode,
  tween,
  UIBase,
} from '@/ui';
import { bagMgr } from '../bag/bagMgr';
import { EBagType } from '@/core/constants/bagTypes';
import { getItemNameByID } from '../cells/itemLooks';
import { setItemInfo } from '../cells/setItemInfo';

/** Draws a reward of another kind on the cell and gives its name and quality. */
type RewardLook = (cell: TileNode, reward: RewardItem) => { name: string; quality: number };

/** By the kind of reward. The systems of cards, artifacts and treasures add theirs. */
export const rewardLooks: Partial<Record<ESpecialRewardType, RewardLook>> = {
  [ESpecialRewardType.ITEM](cell, { id, num, _id }) {
    const row = gxls.getter.getByIdAndName(EXlsName.GLOBAL_ITEM, id);
    const bagInfo = _id ? bagMgr.getItemBy_id((row?.type ?? 0) as EBagType, _id) : undefined;
    setItemInfo({
      item: cell,
      id: Number(id),
      num,
      bagInfo,
      lv: row?.type === EBagType.NEI_DAN ? bagInfo?.lv : undefined,
    });
    return { name: getItemNameByID(Number(id)), quality: row?.quality ?? 0 };
  },
};

const COLUMNS = 4;
const ROW_HEIGHT = 166;
const RIM = 84;
const DESC_HEIGHT = 40;
const OPENING = 0.1;
const CLOSING = 0.2;

/** What the player has received. A tap anywhere sends it flying to the bag. */
export class LyShowReward extends UIBase {
  content!: Node;
  grid!: ETileListView<RewardItem>;
  lbDesc!: RichText;
  /** Both close. */
  kuang!: Node;
  clickMask!: Node;
  spine!: Skeleton;

  private _items: RewardItem[] = [];
  private _isClosing = false;

  override init({ items, desc = '' }: Layers['lyShowReward']): void {
    this._items = items;
    for (const node of [this.kuang, this.clickMask]) gui.onclick(node, () => this.close(), false);
    const rows = Math.ceil(items.length / COLUMNS);
    this.kuang.height = RIM + Math.min(3, rows) * ROW_HEIGHT + (desc ? DESC_HEIGHT : 0);
    this.grid.setValue({
      data: items,
      params: { cb_host: this, item_setter: this.drawReward, auto_center: rows === 1 },
    });
    this.lbDesc.text = desc;
    const content = this.content;
    content.scale = 0.2;
    tween(content)
      .to(OPENING, { scale: 1 })
      .call(() => this.spine.play('chuxian', false, () => this.spine.play('chixu', true)))
      .start();
  }

  private drawReward(cell: TileNode, reward: RewardItem): void {
    const { name, quality } = rewardLooks[reward.$type ?? ESpecialRewardType.ITEM]?.(cell, reward) ?? {
      name: '',
      quality: 0,
    };
    fill(cell, { name: { text: name, color: qualityColorHex[quality] ?? qualityColorHex[0] } });
  }

  private close(): void {
    if (this._isClosing) return;
    this._isClosing = true;
    const shown = this.grid.listItems.filter(({ node }) => node);
    this.emit(
      'common-reward-item-move',
      shown.map(({ node, data }) => ({ itemID: Number(data.id), worldPosition: node!.node.worldPosition })),
    );
    this.scheduleOnce(() => gui.closeLayer(this), CLOSING);
  }

  override onRemove(): void {
    const xiuWei = this._items.find(
      ({ id, $type = ESpecialRewardType.ITEM }) =>
        Number(id) === EResourceId.XIU_WEI && $type === ESpecialRewardType.ITEM,
    );
    if (xiuWei) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: xiuWei.num });
  }
}
