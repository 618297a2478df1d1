import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { move, playOn } from '@/world/buildings/testing';
import { wanJieMgr } from '@/world/wanJieMgr';
import { buildingRow, placeOfNpc } from '@/world/worldRules';
import { alert, isOpen, layer } from '../../screens';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { repeat, tap } from '../hands';
import { backTo, isOnTop } from '../overlays';
import { travelTo } from '../walking';

const { MAINLINE, WU_TA } = EWorldBuildingType;
const RUNS_A_DAY = 2;

const unexplored = () =>
  wanJieMgr
    .getNpcList()
    .filter(
      ({ id, isUnlock, explore }) =>
        isUnlock && !explore && [MAINLINE, WU_TA].some((type) => type === buildingRow(id)?.type),
    );

/** Walks through a building by random choices. */
async function explore(npcId: number): Promise<void> {
  await travelTo(placeOfNpc(npcId)!);
  await backTo('lyBuildingDetails');
  await tap(layer('lyBuildingDetails'), 'btnEntry');
  if (isOnTop('lyBuildingAlert')) await tap(layer('lyBuildingAlert'), 'btnOk');
  if (alert.text) await alert.confirm();
  await backTo('lyBuildingEventMain');
  await playOn();
  await repeat(
    () => !isOpen('lyBuildingEventOver'),
    async () => {
      await move((count) => Math.floor(Math.random() * count));
      await playOn();
    },
  );
  await backTo();
}

export const buildings: Habit = {
  isDue: () => isEvening() && unexplored().length,
  onceADay: true,
  async play() {
    for (const { id } of unexplored().slice(0, RUNS_A_DAY)) await explore(id);
  },
};
