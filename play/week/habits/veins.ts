import { isItemsEnough } from '@/ui/frame/helpers/holdings';
import { dtMgr } from '@/modes/veins/dongTianMgr';
import { canSend, VeinDot } from '@/modes/veins/veinRedPoints';
import { ETreeStatus } from '@/modes/veins/veinTypes';
import { hasDot } from '../../dots';
import { wait } from '../../time';
import type { View } from '../../view';
import type { Habit } from '../habit';
import { repeat, tap, use } from '../hands';
import { backTo } from '../overlays';
import { follow, visit } from '../ways';

/** The best tree for which a squirrel is fresh enough. One that a neighbour drags away comes first. */
function goal(): number {
  const worth = (idx: number, id: number | undefined) => {
    const pull = dtMgr.getMountainPull(idx, ETreeStatus.SELF);
    const { level = 0, tired = Infinity } = dtMgr.getResources(id) ?? {};
    return pull?.self || tired > dtMgr.tiredLeft ? -1 : level + (pull ? 10 : 0);
  };
  const trees = dtMgr.mountainTree.map(({ idx = 0, id }) => ({ idx, worth: worth(idx, id) }));
  return trees.sort((a, b) => b.worth - a.worth)[0]!.idx;
}

async function sendOne(mountain: View): Promise<void> {
  const idx = goal();
  const tree = mountain.parts('tree').find(({ node }) => node.x === 108 * idx - 270)!;
  const dialog = await follow(tree.part('body'), 'lyDTResources');
  if (dtMgr.getMountainPull(idx, ETreeStatus.SELF) && dtMgr.squirrelUnusedNum > 1) await tap(dialog, 'btnMore');
  // The answer closes the dialog.
  await tap(dialog, 'btnSend');
  await backTo('lyDTMainFD');
}

/** Sends every free squirrel to a tree, and hires another one as soon as there are enough nuts. */
export const veins: Habit = {
  needs: 'lyDTMainFD',
  isDue: () => hasDot(VeinDot.ALL),
  async play() {
    const mountain = await visit('lyXLMain', 'lyDTMainFD');
    await wait(1);
    if (hasDot(VeinDot.FREE)) await use((await follow(mountain.part('btnGift'), 'lyDTGiftCost')).part('btnBuy', 0));
    if (hasDot(VeinDot.STOREHOUSE)) await use((await follow(mountain.part('btnding'), 'lyStoreHouse')).part('btnFree'));
    if (hasDot(VeinDot.LOG)) await use(mountain.part('btnlog'));
    const price = dtMgr.buyUser();
    if (price && isItemsEnough([price]))
      await use((await follow(mountain.part('btnDetails'), 'lyDTDetails')).part('btnBuy'));
    await repeat(
      () => canSend(dtMgr),
      () => sendOne(mountain),
    );
  },
};
