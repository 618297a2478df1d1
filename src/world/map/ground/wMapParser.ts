/*
 * Answers cell questions from one world's config, which set must supply first. A world cell
 * becomes a cell local to its sub-map by subtracting the corner of that sub-map's rect, and
 * sourceOf then widens the local cell to the piece of ground that holds it. The static methods
 * turn such results into the string keys under which WMapStack keeps its nodes and WMapAssets its
 * frames.
 */
import type { Point, Rect, Size } from '@/engine/math';
import { BOARD_SIZE } from '../worldConstants';
import { sharesCell } from './cellRect';
import type {
  ModelId,
  WBoardItem,
  WBoardSource,
  WCustomModel,
  WCustomPlacement,
  WMapConfig,
  WMapInfo,
  WMatrixItem,
  WModel,
  WPlacement,
} from './mapConfig';

/**
 * Rounds a cell from 0 up down to the first cell of its piece: with scale 4, cell 7 gives 7 - 3 =
 * 4.
 */
const align = (cell: number, scale: number) => cell - (cell % scale);

/** Answers lookups in a world's map file. */
export class WMapParser {
  private _config?: WMapConfig;
  private _maps = new Map<number, WMapInfo>();
  /**
   * Where each sub-map lies in the world, in cells. Its x and y are the offset between world and
   * local cells.
   */
  private _mats = new Map<number, Rect>();

  /** Names a piece of ground by its world cell. */
  static boardKey({ mapid, x, y }: WBoardItem): string {
    return WMapParser.formatBoardKey(mapid, x, y);
  }
  /**
   * Expects the first cell of the piece, already aligned, so that all cells of a piece share one
   * key.
   */
  static formatBoardKey(mapid: number, x: number, y: number): string {
    return `${mapid}-board-${x}-${y}`;
  }
  /** Names the part of the ground image that a piece shows. */
  static boardRawKey({ raw, mapid, rawx, rawy }: WBoardSource): string {
    return `${raw}${mapid}-board-${rawx}-${rawy}`;
  }
  static formatItemKey(_mapid: number, id: ModelId, x: number, y: number): string {
    return `${id}-${x}-${y}`;
  }
  static formatMaskKey(mapid: number, id: ModelId, x: number, y: number): string {
    return `${mapid}-mask-${id}-${x}-${y}`;
  }
  static maskKey(a: string | number, b: string | number): string {
    return `${a}|${b}`;
  }

  set(config: WMapConfig): void {
    this._config = config;
    // The sort works on a copy, and a Map iterates in insertion order, which gives forEachMaps its
    // ascending ids.
    this._maps = new Map(config.maps.toSorted((a, b) => a.id - b.id).map((map) => [map.id, map]));
    this._mats = new Map(config.mats.map(({ id, rect }) => [id, rect]));
  }

  get(mapid: number): WMapInfo | undefined {
    return this._maps.get(mapid);
  }
  getMat(mapid: number): Rect | undefined {
    return this._mats.get(mapid);
  }
  get count(): number {
    return this._maps.size;
  }
  /** Visits the maps in ascending order of id. */
  forEachMaps(visit: (map: WMapInfo) => void): void {
    for (const map of this._maps.values()) visit(map);
  }

  getItemConfig(key: string): WPlacement | undefined {
    return this._config?.items[key];
  }
  getCustomConfig(key: string): WCustomPlacement | undefined {
    return this._config?.customs[key];
  }
  getModel(id: ModelId): WModel | undefined {
    return this._config?.models[id];
  }
  getCustomModel(id: ModelId): WCustomModel | undefined {
    return this._config?.custom_models[id];
  }
  getMaskModel(id: ModelId): WModel | undefined {
    return this._config?.mask_models[id];
  }

  /** The size of the world in pixels. */
  get viewSize(): Size {
    // Both sides are 0 until set has run, so callers that divide by the width must wait for it.
    return { width: (this._config?.width ?? 0) * BOARD_SIZE, height: (this._config?.height ?? 0) * BOARD_SIZE };
  }

  /** Returns nothing for a cell outside the sub-map. */
  getMatrixItem(mapid: number, rawx: number, rawy: number): WMatrixItem | undefined {
    const map = this.get(mapid);
    // The upper bounds are exclusive: a width of 10 accepts rawx 0 to 9.
    const isInside = map && rawx >= 0 && rawx < map.width && rawy >= 0 && rawy < map.height;
    return isInside ? { mapid, rawx, rawy } : undefined;
  }

  /** Converts a world cell without testing the sub-map's bounds. */
  getMatrixItemByPos(mapid: number, { x, y }: Point): WMatrixItem | undefined {
    const mat = this.getMat(mapid);
    return mat && this.get(mapid) && { mapid, rawx: x - mat.x, rawy: y - mat.y };
  }

  /** The piece of `scale` × `scale` cells that holds a cell. */
  parseBoardItem(item: WMatrixItem, scale: number): WBoardItem {
    // Alignment happens in local cells before the shift to the world. With mat.x 10 and scale 4,
    // rawx 7 becomes 4 and x becomes 14.
    const source = this.sourceOf(item, scale);
    const mat = this.getMat(item.mapid)!;
    return { ...source, x: source.rawx + mat.x, y: source.rawy + mat.y, ref: 0 };
  }

  parseBoardKey({ mapid, rawx, rawy }: WMatrixItem, scale: number): string {
    // Must align just as parseBoardItem does, or a key made here would not find the piece that was
    // shown under boardKey.
    const mat = this.getMat(mapid)!;
    return WMapParser.formatBoardKey(mapid, align(rawx, scale) + mat.x, align(rawy, scale) + mat.y);
  }

  getBoardItem(mapid: number, rawx: number, rawy: number, scale: number): WBoardSource | undefined {
    const item = this.getMatrixItem(mapid, rawx, rawy);
    return item && this.sourceOf(item, scale);
  }

  getBoardItemByPos(mapid: number, cell: Point, scale: number): WBoardSource | undefined {
    const item = this.getMatrixItemByPos(mapid, cell);
    return item && this.sourceOf(item, scale);
  }

  getMapIdByPos({ x, y }: Point): number | undefined {
    // Rects are tried in the config's order, so the first match wins.
    return this._config?.mats.find(({ rect }) => sharesCell(rect, { x, y, width: 0, height: 0 }))?.id;
  }

  /** A single cell of a sub-map drawn at random. The cell wraps around the size of sub-map `mapid`. */
  newRandBoardItem(rawx: number, rawy: number, mapid: number): WBoardSource {
    if (!this.count) throw new Error('[world-map-error]please put in an map config');
    const { width, height } = this.get(mapid)!;
    // The draw is a whole number from 0 to 999 taken modulo the count: 500 with 3 sub-maps picks
    // index 2.
    const drawn = [...this._maps.keys()][Math.floor(1000 * Math.random()) % this.count]!;
    // Adding the size first keeps the remainder from going negative: with width 10, -1 becomes 9
    // and 10 becomes 0.
    return this.sourceOf({ mapid: drawn, rawx: (rawx + width) % width, rawy: (rawy + height) % height }, 1);
  }

  private sourceOf(item: WMatrixItem, scale: number): WBoardSource {
    const { height, raw } = this.get(item.mapid)!;
    const rawy = align(item.rawy, scale);
    const cell = this._config!.cell * scale;
    // rawy_ counts rows from the opposite edge, as the image is cut. With height 20 and scale 4,
    // rawy 5 aligns to 4 and rawy_ is 20 - 4 - 4 = 12.
    return { mapid: item.mapid, rawx: align(item.rawx, scale), rawy, rawy_: height - rawy - scale, raw, cell };
  }
}
