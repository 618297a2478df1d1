import { hasDot } from '../../dots';
import type { LayerName } from '@/ui/frame/base/layers';
import { EXlsName } from '@/config/xlsName';
import { rowsOf } from '@/config/lookups/tableRows';
import { DuelDot } from '@/sect/duel/guildFightMgr';
import { SectDot, zongMenMgr } from '@/sect/zongMenMgr';
import { wait } from '../../time';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, tabsOf, tap, use } from '../hands';
import { follow, visit } from '../ways';

/** Opens one of the sect's buildings. */
export const visitSect = async (name: LayerName): Promise<View> =>
  follow((await visit('lyDFMain', 'lyZMMain')).part(name), name);

/** Joins the first sect that takes anybody. */
export const joining: Habit = {
  needs: 'lyZMMain',
  isDue: () => zongMenMgr.hasInit && !zongMenMgr.id,
  async play() {
    const search = await visit('lyDFMain', 'lyZMSearch', 'lyZMMain');
    await tap(search, 'btnJoin', 'Join');
  },
};

/** Burns the day's free incense. */
export const altar: Habit = {
  needs: 'lyZMMain',
  isDue: () => hasDot(SectDot.SACRIFICE),
  play: async () => use((await visitSect('lyZMJisi')).part('btnJiSi')),
};

/** Fights the sect's beast with all free tries, unless it has fallen. */
export const muster: Habit = {
  needs: 'lyZMMain',
  isDue: () => hasDot(SectDot.BOSS),
  async play() {
    const page = await visitSect('lyZMDC');
    await repeat(
      () => zongMenMgr.checkDCRedHasNum() && zongMenMgr.getDcBossInfo()?.hp,
      () => use(page.part('btn_fight')),
    );
  },
};

/** Merit that has gathered while stones were short pays for more steps than anybody takes in one go. */
const STEPS_AT_ONCE = 40;

/** Raises each magic as far as merit and stones reach. */
export const magic: Habit = {
  needs: 'lyZMMain',
  isDue: () => hasDot(SectDot.MAGIC),
  async play() {
    const page = await visitSect('lyZMMagic');
    for (const [index, { id }] of rowsOf(EXlsName.JIE_MENG_MAGIC).entries()) {
      await tap(page, `tab${index}`);
      for (let steps = 0; steps < STEPS_AT_ONCE && zongMenMgr.canRaise(zongMenMgr.getMagicInfo(id)!); steps++) {
        await use(page.part('btnUp'));
        // The lanterns take a moment, during which the page takes no taps.
        await wait();
      }
    }
  },
};

/** Seconds until the sword at the gate has come to rest, before which no button answers. It falls after each battle. */
const ENTRANCE = 3;

/** Fights out every free match of the duels between sects, and takes their gifts. */
export const sectDuels: Habit = {
  needs: 'lyGuildFight',
  isDue: () => hasDot(DuelDot.HOME),
  async play() {
    const gate = await visitSect('lyGuildFight');
    await wait(ENTRANCE);
    if (hasDot(DuelDot.LOG)) await use(gate.part('btnLog'));
    await repeat(
      () => hasDot(DuelDot.MATCH),
      async () => {
        await use(gate.part('btnMatch'));
        await wait(ENTRANCE);
      },
    );
    await followDots(gate);
    if (!hasDot(DuelDot.ACHIEVE)) return;
    const goals = await follow(gate.part('btnAchieve'), 'lyGuildFightAchieveMain');
    for (const tab of tabsOf(goals)) {
      await tap(tab);
      await followDots(goals);
    }
  },
};
