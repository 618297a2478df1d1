/** The skills of a card, by its camp (1 to 7) and career (1 control, 2 damage, 3 defence, 4 support). */
export interface Kit {
  normal: number;
  skill: number;
  lvTalent: number[];
  lvTalentUnlock: number[];
  starTalent: number[];
  starTalentUnlock: number[];
}

/** Cells for the card's row: `{ id: 1001, …, ...kitOf(4, 2) }`. A camp's own skills are numbered 1000 × camp + 100 × career. */
export function kitOf(camp: number, career: number): Kit {
  const own = 1000 * camp + 100 * career;
  return {
    normal: 8000 + career,
    skill: own + 1,
    lvTalent: [8100 + 10 * career + 1, 8200 + 10 * camp + 1, 8100 + 10 * career + 2, 8200 + 10 * camp + 2],
    // Each comes with a breakthrough.
    lvTalentUnlock: [21, 41, 61, 81],
    starTalent: [own + 11, 8100 + 10 * career + 3, own + 12, 8200 + 10 * camp + 3, 8100 + 10 * career + 4, 8300 + camp],
    starTalentUnlock: [3, 5, 6, 8, 10, 12],
  };
}
