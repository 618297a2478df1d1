/*
 * Lists the tools that a card can still take and activates the chosen one in the given slot. The
 * candidates are gathered and sorted once on opening; after that, each tap on a cell and each
 * change of the bag goes through select, which redraws the top, the price and the grid.
 */
import { gui } from '@/game';
import { createDialog, type ETileListView, fill, type Layers, type Node, part, UIBase } from '@/ui';
import { BagEvent } from '@/items/bag/bagData';
import { CostLineView } from '@/items/kit';
import { cardMgr } from '../../cardMgr';
import { faQiCandidates, faQiUnlockCost } from './faQiRules';
import { checkFaQiUnlock, toolLook } from './tools';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFaQiActivate: { cardUid: string; idx: number };
  }
}

/** Picks the tool for an empty slot. */
export class LyFaQiActivate extends UIBase {
  content!: Node;
  grid!: ETileListView<number>;

  private _tools: number[] = [];
  private _selected = 0;

  override init({ cardUid, idx }: Layers['lyFaQiActivate']): void {
    createDialog({ content: this.content, host: this, tid: 'LYFAQIACTIVATE_0' });
    const tools = faQiCandidates(cardMgr.getCardByUuid(cardUid) ?? {});
    // Affordable tools come first: if only b can be paid for, the result is 1 - 0 = 1 and b moves
    // ahead of a. Equal ones keep their order.
    this._tools = tools.sort((a, b) => Number(checkFaQiUnlock(b)) - Number(checkFaQiUnlock(a)));
    // New goods can change what is affordable, so the rims and greying are redrawn, while the
    // selection and the order stay.
    this.on(BagEvent.BAG_CHANGE, () => this.select(this._selected));
    this.select(this._tools[0]);
    fill(this, {
      btnOk: () => {
        // Passing true shows the tip about what is missing, and the dialog stays open for another
        // choice.
        if (!checkFaQiUnlock(this._selected, true)) return;
        cardMgr.unlockFaQi({ id: this._selected, uniqueId: cardUid, idx });
        gui.closeLayer(this);
      },
    });
  }

  private select(selected: number): void {
    this._selected = selected;
    const top = toolLook({ id: selected });
    fill(this, { topIcon: { frame: top.icon }, topName: top.name, topDesc: top.desc });
    part(this, 'cost', CostLineView).show(faQiUnlockCost(selected));
    this.grid.setRows(
      this._tools,
      (cell, id) => {
        const { icon, name } = toolLook({ id });
        const isReady = checkFaQiUnlock(id);
        fill(cell, {
          '.': () => this.select(id),
          icon: { frame: icon, grey: !isReady },
          name,
          select: id === selected,
          canActive: isReady,
        });
      },
      { keepPos: true },
    );
  }
}
