import { expect, it } from 'vitest';
import { addDays } from '@/core/time/days';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { addTo } from '../server/limits';
import { newPlayer, openTestRealm } from '../server/testing';
import { turnOf } from './activities';
import { turnTally } from './turnTallies';

it('counts the weeks of a turn from its own first day, each for seven days', () => {
  const startTs = new Date(2027, 2, 17).getTime();
  const turn = { id: 1, round: 5, startTs, previewTs: 0, endTs: addDays(startTs, 28), isActive: true };
  const weekOn = (day: number) => turnTally('trial', turn, EPointCycleType.WEEKLY, addDays(startTs, day - 1));
  expect([weekOn(7), weekOn(14)]).toEqual([weekOn(1), weekOn(8)]);
  expect(weekOn(8)).not.toEqual(weekOn(7));
});

it('forgets what was counted before the last turn when the next one begins', async () => {
  const { realm, stop } = await openTestRealm();
  const player = newPlayer(realm, 'rich', true);
  const turn = turnOf(player, 'sxsl')!;
  const { DAILY, WEEKLY, MONTHLY } = EPointCycleType;
  const tallies = [turn.round - 1, turn.round].flatMap((round) =>
    [DAILY, WEEKLY, MONTHLY].map((cycle) => turnTally('sxsl.tea', { ...turn, id: round, round }, cycle, realm.now())),
  );
  const lasting = { key: 'sxsl.tea', per: 'ever' } as const;
  realm.transact(() => [...tallies, lasting].forEach((tally) => addTo(player, tally, 1)));
  const left = () => Object.keys(player.view.tallies!).filter((key) => key.startsWith('sxsl.tea'));
  expect(left()).toHaveLength(7);
  while (turnOf(player, 'sxsl')!.round === turn.round) realm.moveClock(addDays(realm.now(), 1));
  realm.tick();
  expect(left()).toEqual([...tallies.slice(3), lasting].map(({ key }) => key));
  await stop();
});
