/*
 * Shows a grid of artifacts and reports the one that is selected when the player presses OK. A tap
 * on a cell only moves the selection; the caller's callback runs on OK, just before the layer
 * closes.
 */
import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, UIBase } from '@/ui';
import { artifactRow, skillTextOf } from '@/growth/shenQi/shenQiRules';
import { colorOf, pictureOf } from '@/growth/treasures/treasureLooks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `list` holds artifact ids, of which `curId` is selected at first. */
    lyArtifactSelect: { title: string; list: readonly number[]; curId?: number; cb?: (artifact: number) => void };
  }
}

/**
 * Uses star 1 and level 1 for every artifact, whatever the player's own has reached.
 */
const textOf = (id: number) => skillTextOf({ id, star: 1, lv: 1 });

/** Picks one artifact by what it does in battle. */
export class LyArtifactSelect extends UIBase {
  content!: Node;
  grid!: ETileListView<number>;

  /**
   * An artifact id, or 0 as long as nothing is selected.
   */
  private _selected = 0;

  override init({ title, list, curId = 0, cb }: Layers['lyArtifactSelect']): void {
    createDialog({ content: this.content, host: this, tid: 'PFXINYUANZHAOHUAN_4' }).setTitle(title);
    this._selected = curId;
    this.showList(list);
    fill(this, {
      btnSure: () => {
        cb?.(this._selected);
        gui.closeLayer(this);
      },
    });
  }

  /**
   * A tap draws the whole list again, which moves the frame and changes the description. keepPos
   * is there so that this doesn't lose the scroll position.
   */
  private showList(list: readonly number[]): void {
    this.grid.setRows(
      list,
      (cell, id) => {
        const row = artifactRow(id);
        fill(cell, {
          '.': () => {
            this._selected = id;
            this.showList(list);
          },
          picture: { frame: row ? pictureOf(row) : null },
          name: { text: textOf(id)?.name ?? '', color: row ? colorOf(row) : '' },
          select2: id === this._selected,
        });
      },
      { keepPos: true },
    );
    fill(this, { desc: textOf(this._selected)?._desc ?? '' });
  }
}
