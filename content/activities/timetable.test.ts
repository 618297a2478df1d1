import { expect, it } from 'vitest';
import { range } from '../numbers';
import '../testing';
import { turnAt, turnRowOf } from '@/activities/tables/activityTurns';
import { addDays } from '@/core/time/days';
import { timetable } from './timetable';

const OPENING = +new Date(2027, 2, 3, 9);

const runningOn = (day: number) =>
  timetable.filter(({ id }) => turnAt(turnRowOf(id)!, addDays(OPENING, day - 1) + 1, OPENING).isActive);

it('runs three to eight activities at a time, and never two of a kind', () => {
  for (const day of range(1, 84)) {
    const running = runningOn(day);
    const kinds = running.map(({ kind }) => kind);
    expect(new Set(kinds).size, `day ${day}: ${running.map(({ id }) => id).join()}`).toBe(kinds.length);
    if (day > 28) expect([5, 6, 7], `day ${day}: ${kinds.join()}`).toContain(kinds.length);
  }
});

const daysOf = (activity: string) => range(1, 100).filter((day) => runningOn(day).some(({ id }) => id === activity));

it.each(timetable)('runs $id for $days days, and again after $every', ({ id, every, firstDay, from = 1, days }) => {
  const first = firstDay + from - 1;
  expect(daysOf(id).slice(0, days + 1)).toEqual([...range(first, days), first + every]);
});

it('gives a new server the race for 18 days, and never again', () => {
  expect(daysOf('kfcb')).toEqual(range(1, 18));
});
