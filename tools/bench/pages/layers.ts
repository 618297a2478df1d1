/** Runs in the browser, for a player who is logged in. */
import { FRAME_TIME, game } from '@/engine/game';
import { stage } from '@/engine/stage';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { gui } from '@/ui/frame/gui';
import type { Figure } from '../../bench';
import { leftovers } from './leftovers';

/** Drawing takes most of the time, and is the same each time. */
const DRAWN = 10;
/** After this many rounds, red dots drop their destroyed nodes. */
const RED_POINT_ROUNDS = 601;

export default async function measure(): Promise<Figure[]> {
  stage.stop();
  // The console retains logged objects, which would look like a leak.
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
