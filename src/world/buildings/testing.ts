// What the tests of the buildings do again and again.
import { finishBattle, isOpen, layer, me, open, tapOutside, until, type View, wait } from '#play';
import { notifyBuilding } from '#realm/world/buildings/progress';
import type { Player } from '#realm/server/player';
import { LyBuildingEventMain } from './run/lyBuildingEventMain';

export const runScreen = (): View => layer('lyBuildingEventMain');
export const savedRun = (id: number) => me().view.buildings.runs.find((run) => run.id === id);

const POP_UPS = ['lyShowReward', 'lyBuildingEventGetDebuff'] as const;
const STOPS = ['lyBuildingEventOver', 'lyDYMain', 'lyWJFanPaiEvent', 'lyDYZSQuestions', 'lyMonsterInfo'] as const;

/** Removes the runs and the progress that a test account starts with. */
export function forgetBuildings(player: Player): void {
  player.data.buildings = { runs: [], progress: {} };
  for (const npc of Object.values(player.data.worldNpcs)) Object.assign(npc, { explore: 0, unlockBtns: [] });
  notifyBuilding(player);
}

/** Taps stories and pop-ups away until the run waits for a decision. Returns the pop-ups in their order. */
export async function playOn(): Promise<string[]> {
  const seen: string[] = [];
  const isIdle = () => !runScreen().node.getComponent(LyBuildingEventMain)!.script.isPlaying;
  for (;;) {
    await until(() => [...POP_UPS, ...STOPS].some(isOpen) || runScreen().has('brief') || isIdle(), 20);
    await wait();
    const popUp = POP_UPS.find(isOpen);
    if (popUp) {
      seen.push(popUp);
      await tapOutside();
    } else if (STOPS.some(isOpen)) return seen;
    else if (runScreen().has('brief')) await runScreen().tap('brief');
    else if (isIdle()) return seen;
  }
}

export async function choose(label: string): Promise<string[]> {
  await runScreen().tap('btnChoice', label);
  return playOn();
}

/** Fights the battle whose preview is open. */
export async function fight(): Promise<void> {
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  await (await finishBattle()).tap('btnClose');
}

/** Enters a building through its first buttons, with the main team. */
export async function enterBuilding(npcId: number): Promise<void> {
  const details = await open('lyBuildingDetails', { npcId });
  if (isOpen('lyShowReward')) await tapOutside();
  await details.tap('btnEntry');
  if (isOpen('lyBuildingDetails') && details.has('btnUp')) await details.tap('btnEntry');
  if (isOpen('lyBuildingAlert')) await layer('lyBuildingAlert').tap('btnOk');
  if (isOpen('lyFormationMain')) await layer('lyFormationMain').tap('btnSave');
  await playOn();
}
