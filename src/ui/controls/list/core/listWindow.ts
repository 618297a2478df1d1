import { UIComponentBase } from '@/core/ui/base/uiComponentBase';
import { isAlive, type Component } from '@/engine/component';
import { FRAME_TIME } from '@/engine/game';
import { clamp, type Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { stopTweens } from '@/engine/tween';
import type { ScrollView } from '@/engine/widgets/scrollView';
import { TileNode } from '../../tile/tileNode';
import { enter } from './entryEffect';
import { LayoutUtil, type Place } from './layoutUtil';
import { ListViewDir, type EntryEffect, type ListCallbacks, type ListCell, type ListItem, type ListOptions } from '../listOptions';
import { alignWithin, contentOf } from './scrollArea';
import { Way } from './way';

/**
 * The inside of every list: items with their places in the content of a scroll view, and cells for those in sight. A
 * cell that leaves the window is filled anew for an item that enters it.
 */
export abstract class ListWindow<Row, Cell extends ListCell> {
  readonly scrollview: ScrollView;
  readonly content: Node;
  readonly cb_host: Component | null;
  readonly direction: ListViewDir;
  readonly effect: EntryEffect<Cell>;
  readonly gap_x: number;
  readonly gap_y: number;
  readonly padding_begin: number;
  readonly padding_end: number;
  /** Of the window. */
  width: number;
  height: number;
  row: number;
  col: number;
  /** How many rows and columns one window holds. */
  row_max: number;
  col_max: number;
  readonly item_width: number;
  readonly item_height: number;
  readonly item_anchorX: number;
  readonly item_anchorY: number;
  readonly item_scale: Point;

  protected readonly way: Way;
  protected readonly template: Node;
  protected data: Row[] = [];
  /** Made only when somebody asks for them, so that a long list opens as fast as a short one. See `itemAt`. */
  protected items: (ListItem<Row, Cell> | undefined)[] = [];
  /** Cells out of use, by the kind of item that they can show. They stay in the content. */
  protected readonly pools: Cell[][] = [];
  protected _start_index = -1;
  protected _stop_index = -1;
  protected readonly auto_center: boolean;
  private readonly auto_render: boolean;
  protected readonly auto_scrolling: boolean;
  private readonly ownsTemplate: boolean;
  protected callbacks: ListCallbacks<Row, Cell>;
  private _alive = true;
  /** Items of the visible range that have been looked after since it changed. */
  private _renderIdx = 0;
  /** How many more cells appear with an effect: any, and those that are newly made. */
  protected _curEffectCount = 0;
  protected _newEffectCount = 0;
  private isRendering = false;
  /** No item outside these has a node. */
  protected firstShown = 0;
  protected lastShown = -1;

  constructor(options: ListOptions<Row, Cell>) {
    const { scrollview, item_tpl, cb_host = null, direction = ListViewDir.Vertical, gap_x = 0, gap_y = 0 } = options;
    const isVertical = direction === ListViewDir.Vertical;
    this.callbacks = options;
    this.scrollview = scrollview;
    this.cb_host = cb_host;
    this.direction = direction;
    alignWithin(scrollview.node);
    this.content = options.content ?? contentOf(scrollview);
    this.way = new Way(direction, options.inverted === true);
    this.way.anchorStart(this.content);

    this.ownsTemplate = !(item_tpl instanceof Node);
    this.template = item_tpl instanceof Node ? item_tpl : instantiate(item_tpl);
    const { template } = this;
    if (!this.ownsTemplate) {
      template.remove();
      if (cb_host instanceof UIComponentBase) cb_host.autoDestroy(template);
    }
    this.item_scale = template.scale;
    this.item_width = template.width * template.scaleX;
    this.item_height = template.height * template.scaleY;
    this.item_anchorX = template.anchorX;
    this.item_anchorY = template.anchorY;

    this.width = options.width ?? scrollview.node.width;
    this.height = options.height ?? scrollview.node.height;
    this.gap_x = gap_x;
    this.gap_y = gap_y;
    this.padding_begin = options.padding_begin ?? 0;
    this.padding_end = options.padding_end ?? 0;
    const arranges = options.auto_arrange === true;
    this.row = (arranges && !isVertical ? LayoutUtil.getAutoRow(this.height, this.item_height, gap_y) : options.row) || 1;
    this.col = (arranges && isVertical ? LayoutUtil.getAutoCol(this.width, this.item_width, gap_x) : options.column) || 1;
    this.auto_center = options.auto_center === true;
    this.auto_render = options.auto_render !== false;
    this.auto_scrolling = options.auto_scrolling === true;
    this.effect = options.effect ?? true;

    if (isVertical) this.widen();
    else this.heighten();
    this.row_max = isVertical ? Math.ceil((this.height - this.padding_begin) / (this.item_height + gap_y)) : this.row;
    this.col_max = isVertical ? this.col : Math.ceil((this.width - this.padding_begin) / (this.item_width + gap_x));
    for (const node of [scrollview.node, scrollview.view]) node.setSize(this.width, this.height);
    scrollview.vertical = isVertical;
    scrollview.horizontal = !isVertical;
    this.def_pos();
    this.listen();
    this.bindHost();
  }

  /** A grid that is broader than the window makes the window as broad. */
  private widen(): void {
    const width = (this.item_width + this.gap_x) * this.col - this.gap_x;
    if (width > this.width) {
      console.log('real width > width, resize scrollview to realwidth,', this.width, '->', width);
      this.width = width;
    }
    this.content.width = this.width;
  }

  private heighten(): void {
    const height = (this.item_height + this.gap_y) * this.row - this.gap_y;
    if (height > this.height) {
      console.log('real height > height, resize scrollview to realheight,', this.height, '->', height);
      this.height = height;
    }
    this.content.height = this.height;
  }

  /** A scroll view serves one list: whatever else followed its movements no longer does. */
  private listen(): void {
    const { node } = this.scrollview;
    for (const name of ['scrolling', 'reached-bottom', 'reached-left', 'reached-right', 'size-changed', 'scroll-ended'] as const) node.off(name);
    node.on('scrolling', this.on_scrolling, this);
    node.on('reached-top', this.onTop, this);
    node.on('reached-left', this.onLeft, this);
    node.on('reached-bottom', this.onEnd, this);
    node.on('reached-right', this.onEnd, this);
    node.on('size-changed', this.onResized, this);
  }

  private onTop(view: ScrollView): void {
    this.callbacks.on_scroll_to_top_cb?.call(this.cb_host, view);
  }
  private onLeft(view: ScrollView): void {
    this.callbacks.scroll_to_left_cb?.call(this.cb_host, view);
  }
  private onEnd(): void {
    this.callbacks.scroll_to_end_cb?.call(this.cb_host);
  }

  private onResized(): void {
    const { offset } = this;
    ({ width: this.width, height: this.height } = this.scrollview.node);
    if (this.items.length) this.resize_content();
    this.offset = offset;
    this.on_scrolling();
  }

  private bindHost(): void {
    const host = this.cb_host;
    if (host instanceof UIComponentBase) host.autoDestroy(this);
    else if (host) {
      const before = host.onDestroy;
      const onDestroy = () => {
        this.destroy();
        before?.call(host);
      };
      // Not enumerable, so that a copy of the host does not end this list.
      Object.defineProperty(host, 'onDestroy', { value: onDestroy, configurable: true, writable: true });
    }
  }

  // --- What subclasses decide

  protected abstract instantiate_node(item: ListItem<Row, Cell>): Cell;

  protected templateOf(_item: ListItem<Row, Cell>): Node {
    return this.template;
  }

  /** Items of one kind can use each other's cells. */
  protected kindOf(_item: ListItem<Row, Cell>): number {
    return 0;
  }

  protected set_item(cell: Cell, item: ListItem<Row, Cell>, index: number): void {
    this.callbacks.item_setter.call(this.cb_host, cell, item.data, index);
    this.callbacks.select_setter?.call(this.cb_host, cell, item.is_select, index);
  }

  protected pack_item(data: Row, _index: number): ListItem<Row, Cell> {
    return { x: 0, y: 0, width: this.item_width, height: this.item_height, data, node: null, is_select: false };
  }

  protected itemAt(index: number): ListItem<Row, Cell> {
    const known = this.items[index];
    if (known) return known;
    const item = this.pack_item(this.data[index]!, index);
    this.items[index] = item;
    this.layOutItem(item, index);
    return item;
  }

  /** Where an item lies in the grid, before paddings. */
  protected getItemPos(index: number): Place {
    const { item_width, item_height, gap_x, gap_y, auto_center, items } = this;
    if (this.direction === ListViewDir.Vertical) return LayoutUtil.vertical_layout(index, item_width, item_height, this.col, gap_x, gap_y, auto_center, items.length);
    return LayoutUtil.horizontal_layout(index, item_width, item_height, this.row, gap_x, gap_y, auto_center, items.length);
  }

  private layOutItem(item: ListItem<Row, Cell>, index: number): void {
    const { item_width, item_height, item_anchorX, item_anchorY, padding_begin } = this;
    const [x, y] = this.getItemPos(index);
    if (this.direction === ListViewDir.Vertical) {
      item.x = x + item_width * (item_anchorX - 0.5);
      item.y = y + item_height * (item_anchorY - 1) - padding_begin;
    } else {
      item.x = x + item_width * item_anchorX + padding_begin;
      item.y = y + item_height * (item_anchorY - 0.5);
    }
    item.node?.setPosition(item.x, item.y);
  }

  /** Finds the places of all items from one on. */
  layout_items(from = 0): void {
    // A last row in the middle moves as a whole.
    const first = this.auto_center ? Math.max(0, from - this.row * this.col) : from;
    for (let i = first; i < this.items.length; i++) {
      const item = this.items[i];
      if (item) this.layOutItem(item, i);
    }
  }

  protected resize_content(): void {
    const last = this.items.length ? this.itemAt(this.items.length - 1) : null;
    const length = last ? Math.max(this.windowLength, this.lengthTo(last)) : 0;
    if (this.direction === ListViewDir.Vertical) this.content.setSize(last ? this.width : this.content.width, length);
    else this.content.setSize(length, last ? this.height : this.content.height);
  }

  /** How long the content is that ends with this item. */
  protected lengthTo(last: ListItem<Row, Cell>): number {
    return this.far(last) + this.padding_end;
  }

  /** To the start. */
  protected def_pos(): void {
    this.offset = 0;
  }

  // --- Distances along the way that the list scrolls, from the start of the content

  protected near(item: ListItem<Row, Cell>): number {
    return this.way.distance(item[this.way.axis], this.lengthOf(item), this.templateOf(item)[this.way.anchor]);
  }

  protected far(item: ListItem<Row, Cell>): number {
    return this.near(item) + this.lengthOf(item);
  }

  /** An item of a caller's own making may lack its size. */
  private lengthOf(item: ListItem<Row, Cell>): number {
    return this.direction === ListViewDir.Vertical ? item.height || this.item_height : item.width || this.item_width;
  }

  /** Where the list is scrolled to when it begins with this item. */
  protected startOf(item: ListItem<Row, Cell>): number {
    return this.near(item) - this.padding_begin;
  }

  protected get windowLength(): number {
    return this[this.way.size];
  }

  protected get mostOffset(): number {
    return Math.max(0, this.content[this.way.size] - this.windowLength);
  }

  /** How far the list is scrolled. Beyond its ends it is less than 0, or more than there is. */
  protected get offset(): number {
    return this.way.offset(this.content, this.scrollview.view, this.windowLength);
  }
  protected set offset(value: number) {
    this.way.setOffset(this.content, this.scrollview.view, this.windowLength, value);
  }

  /** Jumps there, or as far as the content goes. */
  protected jump(offset: number): void {
    this.scrollview.stopAutoScroll();
    this.offset = clamp(offset, 0, this.mostOffset);
    this.on_scrolling();
  }

  // --- Cells in sight

  /** Shows what the window holds now. Code that moved the content itself calls it. */
  on_scrolling(): void {
    const { items } = this;
    if (!items.length || !this._alive) return;
    const from = clamp(this.offset, 0, this.mostOffset);
    const start = this.firstBeyond(from);
    const stop = this.lastBefore(from + this.windowLength);
    if (start !== this._start_index || stop !== this._stop_index) {
      this._start_index = start;
      this._stop_index = stop;
      this._renderIdx = 0;
      this.recycleOutside(start, stop);
    }
    if (start + this._renderIdx <= stop) this.render();
    this.hideUnused();
    const { scrolling_cb } = this.callbacks;
    if (!scrolling_cb) return;
    for (let i = start; i <= stop; i++) {
      const { node, is_select } = this.itemAt(i);
      if (node) scrolling_cb.call(this.cb_host, node, is_select, i);
    }
  }

  /** The first item that ends at or after a distance. */
  private firstBeyond(distance: number): number {
    let [low, high] = [0, this.items.length - 1];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.far(this.itemAt(middle)) < distance) low = middle + 1;
      else high = middle;
    }
    // Where items of a row differ in height, one before a short one may still be seen.
    const rowStart = Math.max(0, low - this.row * this.col);
    for (let i = rowStart; i < low; i++) if (this.far(this.itemAt(i)) >= distance) return i;
    return low;
  }

  /** The last item that begins at or before a distance. */
  protected lastBefore(distance: number): number {
    let [low, high] = [0, this.items.length - 1];
    while (low < high) {
      const middle = (low + high + 1) >> 1;
      if (this.near(this.itemAt(middle)) > distance) high = middle - 1;
      else low = middle;
    }
    return low;
  }

  /** Gives nodes to the items of the range: those with an entry effect one a frame, all others at once. */
  private readonly render = (): void => {
    const host = this.cb_host;
    if (!this._alive) {
      console.warn('ListView is not alive');
      return;
    }
    if (!this.content.isValid) {
      host?.unschedule(this.render);
      console.error('非法的listview写法，请通知程序修改.');
      return;
    }
    while (this._start_index >= 0 && this._start_index + this._renderIdx <= this._stop_index) {
      const index = this._start_index + this._renderIdx++;
      const item = this.itemAt(index);
      if (item.node || !this.show(item, index) || !this.auto_render || !host) continue;
      this.isRendering = true;
      host.schedule(this.render, FRAME_TIME);
      return;
    }
    if (this.isRendering) host?.unschedule(this.render);
    this.isRendering = false;
  };

  /** Returns whether the cell takes its turn among those that appear one after the other. */
  private show(item: ListItem<Row, Cell>, index: number): boolean {
    // The one that left last is still active, and changing that is what costs time.
    const used = this.poolOf(item).pop();
    const cell = used ?? this.instantiate_node(item);
    if (!used) cell.parent = this.content;
    cell.active = true;
    item.node = cell;
    this.set_item(cell, item, index);
    cell.setPosition(item.x, item.y);
    const enters = this._curEffectCount > 0 || (!used && this._newEffectCount > 0);
    this._curEffectCount--;
    this._newEffectCount--;
    if (enters) enter(this, item, index - this._start_index);
    this.callbacks.scrolling_cb?.call(this.cb_host, cell, item.is_select, index);
    return enters;
  }

  private recycleOutside(start: number, stop: number): void {
    const last = Math.min(this.lastShown, this.items.length - 1);
    for (let i = this.firstShown; i <= last; i++) if (i < start || i > stop) this.recycle(this.items[i]);
    this.firstShown = start;
    this.lastShown = stop;
  }

  protected recycle(item: ListItem<Row, Cell> | undefined): void {
    const cell = item?.node;
    if (!item || !cell) return;
    item.node = null;
    if (!isAlive<ListCell>(cell)) return;
    this.callbacks.recycle_cb?.call(this.cb_host, cell);
    stopTweens(cell);
    if (cell instanceof TileNode) stopTweens(cell.node);
    cell.opacity = 255;
    cell.scale = this.item_scale;
    this.poolOf(item).push(cell);
  }

  private poolOf(item: ListItem<Row, Cell>): Cell[] {
    const kind = this.kindOf(item);
    while (this.pools.length <= kind) this.pools.push([]);
    return this.pools[kind]!;
  }

  protected hideUnused(): void {
    for (const pool of this.pools) for (let i = pool.length - 1; i >= 0 && pool[i]!.active; i--) pool[i]!.active = false;
  }

  protected recycleAll(): void {
    for (let i = this.firstShown; i <= this.lastShown && i < this.items.length; i++) this.recycle(this.items[i]);
    this.firstShown = 0;
    this.lastShown = -1;
    this._start_index = this._stop_index = -1;
    this._renderIdx = 0;
  }

  /** After a change of the items: their places, the length of the content, and nothing is known of what is in sight. */
  protected arrange(from: number): void {
    this.layout_items(from);
    this.resize_content();
    this._start_index = this._stop_index = -1;
  }

  // --- End

  /** Other functions for the same list. */
  setCallbacks(callbacks: ListCallbacks<Row, Cell>): void {
    this.callbacks = callbacks;
  }

  destroy(): void {
    if (!this._alive) return;
    this._alive = false;
    const { node } = this.scrollview;
    if (isAlive(node)) {
      for (const name of ['scrolling', 'reached-top', 'reached-bottom', 'reached-left', 'reached-right'] as const) node.off(name, undefined, this);
      for (const name of ['size-changed', 'scroll-ended'] as const) node.off(name);
    }
    this.cb_host?.unschedule(this.render);
    this.recycleAll();
    for (const pool of this.pools) for (const cell of pool) cell.destroy();
    this.pools.length = 0;
    if (this.ownsTemplate) this.template.destroy();
    this.items = [];
    this.data = [];
  }

  /** For a screen that replaces a list before its own end. */
  destroySelf(): void {
    if (this.cb_host instanceof UIComponentBase) this.cb_host.autoDestroy(this, true);
    this.destroy();
  }

  get isAlive(): boolean {
    return this._alive;
  }
}
