import { UIComponentBase } from '@/ui/frame/base/uiComponentBase';
import type { Component } from '@/engine/component';
import type { Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import type { ScrollView } from '@/engine/widgets/scrollView';
import { ListViewDir, type ListCell, type ListItem, type ListOptions } from '../listOptions';
import { LayoutUtil, type Place } from './layoutUtil';
import { alignWithin, contentOf } from './scrollArea';
import { Way } from './way';

/** Computes the positions of all items in the scroll content, visible or not. */
export abstract class ListPlan<Row, Cell extends ListCell> {
  readonly scrollview: ScrollView;
  readonly content: Node;
  readonly cb_host: Component | null;
  readonly direction: ListViewDir;
  readonly gap_x: number;
  readonly gap_y: number;
  readonly padding_begin: number;
  readonly padding_end: number;
  /** The size of the viewport. */
  width: number;
  height: number;
  row: number;
  col: number;
  /** The number of rows and columns that fit in the viewport. */
  row_max: number;
  col_max: number;
  readonly item_width: number;
  readonly item_height: number;
  readonly item_anchorX: number;
  readonly item_anchorY: number;
  readonly item_scale: Point;

  protected readonly way: Way;
  protected readonly template: Node;
  protected readonly ownsTemplate: boolean;
  protected readonly auto_center: boolean;
  protected data: Row[] = [];
  /** A copy of `data` that items are made from, since its owner may sort or splice the array before the next refill. */
  protected snapshot: Row[] = [];
  /** Created on demand, so that a long list opens as fast as a short one. See `itemAt`. */
  protected items: (ListItem<Row, Cell> | undefined)[] = [];

  constructor(options: ListOptions<Row, Cell>) {
    const { scrollview, item_tpl, cb_host = null, direction = ListViewDir.Vertical, gap_x = 0, gap_y = 0 } = options;
    const isVertical = direction === ListViewDir.Vertical;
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
      // The template may stretch to its parent's width, so align it before measuring.
      alignWithin(template);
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
    this.row =
      (arranges && !isVertical ? LayoutUtil.getAutoRow(this.height, this.item_height, gap_y) : options.row) || 1;
    this.col =
      (arranges && isVertical ? LayoutUtil.getAutoCol(this.width, this.item_width, gap_x) : options.column) || 1;
    this.auto_center = options.auto_center === true;

    if (isVertical) this.fitWindow('width', (this.item_width + gap_x) * this.col - gap_x);
    else this.fitWindow('height', (this.item_height + gap_y) * this.row - gap_y);
    this.row_max = isVertical ? Math.ceil((this.height - this.padding_begin) / (this.item_height + gap_y)) : this.row;
    this.col_max = isVertical ? this.col : Math.ceil((this.width - this.padding_begin) / (this.item_width + gap_x));
    for (const node of [scrollview.node, scrollview.view]) node.setSize(this.width, this.height);
    scrollview.vertical = isVertical;
    scrollview.horizontal = !isVertical;
    this.def_pos();
  }

  /** Enlarges the viewport if the grid needs more room across. */
  private fitWindow(side: 'width' | 'height', needed: number): void {
    if (needed > this[side]) {
      console.log(`real ${side} > ${side}, resize scrollview to real${side},`, this[side], '->', needed);
      this[side] = needed;
    }
    this.content[side] = this[side];
  }

  // --- Items

  protected templateOf(_item: ListItem<Row, Cell>): Node {
    return this.template;
  }

  protected pack_item(data: Row, _index: number): ListItem<Row, Cell> {
    return { x: 0, y: 0, width: this.item_width, height: this.item_height, data, node: null, is_select: false };
  }

  protected itemAt(index: number): ListItem<Row, Cell> {
    const known = this.items[index];
    if (known) return known;
    const item = this.pack_item(this.snapshot[index]!, index);
    this.items[index] = item;
    this.layOutItem(item, index);
    return item;
  }

  /** The position of an item in the grid, without paddings. */
  protected getItemPos(index: number): Place {
    const { item_width, item_height, gap_x, gap_y, auto_center, items } = this;
    if (this.direction === ListViewDir.Vertical)
      return LayoutUtil.vertical_layout(
        index,
        item_width,
        item_height,
        this.col,
        gap_x,
        gap_y,
        auto_center,
        items.length,
      );
    return LayoutUtil.horizontal_layout(
      index,
      item_width,
      item_height,
      this.row,
      gap_x,
      gap_y,
      auto_center,
      items.length,
    );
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

  /** Computes the positions of all items from index `from` on. */
  layout_items(from = 0): void {
    // A centred last row shifts as a whole.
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

  /** The length of the content up to and including this item. */
  protected lengthTo(last: ListItem<Row, Cell>): number {
    return this.far(last) + this.padding_end;
  }

  /** Scrolls to the start. */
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

  /** An item created by the caller may have no size. */
  private lengthOf(item: ListItem<Row, Cell>): number {
    return this.direction === ListViewDir.Vertical ? item.height || this.item_height : item.width || this.item_width;
  }

  /** The scroll offset at which this item is first in the viewport. */
  protected startOf(item: ListItem<Row, Cell>): number {
    return this.near(item) - this.padding_begin;
  }

  protected get windowLength(): number {
    return this[this.way.size];
  }

  protected get mostOffset(): number {
    return Math.max(0, this.content[this.way.size] - this.windowLength);
  }

  /** The scroll offset. It is out of range while the list is pulled beyond an end. */
  protected get offset(): number {
    return this.way.offset(this.content, this.scrollview.view, this.windowLength);
  }
  protected set offset(value: number) {
    this.way.setOffset(this.content, this.scrollview.view, this.windowLength, value);
  }
}
