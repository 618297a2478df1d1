// The geometry of the hunt's maps and the routes on them, for client and realm.
import type { Point } from '@/engine/math';
import { AStar, Grid } from '@/world/map/walking/astar';
import type { HuntBox, HuntMapRow } from './huntTypes';

/** Columns and rows of a map. */
export const SIDE = 12;
export const FLOOR = 0;
export const BLOCKED = -1;

/** By cell id: floor, rock, or the kind of the box that stands there. */
export type HuntCells = ReadonlyMap<number, { type: number }>;

/** Cells are numbered from 1 along the rows; -1 is a place off the map. */
export const getIdByPos = (x: number, y: number): number =>
  x >= 0 && y >= 0 && x < SIDE && y < SIDE ? y * SIDE + x + 1 : -1;

export const getPosById = (id: number): Point => ({ x: (id - 1) % SIDE, y: Math.floor((id - 1) / SIDE) });

/** The great box takes the place of the rock at the shrine. */
export function cellsOf(map: Pick<HuntMapRow, 'walls' | 'shrine'> | undefined, boxes: Iterable<HuntBox>): HuntCells {
  const cells = new Map<number, { type: number }>();
  if (!map) return cells;
  const blocked = new Set([...map.walls, map.shrine]);
  for (let id = 1; id <= SIDE * SIDE; id++) cells.set(id, { type: blocked.has(id) ? BLOCKED : FLOOR });
  for (const { id, type = 1 } of boxes) if (cells.has(id)) cells.set(id, { type });
  return cells;
}

/**
 * The shortest way from one cell to another, both included; empty if there is none. Closed boxes and rock are in the way
 * unless they are its end.
 */
export function routeOn(
  cells: HuntCells,
  opened: readonly number[],
  from: Point,
  to: Point,
  searcher = new AStar(),
): Point[] {
  if (getIdByPos(to.x, to.y) === -1) return [];
  const isEnd = (x: number, y: number) => [from, to].some((end) => end.x === x && end.y === y);
  const grid = new Grid((x, y) => {
    const id = getIdByPos(x, y);
    const type = cells.get(id)?.type;
    const isOpened = type !== undefined && type !== BLOCKED && opened.includes(id);
    return { walkable: type === FLOOR || (id !== -1 && isEnd(x, y)) || isOpened };
  });
  grid.setStartNode(from.x, from.y);
  grid.setEndNode(to.x, to.y);
  return searcher.findPath(grid) ? searcher.path.map(({ x, y }) => ({ x, y })) : [];
}
