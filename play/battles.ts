/** Fighting a battle through to its result, for the tests of any mode. */
import { fightMgr } from '@/battle/flow/fightMgr';
import type { FightParams, FightType } from '@/battle/flow/flowTypes';
import { playback } from '@/battle/flow/playback';
import { isOpen, layer } from './screens';
import { until, wait } from './time';
import type { View } from './view';

/** Seconds until a result layer has shown its rewards and buttons. */
const ENTRANCE = 1.6;
const LONGEST_BATTLE = 900;

/**
 * Takes the battle that has just been started, and any that follow in its chain, to the result layer, and returns that
 * layer. It skips the playback unless `watch` is set. Throws if no battle runs or none leads to a result layer.
 */
export async function finishBattle({ watch = false } = {}): Promise<View> {
  await wait(0);
  await until(() => {
    if (!watch) playback.director?.over(false);
    return fightMgr.hasResultLayer || !(fightMgr.fighting || fightMgr.isPreparing);
  }, LONGEST_BATTLE);
  if (!fightMgr.hasResultLayer) throw new Error('No battle led to a result layer');
  await wait(ENTRANCE);
  return layer(isOpen('lyFightSuccess') ? 'lyFightSuccess' : 'lyFightFailure');
}

/** Starts a battle as a mode's screen would, and returns once its screen is open. */
export async function startBattle(type: FightType, params?: FightParams): Promise<void> {
  fightMgr.fight(type, params);
  await wait();
}
