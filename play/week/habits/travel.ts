import { ENERGY } from '#content/world/compass/cells';
import { getNumById } from '@/game';
import { luoPanMgr } from '@/world/compass/luoPanMgr';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { isDotted, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const QUICK_DOT = 'lyWJMain_lySYMain_quickReward';
/** The energy of the largest spin that the player makes. */
const SPIN_COST = 15;
const SPINS_A_DAY = 12;

/** Claims the idle reward and takes the free quick one. */
export const godTravel: Habit = {
  isDue: () => hasDot('lyWJMain_lySYMain'),
  async play() {
    const main = await visit('lyWJMain', 'lySYMain', 'btnSYMain');
    for (const [dot, button, dialog] of [
      ['lyWJMain_lySYMain_reward', 'btnReward', 'lySYRewards'],
      [QUICK_DOT, 'btnQuick', 'lySYQuick'],
    ] as const) {
      if (!hasDot(dot)) continue;
      await tap(await follow(main.part(button), dialog), 'btnOk');
      await backTo('lySYMain');
    }
  },
};

/** Turns the compass, empties its bag and raises its talents. The events that it places are visited later. */
export const compass: Habit = {
  needs: 'lyLPMain',
  onceADay: true,
  async play() {
    const dial = await visit('lyWJMain', 'lyLPMain');
    await wait(1.5);
    if (dial.textOf('lbNum') === '×1') await tap(dial, 'btnNum');
    for (let spins = 0; spins < SPINS_A_DAY && getNumById(ENERGY) >= SPIN_COST; spins++) {
      await use(dial.part('btn'));
      await wait(4.5);
    }
    if (luoPanMgr.bagNum) await tap(await follow(dial.part('btnBag'), 'lyLPBag'), 'btn');
    await backTo('lyLPMain');
    if (!isDotted(dial.part('btnTianFu'))) return;
    const talents = await follow(dial.part('btnTianFu'), 'lyLPTianFu');
    // The tree shows once all of its talents are there.
    await wait(1.5);
    await followDots(talents, ['btnActive']);
  },
};
