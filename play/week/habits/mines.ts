import { EXlsName, gxls } from '@/game';
import { mineKind } from '@/modes/mines/mineRules';
import { MineDot, yiYuZhanChangMgr } from '@/modes/mines/yiYuZhanChangMgr';
import { userMgr } from '@/player/userMgr';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const nextKind = () => mineKind(yiYuZhanChangMgr.getYFYKMaxKsId() + 1);

/** The player goes one kind deeper while he is clearly stronger than its guards. */
function canGoDeeper(): boolean {
  const { free = 0 } = yiYuZhanChangMgr.getYFYKEnergyData() ?? {};
  const limit = Number(gxls.getter.getByIdAndName(EXlsName.YYZC_BASE, 'energyLimit')?.content);
  const guards = nextKind()?.monsterTeam.map((team) => gxls.getter.calcMonsterTeamCE(team)) ?? [Infinity];
  return free < limit && userMgr.ce > 1.2 * guards.reduce((sum, ce) => sum + ce);
}

/** Reads the reports, collects what the own mine has gathered, and looks for a better one. */
export const mines: Habit = {
  needs: 'lyYFYKMain',
  isDue: () => !yiYuZhanChangMgr.isClosed && (hasDot(MineDot.ALL) || canGoDeeper()),
  async play() {
    const gate = await visit('lyLLMain', 'lyYYZCMain');
    const map = await follow(gate.part('mode', 0), 'lyYFYKMain');
    // At the first visit the view travels over the whole map.
    await wait(4.5);
    if (hasDot(MineDot.REVENGE)) await use(map.part('btnLog'));
    if (hasDot(MineDot.GAIN)) await use((await follow(map.part('btnMine'), 'lyMyYuKuang')).part('btnCollect'));
    await repeat(canGoDeeper, async () => {
      const name = new RegExp(`Vein ${nextKind()!.level}\\b`);
      await tap(map.parts('kind').find(({ text }) => name.test(text))!);
      const slots = map.parts('slot');
      const slot =
        slots.find(({ text }) => text.includes('Empty')) ?? slots.find(({ text }) => !text.includes('Sect:'));
      // The fight closes the dialog.
      await tap(await follow(slot!, 'lyYuKuangDetail'), 'btnFight');
      await backTo('lyYFYKMain');
      await tap(map, 'btnClose');
    });
  },
};
