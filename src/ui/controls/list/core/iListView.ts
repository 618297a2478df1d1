import { clamp } from '@/engine/math';
import type { ListCallbacks, ListCell, ListItem } from '../listOptions';
import { ListWindow } from './listWindow';

/**
 * A virtualised list. Every row has a record with its position and selection state, but only visible rows have a cell,
 * so a long list costs no more than a short one.
 */
export abstract class IListView<Row, Cell extends ListCell> extends ListWindow<Row, Cell> {
  private _selected_index = -1;
  private hasAllItems = false;

  // --- Rows

  /**
   * Replaces the rows. `keep` is true or -1 to keep the scroll position, or the index of a row to scroll to; otherwise
   * the list scrolls to its start. The array is not copied: `insert_data` and `remove_data` modify it.
   */
  set_data(data: Row[], keep: boolean | number = false, effect = true): void {
    const stays = keep === true || keep === -1;
    const { item_preSetter } = this.callbacks;
    this._newEffectCount = Math.min(this.row_max * this.col_max, data.length);
    this._curEffectCount = !stays && effect ? this._newEffectCount : -1;
    this.recycleAll();
    this.data = data;
    this.snapshot = data.slice();
    this.hasAllItems = false;
    this.items = data.map((row, index) => item_preSetter?.call(this.cb_host, row, index));
    this.arrange(0);
    if (!stays) {
      this.scrollview.stopAutoScroll();
      this.def_pos();
    }
    if (typeof keep === 'number' && keep > 0 && data.length) this.scroll_to(keep);
    else this.on_scrolling();
    this.hideUnused();
  }

  insert_data(index: number, ...rows: Row[]): void {
    if (!rows.length) {
      console.log('nothing to insert');
      return;
    }
    const isAtEnd = index === this.items.length;
    if (index < 0 || index > this.items.length) {
      console.warn('invalid index', index);
      return;
    }
    this.data.splice(index, 0, ...rows);
    this.snapshot.splice(index, 0, ...rows);
    this.hasAllItems = false;
    this.items.splice(index, 0, ...rows.map(() => undefined));
    if (index <= this.lastShown) this.lastShown += rows.length;
    this.arrange(index);
    this.on_scrolling();
    if (this.auto_scrolling && isAtEnd) this.scroll_to_end();
  }

  append_data(...rows: Row[]): void {
    this.insert_data(this.items.length, ...rows);
  }

  remove_data(index: number, count = 1): void {
    if (!this.hasItems()) return;
    if (index < 0 || index >= this.items.length) {
      console.warn('invalid index', index);
      return;
    }
    if (count < 1) {
      console.log('nothing to remove');
      return;
    }
    this.data.splice(index, count);
    this.snapshot.splice(index, count);
    for (const item of this.items.splice(index, count)) this.recycle(item);
    this.firstShown = Math.max(0, this.firstShown - count);
    this.arrange(index);
    this.on_scrolling();
    this.hideUnused();
  }

  private hasItems(): boolean {
    if (!this.items.length) console.log('call set_data before call this method');
    return this.items.length > 0;
  }

  /** Redraws one cell, or every cell whose row matches the predicate, optionally with new data. */
  refresh_item(
    which: number | ((data: Row, index: number) => boolean),
    data?: Row | ((old: Row, index: number) => Row),
  ): void {
    if (!this.hasItems()) return;
    if (typeof which === 'function') {
      this.snapshot.forEach((row, index) => {
        if (which(this.items[index]?.data ?? row, index)) this.refresh_item(index, data);
      });
      return;
    }
    if (!(which in this.items)) {
      console.warn('invalid index', which);
      return;
    }
    const item = this.itemAt(which);
    if (data !== undefined) {
      const old = item.data;
      item.data = typeof data === 'function' ? (data as (old: Row, index: number) => Row)(old, which) : data;
      // The caller may have changed its array meanwhile.
      if (this.data[which] === old) this.data[which] = item.data;
    }
    if (!item.node) return;
    this.callbacks.recycle_cb?.call(this.cb_host, item.node);
    this.callbacks.item_setter.call(this.cb_host, item.node, item.data, which);
  }

  /** -1 selects none. The index survives a change of data, so select -1 first after refilling a list. */
  select_item(index: number): void {
    if (index === this._selected_index) return;
    this.mark(this._selected_index, false);
    if (index !== -1 && !(index in this.items)) {
      console.warn('inner_select_item index is out of range{', 0, this.items.length - 1, '}', index);
      return;
    }
    this.mark(index, true);
    this._selected_index = index;
    if (index !== -1) this.callbacks.select_cb?.call(this.cb_host, this.itemAt(index).data, index);
  }

  /** Replacing the callbacks clears the selection, as in a new list. */
  override setCallbacks(callbacks: ListCallbacks<Row, Cell>): void {
    super.setCallbacks(callbacks);
    this._selected_index = -1;
  }

  private mark(index: number, selected: boolean): void {
    if (!(index in this.items)) return;
    const item = this.itemAt(index);
    item.is_select = selected;
    if (item.node) this.callbacks.select_setter?.call(this.cb_host, item.node, selected, index);
  }

  // --- Jumps

  center_to(index: number): void {
    if (!(index in this.items)) return;
    const item = this.itemAt(index);
    this.jump((this.near(item) + this.far(item) - this.windowLength) / 2);
  }

  scroll_to(index: number): void {
    if (!this.items.length) return;
    const start = this.startOf(this.itemAt(clamp(index, 0, this.items.length - 1)));
    if (!this.mostOffset) console.log('no need to scroll');
    else if (start > this.mostOffset) console.log('content reach', this.way.axis === 'y' ? 'bottom' : 'right');
    this.jump(start);
  }

  scroll_to_end(): void {
    this.jump(this.mostOffset);
  }

  scroll_to_start(): void {
    this.jump(0);
  }

  // --- End

  clear_items(): void {
    this.recycleAll();
    this.hideUnused();
  }

  clear_data(): void {
    this.clear_items();
    this.items = [];
  }

  get datas(): Row[] {
    return this.data;
  }
  get listItems(): readonly ListItem<Row, Cell>[] {
    if (!this.hasAllItems) for (let i = 0; i < this.items.length; i++) this.itemAt(i);
    this.hasAllItems = true;
    return this.items as ListItem<Row, Cell>[];
  }
  get selected_index(): number {
    return this._selected_index;
  }
  get selectd_data(): Row | null {
    return this._selected_index in this.items ? this.itemAt(this._selected_index).data : null;
  }
  get count(): number {
    return this.data.length;
  }
}
