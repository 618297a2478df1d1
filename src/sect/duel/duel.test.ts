import { expect, it } from 'vitest';
import { sectIdOf, sectsAround } from '#realm/sect/sectRecords';
import { enter, me, realm, until } from '#play';
import { guildFightMgr } from './guildFightMgr';
import { activityNormal } from '@/activities/normal/activityNormal';

it('probe', async () => {
  await enter('rich');
  await until(() => guildFightMgr.sids.length > 0);
  const group = realm().view('duels-101');
  expect([group, sectsAround(realm(), 101), sectIdOf(me())]).toBe(1);

});
