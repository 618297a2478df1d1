import { containsPoint, type Point, type Rect } from '@/engine/math';

/** A way off the edge counts so many times as long as one along it. */
const OFF_EDGE = 3;

/**
 * The nearest place for a marker at `at` that lies in none of the taken rooms, and within `reach` of the middle. It
 * rather slides along the edge of that reach than leaves it, and stays at `at` if there is no free place.
 */
export function freePlace(at: Point, taken: readonly Rect[], reach: Point): Point {
  const isFree = (place: Point) => !taken.some((room) => containsPoint(room, place));
  if (isFree(at)) return at;
  const { x, y } = at;
  const [byX, byY] = [Math.abs(x) >= reach.x ? OFF_EDGE : 1, Math.abs(y) >= reach.y ? OFF_EDGE : 1];
  const way = (place: Point) => byX * Math.abs(place.x - x) + byY * Math.abs(place.y - y);
  const [nearest = at] = taken
    .flatMap((room) => [
      { x, y: room.y - 1 },
      { x, y: room.y + room.height + 1 },
      { x: room.x - 1, y },
      { x: room.x + room.width + 1, y },
    ])
    .filter((place) => Math.abs(place.x) <= reach.x && Math.abs(place.y) <= reach.y && isFree(place))
    .sort((one, other) => way(one) - way(other));
  return nearest;
}
