import { EFormationType, type FormationEntry } from './formationTypes';

/** The defences, which stand for the player while others attack or watch, and the team for the boss event. */
const BEGIN_WITH_MAIN = [EFormationType.PVP, EFormationType.XDZD, EFormationType.YFYK, EFormationType.SYXS];

/** Reads a formation. For some kinds, the main one stands in until the player has arranged one. */
export function readFormation(
  type: EFormationType,
  read: (type: EFormationType) => readonly FormationEntry[] | undefined,
): readonly FormationEntry[] {
  const entries = read(type) ?? [];
  return entries.length || !BEGIN_WITH_MAIN.includes(type) ? entries : (read(EFormationType.DEFAULT) ?? []);
}
