import { expect, it, onTestFinished, vi } from 'vitest';
import { newPlayer, openTestRealm } from './testing';

it('names what saved players own although the tables no longer have it', async () => {
  const before = await openTestRealm();
  const [al, bo] = ['Al', 'Bo', 'Cy'].map((name) => newPlayer(before.realm, name));
  before.realm.transact(() => {
    for (const { data } of [al!, bo!]) data.treasures.push({ id: 999, lv: 1, star: 1 });
  });
  await before.stop();

  const log = vi.spyOn(console, 'error').mockReturnValue();
  const { stop } = await openTestRealm([], undefined, before.saves.readAll(), undefined, false);
  onTestFinished(stop);
  onTestFinished(() => void vi.restoreAllMocks());
  await vi.waitFor(() => expect(log).toHaveBeenCalledOnce(), 10_000);
  expect(log.mock.lastCall![0]).toContain('\n  lingBao 999: no such row (players: 2, such as Al)\n');
});
