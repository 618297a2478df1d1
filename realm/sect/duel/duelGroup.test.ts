import { expect, it, onTestFinished, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { ERankingType } from '@/core/constants/rankings';
import { HOUR_MS } from '@/core/time/days';
import { newPlayer, openTestRealm } from '../../server/testing';
import { setScore } from '../../social/rankings';
import { sectIdOf } from '../sectRecords';
import { duels } from './duelGroup';

it('lets stand-ins attack any sect but those of two players each other', async () => {
  const { realm, stop } = await openTestRealm();
  onTestFinished(stop);
  onTestFinished(() => void vi.restoreAllMocks());
  const [al, bo] = ['Al', 'Bo'].map((name) => newPlayer(realm, name, true));
  // Everybody goes for the sect in front, if it isn't far too strong.
  const terms = gxls.getter.getGuildBattleParam();
  vi.spyOn(gxls.getter, 'getGuildBattleParam').mockReturnValue({ ...terms, battleMatchRange: 1e9 });
  duels.read(bo!);
  setScore(bo!, ERankingType.GUILD_BATTLE, 1e6);
  const fights = new Set<string>();
  for (let hour = 0; hour < 12; hour++) {
    realm.moveClock(realm.now() + HOUR_MS);
    for (const { from, to } of duels.read(al!).attacks) fights.add(`${from} ${to}`);
  }
  const [own, other] = [sectIdOf(al!), sectIdOf(bo!)];
  expect(fights.size).toBeGreaterThan(5);
  expect(fights).not.toContain(`${own} ${other}`);
  expect(fights).not.toContain(`${other} ${own}`);
});
