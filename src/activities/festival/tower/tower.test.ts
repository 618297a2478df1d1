import { expect, it } from 'vitest';
import { filledLength } from '../filledLength';
import { pathOfLight, shareText } from './prayRules';

it('fills the bar beside the tower up to the last stop, and in proportion to the next', () => {
  const stops = [10, 20, 30].map((para, index) => ({ para, place: 65 + 85 * index }));
  expect([0, 5, 10, 15, 30, 99].map((prayers) => filledLength(prayers, stops))).toEqual([0, 32.5, 65, 107.5, 235, 235]);
});

it('lets the light run over changing floors until it stops on the right one', () => {
  for (let target = 1; target <= 5; target++)
    for (const luck of [0, 0.3, 0.6, 0.99]) {
      const path = pathOfLight(target, () => luck);
      expect([path.at(-1), path.some((floor, index) => floor === path[index - 1])]).toEqual([target, false]);
    }
});

it("cuts a gift's share of its floor to two decimals", () => {
  expect([[1, 3], [2, 3], [1, 8], [5, 5]].map(([weight, total]) => shareText(weight!, total!))).toEqual(
    ['33.33%', '66.66%', '12.5%', '100%'],
  ); // prettier-ignore
});
