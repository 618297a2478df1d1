import { activityNormal } from '@/activities/normal/activityNormal';
import { refreshSYXSDrawLotsRedPoints } from '@/activities/normal/claimRules';
import { gd, getDayStartTime } from '@/game';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const MOUNTAIN = 'lyActivitySYXSEnter';

/** They are free, and the best one counts. */
const FIGHTS_A_DAY = 3;

const foughtToday = () => getDayStartTime(activityNormal.getSYXSData().fightTs) === getDayStartTime(gd.sysTs);

/** Fights Xingtian's shadow, draws the sticks that it can pay, and claims what its tasks and terms bring. */
export const shadow: Habit = {
  needs: MOUNTAIN,
  isDue: () => hasDot(MOUNTAIN) || !foughtToday(),
  async play() {
    const mountain = await visit('lyDFMain', MOUNTAIN);
    if (!foughtToday()) {
      const challenge = await follow(mountain.part('btnGoTo'), 'lyActivitySYXSChallenge');
      for (let fight = 0; fight < FIGHTS_A_DAY; fight++) await use(challenge.part('btnTz'));
    }
    await backTo(MOUNTAIN);
    if (refreshSYXSDrawLotsRedPoints()) {
      const oracle = await follow(mountain.part('btnReward'), 'lyActivitySYXSDrawLots');
      await repeat(refreshSYXSDrawLotsRedPoints, async () => {
        await use(oracle.part('btnDrawLots'));
        await wait(4);
        await backTo('lyActivitySYXSDrawLots');
      });
      await backTo(MOUNTAIN);
    }
    await followDots(mountain);
  },
};
