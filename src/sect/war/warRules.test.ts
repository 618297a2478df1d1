import { expect, it } from 'vitest';
import '#content/testing';
import { gd } from '@/core/data/gd';
import { attackHoursAt, destroyNumOf, ZMWarGetNextDestroyTime, ZMWarTranEffectData } from './warRules';

const at = (day: number, hour: number, minute = 0) => new Date(2027, 2, day, hour, minute).getTime();

it.each([
  // The buildings fall at 22:00, but not in the night after the first day.
  [2, at(1, 21, 59), at(1, 22)],
  [2, at(1, 22), at(2, 22)],
  [1, at(1, 9), at(2, 22)],
  [1, at(1, 22), at(3, 22)],
  // The war ends on a Saturday, and the next one begins on the day after.
  [7, at(6, 21), at(6, 22)],
  [7, at(6, 22), 0],
  [1, at(7, 10), at(8, 22)],
])('finds the night that ends round %s', (round, now, night) => {
  gd.sysTs = now;
  expect(ZMWarGetNextDestroyTime(round)).toBe(night);
});

it('halves the buildings from the second round on', () => {
  expect([1, 2, 3, 4, 7].map((round) => destroyNumOf(round, 64))).toEqual([32, 32, 16, 8, 1]);
});

it('names the hours of attacks, also late in the evening', () => {
  expect(attackHoursAt(at(1, 12))).toEqual({ startTs: at(1, 10), endTs: at(1, 22) });
  expect(attackHoursAt(at(1, 22))).toEqual({ startTs: at(2, 10), endTs: at(2, 22) });
});

it.each([
  ['1700', { endTs: 1700, type: 0 }],
  ['{"endTs":1700,"type":2}', { endTs: 1700, type: 2 }],
  ['{broken', { endTs: 0, type: 0 }],
])('reads the effect %s', (para, times) => {
  expect(ZMWarTranEffectData({ id: 2056, para })).toEqual({ id: 2056, ...times });
});
