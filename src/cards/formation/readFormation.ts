import { EFormationType, type FormationEntry } from './formationTypes';

/** These stand for the player while others attack or watch. */
const DEFENCES = [EFormationType.PVP, EFormationType.XDZD, EFormationType.YFYK];

/** Reads a formation. Until the player has arranged one for battles against players, the main one stands in for it. */
export function readFormation(
  type: EFormationType,
  read: (type: EFormationType) => readonly FormationEntry[] | undefined,
): readonly FormationEntry[] {
  const entries = read(type) ?? [];
  return entries.length || !DEFENCES.includes(type) ? entries : (read(EFormationType.DEFAULT) ?? []);
}
