import { game } from '@/engine/game';
import type { Size } from '@/engine/math';
import type { Node } from '@/engine/node';
import { copyNode } from '@/engine/prefab/copy';
import { TileNode } from '../tile/tileNode';
import { IListView } from './core/iListView';
import { ListViewDir, type ListCell, type ListItem, type ListOptions } from './listOptions';

/**
 * A list whose items have their own sizes, which may change while it is shown. In a grid, an item of another height than
 * the template's takes a row for itself.
 */
export abstract class IRSListView<Row, Cell extends ListCell> extends IListView<Row, Cell> {
  private readonly auto_center_on_dir: boolean;
  /** The first item whose place may be wrong; Infinity when all are right. */
  private dirtyFrom = Infinity;

  constructor(options: ListOptions<Row, Cell>) {
    super(options);
    this.auto_center_on_dir = options.auto_center_on_dir ?? false;
    this.scrollview.node.on('active-changed', this.onActive, this);
  }

  private onActive(active: boolean): void {
    if (active) this.doLayout(0);
  }

  /** Resizes an item. The other items are repositioned once, at the end of the frame. */
  resize_one(index: number, size: Partial<Size> | number): void {
    const item = this.items[index];
    if (!item) return;
    this.set_item_size(item, typeof size === 'number' ? { height: size } : size);
    this.doLayout(index);
  }

  set_item_size(item: ListItem<Row, Cell>, { width, height }: Partial<Size>): void {
    const { node } = item;
    if (width !== undefined) item.width = width;
    if (height !== undefined) item.height = height;
    if (node && width !== undefined) node.width = width / this.item_scale.x;
    if (node && height !== undefined) node.height = height / this.item_scale.y;
  }

  /** A cell in sight may have been resized by its setter; the record then takes its size. */
  get_item_width(item: ListItem<Row, Cell>): number {
    if (item.node) item.width = item.node.width * this.item_scale.x;
    return item.width || this.item_width;
  }
  get_item_height(item: ListItem<Row, Cell>): number {
    if (item.node) item.height = item.node.height * this.item_scale.y;
    return item.height || this.item_height;
  }

  protected override set_item(cell: Cell, item: ListItem<Row, Cell>, index: number): void {
    this.set_item_size(item, { width: item.width || this.item_width, height: item.height || this.item_height });
    super.set_item(cell, item, index);
  }

  protected override startOf(item: ListItem<Row, Cell>): number {
    return this.near(item);
  }

  // --- Places

  /** Recomputes the positions from this item on, at the end of the frame. */
  doLayout(index: number): void {
    if (this.dirtyFrom === Infinity) game.once('after-update', this.layout, this);
    this.dirtyFrom = Math.min(this.dirtyFrom, index);
  }

  /** Lays out what has changed, and keeps a list that was at its end there. */
  layout(): void {
    const from = this.dirtyFrom;
    this.dirtyFrom = Infinity;
    if (!this.isAlive || from === Infinity) return;
    const wasAtEnd = Math.abs(this.offset - this.mostOffset) < 1;
    const isAbove = from < this._start_index;
    this.arrange(from);
    const item = this.items[from];
    if (!wasAtEnd || !item) this.on_scrolling();
    else this.jump(this.direction === ListViewDir.Vertical && !isAbove ? -item.y : this.mostOffset);
  }

  override layout_items(from = 0): void {
    // Centring depends on all items, so lay them all out.
    const first = this.auto_center_on_dir ? 0 : Math.max(0, from);
    if (this.direction === ListViewDir.Vertical) this.layOutDown(first);
    else this.layOutRight(first);
    if (this.auto_center_on_dir) this.centre();
    for (let i = first; i < this.items.length; i++) {
      const { node, x, y } = this.itemAt(i);
      node?.setPosition(x, y);
    }
  }

  private layOutDown(from: number): void {
    const { items, col, gap_y, item_height, item_anchorX, item_anchorY } = this;
    const pitch = this.item_width + this.gap_x;
    const firstColumn = 0 - ((col - 1) * pitch) / 2;
    /** The centre of the next cell, and the top of its row. */
    let centre = firstColumn;
    let top = 0;
    const before = items[from - 1];
    if (before) {
      const height = this.get_item_height(before);
      const column = this.getcloIdex(before.x - this.get_item_width(before) * (item_anchorX - 0.5));
      const endsRow = height !== item_height || column >= col - 1;
      top = endsRow ? before.y - item_anchorY * height - gap_y : before.y + (1 - item_anchorY) * height;
      if (!endsRow) centre = firstColumn + (column + 1) * pitch;
    }
    for (let i = from; i < items.length; i++) {
      const item = this.itemAt(i);
      const width = this.get_item_width(item);
      const height = this.get_item_height(item);
      const fillsRow = height !== item_height;
      const at = fillsRow ? 0 : centre;
      item.x = at + width * (item_anchorX - 0.5);
      item.y = top - (1 - item_anchorY) * height;
      centre = at + width + this.gap_x;
      if (!fillsRow && this.getcloIdex(at) < col - 1) continue;
      top -= height + gap_y;
      centre = firstColumn;
    }
  }

  private layOutRight(from: number): void {
    const { items, item_anchorX } = this;
    const before = items[from - 1];
    let left = before ? this.far(before) + this.gap_x : 0;
    for (let i = from; i < items.length; i++) {
      const item = this.itemAt(i);
      const width = this.get_item_width(item);
      item.x = left + width * item_anchorX;
      item.y = this.item_height * (this.item_anchorY - 0.5);
      left += width + this.gap_x;
    }
  }

  /** The column in which a cell's centre lies. */
  getcloIdex(x: number): number {
    const pitch = this.item_width + this.gap_x;
    return Math.round((x + ((this.col - 1) * pitch) / 2) / pitch);
  }

  /** Centres a list that is shorter than its viewport. */
  private centre(): void {
    const last = this.listItems.at(-1);
    const free = last ? this.windowLength - this.far(last) - this.padding_end : 0;
    if (free <= 0) return;
    const isVertical = this.direction === ListViewDir.Vertical;
    for (const item of this.listItems) {
      if (isVertical) item.y -= free / 2;
      else item.x += free / 2;
    }
  }

  protected override lengthTo(last: ListItem<Row, Cell>): number {
    return this.far(last);
  }
}

/** A list of variable-size items with tiles as cells. */
export class TileRSListView<Row> extends IRSListView<Row, TileNode> {
  protected override instantiate_node(): TileNode {
    return TileNode.creat(this.template);
  }
}

/** Like `TileRSListView`, with plain nodes as cells. */
export class RSListView<Row> extends IRSListView<Row, Node> {
  protected override instantiate_node(): Node {
    return copyNode(this.template);
  }
}
