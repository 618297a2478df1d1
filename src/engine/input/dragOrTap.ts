import type { Point } from '../math';
import type { Node } from '../node';
import type { Finger, NodeTouch } from './touch';

/** A touch that moves further than this is a drag. */
export const TAP_REACH = 10;

/**
 * Tells drags of a map from taps on it. The first finger that moves far enough drags the map, and only the last one that
 * came down can tap. So the thumb of a hand that holds a tablet does nothing.
 */
export function onDragOrTap(node: Node, drag: (delta: Point) => void, tap: (location: Point) => void): void {
  let dragging: Finger | undefined;
  let tapping: Finger | undefined;
  node.on('touch-start', ({ finger }) => {
    if (!dragging) tapping = finger;
  });
  node.on('touch-move', ({ finger }) => {
    if (!dragging && finger.reach > TAP_REACH) {
      dragging = finger;
      tapping = undefined;
    }
    if (finger === dragging) drag(finger.delta);
  });
  const lift = ({ finger }: NodeTouch) => {
    if (finger === dragging) dragging = undefined;
  };
  node.on('touch-end', lift);
  node.on('touch-cancel', lift);
  node.on('touch-end', ({ finger }) => {
    if (finger === tapping) tap(finger.location);
  });
}
