// The buildings' tests share these helpers.
import { assign } from '@/core/data/objects';
import { alert, finishBattle, isOpen, layer, me, open, tapOutside, until, type View, wait } from '#play';
import { notifyBuilding } from '#realm/world/buildings/progress';
import type { Player } from '#realm/server/player';
import { gui } from '@/game';
import { LyBuildingEventMain } from './run/lyBuildingEventMain';

export const runScreen = (): View => layer('lyBuildingEventMain');
/**
 * Gives undefined when the player has no run in that building.
 */
export const savedRun = (id: number) => me().view.buildings.runs.find((run) => run.id === id);

const POP_UPS = ['lyShowReward', 'lyBuildingEventGetDebuff'] as const;
const STOPS = ['lyBuildingEventOver', 'lyDYMain', 'lyWJFanPaiEvent', 'lyDYZSQuestions', 'lyMonsterInfo'] as const;

/** Removes the runs and the progress that a test account starts with. */
export function forgetBuildings(player: Player): void {
  player.data.buildings = { runs: [], progress: {} };
  // The npcs are reset in place, and the notification comes last so that it follows both changes.
  for (const npc of Object.values(player.data.worldNpcs)) assign(npc, { explore: 0, unlockBtns: [] });
  notifyBuilding(player);
}

/** Taps stories, guides and pop-ups away until the run waits for a decision. Returns the pop-ups in their order. */
export async function playOn(): Promise<string[]> {
  const seen: string[] = [];
  // An empty script queue means that no animation or wait is left to play.
  const isIdle = () => !runScreen().node.getComponent(LyBuildingEventMain)!.script.isPlaying;
  for (;;) {
    // A stop layer counts as well as idleness, because the script may still be playing while such
    // a layer waits for the player.
    await until(
      () => [...POP_UPS, ...STOPS, 'lyGuide' as const].some(isOpen) || runScreen().has('brief') || isIdle(),
      20,
    );
    await wait();
    // The order matters: a guide goes first, then pop-ups, and only then is a stop reported. If
    // nothing matches any more after the wait, the loop starts over.
    const popUp = POP_UPS.find(isOpen);
    if (isOpen('lyGuide')) await layer('lyGuide').tap('btnClose');
    else if (popUp) {
      seen.push(popUp);
      await tapOutside();
    } else if (STOPS.some(isOpen)) return seen;
    else if (runScreen().has('brief')) await runScreen().tap('brief');
    else if (isIdle()) return seen;
  }
}

/**
 * Returns the pop-ups that the choice led to, as `playOn` does.
 */
export async function choose(label: string): Promise<string[]> {
  await runScreen().tap('btnChoice', label);
  return playOn();
}

/** Fights the battle whose preview is open. */
export async function fight(): Promise<void> {
  await layer('lyMonsterInfo').tap('nTiaoZhan');
  await (await finishBattle()).tap('btnClose');
}

/** Enters a building with the main team. A cave has a button for each difficulty. */
export async function enterBuilding(npcId: number, difficulty = 1): Promise<void> {
  const details = await open('lyBuildingDetails', { npcId });
  if (isOpen('lyShowReward')) await tapOutside();
  await details.tap('btnEntry');
  // Difficulties count from 1 and buttons from 0, so difficulty 1 taps the first `btnEntry`. The
  // details layer may already have closed after the first tap, which is why it is checked again.
  if (isOpen('lyBuildingDetails') && details.has('btnUp')) await details.tap('btnEntry', difficulty - 1);
  if (isOpen('lyBuildingAlert')) await layer('lyBuildingAlert').tap('btnOk');
  if (isOpen('lyFormationMain')) await layer('lyFormationMain').tap('btnSave');
  await playOn();
}

/** Makes one move on whichever screen the run shows. */
export async function move(pick: (count: number) => number): Promise<void> {
  // Layers opened by the run are handled before its own screen, which still exists beneath them.
  // `pick` must return a whole number from 0 to `count` - 1.
  if (isOpen('lyMonsterInfo')) return fight();
  if (isOpen('lyDYZSQuestions')) return layer('lyDYZSQuestions').tap(`answer${1 + pick(2)}`);
  // Only a pick of 0 goes back; 1 to 3 confirm.
  if (isOpen('lyDYMain')) return layer('lyDYMain').tap(pick(4) ? 'btnOk' : 'btnBack');
  if (isOpen('lyWJFanPaiEvent')) {
    const game = layer('lyWJFanPaiEvent');
    const buttons = ['btnStart', 'btnNext', 'btnResult', 'btnWinLingQu', 'btnFailLingQu'].filter((name) =>
      game.has(name),
    );
    // Without a visible button, the game expects a card, so one of nine is tapped.
    await (buttons.length ? game.tap(buttons[pick(buttons.length)]) : game.tap('cardP', pick(9)));
    return wait(3);
  }
  const run = runScreen();
  await (run.has('btnFight') ? run.tap('btnFight') : run.tap('btnChoice', pick(run.parts('btnChoice').length)));
  // Dropping a debuff with none to drop raises an alert, which is confirmed to go on.
  if (gui.getAlertCount()) await alert.confirm();
  if (!isOpen('lyBuildingEventDebuff')) return;
  // An effect has to be selected before it is removed.
  await layer('lyBuildingEventDebuff').tap('effect');
  await layer('lyBuildingEventDebuff').tap('btnRemove');
}
