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

/** A list entry with its position in the content. Only visible entries have a node. */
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
  /** The padding before the first cell and after the last. */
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
  /** Creates the initial cells one per frame instead of all at once. */
  auto_render?: boolean;
  /** Scrolls to an entry that is appended. */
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
  /** Creates an entry's item record, for example to give it its own size. */
  item_preSetter?(data: Row, index: number): ListItem<Row, Cell>;
  /** Called for each visible cell whenever the list scrolls. */
  scrolling_cb?(cell: Cell, selected: boolean, index: number): void;
  scroll_to_end_cb?(): void;
  on_scroll_to_top_cb?(view: ScrollView): void;
  scroll_to_left_cb?(view: ScrollView): void;
}

export interface ListOptions<Row, Cell extends ListCell = TileNode> extends ListGeometry, ListCallbacks<Row, Cell> {
  scrollview: ScrollView;
  /** The parent of the cells. Defaults to the scroll view's content, which is created if missing. */
  content?: Node | null;
  /** The cell template. A node is removed from its parent. */
  item_tpl: Node | PrefabElement;
  /** The `this` of the callbacks. The list is destroyed with it. */
  cb_host?: Component | null;
  effect?: EntryEffect<Cell>;
}
