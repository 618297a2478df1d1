import { isItemsEnough } from '@/game';
import { wanJieMgr } from '@/world/wanJieMgr';
import { buttonRow, buttonsOf, buttonText, costOf, eventText, placeOf, placeOfNpc } from '@/world/worldRules';
import type { WorldEventRecord } from '@/world/worldTypes';
import { layer } from '../../screens';
import { wait } from '../../time';
import { didToday } from '../facts';
import type { Habit } from '../habit';
import { tap, use, useIfThere } from '../hands';
import { travelTo } from '../walking';
import { backTo, isOnTop } from '../overlays';
import { visit } from '../ways';

const answerTo = ({ id }: WorldEventRecord) => buttonsOf(id).find((one) => isItemsEnough(costOf(buttonRow(one)!)));
const openEvents = () => wanJieMgr.eventList.filter((event) => event.pos && !event.data?.taskId && answerTo(event));

async function answer(event: WorldEventRecord): Promise<void> {
  if (isOnTop('lyWJEventInfo') && layer('lyWJEventInfo').has('btnNpc')) await tap(layer('lyWJEventInfo'), 'btnNpc');
  if (isOnTop('lyWJNPCInfo')) await layer('lyWJNPCInfo').tapText(eventText(event.id));
  if (isOnTop('lyWJEventInfo')) {
    // When several events share a cell, the map shows the oldest.
    const [panel, label] = [layer('lyWJEventInfo'), buttonText(answerTo(event))];
    await tap(panel, 'btnAnswer', panel.has('btnAnswer', label) ? label : 0);
  }
  if (isOnTop('lyWJZhenFaUnlock')) await wait(10);
  await backTo();
}

/** Walks to every event on the maps, and gives the first answer that it can pay for. */
export const events: Habit = {
  isDue: () => openEvents().length,
  async play() {
    for (const event of openEvents().sort((a, b) => a.id - b.id)) {
      if (!answerTo(event)) continue;
      await travelTo(placeOf(event.pos)!);
      await answer(event);
    }
  },
};

const givers = () => wanJieMgr.getNpcList().filter(({ id }) => wanJieMgr.hasUnlockReward(id));

/** Collects what buildings give once they are unlocked. */
export const thanks: Habit = {
  isDue: () => givers().length,
  async play() {
    for (const { id } of givers()) await travelTo(placeOfNpc(id)!);
  },
};

/** Empties the pools of fields and mines, and takes the free quick harvest. */
export const harvest: Habit = {
  needs: 'lyWJResPool',
  isDue: () => wanJieMgr.getResPools().length,
  async play() {
    const pools = await visit('lyWJMain', 'lyWJResPool');
    await useIfThere(pools, 'btn');
    if (!didToday('guaJiSpeedUp')) await use(pools.part('btnQuick'));
  },
};
