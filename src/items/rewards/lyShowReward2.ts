/*
 * Fills two reward rows with default or given titles, then leaves the entrance, the tap and the
 * closing to `RewardPopUp`. The cultivation points of both rows are added up on the way and
 * announced together when the layer is removed.
 */
import { gutil_char, type RewardItem, UIEvent } from '@/game';
import { type ETileListView, fill, type Layers } from '@/ui';
import { drawReward } from './rewardCell';
import { cultivationIn, RewardPopUp } from './rewardPopUp';

const COLUMN = 134;

/** Shows what the player has received, in two titled rows. */
export class LyShowReward2 extends RewardPopUp {
  svList1!: ETileListView<RewardItem>;
  svList2!: ETileListView<RewardItem>;

  private _cultivation = 0;

  override init({ items1, items2, title1, title2, desc = '', closeCB }: Layers['lyShowReward2']): void {
    const word = gutil_char('sameless_45');
    fill(this, { lbTitle1: title1 || `${word}1`, lbTitle2: title2 || `${word}2` });
    this.showRow(this.svList1, items1);
    this.showRow(this.svList2, items2);
    this.appear([this.svList1, this.svList2], desc, closeCB);
  }

  private showRow(list: ETileListView<RewardItem>, items: RewardItem[]): void {
    // Short rows shrink to their contents, and long ones keep the list's width: 3 items give 404,
    // while 5 would need 672 and stay at 580.
    list.node.width = Math.min(list.node.width, COLUMN * items.length + 2);
    list.setRows(items, drawReward);
    this._cultivation += cultivationIn(items) ?? 0;
  }

  override onRemove(): void {
    if (this._cultivation > 0) this.emit(UIEvent.CENTER_TIP_XIUWEI, { type: 1, upNum: this._cultivation });
  }
}
