import { cubic, type Point } from '@/engine/math';

/** The stones of a walking board, from its bottom to its top: the place of each, and the two bends of the way to the next. */
const STONES: [x: number, y: number, x1: number, y1: number, x2: number, y2: number][] = [
  [54, -1333, 162, 69, -100, 112],
  [-29, -1167, -50, 36, 37, 81],
  [68, -1068, 106, 12, 92, 40],
  [177, -997, 5, 66, 209, 53],
  [158, -854, -99, -41, 88, -89],
  [25, -959, -198, -69, -73, 64],
  [-125, -925, -133, -10, -20, 95],
  [-204, -837, 39, -2, 146, -54],
  [-240, -696, 148, 37, 67, -56],
  [-52, -753, 138, 46, 71, -72],
  [128, -708, 63, 78, 75, 45],
  [232, -631, -253, 45, 29, 18],
  [212, -509, -25, 37, -66, 117],
  [68, -429, -30, -12, -140, -7],
  [-65, -388, -2, 86, 101, -13],
  [43, -272, 21, 51, 110, -5],
  [188, -216, 26, 40, 37, 88],
  [223, -93, 0, -51, 20, 76],
  [120, 15, -32, 17, -110, 29],
  [-24, 50, -112, -1, -118, 32],
  [-194, 122, -38, 48, -114, 132],
  [-260, 245, -76, 48, 42, 53],
  [-228, 350, -21, 48, -180, 91],
  [-208, 452, 135, 34, 42, 103],
  [75, 516, 151, -42, 6, -48],
  [54, 382, 88, -61, -158, -30],
  [148, 270, 61, 7, 116, 32],
  [282, 340, -34, 31, 63, 84],
  [322, 452, 34, 53, -23, 92],
  [295, 603, -17, 52, 23, 103],
  [258, 737, -32, 19, -65, 40],
  [88, 781, -52, -1, -212, 21],
  [-80, 798, -97, 28, -114, 55],
  [-216, 876, -16, 23, -67, 83],
  [-220, 1034, 48, 25, 103, 67],
  [-13, 1060, 192, -157, 383, -22],
  [136, 1096, 46, 37, 51, -7],
  [255, 1131, -22, 33, -51, 33],
  [128, 1197, -85, 25, -218, 89],
  [-30, 1288, 0, 0, 0, 0],
]; // prettier-ignore

export const STONE_COUNT = STONES.length;
/** The stones at the right edge. A tall screen shows buttons there, so they move inwards. */
const [OUTER_FIRST, OUTER_LAST] = [27, 30];

/** The place of a stone. `tallness` is the height of the screen as a share of the design height. */
export function stoneAt(index: number, tallness = 1): Point {
  const [x, y] = STONES[index]!;
  return { x: index >= OUTER_FIRST && index <= OUTER_LAST ? x / Math.max(1, tallness) : x, y };
}

/** A point on the way from a stone to the next; `ratio` goes from 0 to 1. */
export function pointAfter(index: number, ratio: number, tallness = 1): Point {
  const [from, to] = [stoneAt(index, tallness), stoneAt(index + 1, tallness)];
  const [, , x1, y1, x2, y2] = STONES[index]!;
  return {
    x: cubic(from.x, from.x + x1, from.x + x2, to.x, ratio),
    y: cubic(from.y, from.y + y1, from.y + y2, to.y, ratio),
  };
}
