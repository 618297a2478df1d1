import { ECareerType } from '../cardTypes';
import { type FormationEntry, FormationLength } from './formationTypes';

const { XUAN_SHU: CONTROL, MAN_WU: DAMAGE, TIE_JIA: DEFENCE, FU_ZHU: SUPPORT } = ECareerType;
const FRONT = [DEFENCE, SUPPORT, CONTROL, DAMAGE];
const BACK = [DAMAGE, CONTROL, SUPPORT, DEFENCE];

/** The fields of a card that decide its position. */
export interface Candidate {
  uniqueId: string;
  id: number;
  career: number;
  ce: number;
}

/** The strongest cards by career: who endures in front, who strikes behind. One card of a kind; `first` are in before all others. */
export function placeByCareer(
  cards: readonly Candidate[],
  { first = [], blocked = [] }: { first?: readonly Candidate[]; blocked?: readonly number[] } = {},
): FormationEntry[] {
  const team: Candidate[] = [];
  for (const card of [...first, ...cards.toSorted((a, b) => b.ce - a.ce)]) {
    if (team.length < FormationLength - blocked.length && !team.some(({ id }) => id === card.id)) team.push(card);
  }

  const entries: FormationEntry[] = [];
  for (let position = 1; position <= FormationLength; position++) {
    if (blocked.includes(position)) continue;
    const careers = position <= FormationLength / 2 ? FRONT : BACK;
    const career = careers.find((each) => team.some((card) => card.career === each));
    const at = team.findIndex((card) => card.career === career);
    if (at >= 0) entries.push({ uniqueId: team.splice(at, 1)[0]!.uniqueId, position });
  }
  return entries;
}
