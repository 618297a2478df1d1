import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import type { LayerName } from '@/ui/frame/base/layers';
import { hasDot } from '../../dots';
import { followDots } from '../dotTrail';
import type { Habit } from '../habit';
import { isDotted, repeat, tap } from '../hands';
import { visit } from '../ways';

/** These screens mark with a dot whatever the player can pay for. */
const raising = (name: LayerName, button: string, wanted: string[]): Habit => ({
  isDue: () => hasDot(`lyXLMain_${name}` as RedPointName),
  async play() {
    const page = await visit('lyXLMain', name, button);
    await followDots(page, wanted);
    // The arrow keeps its dot until the page has turned to the marked one.
    const next = page.part('btnr');
    await repeat(
      () => isDotted(next),
      async () => {
        await tap(next);
        await followDots(page, wanted);
      },
    );
  },
});

export const artifacts = raising('lySQMain', 'btn0', ['button']);
export const treasures = raising('lyLBMain', 'btn1', ['joinBtn']);
export const spells = raising('lyXianShuMain', 'btn2', ['btnUnlock', 'btnGo', 'btnUp']);
