import { type ETileListView, type TileNode, UIBase } from '@/ui';

/** A page of the card screen: a grid filtered by camp. A hidden page rebuilds when it is next shown. */
export abstract class CardPage<Item = unknown> extends UIBase {
  grid!: ETileListView<Item>;
  items: Item[] = [];

  private _camp = -1;
  private _isDirty = true;

  /** The entries of a camp, or of all camps with 0, in the order shown. */
  protected abstract listItems(camp: number): Item[];
  protected abstract drawItem(cell: TileNode, item: Item): void;

  onTop(camp: number): void {
    const isSameCamp = camp === this._camp;
    this._camp = camp;
    if (!isSameCamp || this._isDirty) this.rebuild(isSameCamp);
  }

  refresh(): void {
    if (this.node.activeInHierarchy) this.rebuild(true);
    else this._isDirty = true;
  }

  private rebuild(keepPos: boolean): void {
    this._isDirty = false;
    this.items = this.listItems(this._camp);
    this.grid.setRows(this.items, (cell, item) => this.drawItem(cell, item), { keepPos, effect: !keepPos });
  }
}
