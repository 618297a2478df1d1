import { expect, test, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { timeTriggerMgr } from './timeTriggerMgr';

const at = (day: number, hour = 0, minute = 0, second = 0) => {
  gd.sysTs = new Date(2030, 4, day, hour, minute, second).getTime();
};

test('midnight fires once however far the clock jumps, and due callbacks run in time order', () => {
  const midnight = vi.fn();
  eventDispatcher.addListener('tt-24-hour', { events: [], onEvents: () => void midnight() });
  const seconds = (count: number) => {
    for (let i = 0; i < count; i++, gd.sysTs += 1000) timeTriggerMgr.updateScmainSchedule();
  };
  at(10, 23, 59, 58);
  timeTriggerMgr.open(true);
  seconds(3); // the last at midnight sharp
  expect(midnight).not.toHaveBeenCalled();
  seconds(3);
  expect(midnight).toHaveBeenCalledOnce();
  at(14, 12);
  seconds(3);
  expect(midnight).toHaveBeenCalledTimes(2);

  const done: string[] = [];
  const add = (name: string, ts: number, cb: () => void = () => void done.push(name)) =>
    eventDispatcher.dispatchEvent('tt-add-schedule', { name, ts, cb });
  const now = gd.sysTs;
  add('later', now + 5000);
  add('sooner', now + 3000);
  add('moved', now + 1000);
  add('moved', now + 4000);
  add('gone', now + 1000);
  add('past', 3000, () => add('at once', 1));
  eventDispatcher.dispatchEvent('tt-del-schedule', 'gone');
  seconds(1);
  expect(done).toEqual(['at once']);
  seconds(5);
  expect(done).toEqual(['at once', 'sooner', 'moved', 'later']);
  add('of the last player', gd.sysTs + 1000);
  timeTriggerMgr.open(false);
  seconds(3);
  expect(done).toHaveLength(4);

  // A phone that sleeps learns the time from the new login.
  at(15, 8);
  timeTriggerMgr.open(false);
  seconds(3);
  expect(midnight).toHaveBeenCalledTimes(3);
});
