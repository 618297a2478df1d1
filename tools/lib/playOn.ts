/** Runs in the browser. */
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';

/** The same number of frames on any machine, and then until all pictures are there. */
export async function playOn(seconds: number): Promise<void> {
  stage.stop();
  for (let frame = 0; frame < seconds * 60 || (assets.loading && frame < 1000); frame++) {
    game.step(1 / 60, false);
    await new Promise((later) => setTimeout(later));
  }
  game.step();
}
