/** Runs in the browser. */
import { assets } from '@/engine/assets/assets';
import { FRAME_TIME, game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { areFontsLoading } from '@/engine/text/fonts';

/** The longest wait for readiness, in milliseconds. */
const PATIENCE = 15_000;

/**
 * Advances game time as fast as possible, then continues until everything is ready. Only the last frame is drawn,
 * because drawing dominates the cost. Screenshots then show the same moment on any machine.
 */
export async function playOn(seconds: number, isReady = () => !assets.loading && !areFontsLoading()): Promise<void> {
  stage.stop();
  const end = Date.now() + PATIENCE;
  for (let frame = 0; frame < seconds / FRAME_TIME || (!isReady() && Date.now() < end); frame++) {
    game.step(FRAME_TIME, false);
    // Yield, so that files and server replies can arrive between frames.
    await new Promise((later) => setTimeout(later));
  }
  game.step();
  if (isReady()) return;
  // Text asks for its font when it is first drawn.
  while (!isReady() && Date.now() < end) await new Promise((later) => setTimeout(later, 10));
  game.step();
}
