import { middleOf } from '../../nodes';
import { wait } from '../../time';
import type { View } from '../../view';
import { DanXueXunBaoMgr } from '@/modes/miniGames/hunt/danXueXunBaoMgr';
import { HUNT, HuntDot } from '@/modes/miniGames/hunt/huntDots';
import { getPosById } from '@/modes/miniGames/hunt/huntMap';
import { huntParam } from '@/modes/miniGames/hunt/huntRules';
import { AMBER } from '#content/modes/miniGames/hunt/hunt';
import { distance } from '@/engine/math';
import { getNumById, isItemsEnough } from '@/game';
import { hasDot } from '../../dots';
import type { Habit } from '../habit';
import { dragInto, repeat, showPage, tabsOf, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';
import { buyAffordable } from './shopping';

const LAYER = 'lyDXXBMain';
/** The part of the cave that no button covers. */
const SIGHT = { x: 90, y: 330, width: 540, height: 850 };
/** So much amber pays for one of the finer goods. */
const WORTH_A_VISIT = 60;
/** The longest way through a maze takes as many seconds. */
const LONGEST_WALK = 15;

/** Walks to the nearest box, which then opens, and on to another maze, for a price, once the great one is open. */
async function openNext(cave: View): Promise<void> {
  if (DanXueXunBaoMgr.isReset) {
    await use(cave.part('btnReset'));
    return;
  }
  const here = getPosById(DanXueXunBaoMgr.locationId);
  const away = (id: number) => distance(here, getPosById(id));
  const [nearest] = DanXueXunBaoMgr.curBoxs.map(({ id }) => id).sort((a, b) => away(a) - away(b));
  const box = cave.part(`box${nearest}`);
  await dragInto(SIGHT, cave.part('sv'), () => middleOf(box.node.worldBounds()));
  const { openBoxCount } = DanXueXunBaoMgr;
  await tap(box);
  for (let seconds = 0; seconds < LONGEST_WALK && DanXueXunBaoMgr.openBoxCount === openBoxCount; seconds++)
    await wait(1);
  await backTo(LAYER);
}

/** Takes the free key and those of the tasks, opens boxes until no key is left, and spends the amber. */
export const boxHunt: Habit = {
  needs: LAYER,
  isDue: () => hasDot(HUNT),
  async play() {
    const hub = await visit('lyDFMain', 'lyActivities');
    await tap(tabsOf(hub)[0]!);
    await hub.scrollTo('card', 'Amber hunt');
    const cave = await follow(hub.part('card', 'Amber hunt'), LAYER);
    if (hasDot(HuntDot.FREE)) {
      await showPage(cave, 'Keys');
      await use(cave.part('pack btn', 0));
    }
    if (hasDot(HuntDot.TASK)) {
      await showPage(cave, 'Tasks');
      await repeat(
        () => hasDot(HuntDot.TASK),
        () => use(cave.part('claim', 0)),
      );
    }
    await showPage(cave, 'Hunt');
    await repeat(
      () => DanXueXunBaoMgr.keyNum && (!DanXueXunBaoMgr.isReset || isItemsEnough(huntParam('dxxbResetExpend'))),
      () => openNext(cave),
    );
    if (!hasDot(HuntDot.EXCHANGE) && getNumById(AMBER) < WORTH_A_VISIT) return;
    await showPage(cave, 'Trade');
    await buyAffordable(cave, () => true);
  },
};
