interface BudPlace {
  x: number;
  y: number;
  scale: number;
  /** Which bud hangs there when the screen opens, counted from 0. */
  idx: number;
  /** Which bud moves there on the next floor. */
  inIdx: number;
}

/** Where the buds hang, from the middle of the tree. */
const PLACES: readonly BudPlace[] = [
  { x: -135, y: 215, scale: 0.7, idx: 1, inIdx: 0 },
  { x: -245, y: 63, scale: 0.9, idx: 3, inIdx: 1 },
  { x: -222, y: -150, scale: 0.9, idx: 6, inIdx: 2 },
  { x: -82, y: -340, scale: 0.7, idx: 8, inIdx: 3 },
  { x: 172, y: -206, scale: 0.8, idx: 7, inIdx: 4 },
  { x: 237, y: 15, scale: 1, idx: 5, inIdx: 5 },
  { x: 210, y: 304, scale: 0.8, idx: 0, inIdx: 6 },
  { x: 110, y: 195, scale: 0.5, idx: 2, inIdx: 7 },
  { x: -8, y: 51, scale: 1, idx: 4, inIdx: 8 },
];

const sortedBy = (key: 'idx' | 'inIdx') => PLACES.toSorted((a, b) => a[key] - b[key]);

/** The places by bud: at first, and after a floor has changed. */
export const firstPlaces = sortedBy('idx');
export const laterPlaces = sortedBy('inIdx');
