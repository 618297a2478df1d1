import type { Point } from '@/engine/math';

/**
 * Where else a tap means the same as one on a guide's target, such as on the person to whom the button leads. By the name
 * of the target's node; the function gets the place that was touched.
 */
export const guideTwins = new Map<string, (point: Point) => boolean>();
