import { overlaps, type Point, type Rect } from '@/engine/math';

const right = (rect: Rect) => rect.x + rect.width;
const top = (rect: Rect) => rect.y + rect.height;

/** Rectangles of map cells. The far edges are exclusive, so every point is in exactly one cell. */
export const ERect = {
  contains: (rect: Rect, { x, y }: Point): boolean => x >= rect.x && x < right(rect) && y >= rect.y && y < top(rect),
  intersects: overlaps,
  /** The result has a negative width or height if the rectangles don't overlap. */
  intersection(a: Rect, b: Rect): Rect {
    const x = Math.max(a.x, b.x);
    const y = Math.max(a.y, b.y);
    return { x, y, width: Math.min(right(a), right(b)) - x, height: Math.min(top(a), top(b)) - y };
  },

  /** Whether the rectangle lies wholly to that side of the point. */
  leftof: (rect: Rect, { x }: Point): boolean => right(rect) <= x,
  rightof: (rect: Rect, { x }: Point): boolean => rect.x > x,
  btmof: (rect: Rect, { y }: Point): boolean => top(rect) <= y,
  topof: (rect: Rect, { y }: Point): boolean => rect.y > y,
};
