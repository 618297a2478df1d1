/*
 * Tests how changes merge into the trial record, when the evil god is open, and what further runs
 * cost. The merge cases run in pairs, a partial push against a full refresh of the same kind of
 * data. Times are built in local time, as the weekday rules need.
 */
import { expect, it, vi } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { mergeRecord } from './mergeRecord';
import './trialAccessor';
import type { DyzsEvent, FuBenData } from './trialTypes';
import { nextXsrqBoundary } from './xsrqHours';

/**
 * The two events differ only in `_id`, so a merge that matched them by `id` or `pos` would lose
 * one.
 */
const [a, b] = ['a', 'b'].map((_id): DyzsEvent => ({ _id, id: 1, pos: [8, 0] }));

it.each<[string, FuBenData, FuBenData, boolean, FuBenData]>([
  ['a push appends claims', { buZhouShan: { receivedIds: [1] } }, { buZhouShan: { receivedIds: [5] } }, false, { buZhouShan: { receivedIds: [1, 5] } }],
  ['a refresh replaces claims', { buZhouShan: { receivedIds: [1] } }, { buZhouShan: { receivedIds: [5] } }, true, { buZhouShan: { receivedIds: [5] } }],
  ['a push merges events by id', { dyzs: { events: [a] } }, { dyzs: { events: [a, b] } }, false, { dyzs: { events: [a, b], shopItems: [] } }],
  ['a refresh replaces events', { dyzs: { events: [a], killNum: 2 } }, { dyzs: { events: [b] } }, true, { dyzs: { events: [b], killNum: 2 } }],
  ['a push merges in depth', { xsrq: { use: 1 } }, { xsrq: { buy: 1 } }, false, { xsrq: { use: 1, buy: 1 } }],
  ['a refresh replaces other keys', { xsrq: { use: 1 } }, { xsrq: { buy: 1 } }, true, { xsrq: { buy: 1 } }],
])('%s', (_name, kept, change, isFull, expected) => {
  // `mergeRecord` changes `kept` in place and returns nothing, so the kept record itself is
  // compared.
  mergeRecord(kept, change, isFull);
  expect(kept).toEqual(expected);
}); // prettier-ignore

/** March 2027; the 1st is a Monday. */
const march = (day: number, hour: number) => new Date(2027, 2, day, hour).getTime();

it('the evil god opens on its weekdays, and the timer waits for the next boundary', () => {
  vi.spyOn(gxls.getter, 'getShangGuPara').mockReturnValue({ xsrqDay: [1, 7], xsrqOpenTime: [[12], [14]] });
  const times = [march(1, 11), march(1, 12), march(1, 14), march(2, 13), march(7, 13)];
  // Day 7 is Sunday, the 7th. The opening hour is included and the closing hour is not: 12:00 is
  // open, 14:00 is shut.
  expect(times.map((time) => gxls.getter.isXsrqOpen(time))).toEqual([false, true, false, false, true]);
  // After Monday's close the next boundary is Tuesday noon, although the god stays away on
  // Tuesdays.
  expect(times.slice(0, 3).map(nextXsrqBoundary)).toEqual([march(1, 12), march(1, 14), march(2, 12)]);
});

it('prices each bought run higher, up to the limit', () => {
  expect(gxls.getter.getHuanJingBuy(1, { vip: 4 }, 9)).toEqual({
    buyRemainNum: 3,
    buyUseNum: 3,
    spend: [30, 40, 50].map((num) => [202, num]),
  });
});
