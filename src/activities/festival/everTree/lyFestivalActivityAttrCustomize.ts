/*
 * Lets the player mark one attribute and sends it for the given slot. A tap on a row changes
 * nothing but the mark; `choose` sends the request, and when it succeeds the choice is announced
 * and the layer closed.
 */
import { gui, sprintf_g } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { attrLook } from '@/ui/kit';
import { customizeMgr } from './customizeMgr';
import { CustomizeChoice } from './everTreeProto';

type Candidate = [attribute: number, value: number];

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `index` is the slot, 0 or 1, and `attrId` what stands there. */
    lyFestivalActivityAttrCustomize: { data: Candidate[]; attrId?: number; index: number };
  }
}

/** Chooses one attribute of the ever tree's jade. */
export class LyFestivalActivityAttrCustomize extends UIBase {
  content!: Node;
  list!: ETileListView<Candidate>;

  /**
   * The id of the marked attribute, with 0 for none.
   */
  private _marked = 0;

  override init({ data, attrId, index }: Layers['lyFestivalActivityAttrCustomize']): void {
    createDialog({ content: this.content, host: this, tid: 'LYFESTIVALACTIVITY_18' });
    // What stands in the slot is marked first, else the first candidate: `attrId` 6 marks 6, none
    // marks `data[0]`. An empty list leaves 0, and `choose` then does nothing.
    this._marked = attrId || data[0]?.[0] || 0;
    fill(this, {
      btnChoose: { tid: attrId ? 'sameless_182' : 'sameless_181', click: () => this.choose(index) },
    });
    this.draw(data);
  }

  /**
   * Runs again after each tap, as the mark must leave one row and appear in another; `keepPos`
   * holds the list where it was scrolled to.
   */
  private draw(data: Candidate[]): void {
    this.list.setRows(
      data,
      (cell, [id, value]) => {
        const { name, icon, format } = attrLook(id);
        fill(cell, {
          icon: { frame: icon },
          line: sprintf_g('LYFESTIVALACTIVITY_20', name, format(value)),
          'mark/on': id === this._marked,
          '.': () => {
            this._marked = id;
            this.draw(data);
          },
        });
      },
      { keepPos: true },
    );
  }

  private choose(index: number): void {
    // Kept apart from `_marked`, so a tap on another row during the wait can't change which
    // attribute is announced.
    const attrId = this._marked;
    // A second press while the request is under way is dropped.
    if (this.isWaiting || !attrId) return;
    this.waitFor(customizeMgr.select(index, attrId), () => {
      this.emit(CustomizeChoice.FESTIVAL_ACTIVITY_SELECT_ATTR, { attrId, index });
      gui.closeLayer(this);
    });
  }
}
