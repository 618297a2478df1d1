import type { Point, Rect, Size } from '@/engine/math';
import type { IsoMapConfig, IsoTile } from './isoTypes';

/** The first and last column or row. */
export type Span = readonly [first: number, last: number];

/** The tiles near the screen. The rows and columns make a diamond, of which the area is the part that can be seen. */
export interface IsoWindow {
  cols: Span;
  rows: Span;
  /** In pixels from the map's centre; it holds the centres of the tiles. */
  area: Rect;
}

/** Tiles beyond the screen, to the sides and above. Tall things below the screen stick out further. */
const MARGIN = 1;
const MARGIN_BELOW = 2;

/** Adds the margins to a span, keeps it on the map, and widens it to `least` tiles if it touches the map's edge. */
function spanOf(from: number, to: number, count: number, least: number): Span {
  const first = Math.max(0, from - 2);
  const last = Math.min(count - 1, to + 1);
  if (last - first + 1 >= least) return [first, last];
  if (first === 0) return [0, least - 1];
  return last === count - 1 ? [count - least, last] : [first, last];
}

/** The geometry of a diamond of tiles. Tile (0, 0) is its left corner; columns run down and rows up to the right. */
export class IsoGrid {
  readonly mapSize: IsoTile;
  /** The size of the whole diamond in pixels. */
  readonly uiSize: Size;
  private readonly tile: Size;

  constructor({ tiledSize, size }: IsoMapConfig) {
    const across = (size.width + size.height) / 2;
    this.tile = tiledSize;
    this.mapSize = { col: size.width, row: size.height };
    this.uiSize = { width: across * tiledSize.width, height: across * tiledSize.height };
  }

  /** The centre of a tile, relative to the map's centre. */
  rowColToPosition(col: number, row: number): Point {
    const { width, height } = this.tile;
    return { x: (width / 2) * (col + row + 1) - this.uiSize.width / 2, y: (height / 2) * (row - col) };
  }

  /** The tile at a point that is relative to the map's lower left corner. */
  positionToRowCol(x: number, y: number): IsoTile {
    const across = x / this.tile.width;
    const up = (y - this.uiSize.height / 2) / this.tile.height;
    return { col: Math.floor(across - up), row: Math.floor(across + up) };
  }

  /** The tiles to show for a viewport, or nothing if it misses the map. */
  windowOf(viewport: Rect): IsoWindow | undefined {
    const { mapSize, uiSize, tile } = this;
    const { cols, rows } = this.corners({
      x: Math.max(0, viewport.x),
      y: Math.max(0, viewport.y),
      width: Math.min(viewport.width, uiSize.width),
      height: Math.min(viewport.height, uiSize.height),
    });
    if (cols[0] >= mapSize.col || rows[0] >= mapSize.row || cols[1] <= 0 || rows[1] <= 0) return undefined;
    const screen = this.corners({ ...viewport, x: 0, y: 0 });
    const least = ([first, last]: Span, count: number) => Math.min(last - first + 1, count);
    return {
      cols: spanOf(...cols, mapSize.col, least(screen.cols, mapSize.col)),
      rows: spanOf(...rows, mapSize.row, least(screen.rows, mapSize.row)),
      area: {
        x: viewport.x - uiSize.width / 2 - MARGIN * tile.width,
        y: viewport.y - uiSize.height / 2 - MARGIN_BELOW * tile.height,
        width: viewport.width + 2 * MARGIN * tile.width,
        height: viewport.height + (MARGIN + MARGIN_BELOW) * tile.height,
      },
    };
  }

  /** Whether a tile belongs to the window. */
  isIn({ cols, rows, area }: IsoWindow, col: number, row: number): boolean {
    if (col < cols[0] || col > cols[1] || row < rows[0] || row > rows[1]) return false;
    const x = (this.tile.width / 2) * (col + row + 1) - this.uiSize.width / 2 - area.x;
    const y = (this.tile.height / 2) * (row - col) - area.y;
    return x >= 0 && x <= area.width && y >= 0 && y <= area.height;
  }

  private corners({ x, y, width, height }: Rect): Pick<IsoWindow, 'cols' | 'rows'> {
    return {
      cols: [this.positionToRowCol(x, y + height).col, this.positionToRowCol(x + width, y).col],
      rows: [this.positionToRowCol(x, y).row, this.positionToRowCol(x + width, y + height).row],
    };
  }
}
