import type { Point, Size } from '@/engine/math';
import type { Node } from '@/engine/node';
import { stopTweens, tween } from '@/engine/tween';
import { cellKey } from '../map/ground/cellRect';
import { type FogValue, IsoFog } from './isoFog';
import { IsoGrid, type IsoWindow, type Span } from './isoGrid';
import { IsoMapStack } from './isoMapStack';
import {
  formatItemKey,
  formatMaskKey,
  type IsoCustomItem,
  type IsoItemInfo,
  type IsoMapConfig,
  type IsoMapListener,
  type IsoMaskInfo,
  type IsoModel,
  type IsoTile,
  parseItemKey,
} from './isoTypes';

const BATCH_SECONDS = 0.03;
const TRAVEL_SPEED = 1000;

const isWithin = (value: number, [first, last]: Span) => value >= first && value <= last;

function forEachTile({ cols, rows }: IsoWindow, visit: (col: number, row: number) => void): void {
  for (let col = cols[0]; col <= cols[1]; col++) for (let row = rows[0]; row <= rows[1]; row++) visit(col, row);
}

/** Removes the first entries of a queue and returns them. */
function takeFrom<T>(queue: Map<string, T>, count: number): Record<string, T> {
  const taken = [...queue].slice(0, count);
  for (const [key] of taken) queue.delete(key);
  return Object.fromEntries(taken);
}

/** A diamond of tiles, each with at most one item and perhaps fog. Only the tiles near the screen have nodes. */
export class IsoMap {
  /** How many items, and how many fog tiles, a batch draws. */
  freshNum = 15;
  /** True while `focus` travels. Ignore drags meanwhile. */
  moving = false;
  /** Keeps a position of the root within the mode's limits. */
  clamp: (position: Point) => Point = (position) => position;

  private readonly _stack: IsoMapStack;
  private readonly _customs = new Map<number, IsoCustomItem>();
  private readonly _fog = new IsoFog();
  /** The items that wait to be drawn in the next batches. */
  private readonly dirtyItemlList = new Map<string, IsoItemInfo>();
  private readonly dirtyMaskList = new Map<string, IsoMaskInfo>();
  private _sinceBatch = 0;
  private _grid = new IsoGrid({ tiledSize: { width: 1, height: 1 }, size: { width: 0, height: 0 } });
  private _maskConfig?: IsoModel;
  private _screen: Size = { width: 0, height: 0 };
  private _window?: IsoWindow;

  constructor(
    private readonly _root: Node,
    listener: IsoMapListener,
  ) {
    this._stack = new IsoMapStack(_root, listener);
  }

  get mapSize(): IsoTile {
    return this._grid.mapSize;
  }

  /** Whether anything has been rendered. */
  get hasInit(): boolean {
    return !!this._window;
  }

  setConfig(config: IsoMapConfig, fog: readonly FogValue[] = []): void {
    this._grid = new IsoGrid(config);
    this._root.size = this._grid.uiSize;
    this._maskConfig = config.mask;
    this._fog.clear();
    for (const value of fog) this._fog.set(value);
  }

  /** Sets the size of the screen, which is centred on the origin of the root's parent. */
  setCulling(screen: Size): void {
    this._screen = { ...screen };
  }

  /** Moves the root. Returns whether it has moved, in which case `updateCulling` is due. */
  setPos(toX: number, toY: number): boolean {
    const { x, y } = this.clamp({ x: toX, y: toY });
    if (x === this._root.x && y === this._root.y) return false;
    this._root.setPosition(x, y);
    return true;
  }

  /** Frees the tiles that have left the screen. New rows are drawn at once, and new columns in batches. */
  updateCulling(): void {
    const { width, height } = this._screen;
    const { uiSize } = this._grid;
    const x = (uiSize.width - width) / 2 - this._root.x;
    const y = (uiSize.height - height) / 2 - this._root.y;
    const before = this._window;
    const after = this._grid.windowOf({ x, y, width, height });
    if (!after) return;
    this._window = after;
    if (before)
      forEachTile(before, (col, row) => {
        if (this.holds(before, col, row) && !this.holds(after, col, row)) this.free(col, row);
      });
    const sharesRows = !!before && before.rows[0] <= after.rows[1] && after.rows[0] <= before.rows[1];
    const sharesCols = !!before && before.cols[0] <= after.cols[1] && after.cols[0] <= before.cols[1];
    forEachTile(after, (col, row) => {
      if (this.holds(after, col, row) && !this.holds(before, col, row))
        this.fill(col, row, !sharesRows || !sharesCols || isWithin(row, before.rows));
    });
  }

  private holds(window: IsoWindow | undefined, col: number, row: number): boolean {
    return !!window && this._grid.isIn(window, col, row);
  }

  /** Call it once a frame. */
  walk(dt: number): void {
    const hasWork = this.dirtyMaskList.size || this.dirtyItemlList.size;
    this._sinceBatch = hasWork ? this._sinceBatch + dt : 0;
    if (this._sinceBatch >= BATCH_SECONDS) {
      this._sinceBatch = 0;
      this._stack.mask(takeFrom(this.dirtyMaskList, this.freshNum));
      this._stack.item(takeFrom(this.dirtyItemlList, this.freshNum));
    }
    this._stack.check();
  }

