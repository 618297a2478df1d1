import { hasDot } from '../../dots';
import { until, wait } from '../../time';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, showPage, use } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { visit } from '../ways';

const LAYER = 'lyMATMain';

/** Takes the free pack and what the tasks pay, rolls all dice, and climbs from floor to floor. */
export const diceBoard: Habit = {
  needs: LAYER,
  isDue: () => hasDot(LAYER),
  async play() {
    const board = await visit('lyDFMain', LAYER);
    await followDots(board);
    await showPage(board, 'Board');
    await repeat(
      () => hasDot('lyMATMain_playGame_openGrid'),
      async () => {
        if (board.has('btnPortal')) {
          await use(board.part('btnPortal'));
          await wait(3);
          return;
        }
        await use(board.part('all button'));
        await until(() => isOnTop('lyShowReward') || isOnTop('lyShowReward2'), 60);
        await backTo(LAYER);
      },
    );
    await followDots(board);
  },
};
