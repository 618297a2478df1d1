import { afterEach, expect, it, vi } from 'vitest';
import { getStartEndWithWeekDay, getTimeInterval, getTimestampByConfig, validTs, type WeeklyRange } from './timeSpans';

/** May 2024 begins on a Wednesday. */
const may = (day: number, hour = 0, minute = 0) => new Date(2024, 4, day, hour, minute).getTime();
const weekend: WeeklyRange = [
  [5, 20],
  [1, 10],
];
const midweek: WeeklyRange = [
  [2, 8],
  [4, 22],
];

afterEach(() => vi.useRealTimers());

it.each([
  ['a Tuesday: this Friday to next Monday', weekend, may(7, 12), may(10, 20), may(13, 10)],
  ['Monday before its end: since last Friday', weekend, may(13, 9), may(10, 20), may(13, 10)],
  ['Monday after its end: the next one', weekend, may(13, 11), may(17, 20), may(20, 10)],
  ['within the week, before it', midweek, may(6, 9), may(7, 8), may(9, 22)],
  ['within the week, after it', midweek, may(10, 9), may(14, 8), may(16, 22)],
] as const)('the weekly range on %s', (_, range, now, startTs, endTs) => {
  expect(getStartEndWithWeekDay(range, 1, now)).toEqual({ startTs, endTs });
});

it('the daily range holds its start but not its end, on another weekday too', () => {
  const range = [[9], [21, 30]] as const;
  expect(
    [may(1, 9), may(1, 21, 29), may(1, 21, 30), may(1, 8, 59)].map((now) => validTs(range, undefined, now)),
  ).toEqual([true, true, false, false]);
  // Sunday belongs to the week that began on the Monday before it.
  expect(getTimeInterval(range, may(12, 12), 1)).toEqual({ startTs: may(6, 9), endTs: may(6, 21, 30) });
});

it.each([
  ['0 0 5', may(3)],
  ['0 30 12 0 0 0', may(-2, 12, 30)],
  ['0 0 8 15 0 0', may(15, 8)],
  ['0 0 0 0 2 *', new Date(2024, 1, 29).getTime()],
])('the time that "%s" names', (text, time) => {
  vi.useFakeTimers({ now: text.endsWith('*') ? may(31, 17) : may(1, 17) });
  expect(getTimestampByConfig(text)).toBe(time);
});
