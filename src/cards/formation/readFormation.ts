import { EFormationType, type FormationEntry } from './formationTypes';

/** Reads a formation. Until the player has arranged one for battles against players, the main one stands in for it. */
export function readFormation(
  type: EFormationType,
  read: (type: EFormationType) => readonly FormationEntry[] | undefined,
): readonly FormationEntry[] {
  const entries = read(type) ?? [];
  return entries.length || type !== EFormationType.PVP ? entries : (read(EFormationType.DEFAULT) ?? []);
}
