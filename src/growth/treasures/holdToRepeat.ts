import type { Node } from '@/ui';
import { onhover } from '@/ui/frame/press/click';

const INTERVAL = 0.3;

/**
 * A tap runs `onTap`. Holding runs `onHold` every 0.3 seconds instead, until it returns false; releasing the button
 * then does nothing more.
 */
export function holdToRepeat(button: Node, onTap: () => void, onHold: () => boolean): void {
  let isHeld = false;
  const tap = () => {
    if (!isHeld) onTap();
  };
  const repeat = () => {
    isHeld = true;
    return !onHold();
  };
  onhover(button, tap, repeat, true, () => (isHeld = false), null, INTERVAL, INTERVAL);
}
