/*
 * Lets the player spread a needed number over several kinds of fragments. The counts start from
 * the earlier choice, each button writes one count, and `refresh` draws the whole dialog from them
 * again. Nothing leaves the dialog until OK sends the choice with the position of its cost.
 */
import { gui, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, part, type TileNode, UIBase } from '@/ui';
import { getItemNameByID } from '@/items/cells/itemLooks';
import { setItemInfo } from '@/items/cells/setItemInfo';
import { totalOf } from '../lingBaoRules';
import { type Fragments, LingBaoEvent } from '../lingBaoTypes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `free` is what may be picked, and `picked` the earlier choice for the cost at `position`. */
    lyLBSpend: { position: number; need: number; free: Fragments[]; picked: Fragments[] };
  }
}

/** Picks the fragments for a cost that names only a quality. */
export class LyLBSpend extends UIBase {
  list!: ETileListView<Fragments>;

  private need = 0;
  private free: Fragments[] = [];
  private counts = new Map<number, number>();

  private get picked(): Fragments[] {
    // Kinds set back to 0 stay in the map and are left out here.
    return [...this.counts].map(([id, num]) => ({ id, num })).filter(({ num }) => num > 0);
  }

  override init({ position, need, free, picked }: Layers['lyLBSpend']): void {
    createDialog({ content: part(this, 'content'), host: this, tid: 'LYLBSPEND_0' });
    this.need = need;
    this.free = free;
    this.counts = new Map(picked.map(({ id, num }) => [id, num]));
    fill(this, {
      btnOK: () => {
        this.emit(LingBaoEvent.SPEND_TO_UPSTAR, { position, picked: this.picked });
        gui.closeLayer(this);
      },
    });
    this.refresh();
  }

  private refresh(): void {
    fill(this, { total: sprintf_g('LYLBSPEND_1', totalOf(this.picked), this.need) });
    // Redraws each row, because a pick in one lowers what the others may still take.
    this.list.setRows(this.free, this.drawFragment, { keepPos: true });
  }

  private drawFragment(cell: TileNode, { id, num }: Fragments): void {
    const count = this.counts.get(id) ?? 0;
    // The total includes this row's own count, so that is added back. With 20 needed, 5 picked
    // elsewhere and 10 here, a row of 30 may go up to 10 + 20 - 15 = 15.
    const most = Math.min(num, count + this.need - totalOf(this.picked));
    const setTo = (value: number) => ({
      grey: value === count,
      click: () => {
        this.counts.set(id, value);
        this.refresh();
      },
    });
    setItemInfo({ item: part(cell, 'pfItem'), id, num });
    fill(cell, {
      name: getItemNameByID(id),
      count,
      btnSub: setTo(Math.max(0, count - 1)),
      btnAdd: setTo(Math.min(most, count + 1)),
      btnMost: setTo(most),
    });
  }
}
