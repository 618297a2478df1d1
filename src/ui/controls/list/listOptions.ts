import type { Component } from '@/engine/component';
import type { EasingName } from '@/engine/easing';
import type { Point } from '@/engine/math';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import type { ScrollView } from '@/engine/widgets/scrollView';
import type { TileNode } from '../tile/tileNode';

export enum ListViewDir {
  Vertical = 1,
  Horizontal = 2,
}

/** A cell is a plain node or a tile. */
export type ListCell = Node | TileNode;

/** An entry of the list with its place in the content. Only those in sight have a node. */
export interface ListItem<Row, Cell extends ListCell = TileNode> extends Point {
  width: number;
  height: number;
  data: Row;
  node: Cell | null;
  is_select: boolean;
}

/**
 * The entry effect of a filled list: on or off, an easing for the built-in movement ("none" is linear), or a function.
 */
export type EntryEffect<Cell> = boolean | EasingName | 'none' | ((cell: Cell) => void);

/** The layout of the cells. `row` applies to a horizontal list and `column` to a vertical one. */
export interface ListGeometry {
  direction?: ListViewDir;
  /** The viewport size; defaults to the size of the scroll view's node. */
  width?: number;
  height?: number;
  /** Lays out from the bottom up or from right to left. Only lists of mixed cells support it. */
  inverted?: boolean;
  gap_x?: number;
  gap_y?: number;
  /** Before the first and after the last cell. */
  padding_begin?: number;
  padding_end?: number;
  row?: number;
  column?: number;
  /** Uses as many rows or columns as fit. */
  auto_arrange?: boolean;
  /** Centres an incomplete last row or column. */
  auto_center?: boolean;
  /** Centres a list that is shorter than its viewport. Only lists of variable-size cells support it. */
  auto_center_on_dir?: boolean;
  /** The first cells appear one a frame, not all at once. */
  auto_render?: boolean;
  /** An entry that is added at the end is scrolled to. */
  auto_scrolling?: boolean;
  /** Has no effect: the list keeps the cells that it needs. */
  cacheNum?: number;
}

/** All are called with the host as `this`. */
export interface ListCallbacks<Row, Cell extends ListCell = TileNode> {
  /** Fills a cell. It may have shown another row before. */
  item_setter(cell: Cell, data: Row, index: number): void;
  select_setter?(cell: Cell, selected: boolean, index: number): void;
  select_cb?(data: Row, index: number): void;
  /** Called when a cell leaves the viewport or is about to be refilled. */
  recycle_cb?(cell: Cell): void;
  /** Gives an entry its record, with a size of its own for instance. */
  item_preSetter?(data: Row, index: number): ListItem<Row, Cell>;
  /** Called for each visible cell whenever the list scrolls. */
  scrolling_cb?(cell: Cell, selected: boolean, index: number): void;
  scroll_to_end_cb?(): void;
  on_scroll_to_top_cb?(view: ScrollView): void;
  scroll_to_left_cb?(view: ScrollView): void;
}

export interface ListOptions<Row, Cell extends ListCell = TileNode> extends ListGeometry, ListCallbacks<Row, Cell> {
  scrollview: ScrollView;
  /** Holds the cells; the scroll view's own content when left out, and a new one when it has none. */
  content?: Node | null;
  /** The cell template. A node is removed from its parent. */
  item_tpl: Node | PrefabElement;
  /** The `this` of the callbacks. The list is destroyed with it. */
  cb_host?: Component | null;
  effect?: EntryEffect<Cell>;
}
