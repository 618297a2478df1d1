import { refreshLimitDraw } from '@/activities/normal/claimRules';
import { hasDot } from '../../dots';
import { layer, screen } from '../../screens';
import { followDots } from '../dotTrail';
import { wait } from '../../time';
import type { Habit } from '../habit';
import { isInSight, tap } from '../hands';
import type { View } from '../../view';
import { backTo, isOnTop } from '../overlays';
import { follow, showTab } from '../ways';

/** Opens the list behind the banner at the top of the home tab; returns nothing if no page could be tapped. */
async function openList(): Promise<View | undefined> {
  await showTab('lyDFMain');
  // The pages turn by themselves. A tap on a turning page only stops it, and a page may be gone before the tap.
  for (let tries = 3; tries && !isOnTop('lyNewServerActivities'); tries--) {
    const page = screen.parts('pfActivityBanner page').find(({ node }) => isInSight(node));
    if (page) await tap(page).catch(() => wait());
  }
  return isOnTop('lyNewServerActivities') ? layer('lyNewServerActivities') : undefined;
}

/** Turns over the four cards of each round of the limited draw whose condition is met, and keeps the first. */
export const limitedDraw: Habit = {
  needs: 'lyXSCrazyDraw',
  isDue: refreshLimitDraw,
  async play() {
    const list = await openList();
    const card = list?.parts('banner').find(({ texts }) => texts.includes('Limited draw'));
    if (!card) return;
    const draw = await follow(card, 'lyXSCrazyDraw');
    if (!draw.has('tick')) await tap(draw, 'btnJumpAnim');
    for (let rounds = 3; rounds && refreshLimitDraw(); rounds--) {
      for (const tile of draw.parts('tile')) {
        if (tile.has('back')) await tap(tile, 'btn');
        await backTo('lyXSCrazyDraw');
      }
      await tap(draw.parts('tile')[0]!, 'btn');
      await screen.tapText('OK');
      await backTo('lyXSCrazyDraw');
    }
  },
};

/** Takes what the banner at the top of the home tab announces, such as the gifts of a new server. */
export const banners: Habit = {
  isDue: () => hasDot('lyNewServerActivities'),
  async play() {
    const list = await openList();
    if (list) await followDots(list);
  },
};