  /** Travels until the item's tile is in the middle of the screen, or as near to it as the limits allow. */
  focus(itemKey: string): void {
    if (this.moving || !itemKey) return;
    const root = this._root;
    const { col, row } = parseItemKey(itemKey);
    const tile = this.rowColToPosition(col, row);
    const { x, y } = this.clamp({ x: -tile.x, y: -tile.y });
    this.moving = true;
    stopTweens(root);
    tween(root)
      .to(
        Math.hypot(x - root.x, y - root.y) / TRAVEL_SPEED,
        { x, y },
        { easing: 'smooth', onUpdate: () => this.updateCulling() },
      )
      .call(() => (this.moving = false))
      .start();
  }

  // --- Items

  getMapItem(col: number, row: number): IsoCustomItem | undefined {
    return this._customs.get(cellKey(col, row));
  }

  get itemKeys(): string[] {
    return [...this._customs.values()].map(({ id, col, row }) => formatItemKey(id, col, row));
  }

  addCustom(item: IsoCustomItem): void {
    const { id, col, row } = item;
    const old = this.getMapItem(col, row);
    if (old?.id === id) return;
    if (old) {
      console.error('map pos is already be fill by=>', old.id);
      this.removeCustomByItem(old);
    }
    this._customs.set(cellKey(col, row), item);
    if (this.holds(this._window, col, row) && !this.showsFog(col, row)) this.fill(col, row);
  }

  removeCustom(itemKey: string): void {
    this.removeCustomByItem(parseItemKey(itemKey));
  }

  removeCustomByItem({ id, col, row }: IsoTile & { id: number }): void {
    if (this.getMapItem(col, row)?.id !== id) return;
    this._customs.delete(cellKey(col, row));
    this.release(formatItemKey(id, col, row));
  }

  // --- Fog

  isMask(col: number, row: number): boolean {
    return this._fog.covers(col, row);
  }

  isEmptyMasks(): boolean {
    return this._fog.isEmpty(this.mapSize.row);
  }

  /** The tiles under fog that these values would open. */
  openedBy(values: readonly FogValue[]): [col: number, row: number][] {
    return values.flatMap((value) => this._fog.openedBy(value));
  }

  /** Replaces the fog of the columns that the values name. An item stays shown when fog returns over it. */
  setMask(values: readonly FogValue[]): void {
    for (const value of values) {
      const col = IsoFog.columnOf(value);
      const before = Array.from({ length: this.mapSize.row }, (_, row) => this.isMask(col, row));
      this._fog.set(value);
      before.forEach((wasFogged, row) => wasFogged === this.isMask(col, row) || this.redrawFog(col, row));
    }
  }

  clearMaskByPos(col: number, row: number): void {
    if (!this.isMask(col, row)) return;
    this._fog.open(col, row);
    this.redrawFog(col, row);
  }

  // --- Geometry

  rowColToPosition(col: number, row: number): Point {
    return this._grid.rowColToPosition(col, row);
  }

  /** The point is relative to the root's lower left corner. */
  positionToRowCol(x: number, y: number, out?: IsoTile): IsoTile {
    return Object.assign(out ?? {}, this._grid.positionToRowCol(x, y));
  }

  /** The same, with the column as `x` and the row as `y`. */
  transClickPos({ x, y }: Point): Point {
    const { col, row } = this.positionToRowCol(x, y);
    return { x: col, y: row };
  }

  destroy(): void {
    if (this.moving) stopTweens(this._root);
    this.moving = false;
    this._stack.clear(true);
    this._window = undefined;
    for (const table of [this._customs, this.dirtyItemlList, this.dirtyMaskList]) table.clear();
  }

  private showsFog(col: number, row: number): boolean {
    return !!this._maskConfig && this.isMask(col, row);
  }

  private redrawFog(col: number, row: number): void {
    if (!this.holds(this._window, col, row)) return;
    this.release(formatMaskKey(col, row), true);
    this.fill(col, row);
  }

  /** Shows a tile's fog, or else its item. */
  private fill(col: number, row: number, inBatch = false): void {
    const position = this.rowColToPosition(col, row);
    const item = this.getMapItem(col, row);
    if (this.showsFog(col, row)) {
      const [key, info] = [formatMaskKey(col, row), { ...this._maskConfig!, ...position, col, row }];
      if (inBatch) this.dirtyMaskList.set(key, info);
      else this._stack.mask({ [key]: info });
    } else if (item) {
      const [key, info] = [formatItemKey(item.id, col, row), { ...item, ...position }];
      if (inBatch) this.dirtyItemlList.set(key, info);
      else this._stack.item({ [key]: info });
    }
  }

  private free(col: number, row: number): void {
    const item = this.getMapItem(col, row);
    if (item) this.release(formatItemKey(item.id, col, row));
    this.release(formatMaskKey(col, row));
  }

  private release(key: string, fade = false): void {
    this.dirtyItemlList.delete(key);
    this.dirtyMaskList.delete(key);
    this._stack.release([key], fade);
  }
}
