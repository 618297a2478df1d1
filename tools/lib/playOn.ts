/** Runs in the browser. */
import { assets } from '@/engine/assets/assets';
import { FRAME_TIME, game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { areFontsLoading } from '@/engine/text/fonts';

/** Milliseconds for which something that never gets ready is waited for. */
const PATIENCE = 15_000;

/**
 * Lets so much game time pass, as quickly as the machine can, and then more until all is ready. Only the last frame is
 * drawn: that takes most of the time here, and pictures show the same moment on any machine.
 */
export async function playOn(seconds: number, isReady = () => !assets.loading && !areFontsLoading()): Promise<void> {
  stage.stop();
  const end = Date.now() + PATIENCE;
  for (let frame = 0; frame < seconds / FRAME_TIME || (!isReady() && Date.now() < end); frame++) {
    game.step(FRAME_TIME, false);
    // Files and answers of the server come between frames.
    await new Promise((later) => setTimeout(later));
  }
  game.step();
  if (isReady()) return;
  // Text asks for its font when it is first drawn.
  while (!isReady() && Date.now() < end) await new Promise((later) => setTimeout(later, 10));
  game.step();
}
