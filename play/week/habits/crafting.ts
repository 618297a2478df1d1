import { jadeOf } from '#content/cards/gear/fuBao';
import { getNumById } from '@/game';
import { makeMgr } from '@/items/crafting/makeMgr';
import { EMakeType } from '@/items/crafting/makeTypes';
import { hasDot } from '../../dots';
import { layer } from '../../screens';
import type { Habit } from '../habit';
import { isDotted, tabsOf, tap, use, useIfThere } from '../hands';
import { follow, visit } from '../ways';
import { HERB, JADES_OF_A_FUSION } from './shopping';

const BATCH = 6;
const JADE_DOT = 'lyDFMain_lyMakeMain_lianYu';

const job = () => makeMgr.getMakeData(EMakeType.LIAN_DAN);
const knowsRecipe = () => job()?.tuZhiIds?.length;
const canBrew = () => knowsRecipe() && !job()?.curTuZhiId && getNumById(HERB) >= 2;

/** Empties the furnace, learns what it has scrolls for, and brews the simplest pills. */
export const alchemy: Habit = {
  needs: 'lyMakeMain',
  isDue: () => hasDot('lyDFMain_lyMakeMain_lianDan') || canBrew(),
  async play() {
    const furnace = await visit('lyDFMain', 'lyMakeMain');
    await useIfThere(furnace, 'btnReceive');
    await furnace.tapText('1st grade');
    await tap(furnace, 'recipe', 'Root pill');
    await useIfThere(furnace, 'btnMake', 'Learn');
    if (!canBrew()) return;
    await tap(furnace, 'slots pfItem');
    await layer('lyLDLQList').tapText('Spirit herb');
    for (let count = 1; count < BATCH; count++) await tap(furnace, 'add');
    await use(furnace.part('btnMake'));
  },
};

export const forge: Habit = {
  isDue: () => hasDot('lyDFMain_lyMakeMain_lianQi'),
  async play() {
    const workshop = await visit('lyDFMain', 'lyMakeMain');
    await tap(tabsOf(workshop)[1]!);
    for (const tab of tabsOf(workshop, 'tab')) {
      if (!isDotted(tab)) continue;
      await tap(tab);
      await use(workshop.part('btnAllCompound'));
    }
  },
};

const canFuse = () => getNumById(jadeOf(2)) >= JADES_OF_A_FUSION;

export const jadeFusion: Habit = {
  isDue: () => canFuse() || hasDot(JADE_DOT),
  async play() {
    const workshop = await visit('lyDFMain', 'lyMakeMain');
    await tap(tabsOf(workshop)[2]!);
    if (canFuse()) {
      await tap(workshop, 'btnAllAdd');
      await use(workshop.part('btnCompound'));
    }
    if (hasDot(JADE_DOT)) await tap(await follow(workshop.part('integral'), 'lyMakeLianyuRewards'), 'btnGetRewards');
  },
};
