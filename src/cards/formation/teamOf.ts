import { type FormationEntry, FormationLength } from './formationTypes';

/** The place of a position on the board of team `index`, or undefined if it belongs to another team. */
export function placeInTeam(position: number, index: number): number | undefined {
  const place = position - index * FormationLength;
  return place >= 1 && place <= FormationLength ? place : undefined;
}

/** One team of a formation that has several, on the places 1 to 6. */
export const teamOf = (entries: readonly FormationEntry[], index = 0): FormationEntry[] =>
  entries.flatMap((entry) => {
    const position = placeInTeam(entry.position, index);
    return position ? { ...entry, position } : [];
  });
