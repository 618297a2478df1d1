import type { Point } from '../math';
import type { Node } from '../node';
import type { Finger } from './touch';

/** A touch that moves further than this is a drag. */
export const TAP_REACH = 10;

/**
 * Tells drags of a map from taps on it. The first finger that moves far enough drags the map. Until it is lifted, others
 * do nothing, such as the thumb of a hand that holds a tablet.
 */
export function onDragOrTap(node: Node, drag: (delta: Point) => void, tap: (location: Point) => void): void {
  let dragging: Finger | undefined;
  /** The fingers that may still tap. */
  const resting = new Set<Finger>();
  node.on('touch-start', ({ finger }) => void (dragging || resting.add(finger)));
  node.on('touch-move', ({ finger }) => {
    if (!dragging && finger.reach > TAP_REACH) {
      dragging = finger;
      resting.clear();
    }
    if (finger === dragging) drag(finger.delta);
  });
  const lift = (finger: Finger): boolean => {
    if (finger === dragging) dragging = undefined;
    return resting.delete(finger);
  };
  node.on('touch-end', ({ finger }) => void (lift(finger) && tap(finger.location)));
  node.on('touch-cancel', ({ finger }) => void lift(finger));
}
