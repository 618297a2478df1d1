/** Runs in the browser, for a player who is logged in. */
import { FRAME_TIME, game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { gui } from '@/ui/frame/gui';
import type { Figure } from '../../bench';
import { leftovers } from './leftovers';

/** Drawing takes most of the time, and is the same each time. */
const DRAWN = 10;
/** After so many rounds red dots forget the nodes that are gone. */
const RED_POINT_ROUNDS = 601;

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  // Whatever is told to the console is kept there.
  console.log = () => {};
  let opened = 0;
  const openAndClose = async () => {
    let isOpen = false;
    gui.openLayer('lyBag', undefined, () => (isOpen = true));
    while (!isOpen) {
      game.step(FRAME_TIME, false);
      await new Promise((later) => setTimeout(later));
    }
    game.step(FRAME_TIME, opened++ % DRAWN === 0);
    gui.closeLayer('all');
    game.step(FRAME_TIME, false);
  };
  return leftovers('the bag', openAndClose, () => {
    for (let round = 0; round < RED_POINT_ROUNDS; round++) redPointMgr.refreshOnce();
  });
}
