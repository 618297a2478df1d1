import { containsPoint, distance, type Point, type Rect } from '@/engine/math';

/**
 * The place nearest to `at` that lies in none of the taken rooms, and within `reach` of the middle. It stays at `at` if
 * there is none.
 */
export function freePlace(at: Point, taken: readonly Rect[], reach: Point): Point {
  const isFree = (place: Point) => !taken.some((room) => containsPoint(room, place));
  if (isFree(at)) return at;
  const { x, y } = at;
  const [nearest = at] = taken
    .flatMap((room) => [
      { x, y: room.y - 1 },
      { x, y: room.y + room.height + 1 },
      { x: room.x - 1, y },
      { x: room.x + room.width + 1, y },
    ])
    .filter((place) => Math.abs(place.x) <= reach.x && Math.abs(place.y) <= reach.y && isFree(place))
    .sort((one, other) => distance(one, at) - distance(other, at));
  return nearest;
}
