import { expect, it } from 'vitest';
import { gridsOf, inwardOf, isLastOfRing, revealOrder, targetOf, walkTo } from './latticeRules';

it('numbers a floor clockwise from the outer ring inwards', () => {
  const rows: number[][] = [[], [], [], []];
  for (const { index, row, column } of gridsOf(16)) rows[row]![column] = index;
  expect(rows).toEqual([[1, 2, 3, 4], [12, 13, 14, 5], [11, 16, 15, 6], [10, 9, 8, 7]]); // prettier-ignore
  expect(gridsOf(9).at(-1)).toMatchObject({ index: 9, row: 1, column: 1, circle: 2 });
});

it.each([
  [36, 1, 21],
  [36, 2, 21],
  [36, 6, 24],
  [36, 20, 21],
  [36, 11, 27],
  [36, 32, 33],
  [16, 13, undefined],
  [9, 4, 9],
])('on a floor of %i grids, special grid %i opens %s with itself', (num, index, inward) => {
  expect(inwardOf(gridsOf(num), index)).toBe(inward);
});

it('walks one lap and on to the target, unless the ring has only one closed grid', () => {
  const grids = gridsOf(16);
  const lap = [4, 5, 6, 7, 8, 9, 10, 11, 12, 1, 2];
  expect(walkTo(grids, 3, 2)).toEqual([...lap, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12, 1, 2]);
  expect(walkTo(grids, 3, 5)).toEqual([...lap, 3, 4, 5]);
  expect([10, 11, 12, 15].map((opened) => isLastOfRing(grids, opened))).toEqual([false, true, false, true]);
});

it('reveals from the target around its ring, then the other rings', () => {
  const paid = { opened: [7, 3, 11], lotteryNum: 3, specials: [3] };
  expect([targetOf(paid), revealOrder(gridsOf(16), paid)]).toEqual([11, { order: [11, 3, 7], inRing: 3 }]);
  const withGift = { opened: [7, 3, 14], lotteryNum: 2, specials: [3] };
  expect(revealOrder(gridsOf(16), withGift)).toEqual({ order: [3, 7, 14], inRing: 2 });
});
