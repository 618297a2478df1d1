import { expect, it } from 'vitest';
import { boxProgress, chapterProgress } from './pathBars';

it('stands on a box or a lamp after each chapter, and moves on in between', () => {
  const round = (value: number) => Number(value.toFixed(4));
  expect([0, 1, 3, 4, 12, 15].map(boxProgress).map(round)).toEqual([0, 0.0267, 0.2, 0.2733, 0.8, 1]);
  expect([0, 3, 7, 9, 11, 12, 15].map(chapterProgress).map(round)).toEqual([0, 0.2, 0.6167, 0.73, 0.9548, 1, 1]);
});
