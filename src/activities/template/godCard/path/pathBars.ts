/** How far the light has climbed the dragon, and the bar of the boxes. */

/** Up to the share `really` of all fights, the bar grows from `start` by `percent` of each step. */
interface BarPiece {
  really: number;
  start: number;
  percent: number;
}

const boxBar: readonly BarPiece[] = [
  { really: 0.2, start: 0, percent: 0.4 },
  { really: 0.4, start: 0.26, percent: 0.2 },
  { really: 0.6, start: 0.46, percent: 0.18 },
  { really: 0.8, start: 0.66, percent: 0.22 },
  { really: 1, start: 0.87, percent: 0.2 },
];
const chapterBar: readonly BarPiece[] = [
  { really: 0.2, start: 0, percent: 0.45 },
  { really: 0.4, start: 0.28, percent: 0.45 },
  { really: 0.61, start: 0.56, percent: 0.85 },
  { really: 0.8, start: 0.85, percent: 0.85 },
  { really: 1, start: 0.4, percent: 0.45 },
];

const FIGHTS = 15;
/** From this fight on the light stands at the last lamp. */
const LAST_LAMP = 12;

/** At a joint the bar stands exactly on the box or lamp that belongs to it. */
export function getProgress(pieces: readonly BarPiece[], share: number): number {
  const index = pieces.findIndex(({ really }) => share <= really);
  const piece = pieces[index];
  if (!piece || share === piece.really) return share;
  return piece.start + (share - (pieces[index - 1]?.really ?? 0)) * piece.percent;
}

/** The bar of the boxes after so many won fights, from 0 to 1. */
export const boxProgress = (won: number): number => getProgress(boxBar, won / FIGHTS);

export const chapterProgress = (won: number): number => (won >= LAST_LAMP ? 1 : getProgress(chapterBar, won / FIGHTS));
