import { isAlive } from '@/engine/component';
import type { NodeTouch } from '@/engine/input/touch';
import type { Node } from '@/engine/node';

/** A shorter drag counts as a tap. */
const SWIPE = 30;

/** Makes the node follow a sideways drag, reports the swipe direction or a tap, and moves the node back. */
export function sliderLR(
  node: Node,
  onRight?: (() => void) | null,
  onLeft?: (() => void) | null,
  onTap?: (() => void) | null,
): void {
  if (!isAlive(node)) return;
  const home = node.position;
  node.on('touch-move', ({ previous, start }) => (node.x = home.x + previous.x - start.x));
  const finish = ({ kind, previous, start }: NodeTouch) => {
    const way = previous.x - start.x;
    if (way > SWIPE) onRight?.();
    else if (way < -SWIPE) onLeft?.();
    else if (kind === 'touch-end') onTap?.();
    if (isAlive(node)) node.position = home;
  };
  node.on('touch-end', finish);
  node.on('touch-cancel', finish);
}
