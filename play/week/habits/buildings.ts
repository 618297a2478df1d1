import { TALISMAN } from '#content/world/buildings/finds';
import { fightMgr } from '@/battle/flow/fightMgr';
import { EWorldBuildingType } from '@/battle/sim/kinds/fightTypes';
import { EResourceId, getNumById } from '@/game';
import { findButton, rootButtonOf } from '@/world/buildings/buildingRules';
import { buildingEventMgr } from '@/world/buildings/buildingEventMgr';
import { dailyEntries, getBuildingBtnRed } from '@/world/buildings/buildingMarks';
import { buildingName } from '@/world/buildings/entry/enterBuilding';
import { move, playOn } from '@/world/buildings/testing';
import { wanJieMgr } from '@/world/wanJieMgr';
import { buildingRow, placeOfNpc } from '@/world/worldRules';
import { EWorldNpcBtnType } from '@/world/worldTypes';
import { alert, isOpen, layer } from '../../screens';
import { wait } from '../../time';
import type { View } from '../../view';
import { isEvening } from '../facts';
import type { Habit } from '../habit';
import { isDotted, repeat, tap, use } from '../hands';
import { backTo, isOnTop, leave, topLayer } from '../overlays';
import { travelTo } from '../walking';
import { follow } from '../ways';
import { buyThroughout } from './shopping';

const { MAINLINE, WU_TA, DONG_TIAN } = EWorldBuildingType;
const RUNS_A_DAY = 2;

const unlocked = (...types: EWorldBuildingType[]) =>
  wanJieMgr.getNpcList().filter(({ id, isUnlock }) => isUnlock && types.some((type) => type === buildingRow(id)?.type));
const hasAltar = ({ unlockBtns }: { unlockBtns: readonly number[] }) => unlockBtns.length > 0;
/** The talisman for a tower's altar lies at the end of its run, so the player returns until it has got there. */
const unexplored = () => [
  ...unlocked(WU_TA).filter((tower) => !hasAltar(tower) && !getNumById(TALISMAN)),
  ...unlocked(MAINLINE).filter(({ explore }) => !explore),
];

async function openDoor(npcId: number): Promise<View> {
  await travelTo(placeOfNpc(npcId)!);
  await backTo('lyBuildingDetails');
  return layer('lyBuildingDetails');
}

async function fight(): Promise<void> {
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  while (fightMgr.fighting || fightMgr.isPreparing) await (isOpen('lyFight') ? leave(topLayer()!) : wait());
}

/** Walks through a building by random choices. */
async function explore(npcId: number): Promise<void> {
  const door = await openDoor(npcId);
  // A cave first lists its difficulties.
  if (buildingRow(npcId)?.type === DONG_TIAN) await tap(door, 'btnEntry');
  await tap(door, 'btnEntry');
  if (isOnTop('lyBuildingAlert')) await tap(layer('lyBuildingAlert'), 'btnOk');
  if (alert.text) await alert.confirm();
  await backTo('lyBuildingEventMain');
  if (!isOpen('lyBuildingEventMain')) throw new Error(`The door of ${buildingName(npcId)} leads nowhere`);
  await playOn();
  await repeat(
    () => !isOpen('lyBuildingEventOver'),
    async () => {
      await (isOpen('lyMonsterInfo') ? fight() : move((count) => Math.floor(Math.random() * count)));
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

const altarOf = (towerId: number) => findButton(rootButtonOf(towerId), EWorldNpcBtnType.FU_LING)!.id;
const isAltarDotted = (towerId: number) => getBuildingBtnRed(towerId, altarOf(towerId));

/** Opens a tower's altar, and fights the spirits that its red dot says the team can beat, until one of them wins. */
export const spiritAltars: Habit = {
  isDue: () => isEvening() && unlocked(WU_TA).some(({ id }) => isAltarDotted(id)),
  onceADay: true,
  async play() {
    for (const { id } of unlocked(WU_TA)) {
      if (!isAltarDotted(id)) continue;
      await tap(await openDoor(id), 'btnEntry', 1);
      if (isOnTop('lyBuildingSpendTips')) await tap(layer('lyBuildingSpendTips'), 'btnPay');
      await backTo('lyFLJTMain');
      const stage = () => buildingEventMgr.countPointNum(id);
      for (let before = -1; stage() > before && isAltarDotted(id);) {
        before = stage();
        await use(layer('lyFLJTMain').part('btnChallenge'));
      }
    }
  },
};

/** Spirit energy that is worth a walk to the store of another cave. */
const ENERGY_TO_SPARE = 20_000;

/** Buys in the store of the cave at whose door the player stands. */
async function spendEnergy(door: View): Promise<void> {
  const store = door.part('btnEntry', -1);
  await repeat(
    () => isDotted(store),
    async () => {
      await buyThroughout(await follow(store, 'lyFDShop'));
      await backTo('lyBuildingDetails');
    },
  );
}

/** Walks through the newest cave, sweeps it with the entries that are left, and spends the haul in the caves' stores. */
export const caves: Habit = {
  isDue: () => isEvening() && unlocked(DONG_TIAN).length,
  onceADay: true,
  async play() {
    const { id } = unlocked(DONG_TIAN).at(-1)!;
    await explore(id);
    const door = await openDoor(id);
    await tap(door, 'btnEntry');
    await repeat(
      () => dailyEntries(id).left && door.part('btnSweep').isEnabled,
      () => use(door.part('btnSweep')),
    );
    await tap(door, 'btnUp');
    await spendEnergy(door);
    for (const other of unlocked(DONG_TIAN).slice(0, -1))
      if (getNumById(EResourceId.LING_QI) >= ENERGY_TO_SPARE) await spendEnergy(await openDoor(other.id));
  },
};
