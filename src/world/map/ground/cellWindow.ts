import { ERect } from '@/core/math/eRect';
import type { Point, Rect, Size } from '@/engine/math';
import { BOARD_SIZE, WWalkDirection } from '../worldConstants';
import { cellKey, forEachCell, sharesCell } from './cellRect';
import type { WMatrixItem } from './mapConfig';

type Axis = 'x' | 'y';
type Range = [first: number, last: number];

/** The window's interface to the map. */
export interface WindowOwner {
  /** The picture that continues `item` one step further, while its sub-map reaches that far. */
  beside(item: WMatrixItem, dx: number, dy: number): WMatrixItem | undefined;
  /** The picture of the sub-map that owns the cell. */
  ownItem(cell: Point): WMatrixItem | undefined;
  onLoaded(items: WMatrixItem[]): void;
  /** `kept` is the rectangle outside which nothing needs to be shown any more. */
  onDropped(items: WMatrixItem[], kept: Rect): void;
}

const { LEFT, RIGHT, TOP, BOTTOM, LEFT_BOTTOM, RIGHT_TOP } = WWalkDirection;
const SIDES = { x: [LEFT, RIGHT], y: [BOTTOM, TOP] } as const;
const AXES = ['x', 'y'] as const;

/** The cells that cover a length with one to spare on each side. The count is odd, so that there is a middle cell. */
const cellsFor = (pixels: number) => (Math.ceil(pixels / BOARD_SIZE) + 2) | 1;

/** The rectangle of loaded cells, which follows an anchor one column or row at a time. */
export class CellWindow {
  anchor: Point = { x: 0, y: 0 };

  /** The number of cells that cover the screen. */
  private full!: Record<Axis, number>;
  private ranges?: Record<Axis, Range>;
  private readonly loaded = new Map<number, WMatrixItem>();

  constructor(
    view: Size,
    private readonly owner: WindowOwner,
  ) {
    this.resize(view);
  }

  /** The window takes on the new size as it grows or moves. */
  resize(view: Size): void {
    this.full = { x: cellsFor(view.width), y: cellsFor(view.height) };
  }

  /** Includes both ends; undefined while nothing is loaded. */
  get rect(): Rect | undefined {
    if (!this.ranges) return undefined;
    const { x, y } = this.ranges;
    return { x: x[0], y: y[0], width: x[1] - x[0], height: y[1] - y[0] };
  }

  reset(): void {
    this.loaded.clear();
    this.ranges = undefined;
    this.anchor = { x: 0, y: 0 };
  }

  /** Loads cells and widens the window to hold them. */
  put(cells: readonly { matrixItem: WMatrixItem; pos: Point }[]): void {
    for (const { matrixItem, pos } of cells) {
      this.loaded.set(cellKey(pos.x, pos.y), matrixItem);
      const ranges = (this.ranges ??= { x: [pos.x, pos.x], y: [pos.y, pos.y] });
      for (const axis of AXES)
        ranges[axis] = [Math.min(ranges[axis][0], pos[axis]), Math.max(ranges[axis][1], pos[axis])];
    }
    this.owner.onLoaded(cells.map(({ matrixItem }) => matrixItem));
  }

  /** After a jump of the anchor, drops what is far from it. Returns whether a part of the window is left. */
  recycle(): boolean {
    const { rect, anchor } = this;
    if (!rect) return false;
    const [reachX, reachY] = [Math.ceil(this.full.x / 2), Math.ceil(this.full.y / 2)];
    const near = { x: anchor.x - reachX, y: anchor.y - reachY, width: 2 * reachX, height: 2 * reachY };
    const { x, y, width, height } = ERect.intersection(near, rect);
    this.ranges = sharesCell(near, rect) ? { x: [x, x + width], y: [y, y + height] } : undefined;
    this.dropOutside(rect, near);
    return !!this.ranges;
  }

