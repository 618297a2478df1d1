// The floors of the dice board. The realm and the board share what a floor looks like, and in which order grids open.
import '@/activities/draws/lotteryRows';
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivityId } from '@/core/constants/activities';

declare module '@/config/tables' {
  interface Tables {
    miniFestiMap: FloorRow;
  }
}
declare module '@/activities/tables/parameterAccessor' {
  interface MiniFestiParams {
    floor: [[first: number, last: number]];
    /** From this floor on, the player may skip the walks. */
    skip: number;
    /** The price of the last floor's next round. */
    reset: [Goods];
    /** The TXT_DESC row that labels the button. */
    click?: number;
    roleClothes: number;
    roleName1?: number;
    roleName2?: number;
    /** The figures beside the shop and the tasks. */
    storeShow?: string;
    taskShow?: string;
  }
}

/** A floor, by its number. */
export interface FloorRow {
  id: number;
  /** How many grids it has; a square number. */
  num: number;
  /** The GLOBAL_REWARD row for opening all of them. */
  reward?: number;
}

/** The board's state, as the server keeps it. */
export interface Lattice {
  layer?: number;
  receivedIds?: number[];
  specialIds?: number[];
  resetCount?: number;
}

/** The sizes of the boards whose inner rings look different. */
export enum EMATGridNum {
  Grid_4 = 16,
  Grid_6 = 36,
}

/** On which side of its ring a grid lies. */
export enum EMATGridDir {
  Up = 0,
  Right = 1,
  Down = 2,
  Left = 3,
}

export interface Grid {
  /** Counted from 1, clockwise from the outer ring inwards. */
  index: number;
  row: number;
  column: number;
  /** The ring, counted from 1 at the edge. */
  circle: number;
  run: EMATGridDir;
  isCorner: boolean;
}

/** The grids of a floor in the order of their indexes. */
export function gridsOf(num: number): Grid[] {
  const side = Math.round(Math.sqrt(num));
  const grids: Grid[] = [];
  for (let ring = 0; ring < side / 2; ring++) {
    const last = side - ring - 1;
    const add = (row: number, column: number, run: EMATGridDir, isCorner: boolean) =>
      grids.push({ index: grids.length + 1, row, column, circle: ring + 1, run, isCorner });
    if (ring === last) add(ring, ring, EMATGridDir.Up, true);
    for (let at = 0; at < last - ring; at++) add(ring, ring + at, EMATGridDir.Up, !at);
    for (let at = 0; at < last - ring; at++) add(ring + at, last, EMATGridDir.Right, !at);
    for (let at = 0; at < last - ring; at++) add(last, last - at, EMATGridDir.Down, !at);
    for (let at = 0; at < last - ring; at++) add(last - at, ring, EMATGridDir.Left, !at);
  }
  return grids;
}

/** The first and the last index of each ring, outermost first. */
export function ringsOf(grids: readonly Grid[]): { first: number; last: number }[] {
  const rings: { first: number; last: number }[] = [];
  for (const { circle, index } of grids) {
    rings[circle - 1] ??= { first: index, last: index };
    rings[circle - 1]!.last = index;
  }
  return rings;
}

const { Up, Right, Down, Left } = EMATGridDir;
/** The way to the next ring, as rows and columns. From a corner it is diagonal. */
const INWARDS: Record<EMATGridDir, [corner: readonly [number, number], other: readonly [number, number]]> = {
  [Up]: [[1, 1], [1, 0]],
  [Right]: [[1, -1], [0, -1]],
  [Down]: [[-1, -1], [-1, 0]],
  [Left]: [[-1, 1], [0, 1]],
}; // prettier-ignore

/** The neighbour in the next ring, which a special grid opens with itself. In the innermost ring there is none. */
export function inwardOf(grids: readonly Grid[], index: number): number | undefined {
  const { row, column, run, isCorner, circle } = grids[index - 1]!;
  const [down, right] = INWARDS[run][isCorner ? 0 : 1];
  const isThere = (grid: Grid) =>
    grid.row === row + down && grid.column === column + right && grid.circle === circle + 1;
  return grids.find(isThere)?.index;
}

/** What one request has opened. */
export interface Opening {
  /** In the order in which the server opened them. */
  opened: readonly number[];
  /** How many of them were paid for. */
  lotteryNum: number;
  specials: readonly number[];
}

/** The grid to which the figure walks: a special one if it has opened others, and else the last one. */
export function targetOf({ opened, lotteryNum, specials }: Opening): number {
  if (opened.length <= lotteryNum) return opened.at(-1)!;
  return specials.find((index) => opened.includes(index)) ?? opened[0]!;
}

/**
 * The order in which the grids show their prizes, which is also that of the prizes in the reply: the target, the others
 * of its ring from there on, and then the other rings.
 */
export function revealOrder(grids: readonly Grid[], opening: Opening): { order: number[]; inRing: number } {
  const target = targetOf(opening);
  const { first, last } = ringsOf(grids)[grids[target - 1]!.circle - 1]!;
  const isInRing = (index: number) => first <= index && index <= last;
  const distance = (index: number) => (index - target + last - first + 1) % (last - first + 1);
  const ring = opening.opened.filter(isInRing).sort((a, b) => distance(a) - distance(b));
  return { order: [...ring, ...opening.opened.filter((index) => !isInRing(index))], inRing: ring.length };
}

/** The grids over which the figure walks to its target: once around the ring, and on. */
export function walkTo(grids: readonly Grid[], from: number, target: number): number[] {
  const { first, last } = ringsOf(grids)[grids[target - 1]!.circle - 1]!;
  const start = Math.min(Math.max(from, first), last);
  const steps = (begin: number, end: number) =>
    Array.from({ length: Math.max(0, end - begin + 1) }, (_, index) => begin + index);
  const lap = [...steps(start + 1, last), ...steps(first, start - 1)];
  return target >= start ? [...lap, ...steps(start, target)] : [...lap, ...steps(start, last), ...steps(first, target)];
}

/** Whether only one grid was closed in the outermost ring that was still open, so that there is nothing to choose. */
export function isLastOfRing(grids: readonly Grid[], openedBefore: number): boolean {
  const ring = ringsOf(grids).find(({ last }) => last > openedBefore);
  return ring?.last === openedBefore + 1;
}

// --- The tables

const base = () => gxls.getter.getMiniFestiBaseConfig();

export const floorRow = (floor: number): FloorRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.MINI_FESTI_MAP, floor);

export const floorRows = (): FloorRow[] => rowsOf(EXlsName.MINI_FESTI_MAP);

export const lastFloor = (): number => base().floor[0][1];

export const resetCost = (): Goods => base().reset[0];

/** The pool of the board's prizes, with the costs of a grid. */
export const boardPool = () => gxls.getter.getByIdAndName(EXlsName.TEMPLATE_LOTTERY, ETemplateActivityId.XJRHD);

/** What one grid of a floor costs. */
export function getOpenGridConsumeItem(floor: number): Goods | undefined {
  const { spend = [] } = boardPool() ?? {};
  const entry = spend.find(([, , bound]) => floor <= bound) ?? spend.at(-1);
  return entry && [entry[0], entry[1]];
}

export const isComplete = (floor: number, opened: readonly number[]): boolean =>
  opened.length >= (floorRow(floor)?.num ?? Infinity);
