import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import { isAlive } from '@/engine/component';
import { FRAME_TIME } from '@/engine/game';
import { clamp } from '@/engine/math';
import type { Node } from '@/engine/node';
import { stopTweens } from '@/engine/tween';
import type { ScrollView } from '@/engine/widgets/scrollView';
import { TileNode } from '../../tile/tileNode';
import type { EntryEffect, ListCallbacks, ListCell, ListItem, ListOptions } from '../listOptions';
import { enter } from './entryEffect';
import { ListPlan } from './listPlan';

const events = [
  'scrolling',
  'reached-top',
  'reached-bottom',
  'reached-left',
  'reached-right',
  'scroll-ended',
  'size-changed',
  'active-changed',
  'mouse-wheel',
] as const;

/** The list that uses each scroll view. A new list replaces the previous one. */
const lists = new WeakMap<ScrollView, { leaveView(): void }>();

const listsByContent = new WeakMap<Node, { readonly visibleCells: Node[] }>();

/** A node's children, or for a list's content its cells by row: recycling leaves the child order arbitrary. */
export const childrenInRowOrder = (node: Node): readonly Node[] =>
  listsByContent.get(node)?.visibleCells ?? node.children;

/** Manages a list's cells: the visible ones, and a pool of those that left the viewport. */
export abstract class ListWindow<Row, Cell extends ListCell> extends ListPlan<Row, Cell> {
  readonly effect: EntryEffect<Cell>;
  /** Unused cells, by item kind. They remain children of the content. */
  protected readonly pools: Cell[][] = [];
  /** The pool that each cell returns to, since its item may have changed kind. */
  private readonly origins = new WeakMap<Cell, Cell[]>();
  protected callbacks: ListCallbacks<Row, Cell>;
  protected readonly auto_scrolling: boolean;
  private readonly auto_render: boolean;
  protected _start_index = -1;
  protected _stop_index = -1;
  /** The number of items in the visible range that have been rendered since the range changed. */
  private _renderIdx = 0;
  /** The number of cells still to appear with the entry effect: in total, and among newly created ones. */
  protected _curEffectCount = 0;
  protected _newEffectCount = 0;
  /** Only items within this index range have a node. */
  protected firstShown = 0;
  protected lastShown = -1;
  private isRendering = false;
  private _alive = true;

  constructor(options: ListOptions<Row, Cell>) {
    super(options);
    this.callbacks = options;
    this.auto_render = options.auto_render !== false;
    this.auto_scrolling = options.auto_scrolling === true;
    this.effect = options.effect ?? true;
    this.followView();
    this.bindHost();
  }

  private followView(): void {
    const { scrollview } = this;
    lists.get(scrollview)?.leaveView();
    lists.set(scrollview, this);
    listsByContent.set(this.content, this);
    const { node } = scrollview;
    node.on('scrolling', this.on_scrolling, this);
    node.on('reached-top', this.onTop, this);
    node.on('reached-left', this.onLeft, this);
    node.on('reached-bottom', this.onEnd, this);
    node.on('reached-right', this.onEnd, this);
    node.on('size-changed', this.onResized, this);
  }

  leaveView(): void {
    if (listsByContent.get(this.content) === this) listsByContent.delete(this.content);
    for (const name of events) this.scrollview.node.off(name, undefined, this);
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

  protected onResized(): void {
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

  /** Items of one kind can use each other's cells. */
  protected kindOf(_item: ListItem<Row, Cell>): number {
    return 0;
  }

  protected set_item(cell: Cell, item: ListItem<Row, Cell>, index: number): void {
    this.callbacks.item_setter.call(this.cb_host, cell, item.data, index);
    this.callbacks.select_setter?.call(this.cb_host, cell, item.is_select, index);
  }

  // --- Cells in sight

  get visibleCells(): Node[] {
    return this.items.slice(this.firstShown, this.lastShown + 1).flatMap((item) => {
      const cell: ListCell | null | undefined = item?.node;
      return cell instanceof TileNode ? cell.node : (cell ?? []);
    });
  }

  /** Jumps to an offset, clamped to the content. */
  protected jump(offset: number): void {
    this.scrollview.stopAutoScroll();
    this.offset = clamp(offset, 0, this.mostOffset);
    this.on_scrolling();
  }

  /** Updates the visible cells. Call it after moving the content directly. */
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
  protected firstBeyond(distance: number): number {
    let [low, high] = [0, this.items.length - 1];
    while (low < high) {
      const middle = (low + high) >> 1;
      if (this.far(this.itemAt(middle)) < distance) low = middle + 1;
      else high = middle;
    }
    // If items in a row differ in height, a tall one before a short one may still be visible.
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

  /** Creates the nodes of the visible range: one per frame for items with an entry effect, all others immediately. */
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

  /** Returns whether the cell is part of the staggered entry effect. */
  private show(item: ListItem<Row, Cell>, index: number): boolean {
    // Reuse the most recently pooled cell: it is still active, and activation is the expensive part.
    const pool = this.poolOf(item);
    const used = pool.pop();
    const cell = used ?? this.instantiate_node(item);
    if (!used) {
      cell.parent = this.content;
      this.origins.set(cell, pool);
    }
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
    this.origins.get(cell)!.push(cell);
  }

  private poolOf(item: ListItem<Row, Cell>): Cell[] {
    const kind = this.kindOf(item);
    while (this.pools.length <= kind) this.pools.push([]);
    return this.pools[kind]!;
  }

  protected hideUnused(): void {
    for (const pool of this.pools)
      for (let i = pool.length - 1; i >= 0 && pool[i]!.active; i--) pool[i]!.active = false;
  }

  protected recycleAll(): void {
    // The pool is a stack, so recycling backwards gives each row its old cell when the list is refilled.
    for (let i = Math.min(this.lastShown, this.items.length - 1); i >= this.firstShown; i--)
      this.recycle(this.items[i]);
    this.firstShown = 0;
    this.lastShown = -1;
    this._start_index = this._stop_index = -1;
    this._renderIdx = 0;
  }

  /** Recomputes positions and content length after the items change, and invalidates the visible range. */
  protected arrange(from: number): void {
    this.layout_items(from);
    this.resize_content();
    this._start_index = this._stop_index = -1;
  }

  // --- End

  setCallbacks(callbacks: ListCallbacks<Row, Cell>): void {
    this.callbacks = callbacks;
  }

  destroy(): void {
    if (!this._alive) return;
    this._alive = false;
    this.leaveView();
    this.cb_host?.unschedule(this.render);
    this.recycleAll();
    for (const pool of this.pools) for (const cell of pool) cell.destroy();
    this.pools.length = 0;
    if (this.ownsTemplate) this.template.destroy();
    this.items = [];
    this.data = [];
    this.snapshot = [];
  }

  /** Destroys the list before its host is destroyed. */
  destroySelf(): void {
    if (this.cb_host instanceof UIComponentBase) this.cb_host.autoDestroy(this, true);
    this.destroy();
  }

  get isAlive(): boolean {
    return this._alive;
  }
}
