/** Runs in the browser, on the main screen. */
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { stage } from '@/engine/stage';
import type { Figure } from '../../bench';
import { median, time } from './timing';

const SETTLING = 600;
const ROUNDS = 21;
/** One second of frames, which includes the work done once a second. */
const FRAMES = 60;

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  const { draw } = game;
  game.draw = undefined;
  for (let frame = 0; frame < SETTLING || assets.loading; frame++) {
    game.step();
    if (frame % 20 === 0) await new Promise((later) => setTimeout(later));
  }
  const frames = Array.from(
    { length: ROUNDS },
    () =>
      time(() => {
        for (let frame = 0; frame < FRAMES; frame++) game.step();
      }) / FRAMES,
  );
  game.draw = draw;
  return [{ name: 'a frame of the resting main screen, beside drawing', value: median(frames), limit: 2, unit: 'ms' }];
}
