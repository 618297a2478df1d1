// Where the cells of the maze are drawn, and how bright it is there.
import { clamp, distance, type Point } from '@/engine/math';
import { SIDE } from '../huntMap';

/** Half a cell's width and height. The nearest cell is at the origin; columns lead up to the right, rows to the left. */
const ITEM_SPACE: Readonly<Point> = { x: 85, y: 42 };

export const getAbsPosByPos = (x: number, y: number): Point => ({
  x: (x - y) * ITEM_SPACE.x,
  y: (x + y) * ITEM_SPACE.y,
});

/** Where a point lies in cells, as fractions. It may be off the map. */
export function getPosByAbsPos({ x, y }: Point): Point {
  const [across, up] = [x / ITEM_SPACE.x, y / ITEM_SPACE.y];
  return { x: (up + across) / 2, y: (up - across) / 2 };
}

/** The place of a cell's tile in its panel, in which the farthest comes first. */
export const getTileIByPos = (x: number, y: number): number => (SIDE - 1 - y) * SIDE + SIDE - 1 - x;

/** In cells: all is bright within the first distance, and dark beyond the second. */
const LAMP: Range = [1.4, 4.4];
const OPENED: Range = [1, 3.2];
type Range = readonly [bright: number, dark: number];

const shine = (cell: Point, from: Point, [bright, dark]: Range) =>
  clamp((dark - distance(cell, from)) / (dark - bright), 0, 1);

/** How brightly a cell shines from the boxes that were opened nearby, from 0 to 1. */
export const amberAt = (cell: Point, opened: readonly Point[]): number =>
  Math.max(0, ...opened.map((box) => shine(cell, box, OPENED)));

/** From 0 to 1. The lamp goes with the player, and an opened box lights its corner for good. */
export const lightAt = (cell: Point, lamp: Point, opened: readonly Point[]): number =>
  Math.max(shine(cell, lamp, LAMP), amberAt(cell, opened));
