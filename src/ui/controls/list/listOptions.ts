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

/** What shows an item: a plain node, or a tile, whose parts are found by name. */
export type ListCell = Node | TileNode;

/** An entry of the list with its place in the content. Only those in sight have a node. */
export interface ListItem<Row, Cell extends ListCell = TileNode> extends Point {
  width: number;
  height: number;
  data: Row;
  node: Cell | null;
  is_select: boolean;
}

/** How the first cells of a filled list appear: an easing of the built-in movement, "none" for an even one. */
export type EntryEffect<Cell> = boolean | EasingName | 'none' | ((cell: Cell) => void);

/** How the cells lie. Rows count in a list that scrolls sideways, columns in one that scrolls down. */
export interface ListGeometry {
  direction?: ListViewDir;
  /** Of the window; those of the scroll view's node when left out. */
  width?: number;
  height?: number;
  /** From the bottom up, or from right to left. Only in lists of mixed cells. */
  inverted?: boolean;
  gap_x?: number;
  gap_y?: number;
  /** Before the first and after the last cell. */
  padding_begin?: number;
  padding_end?: number;
  row?: number;
  column?: number;
  /** As many rows or columns as the window holds. */
  auto_arrange?: boolean;
  /** A last row or column that is not full lies in the middle. */
  auto_center?: boolean;
  /** In lists of cells of their own sizes: a list shorter than its window lies in the middle of it. */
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
  /** The cell goes out of sight or is about to be filled anew. */
  recycle_cb?(cell: Cell): void;
  /** Gives an entry its record, with a size of its own for instance. */
  item_preSetter?(data: Row, index: number): ListItem<Row, Cell>;
  /** For each cell in sight, whenever the list moves. */
  scrolling_cb?(cell: Cell, selected: boolean, index: number): void;
  scroll_to_end_cb?(): void;
  on_scroll_to_top_cb?(view: ScrollView): void;
  scroll_to_left_cb?(view: ScrollView): void;
}

export interface ListOptions<Row, Cell extends ListCell = TileNode> extends ListGeometry, ListCallbacks<Row, Cell> {
  scrollview: ScrollView;
  /** Holds the cells; the scroll view's own content when left out, and a new one when it has none. */
  content?: Node | null;
  /** What all cells are copies of. A node is taken out of its place. */
  item_tpl: Node | PrefabElement;
  /** Whose list it is: it goes with its host. */
  cb_host?: Component | null;
  effect?: EntryEffect<Cell>;
}
