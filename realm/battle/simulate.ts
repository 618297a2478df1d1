import { battleTeam } from '@/battle/attributes/battleTeam';
import { type FightInfo, FightManager } from '@/battle/sim/fightManager';
import { battleOptionsOf, type BattleRules, duelOf } from '@/battle/sim/kinds/battleRules';
import type { EFightType } from '@/battle/sim/kinds/fightTypes';
import type { Side } from '../cards/formation.system';

/** A side with the skills that its mode gives it. */
export interface BattleSide extends Side {
  extEffects?: number[];
}

/** The input for replaying a battle. The sides are JSON. */
export interface Replay extends BattleRules {
  self: string;
  target: string;
}

export interface FoughtBattle {
  type: EFightType;
  seed: number;
  result: FightInfo;
  replay: Replay;
}

export const newSeed = (): number => 1 + Math.floor(Math.random() * 0x7ffffffe);

const textOf = ({ role, cards, extEffects }: BattleSide) => JSON.stringify({ role, cards, extEffects });
const teamOf = ({ role, cards, extEffects }: BattleSide) => battleTeam(cards, role, extEffects);

/** Fights a battle between any two sides, such as those of `sideOf`. */
export function simulate(
  type: EFightType,
  own: BattleSide,
  enemy: BattleSide,
  { seeds = newSeed(), isPvp = false, round }: Partial<BattleRules> = {},
): FoughtBattle {
  const rules = { seeds, isPvp, round, duel: duelOf(type) };
  const simulation = new FightManager(teamOf(own), teamOf(enemy), battleOptionsOf(rules));
  simulation.autoRun();
  const replay = { ...rules, self: textOf(own), target: textOf(enemy) };
  return { type, seed: seeds, result: simulation.getCurInfo(), replay };
}