  /** Grows around the anchor until it has its full size or meets the world's edge. Returns whether it grew. */
  grow(): boolean {
    let hasGrown = false;
    for (;;) {
      const sides = this.shortSides('x') | this.shortSides('y');
      const grewLow = this.batch(sides & LEFT_BOTTOM);
      const grewHigh = this.batch(sides & RIGHT_TOP);
      if (!grewLow && !grewHigh) return hasGrown;
      hasGrown = true;
    }
  }

  /** Moves until the anchor is in the middle or the world's edge is met. */
  recentre(axis: Axis): void {
    while (this.ranges) {
      const [first, last] = this.ranges[axis];
      const offset = 2 * this.anchor[axis] - first - last;
      if (!offset || !this.batch(SIDES[axis][offset > 0 ? 1 : 0])) return;
    }
  }

  private shortSides(axis: Axis): number {
    if (!this.ranges) return 0;
    const [first, last] = this.ranges[axis];
    if (last - first + 1 >= this.full[axis]) return 0;
    const half = (this.full[axis] - 1) / 2;
    const [low, high] = SIDES[axis];
    return (this.anchor[axis] - first < half ? low : 0) | (last - this.anchor[axis] < half ? high : 0);
  }

  /** Adds a column, a row or both, and trims the opposite sides. Returns whether any cell was loaded. */
  private batch(sides: number): boolean {
    const { ranges } = this;
    if (!ranges || !sides) return false;
    const steps = { x: sides & LEFT ? -1 : sides & RIGHT ? 1 : 0, y: sides & TOP ? 1 : sides & BOTTOM ? -1 : 0 };
    const items = AXES.flatMap((axis) => (steps[axis] ? this.extend(ranges, axis, steps[axis]) : []));
    if (!items.length) return false;
    this.owner.onLoaded(items);

    const before = this.rect!;
    for (const axis of AXES) {
      const range = ranges[axis];
      const surplus = range[1] - range[0] + 1 - this.full[axis];
      if (surplus > 0) range[steps[axis] > 0 ? 0 : 1] += steps[axis] * surplus;
    }
    const after = this.rect!;
    if (after.width < before.width || after.height < before.height) this.dropOutside(before, after);
    return true;
  }

  /** A picture continues from a loaded neighbour for as long as that neighbour's sub-map reaches. */
  private extend(ranges: Record<Axis, Range>, axis: Axis, step: number): WMatrixItem[] {
    const end = step > 0 ? 1 : 0;
    const line = ranges[axis][end] + step;
    const [first, last] = ranges[axis === 'x' ? 'y' : 'x'];
    const [alongX, alongY] = axis === 'x' ? [0, 1] : [1, 0];
    const items: WMatrixItem[] = [];
    for (let index = first; index <= last; index++) {
      const cell = axis === 'x' ? { x: line, y: index } : { x: index, y: line };
      if (this.loaded.has(cellKey(cell.x, cell.y))) continue;
      const item =
        this.continued(cell, step * alongY, step * alongX) ??
        this.continued(cell, -alongX, -alongY) ??
        this.continued(cell, alongX, alongY) ??
        this.owner.ownItem(cell);
      if (!item) continue;
      this.loaded.set(cellKey(cell.x, cell.y), item);
      items.push(item);
    }
    if (items.length) ranges[axis][end] = line;
    return items;
  }

  /** The picture of a cell that is reached by the step (dx, dy) from a loaded one. */
  private continued({ x, y }: Point, dx: number, dy: number): WMatrixItem | undefined {
    const from = this.loaded.get(cellKey(x - dx, y - dy));
    return from && this.owner.beside(from, dx, dy);
  }

  private dropOutside(before: Rect, kept: Rect): void {
    const dropped: WMatrixItem[] = [];
    forEachCell(before, (x, y) => {
      if (x >= kept.x && x <= kept.x + kept.width && y >= kept.y && y <= kept.y + kept.height) return;
      const item = this.loaded.get(cellKey(x, y));
      if (item) dropped.push(item);
      this.loaded.delete(cellKey(x, y));
    });
    this.owner.onDropped(dropped, kept);
  }
}
