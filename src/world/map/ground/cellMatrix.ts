import type { Point } from '@/engine/math';
import { Matrix_Flags } from '../worldConstants';
import { cellKey, forEachCell } from './cellRect';
import type { WMapConfig } from './mapConfig';
import type { WMapParser } from './wMapParser';

const SIDES = [[1, 0], [-1, 0], [0, 1], [0, -1]] as const; // prettier-ignore

/** For each cell of a world: the sub-map that owns it, and whether it is blocked. */
export class CellMatrix {
  private readonly cells = new Map<number, number>();
  /** Walkable cells that are connected share a number. Filled on demand. */
  private readonly regions = new Map<number, number>();

  constructor(private readonly parser: WMapParser) {}

  load({ mats }: WMapConfig): void {
    this.cells.clear();
    this.regions.clear();
    for (const { id, rect } of mats) forEachCell(rect, (x, y) => this.cells.set(cellKey(x, y), id));
  }

  /** Blocks the cells of a sub-map that belong to areas, unless one of these is open. */
  mask(mapid: number, openBits: number): void {
    const rect = this.parser.getMat(mapid);
    if (!rect) return;
    this.regions.clear();
    forEachCell(rect, (x, y) => {
      const areas = this.areaBits(mapid, x, y);
      const value = this.cells.get(cellKey(x, y))!;
      const isOpen = !areas || areas & openBits;
      this.cells.set(cellKey(x, y), isOpen ? value & Matrix_Flags.DIS_MASK : value | Matrix_Flags.MASK);
    });
  }

  isMask(x: number, y: number): boolean {
    return !!((this.cells.get(cellKey(x, y)) ?? Matrix_Flags.MASK) & Matrix_Flags.MASK);
  }

  mapId({ x, y }: Point): number | undefined {
    const value = this.cells.get(cellKey(x, y));
    return value === undefined ? undefined : value & Matrix_Flags.ID_FORMATION;
  }

  /** The position of the cell's highest area bit, counted from 1; 0 without one. */
  areaId(cell: Point): number {
    return 32 - Math.clz32(this.areaBits(this.mapId(cell) ?? 0, cell.x, cell.y));
  }

  /**
   * Whether no path can exist between two cells. A path never cuts a corner, so it stays among cells that share sides.
   * From a blocked cell it can only enter the region of a neighbour.
   */
  areApart(from: Point, to: Point): boolean {
    if (from.x === to.x && from.y === to.y) return false;
    if (this.isMask(to.x, to.y)) return true;
    const region = this.regionOf(to);
    const isInRegion = (x: number, y: number) => this.regions.get(cellKey(x, y)) === region;
    return !SIDES.some(([dx, dy]) => isInRegion(from.x + dx, from.y + dy)) && !isInRegion(from.x, from.y);
  }

  private regionOf(start: Point): number {
    const region = cellKey(start.x, start.y);
    const known = this.regions.get(region);
    if (known !== undefined) return known;
    this.regions.set(region, region);
    const queue = [start];
    for (const cell of queue) {
      for (const side of SIDES) {
        const x = cell.x + side[0];
        const y = cell.y + side[1];
        if (this.regions.has(cellKey(x, y)) || this.isMask(x, y)) continue;
        this.regions.set(cellKey(x, y), region);
        queue.push({ x, y });
      }
    }
    return region;
  }

  private areaBits(mapid: number, x: number, y: number): number {
    const rect = this.parser.getMat(mapid);
    return (rect && this.parser.get(mapid)?.grid[x - rect.x]?.[y - rect.y]) ?? 0;
  }
}
