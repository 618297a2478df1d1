import { afterEach, expect, test, vi } from 'vitest';
import { gd } from '../data/gd';
import { addDays, addHours, daysLeft } from './days';
import { moreUnitsTs, nextUnitTs, regenerated } from './regeneration';
import { byServerDays, daily, inRotation, NEVER, spansOfRound, weekly } from './rounds';

/** January 2030; the 7th is a Monday. */
const jan = (day: number, hour = 0) => new Date(2030, 0, day, hour).getTime();
const OPENING = jan(9);

const schedules = {
  war: weekly({ signUp: [5, 10], fight: [7, 20], rest: [9] }),
  feast: daily({ open: [12], closed: [14] }),
  race: byServerDays({ run: [2], over: [8, 22] }),
  season: inRotation({ days: 14, firstDay: 3 }, { play: [1, 5], pause: [14] }),
};

afterEach(() => vi.unstubAllEnvs());

test.each([
  ['war', jan(9), 0, 'before', 0, jan(11, 10)],
  ['war', jan(11, 10), 1, 'signUp', jan(11, 10), jan(13, 20)],
  ['war', jan(14, 3), 1, 'fight', jan(13, 20), jan(15)],
  ['war', jan(18, 10) - 1, 1, 'rest', jan(15), jan(18, 10)],
  ['war', jan(18, 10), 2, 'signUp', jan(18, 10), jan(20, 20)],
  ['feast', jan(11, 3), 2, 'closed', jan(10, 14), jan(11, 12)],
  ['race', jan(10), 1, 'run', jan(10), jan(16, 22)],
  ['race', jan(400), 1, 'over', jan(16, 22), NEVER],
  ['season', jan(25, 4), 1, 'pause', jan(24), jan(25, 5)],
  ['season', jan(40), 3, 'play', jan(39, 5), jan(52)],
] as const)('%s at %d is in round %d, %s', (name, now, round, phase, startTs, endTs) => {
  expect(schedules[name](now, OPENING)).toEqual({ round, phase, startTs, endTs });
});

test('spans follow each other without a gap and keep their hour when summer time begins and ends', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  let span = schedules.feast(jan(9, 12), jan(9));
  for (let step = 1; step < 730; step++) {
    const next = schedules.feast(span.endTs, jan(9));
    expect([next.startTs, next.round, new Date(next.startTs).getHours()]).toEqual([
      span.endTs,
      Math.floor(step / 2) + 1,
      step % 2 ? 14 : 12,
    ]);
    span = next;
  }
});

test('midnights follow a day that has none because summer time began', () => {
  vi.stubEnv('TZ', 'America/Santiago');
  const midnight = (day: number) => new Date(2027, 8, day).getTime();
  expect(new Date(midnight(5)).getHours()).toBe(1);
  expect([-1, 1].map((days) => addDays(midnight(5), days))).toEqual([midnight(4), midnight(6)]);
});

test('what lasts thirty days has so many left, also if one of them has 25 hours', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  gd.sysTs = new Date(2027, 9, 20, 10).getTime();
  const endTs = addDays(gd.sysTs, 30);
  expect([endTs, endTs + 1, gd.sysTs + 1, gd.sysTs].map(daysLeft)).toEqual([30, 31, 1, 0]);
});

test('hours of the clock can be halves, and 24 of them are a day of 25 hours', () => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  const noon = (day: number, minute = 0) => new Date(2027, 9, day, 12, minute).getTime();
  expect([0.5, 24].map((hours) => addHours(noon(30), hours))).toEqual([noon(30, 30), noon(31)]);
});

test('a round lists its phases from any moment in it', () => {
  const phases = (name: keyof typeof schedules, now: number) =>
    spansOfRound<string>(schedules[name], now, OPENING).map(({ phase }) => phase);
  expect(phases('war', jan(21))).toEqual(['signUp', 'fight', 'rest']);
  expect(phases('race', jan(400))).toEqual(['run', 'over']);
  expect(phases('race', jan(9))).toEqual(['before']);
});

test.each([
  ['keeps the time towards the next unit', 1, 125, { count: 3, lastTs: 120 }],
  ['saves up no time when full', 1, 999, { count: 5, lastTs: 999 }],
  ['keeps a count above the limit', 8, 125, { count: 8, lastTs: 125 }],
  ['loses nothing to a clock that is behind', 1, 50, { count: 1, lastTs: 100 }],
])('regeneration %s', (_, count, now, expected) => {
  expect(regenerated({ count, lastTs: 100 }, { everyMs: 10, limit: 5 }, now)).toEqual(expected);
});

test('what the client waits for has grown by then, and not before', () => {
  const growth = { everyMs: 10, limit: 5 };
  const stock = { count: 1, lastTs: 100 };
  const at = moreUnitsTs(3, nextUnitTs(stock, growth), growth);
  expect([at - 1, at].map((now) => regenerated(stock, growth, now).count)).toEqual([3, 4]);
  expect(nextUnitTs({ count: 5, lastTs: 100 }, growth)).toBe(0);
});
