import { hasDot } from '../../dots';
import { layer, screen } from '../../screens';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { isInSight, tap } from '../hands';
import { isOnTop } from '../overlays';
import { showTab } from '../ways';

/** Takes what the banner at the top of the home tab announces, such as the gifts of a new server. */
export const banners: Habit = {
  isDue: () => hasDot('lyNewServerActivities'),
  async play() {
    await showTab('lyDFMain');
    // The pages turn by themselves, and a tap on a turning page only stops it.
    for (let tries = 3; tries && !isOnTop('lyNewServerActivities'); tries--) {
      const page = screen.parts('pfActivityBanner page').find(({ node }) => isInSight(node));
      if (page) await tap(page);
    }
    if (isOnTop('lyNewServerActivities')) await followDots(layer('lyNewServerActivities'));
  },
};
