import { gui } from '@/game';
import type { Node } from '@/ui';
import { input } from '@/engine/input/input';

/**
 * A tap runs `onTap`, which chooses something or takes the choice back; a double click does only one of these. Holding
 * the node runs `onHold` once, and the release that follows is no tap.
 */
export function tapOrHold(node: Node, onTap: () => void, onHold: () => void, seconds = 0.5): void {
  let isHeld = false;
  // A tap that redraws the node replaces the listener that would have stopped the timer.
  let isReleased = false;
  const tap = () => {
    isReleased = true;
    if (isHeld) return;
    input.cover();
    onTap();
  };
  const hold = () => {
    if (!isReleased) onHold();
    return (isHeld = true);
  };
  gui.onhover(node, tap, hold, true, () => (isHeld = isReleased = false), null, undefined, seconds);
}
