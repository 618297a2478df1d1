import { expect, test } from 'vitest';
import { gxls } from '@/config/gxls';
import { EStatusCode } from '@/core/constants/statusCode';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { count, isReached, pointsOf, pointValue } from '../server/points';
import { refuse } from '../server/system';
import { newPlayer, openTestRealm } from '../server/testing';

test('the rich account’s points match what it owns, and leave today’s counters at zero', async () => {
  const { realm, stop } = await openTestRealm();
  const rich = newPlayer(realm, 'rich', true);
  const valueOf = (key: EPointKey, cycle = EPointCycleType.FOREVER) =>
    pointValue(rich, gxls.getter.getPointType(key, cycle));
  const { CARD_LEVEL, MAX_STAR, SHEN_QI, HUN_QI, CARD_UPGRADE } = EPointKey;
  expect([valueOf(CARD_LEVEL), valueOf(MAX_STAR), valueOf(SHEN_QI), valueOf(HUN_QI) > 0]).toEqual([100, 13, 8, true]);
  expect(valueOf(CARD_UPGRADE, EPointCycleType.DAILY)).toBe(0);
  await stop();
});

test('the player’s record, and what is counted for them', async () => {
  let now = new Date(2030, 0, 31, 23).getTime();
  const test = await openTestRealm([], () => now);
  const { realm } = test;
  const player = realm.transact(() => realm.characters.create('bo', 201, { name: 'Bo', gender: 1, rich: false }));
  const ask = (route: string, request = {}) => realm.transact(() => realm.find('routes', route)!(player, request));

  // The first rename is free and the second has a price.
  expect([ask('main.userHandler.rename', { name: 'Li' }), player.data.userInfo.name]).toEqual([undefined, 'Li']);
  expect([ask('main.userHandler.rename', { name: 'Wu' }), player.data.userInfo.name]).toEqual([
    refuse(EStatusCode.NOT_ENOUGH_ITEM),
    'Li',
  ]);
  expect(ask('main.userHandler.rename', { name: 'much too long' })).toEqual(refuse(EStatusCode.NAME_NOT_ALLOWED));
  newPlayer(realm, 'Yu');
  expect(ask('main.userHandler.rename', { name: ' Yu ' })).toEqual(refuse(EStatusCode.NAME_TAKEN));

  expect(ask('main.userHandler.userLvBreak')).toEqual(refuse(EStatusCode.NOT_ENOUGH_ITEM));
  realm.transact(() => (player.data.userInfo.xiuWei = 1e6));
  // One request goes as far as the cultivation reaches, but not past the tribulation.
  ask('main.userHandler.userLvBreak');
  expect(player.data.userInfo.lv).toBe(10);

  const id = (cycle: EPointCycleType) => gxls.getter.getPointType(EPointKey.ANY_CARD, cycle);
  const [forever, daily, monthly] = [EPointCycleType.FOREVER, EPointCycleType.DAILY, EPointCycleType.MONTHLY].map(
    id,
  ) as [number, number, number];
  realm.transact(() => count(player, EPointKey.ANY_CARD, 10));
  expect([isReached(player, daily, 10), isReached(player, daily, 11)]).toEqual([true, false]);
  now += 2 * 3_600_000;
  realm.transact(() => realm.visits.loginData(player));
  expect([isReached(player, forever, 10), isReached(player, daily, 1), isReached(player, monthly, 1)]).toEqual([
    true,
    false,
    false,
  ]);
  expect(pointsOf(player).forever?.keyValue).toMatchObject({ [forever]: 10 });
  await test.stop();
});
