import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, type TileNode, UIBase } from '@/ui';
import type { GoodsItem } from '@/config/accessors/goodsAccessor';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { showItemDetail } from '@/items/cells/showItemDetail';
import { onhover } from '@/ui/frame/press/click';
import { baseOf } from '@/ui/frame/press/tile';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityCangBaoChoose: {
      /** The slot, which is handed back with the choice. */
      idx: number;
      optionalReward: readonly GoodsItem[];
      /** The present choice; its id is 0 for none. */
      chooseData?: GoodsItem;
      surecb(idx: number, picked: GoodsItem): void;
      cancelcb?(): void;
    };
  }
}

const COLUMNS = 4;
const MOST_ROWS = 2;
const ROW = 140;

/** Lets the player choose the goods of a slot. Holding a cell shows what it is. */
export class LyActivityCangBaoChoose extends UIBase {
  content!: Node;
  sv!: ETileListView<GoodsItem>;

  private rewards: readonly GoodsItem[] = [];
  private picked = -1;

  override init({ idx, optionalReward, chooseData, surecb, cancelcb }: Layers['lyActivityCangBaoChoose']): void {
    const rows = Math.min(MOST_ROWS, Math.ceil(optionalReward.length / COLUMNS));
    this.content.height += (rows - MOST_ROWS) * ROW;
    createDialog({ content: this.content, host: this, tid: 'LYSELECTITEM_0', rows: this.sv });
    this.rewards = optionalReward;
    this.picked = chooseData?.id ? optionalReward.findIndex(({ id }) => id === chooseData.id) : -1;
    this.refresh(false);
    fill(this, {
      btnSure: () => {
        const picked = optionalReward[this.picked];
        if (picked?.id) surecb(idx, picked);
        else gui.tidTip('PFACTIVITYCANGBAOLIST_2');
      },
      btnCancel: () => {
        cancelcb?.();
        gui.closeLayer(this);
      },
    });
  }

  private refresh(keepPos = true): void {
    this.sv.setRows(this.rewards, this.drawReward, { keepPos });
  }

  private drawReward(cell: TileNode, { id, num }: GoodsItem, index: number): void {
    setItemInfo({ item: part(cell, 'pfItem'), id, num, cb: false });
    fill(cell, { mask: index === this.picked });
    let isHeld = false;
    const pick = () => {
      if (!isHeld) this.picked = index;
      isHeld = false;
      // Drawing now would register the cell anew, and the end of this very touch would be missed.
      this.scheduleOnce(() => this.refresh(), 0);
    };
    const explain = () => {
      isHeld = true;
      showItemDetail(id);
      return true;
    };
    onhover(baseOf(cell)!, pick, explain);
  }
}
