import { liLianMgr } from '@/modes/trials/liLianMgr';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { repeat, tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { arrive } from '../walking';
import { follow, visit } from '../ways';

const INVASION_FIGHTS = 3;

export const evilGod: Habit = {
  isDue: () => hasDot('lyLLMain_lySGZCMain_lyXSRQMain'),
  async play() {
    const hub = await visit('lyLLMain', 'lySGZCMain');
    const god = await follow(hub.part('entry', 'The evil god'), 'lyXSRQMain');
    await repeat(
      () => liLianMgr.refreshXSRQRedPoint(),
      () => use(god.part('btnChanllenge')),
    );
  },
};

/** Fights the invader in the evening, and claims the goals. */
export const invasion: Habit = {
  needs: 'lyActivityXKRQ',
  isDue: isEvening,
  onceADay: true,
  async play() {
    const page = await visit('lyWJMain', 'lyActivityXKRQ');
    for (let fight = 0; fight < INVASION_FIGHTS; fight++) await use(page.part('fightBtn'));
    await followDots(page);
  },
};

/** Is led to the strongest beast that it may fight, and claims the goals of its damage. */
export const nineSeals: Habit = {
  needs: 'lyJZFYMain',
  isDue: isEvening,
  onceADay: true,
  async play() {
    const hub = await visit('lyDFMain', 'lyActivities');
    await tap(tabsOf(hub)[1]!);
    await hub.tapText('The Nine Seals');
    await tap(layer('lyJZFYMain'), 'btnTaoFa');
    await arrive();
    await backTo('lyJZFYFight');
    const beast = layer('lyJZFYFight');
    await use(beast.part('btnTaoFa'));
    await followDots(beast);
  },
};
