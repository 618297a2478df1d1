import { gnet } from '@/game';
import type { Node } from '@/ui';
import { onhover } from '@/ui/frame/press/click';

const INTERVAL = 0.3;

/**
 * A tap runs `onTap`. Holding runs `onHold` every `seconds` instead, until it returns false; releasing the button
 * then does nothing more.
 */
export function holdToRepeat(button: Node, onTap: () => void, onHold: () => boolean, seconds = INTERVAL): void {
  let press: 'begun' | 'held' | 'released' = 'released';
  const tap = () => {
    const wasHeld = press === 'held';
    press = 'released';
    if (!wasHeld) onTap();
  };
  const repeat = () => {
    // A tap that redraws its button replaces the listener that would have stopped this timer.
    if (press === 'released') return true;
    // While the connection is being restored, a request would be refused.
    if (!gnet.ready()) return false;
    press = 'held';
    return !onHold();
  };
  onhover(button, tap, repeat, true, () => (press = 'begun'), null, seconds, seconds);
}
