import { liLianMgr } from '@/modes/trials/liLianMgr';
import { hasDot } from '../../dots';
import { followDots } from '../dotTrail';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { repeat, use } from '../hands';
import { follow, visit } from '../ways';

const INVASION_FIGHTS = 2;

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
    const page = await visit('lyDFMain', 'lyActivityXKRQ');
    for (let fight = 0; fight < INVASION_FIGHTS; fight++) await use(page.part('fightBtn'));
    await followDots(page);
  },
};
