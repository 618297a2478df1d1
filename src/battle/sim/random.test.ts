/*
 * Pins the exact output of the battle generator and the stability of the sort, since a change in
 * either would alter the course of battles that are replayed from a seed.
 */
import { bubbling } from '@/core/data/bubbling';
import { describe, expect, it } from 'vitest';
import { seed } from './random';

describe('seed', () => {
  it('produces the same sequence on every machine', () => {
    const draws = (s: number) => {
      const draw = seed(s);
      return [draw(), draw()];
    };
    expect(draws(1)).toEqual([0.23228873685002327, 0.6334968209266663]);
    // Seed 0 keeps the word `w` at 0, so draws are multiples of 1/65536, the first being
    // 15223/65536.
    expect(draws(0)).toEqual([0.2322845458984375, 0.5580596923828125]);
    // Seeds are cut to signed 32 bits: 2 ** 31 + 5 wraps to -(2 ** 31 - 5), and 2 ** 32 + 1.7
    // becomes 1.
    expect(draws(2 ** 31 + 5)).toEqual(draws(-(2 ** 31 - 5)));
    expect(draws(2 ** 32 + 1.7)).toEqual(draws(1));
  });
});

describe('bubbling', () => {
  it('keeps the order of equal elements, and of those without the field', () => {
    const units = [
      { hp: 0.5, name: 'a' },
      { hp: 0.8, name: 'b' },
      { hp: 0.5, name: 'c' },
    ];
    expect(bubbling([...units], { hp: -1 }).map(({ name }) => name)).toEqual(['b', 'a', 'c']);
    expect(bubbling([{ at: 2 }, {}, { at: 1 }] as { at?: number }[], { at: 1 })).toEqual([{ at: 2 }, {}, { at: 1 }]);
  });
});
