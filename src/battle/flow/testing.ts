/** Battle modes for the flow's own tests. They replace the real ones of their types while a test runs. */
import { onTestFinished } from 'vitest';
import { realm } from '#play';
import type { BattleKind } from '#realm/battle/fight.system';
import type { EFightType } from '@/battle/sim/kinds/fightTypes';
import { EResourceId } from '@/core/constants/goods';
import { addBattleMode, type BattleMode, battleModeOf } from './battleModes';
import { fightMgr } from './fightMgr';

/** Monster teams that the rich account beats at once, beats after some rounds, and loses to. */
export const [EASY, TOUGH, HOPELESS] = [1, 110, 200];
export const PRIZE = 50;

/** The realm pays `PRIZE` spirit stones for a victory over whichever team the request names. */
export function useMode(type: EFightType, kind: Partial<BattleKind> = {}, mode: BattleMode = {}): void {
  const { battles } = realm().lists;
  const [realKind, realMode] = [battles[type], battleModeOf(type)];
  battles[type] = {
    meet: (_player, { monsterTeam }) => ({
      enemy: Number(monsterTeam),
      // The rich account grows with every system, so the round limit makes sure of the defeat.
      ...(monsterTeam === HOPELESS && { round: 1 }),
    }),
    settle: (_player, { result }) => ({ reward: result.win ? [[EResourceId.XIAN_SHI, PRIZE]] : [] }),
    ...kind,
  };
  addBattleMode(type, mode);
  delete fightMgr.controller[type];
  onTestFinished(() => {
    battles[type] = realKind;
    addBattleMode(type, { ...Object.fromEntries(Object.keys(mode).map((key) => [key, undefined])), ...realMode });
    delete fightMgr.controller[type];
  });
}
