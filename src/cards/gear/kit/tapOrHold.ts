import { gui } from '@/game';
import type { Node } from '@/ui';

/** Holding the node runs `onHold` once, and the release that follows is no tap. */
export function tapOrHold(node: Node, onTap: () => void, onHold: () => void, seconds = 0.5): void {
  let isHeld = false;
  const tap = () => void (isHeld || onTap());
  const hold = () => {
    onHold();
    return (isHeld = true);
  };
  gui.onhover(node, tap, hold, true, () => (isHeld = false), null, undefined, seconds);
}
