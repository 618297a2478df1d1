import { EXlsName, gxls } from '@/game';
import type { MineKindRow } from '@/modes/mines/mineRows';
import { mineKind } from '@/modes/mines/mineRules';
import { YunFuYuKuangState } from '@/modes/mines/mineTypes';
import { MineDot, yiYuZhanChangMgr } from '@/modes/mines/yiYuZhanChangMgr';
import { userMgr } from '@/player/userMgr';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

const { Occupy, OccupyMax } = YunFuYuKuangState;

/** The kind in which the player wants a slot now: one deeper than ever if he is clearly stronger than its guards. */
function goal(): MineKindRow | undefined {
  const { free = 0 } = yiYuZhanChangMgr.getYFYKEnergyData() ?? {};
  if (free >= Number(gxls.getter.getByIdAndName(EXlsName.YYZC_BASE, 'energyLimit')?.content)) return undefined;
  const reached = yiYuZhanChangMgr.getYFYKMaxKsId();
  const next = mineKind(reached + 1);
  const guards = (next?.monsterTeam ?? []).reduce((sum, team) => sum + gxls.getter.calcMonsterTeamCE(team), 0);
  if (next && userMgr.ce > 1.2 * guards) return next;
  return [Occupy, OccupyMax].includes(yiYuZhanChangMgr.yfykState) ? undefined : mineKind(reached);
}

/** Reads the reports, collects what the own mine has gathered, and looks for a better one. */
export const mines: Habit = {
  needs: 'lyYFYKMain',
  isDue: () => !yiYuZhanChangMgr.isClosed && (hasDot(MineDot.ALL) || goal()),
  async play() {
    const gate = await visit('lyLLMain', 'lyYYZCMain');
    const map = await follow(gate.part('mode', 0), 'lyYFYKMain');
    // At the first visit the view travels over the whole map.
    await wait(4.5);
    if (hasDot(MineDot.REVENGE)) await use(map.part('btnLog'));
    if (hasDot(MineDot.GAIN)) await use((await follow(map.part('btnMine'), 'lyMyYuKuang')).part('btnCollect'));
    await repeat(goal, async () => {
      const name = new RegExp(`Vein ${goal()!.level}\\b`);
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
