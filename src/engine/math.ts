export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A rectangle by its lower left corner; y grows upwards everywhere in the engine. */
export interface Rect extends Point, Size {}

export const containsPoint = (rect: Rect, { x, y }: Point): boolean =>
  x >= rect.x && x <= rect.x + rect.width && y >= rect.y && y <= rect.y + rect.height;

export const overlaps = (a: Rect, b: Rect): boolean =>
  a.x < b.x + b.width && b.x < a.x + a.width && a.y < b.y + b.height && b.y < a.y + a.height;

export const clamp = (value: number, least: number, most: number): number => Math.max(least, Math.min(most, value));

export const distance = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** The angle of a node that points from one place to another, in degrees. */
export const direction = (from: Point, to: Point): number => (Math.atan2(to.y - from.y, to.x - from.x) * 180) / Math.PI;

/** Evaluates one coordinate of a cubic Bézier curve. `ratio` runs from 0 to 1. */
export function cubic(from: number, bend1: number, bend2: number, to: number, ratio: number): number {
  const rest = 1 - ratio;
  return rest ** 3 * from + 3 * rest * rest * ratio * bend1 + 3 * rest * ratio * ratio * bend2 + ratio ** 3 * to;
}

/** An affine map from one node's space to another: x' = a·x + c·y + tx, y' = b·x + d·y + ty. */
export interface Transform {
  a: number;
  b: number;
  c: number;
  d: number;
  tx: number;
  ty: number;
}

/** The map that applies `inner` first, then `outer`. */
export const combine = (outer: Transform, inner: Transform): Transform => ({
  a: outer.a * inner.a + outer.c * inner.b,
  b: outer.b * inner.a + outer.d * inner.b,
  c: outer.a * inner.c + outer.c * inner.d,
  d: outer.b * inner.c + outer.d * inner.d,
  tx: outer.a * inner.tx + outer.c * inner.ty + outer.tx,
  ty: outer.b * inner.tx + outer.d * inner.ty + outer.ty,
});

export const apply = (t: Transform, { x, y }: Point): Point => ({
  x: t.a * x + t.c * y + t.tx,
  y: t.b * x + t.d * y + t.ty,
});

/** Applies the inverse transform. Returns the origin if a zero scale makes the transform singular. */
export function applyInverse(t: Transform, { x, y }: Point): Point {
  const area = t.a * t.d - t.b * t.c;
  if (area === 0) return { x: 0, y: 0 };
  const dx = x - t.tx;
  const dy = y - t.ty;
  return { x: (t.d * dx - t.c * dy) / area, y: (t.a * dy - t.b * dx) / area };
}

/** The axis-aligned bounding box of a transformed rectangle. */
export function boundsOf({ x, y, width, height }: Rect, t: Transform): Rect {
  const corners = [
    apply(t, { x, y }),
    apply(t, { x: x + width, y }),
    apply(t, { x, y: y + height }),
    apply(t, { x: x + width, y: y + height }),
  ];
  const xs = corners.map((corner) => corner.x);
  const ys = corners.map((corner) => corner.y);
  const left = Math.min(...xs);
  const bottom = Math.min(...ys);
  return { x: left, y: bottom, width: Math.max(...xs) - left, height: Math.max(...ys) - bottom };
}
