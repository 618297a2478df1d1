import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, showRows, UIBase } from '@/ui';
import type { Goods } from '@/config/tables';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { tempActivityMgr } from '../tempActivityMgr';
import { ETemplateActivity } from '@/core/constants/activities';
import { type ChoicePack, choicePacksOf } from './choicePacks';
import { JrzxActivityEvent } from './packEvents';
import { NO_PICK, picksOf, savePicks } from './picks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `index` is the group to begin with. */
    lyOptionalGiftSelect: { index?: number; data: ChoicePack; activityId: number };
  }
}

/** Chooses what goes into a basket. Nothing is kept until the choice is confirmed. */
export class LyOptionalGiftSelect extends UIBase {
  content!: Node;
  grid!: ETileListView<Goods>;
  slots!: Node;

  private _pack!: ChoicePack;
  private _group = 0;
  /** The chosen place in each group. */
  private _picks: number[] = [];

  override init({ index = 0, data, activityId }: Layers['lyOptionalGiftSelect']): void {
    createDialog({ content: this.content, host: this, tid: 'LYOPTIONALGIFT_6' });
    const saved = picksOf(activityId, data.id);
    this._pack = data;
    this._picks = data.groups.map((_, group) => saved[group] ?? NO_PICK);
    fill(this, { btnSure: () => this.confirm(activityId) });
    this.showGroup(index);
  }

  private showGroup(group: number): void {
    this._group = group;
    this.grid.setRows(this._pack.groups[group] ?? [], (cell, [id, num], index) => {
      setItemInfo({ item: part(cell, 'pfItem'), id, num, cb: () => this.pick(index) });
      fill(cell, { mask: this._picks[group] === index });
    });
    showRows(this.slots, this._pack.groups, (slot, goods, index) => {
      const picked = goods[this._picks[index] ?? NO_PICK];
      const isCurrent = index === group;
      const onTap = () => (isCurrent ? picked && showItemDetail(picked[0]) : this.showGroup(index));
      fill(slot, {
        '.': onTap,
        select: isCurrent,
        pfItem: !!picked,
        plus: !picked,
      });
      if (picked) setItemInfo({ item: part(slot, 'pfItem'), id: picked[0], num: picked[1], cb: onTap });
    });
  }

  private pick(index: number): void {
    this._picks[this._group] = index;
    this.showGroup(this._group);
  }

  private confirm(activityId: number): void {
    const { id } = this._pack;
    const { subId } = tempActivityMgr.getActivityIdsByName(ETemplateActivity.JRZX, 'lyOptionalGift');
    savePicks(
      activityId,
      id,
      this._picks,
      choicePacksOf(activityId, subId).map((pack) => pack.id),
    );
    this.emit(JrzxActivityEvent.SELECT, { id, list: this._picks });
    gui.closeLayer(this);
  }
}
