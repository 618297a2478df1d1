import { expect, it, vi } from 'vitest';
import { splitnum } from './amounts';
import { addBaseAttr, multiBaseAttr } from './attributes';
import { getRandomItems, getRandomItemsByWeight, getRandomNum, getRandomWeight } from './random';

it('attributes are summed in the same steps as on the server', () => {
  const sum = { attack: 100, hp: 101 };
  addBaseAttr(sum, { attack: 10.2, speed: 3, hp: 0 });
  expect(sum).toEqual({ attack: 111, hp: 101, speed: 3 });
  multiBaseAttr(sum, { hpPer: 5000, attack: 0, defPer: 100 });
  expect(sum.hp).toBe(152);
  const rounding = { attack: 100 };
  // 100 × 1.1 is a little more than 110, and rounds up.
  multiBaseAttr(rounding, { attackPer: 1000 });
  expect(rounding.attack).toBe(111);
});

it('an injected random number decides the result, even if it is 0', () => {
  expect([getRandomNum(0, 9, 0.95), getRandomNum(3, 1, 0), getRandomNum(3, 1, 0.99)]).toEqual([9, 1, 3]);
  const draws = [0.3, 0.26, 0.9];
  expect(getRandomItems(['a', 'b', 'c', 'd'], 2, () => draws.shift()!)).toEqual(['b', 'd']);
});

it('weighted picks follow the weights and respect the limits', () => {
  const random = vi.spyOn(Math, 'random').mockReturnValueOnce(0.24).mockReturnValueOnce(0.25);
  const light = { id: 1, weight: 1, maxNum: 1 };
  const heavy = { id: 2, weight: 3, maxNum: 1 };
  expect(getRandomWeight([light, heavy], 2)).toEqual([light, heavy]);
  random.mockRestore();
  expect(new Set(getRandomItemsByWeight([light, heavy], 5))).toEqual(new Set([light, heavy]));
  expect([light.maxNum, heavy.maxNum]).toEqual([0, 0]);
});

it.each([
  [10, 3, [4, 4, 2]],
  [10, 4, [3, 3, 3, 1]],
  [0, 3, [0, 0, 0]],
  [7, 1, [7]],
  [5, 4, [2, 2, 1, 0]],
])('%d in %d parts', (total, parts, list) => {
  expect(splitnum(total, parts)).toEqual(list);
});
