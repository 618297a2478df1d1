import { uisize } from '@/core/start/view';
import type { Point, Size } from '@/engine/math';
import type { Node } from '@/engine/node';
import { part } from '@/ui/frame/helpers/parts';
import { cellOf, pixelOf } from '../worldConstants';
import { CellMatrix } from './cellMatrix';
import { CellWindow } from './cellWindow';
import { MapCamera } from './mapCamera';
import type { ModelId, WCustomItemInfo, WMapConfig, WMapListener, WMatrixItem } from './mapConfig';
import { MapPlacements } from './mapPlacements';
import { WMapParser } from './wMapParser';
import { WMapStack } from './wMapStack';

/** The ground of a world. Only a window of cells around the camera has nodes. */
export class WMap extends MapCamera {
  private readonly _matrix = new CellMatrix(this.parser);
  private readonly _stack: WMapStack;
  private readonly _placements: MapPlacements;
  private readonly _window: CellWindow;
  /** The bits of the open areas by sub-map. They outlast a change of world. */
  private readonly _mapValue = new Map<number, number>();
  /** The sub-maps that got new cells since their placements were last checked. */
  private readonly _dirtyMaps = new Set<number>();
  private _sizeDirty = false;
  private _screen = uisize();

  /** A piece of ground covers `boardScale` × `boardScale` cells. */
  constructor(view: Size, root: Node, boardScale = 2) {
    super(view, root, new WMapParser());
    const { parser } = this;
    this._stack = new WMapStack(part(root, 'ground'));
    this._placements = new MapPlacements(parser, this._stack);
    this._window = new CellWindow(view, {
      beside: ({ mapid, rawx, rawy }, dx, dy) => parser.getMatrixItem(mapid, rawx + dx, rawy + dy),
      ownItem: (cell) => this.ownItem(cell),
      onLoaded: (items) => {
        this._stack.board(items.map((item) => parser.parseBoardItem(item, boardScale)));
        for (const { mapid } of items) this._dirtyMaps.add(mapid);
      },
      onDropped: (items, kept) => {
        this._stack.release(items.map((item) => parser.parseBoardKey(item, boardScale)));
        this._placements.keepWithin(kept);
      },
    });
  }

  set listener(listener: WMapListener) {
    this._placements.listener = listener;
  }

  /** The cell under the camera. */
  get anchor(): Point {
    return { ...this._window.anchor };
  }

  /** The size of the window in cells. */
  get size(): Size {
    const { rect } = this._window;
    return rect ? { width: rect.width + 1, height: rect.height + 1 } : { width: 0, height: 0 };
  }

  get count(): number {
    return this.parser.count;
  }

  /** Call `clear` first if another world is shown. Every cell is walkable until `mask` is called. */
  load(config: WMapConfig): void {
    this.parser.set(config);
    this._matrix.load(config);
    this._placements.load();
    this._window.reset();
    this._dirtyMaps.clear();
    this._sizeDirty = true;
  }

  setPos(cell: Point): void {
    this._sizeDirty = true;
    this.forceFix(cell);
    this.focus(pixelOf(cell));
  }

  /** Moves the window to a cell, keeping what is loaded near it. */
  forceFix(cell: Point): void {
    const matrixItem = this.ownItem(cell);
    if (!matrixItem) return;
    this._window.anchor = { x: cell.x, y: cell.y };
    if (!this._window.recycle()) this.setdata([{ matrixItem, pos: cell }]);
  }

  setdata(cells: readonly { matrixItem: WMatrixItem; pos: Point }[]): void {
    this._window.put(cells);
    this.checkItems();
  }

  /** Lets the window follow the camera. Runs once a frame, before `check`. */
  autoFix(): void {
    if (this._screen !== uisize()) this.fitScreen();
    const window = this._window;
    const anchor = cellOf(this.pos);
    const hasMoved = anchor.x !== window.anchor.x || anchor.y !== window.anchor.y;
    if (hasMoved || this._sizeDirty) {
      window.anchor = anchor;
      this._sizeDirty = window.grow();
      window.recentre('x');
      window.recentre('y');
    }
    this.checkItems();
  }

  check(): void {
    this._stack.check();
  }

  clear(destroy = true): void {
    this._stack.clear(destroy);
  }

  /** True for a blocked cell and for one outside the world. */
  isMask(x: number, y: number): boolean {
    return this._matrix.isMask(x, y);
  }
  notWalkable(x: number, y: number): boolean {
    return this._matrix.isMask(x, y);
  }
  /** Whether no path can exist between two cells. This is far cheaper than a search that fails. */
  areApart(from: Point, to: Point): boolean {
    return this._matrix.areApart(from, to);
  }
  mapIdByPos(cell: Point): number | undefined {
    return this._matrix.mapId(cell);
  }
  areaIdByPos(cell: Point): number {
    return this._matrix.areaId(cell);
  }

  /** Sets which areas of a sub-map are open. Their fog fades, and an area that closes again gets its fog back. */
  mask(mapid: number, openBits: number): void {
    this._mapValue.set(mapid, openBits);
    const map = this.parser.get(mapid);
    if (!map) return;
    map.value = openBits;
    this._matrix.mask(mapid, openBits);
    this._placements.liftFog(mapid, openBits);
    this._dirtyMaps.add(mapid);
  }

  /** Places a thing at run time. Returns its key, or nothing if cell or model is unknown or the key is taken. */
  addCustom(customId: number, modelId: ModelId, cell: Point): string | undefined {
    return this._placements.add(this.mapIdByPos(cell) ?? 0, customId, modelId, cell, this._window.rect);
  }

  /** Forgets a placement without telling the listener, which calls this after destroying its thing. */
  removeCustom(key: string): void {
    this._placements.remove(key);
  }

  rawPosTest(cell: Point): WCustomItemInfo | undefined {
    return this._placements.at(this.mapIdByPos(cell) ?? 0, cell);
  }

  /** The browser's window has been resized, or the device turned. */
  private fitScreen(): void {
    this._screen = uisize();
    this.setViewSize(this._screen);
    this._window.resize(this._screen);
    this._sizeDirty = true;
    this.focus(this.pos);
  }

  private ownItem(cell: Point): WMatrixItem | undefined {
    return this.parser.getMatrixItemByPos(this.mapIdByPos(cell) ?? 0, cell);
  }

  private checkItems(): void {
    const window = this._dirtyMaps.size && this._window.rect;
    if (!window) return;
    for (const mapid of this._dirtyMaps) this._placements.show(mapid, window, this._mapValue.get(mapid) ?? 0);
    this._dirtyMaps.clear();
  }
}
