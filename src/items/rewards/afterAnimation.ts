import { tween } from '@/engine/tween';

/** Calls back after this many seconds, even if the player has left the page with the animation by then. */
export function afterAnimation(seconds: number, next: () => void): void {
  tween({}).delay(seconds).call(next).start();
}
