import { HONOUR } from '#content/sect/duel/goods';
import { getNumById } from '@/game';
import { hasDot } from '../../dots';
import type { LayerName } from '@/ui/frame/base/layers';
import { EXlsName } from '@/config/xlsName';
import { rowsOf } from '@/config/lookups/tableRows';
import { DuelDot } from '@/sect/duel/duelRedPoints';
import { SectDot } from '@/sect/sectDots';
import { zongMenMgr } from '@/sect/zongMenMgr';
import { wait } from '../../time';
import type { View } from '../../view';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { repeat, tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable } from './shopping';

/** Opens one of the sect's buildings. */
export const visitSect = async (name: LayerName): Promise<View> =>
  follow((await visit('lyDFMain', 'lyZMMain')).part(name), name);

const SECTS_TRIED = 5;

/** Joins the first sect that takes a player of its level at once. */
export const joining: Habit = {
  needs: 'lyZMMain',
  isDue: () => zongMenMgr.hasInit && !zongMenMgr.id,
  async play() {
    const search = await visit('lyDFMain', 'lyZMSearch', 'lyZMMain');
    for (let place = 0; place < SECTS_TRIED && !zongMenMgr.id; place++) {
      const button = search.part('btnJoin', place);
      if (button.isShown && button.text === 'Join') await tap(button);
    }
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

/** The price of a lamp in the duels' own store. */
const HONOUR_TO_SPEND = 180;

/** Fights out every free match of the duels between sects, takes their gifts, and spends the honour. */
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
    if (getNumById(HONOUR) >= HONOUR_TO_SPEND) {
      await buyAffordable(await follow(gate.part('btnExchange'), 'lyGuildFightExchangeShop'), () => true);
      await backTo('lyGuildFight');
    }
    if (!hasDot(DuelDot.ACHIEVE)) return;
    const goals = await follow(gate.part('btnAchieve'), 'lyGuildFightAchieveMain');
    for (const tab of tabsOf(goals)) {
      await tap(tab);
      await followDots(goals);
    }
  },
};
