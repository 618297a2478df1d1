import type { Point } from '@/engine/math';
import type { WCustomItemInfo } from '../ground/mapConfig';
import type { WMap } from '../ground/wMap';
import { BOARD_SIZE, cellOf, pixelOf, WAssetType } from '../worldConstants';
import { type AStar, Grid, NO_PATH } from './astar';

/** The waypoints from one pixel position to another: the corners of the cell path, then the goal itself. */
export function planRoute(
  astar: AStar,
  map: Pick<WMap, 'areApart' | 'notWalkable'>,
  from: Point,
  goal: Point,
): Point[] | undefined {
  const start = cellOf(from);
  const end = cellOf(goal);
  if (map.areApart(start, end)) {
    console.log(NO_PATH);
    return undefined;
  }
  const grid = new Grid((x, y) => ({ walkable: !map.notWalkable(x, y) }));
  grid.setStartNode(start.x, start.y);
  grid.setEndNode(end.x, end.y);
  const isFound = astar.findPath(grid);
  grid.clear();
  if (!isFound) return undefined;
  const corners = astar.path.filter((cell, index, path) => {
    const [before, after] = [path[index - 1], path[index + 1]];
    return before && after && (before.x + after.x !== 2 * cell.x || before.y + after.y !== 2 * cell.y);
  });
  return [...corners.map(pixelOf), { x: goal.x, y: goal.y }];
}

/** Where the avatar stops beside a thing: at a lower corner of its tap area, the nearer one if that is walkable. */
export function approachPosition(item: WCustomItemInfo, actorX: number, map: Pick<WMap, 'isMask'>): Point {
  const { x, y, width } = item.clickRect;
  /** Rounds to a cell, or outwards if that would be the thing's own column or row. */
  const avoiding = (pixels: number, own: number | undefined, outwards: (cells: number) => number) => {
    const nearest = Math.round(pixels / BOARD_SIZE);
    return nearest === own ? outwards(pixels / BOARD_SIZE) : nearest;
  };
  const row = avoiding(y, item.rawtype === WAssetType.SPINE ? undefined : item.rawy, Math.floor);
  const left = { x: avoiding(x, item.rawx, Math.floor), y: row };
  const right = { x: avoiding(x + width, item.rawx, Math.ceil), y: row };
  const side = (item.x > actorX ? [left, right] : [right, left]).find((cell) => !map.isMask(cell.x, cell.y));
  return pixelOf(side ?? cellOf({ x: x + width / 2, y }));
}
