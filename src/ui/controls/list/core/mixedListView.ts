import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { Node } from '@/engine/node';
import { IListView } from './iListView';
import { ListViewDir, type ListCell, type ListItem, type ListOptions } from '../listOptions';

export interface MixedListOptions<Row, Cell extends ListCell> extends Omit<ListOptions<Row, Cell>, 'item_tpl'> {
  /** A template for each kind of row. */
  templates: readonly Node[];
  kindOf(row: Row): number;
  makeCell(template: Node): Cell;
  /** Measures a cell that was just filled or may have changed. Until then the template's length is used. */
  lengthOf(row: Row, cell: Cell): number;
  /** Returns the cached length of a row that isn't visible. */
  knownLength?(index: number): number | undefined;
  onMeasured?(index: number, length: number): void;
}

/** Limits the layout passes, in case a cell changes its length each time it is measured. */
const MOST_ROUNDS = 20;

/** A list with several kinds of rows whose lengths are known only after they are filled, such as chat messages. */
export class MixedListView<Row, Cell extends ListCell> extends IListView<Row, Cell> {
  private hasMeasured = false;

  constructor(private readonly kinds: MixedListOptions<Row, Cell>) {
    super({ effect: false, auto_render: false, ...kinds, item_tpl: kinds.templates[0]! });
    for (const template of kinds.templates) {
      template.remove();
      if (this.cb_host instanceof UIComponentBase) this.cb_host.autoDestroy(template);
    }
  }

  protected override templateOf(item: ListItem<Row, Cell>): Node {
    return this.kinds.templates[this.kindOf(item)] ?? this.template;
  }

  protected override kindOf(item: ListItem<Row, Cell>): number {
    return this.kinds.kindOf(item.data);
  }

  protected override instantiate_node(item: ListItem<Row, Cell>): Cell {
    return this.kinds.makeCell(this.templateOf(item));
  }

  protected override pack_item(data: Row, index: number): ListItem<Row, Cell> {
    const item = super.pack_item(data, index);
    item[this.way.size] = this.kinds.knownLength?.(index) ?? this.templateOf(item)[this.way.size];
    return item;
  }

  protected override set_item(cell: Cell, item: ListItem<Row, Cell>, index: number): void {
    super.set_item(cell, item, index);
    this.measure(item, index);
  }

  /** Later items shift, unless they are already visible; then the earlier items shift instead. */
  private measure(item: ListItem<Row, Cell>, index: number): void {
    const { size } = this.way;
    const length = this.kinds.lengthOf(item.data, item.node!);
    const growth = length - item[size];
    if (!growth) return;
    item[size] = length;
    this.kinds.onMeasured?.(index, length);
    this.layout_items(index);
    this.resize_content();
    if (this.items[index + 1]?.node) this.offset += growth;
    // After measuring, fewer items than estimated may fill the viewport.
    this._stop_index = Math.min(this._stop_index, this.lastBefore(this.offset + this.windowLength));
    this.hasMeasured = true;
  }

  override on_scrolling(): void {
    for (let round = 0; round < MOST_ROUNDS; round++) {
      this.hasMeasured = false;
      super.on_scrolling();
      for (let i = Math.max(0, this._start_index); i <= this._stop_index; i++) {
        const item = this.items[i]!;
        if (item.node) this.measure(item, i);
      }
      if (!this.hasMeasured) return;
    }
  }

  /** The last rows are measured only when the list reaches them, which can move the end. */
  override scroll_to_end(): void {
    for (let round = 0; round < MOST_ROUNDS; round++) {
      super.scroll_to_end();
      if (this.offset >= this.mostOffset) return;
    }
  }

  /** A feed that shows its newest entry still does when a phone's keyboard takes half of the page. */
  protected override onResized(): void {
    const isAtEnd = this.offset >= this.mostOffset;
    super.onResized();
    if (isAtEnd) this.scroll_to_end();
  }

  /** On the cross axis each kind keeps its template's position. */
  override layout_items(from = 0): void {
    const { items, way } = this;
    const across = way.axis === 'y' ? 'x' : 'y';
    const gap = this.direction === ListViewDir.Vertical ? this.gap_y : this.gap_x;
    const before = items[from - 1];
    let distance = before ? this.far(before) + gap : this.padding_begin;
    for (let i = from; i < items.length; i++) {
      const item = this.itemAt(i);
      const length = item[way.size];
      const template = this.templateOf(item);
      item[way.axis] = way.coordinate(distance, length, template[way.anchor]);
      item[across] = template[across];
      item.node?.setPosition(item.x, item.y);
      distance += length + gap;
    }
  }
}
