import { hasDot } from '../../dots';
import { layer } from '../../screens';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, showPage, skipAnimations, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const FORGE = 'lyActivityArtifact';

/** Makes one artifact after another, as long as there are coals, and feeds the fire. */
export const furnace: Habit = {
  needs: FORGE,
  isDue: () => hasDot(FORGE),
  async play() {
    const hall = await visit('lyDFMain', FORGE);
    if (hall.has('btnChoose')) {
      await follow(hall.part('btnChoose'), 'lyArtifactSelect');
      await tap(layer('lyArtifactSelect'), 'btnSure');
    }
    await skipAnimations(hall);
    await followDots(hall);
    await showPage(hall, 'Forge');
    await repeat(
      () => hasDot(`${FORGE}_pfActivityArtifactLottery_lottery`),
      async () => {
        await use(hall.part('one button'));
        await backTo(FORGE);
      },
    );
  },
};

const BOAT = 'lyOptionalGift';

/** Fills and takes the baskets that cost no money. */
export const baskets: Habit = {
  needs: BOAT,
  isDue: () => hasDot(BOAT),
  async play() {
    const boat = await visit('lyDFMain', BOAT);
    const prices = boat.parts('tag').map(({ text }) => text);
    for (const price of prices.filter((text) => !text.includes('¥'))) {
      if (!hasDot(BOAT)) return;
      await tap(boat, 'tag', price);
      if (!boat.has('btnBuy')) continue;
      const choice = await follow(boat.part('vacant'), 'lyOptionalGiftSelect');
      await tap(choice, 'good');
      await tap(choice, 'btnSure');
      await use(boat.part('btnBuy'));
      await backTo(BOAT);
    }
  },
};
