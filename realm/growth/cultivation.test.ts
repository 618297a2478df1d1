import { expect, it } from 'vitest';
import { arrange, enter, join, realm, skip } from '#play';
import { HOUR_MS } from '@/core/time/days';
import { creditCultivation } from './cultivation.system';

it('reports a whole absence, also when cultivation was credited meanwhile', async () => {
  await enter('new');
  const bo = await join('Bo');
  await bo.leave();
  await skip({ hours: 3 });
  await arrange(() => creditCultivation(bo.player));
  await skip({ hours: 1 });
  await arrange(() => realm().visits.loginData(bo.player));
  expect(bo.player.view.cultivation.offlineTs / HOUR_MS).toBeCloseTo(4, 1);
});
