import { expect, it } from 'vitest';
import { addDays } from '@/core/time/days';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { turnTally } from './turnCounts';

it('counts the weeks of a turn from its own first day, each for seven days', () => {
  const startTs = new Date(2027, 2, 17).getTime();
  const turn = { id: 1, round: 5, startTs, previewTs: 0, endTs: addDays(startTs, 28), isActive: true };
  const weekOn = (day: number) => turnTally('trial', turn, EPointCycleType.WEEKLY, addDays(startTs, day - 1));
  expect([weekOn(7), weekOn(14)]).toEqual([weekOn(1), weekOn(8)]);
  expect(weekOn(8)).not.toEqual(weekOn(7));
});
