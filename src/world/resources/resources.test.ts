import { expect, it } from 'vitest';
import {
  alert,
  arrange,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  requestsTo,
  skip,
  takeTips,
  wait,
} from '#play';
import { landmarkId } from '#content/world/story/landmarks';
import { amountOf } from '#realm/server/goods';
import { announcePoint } from '#realm/server/points';
import { ask } from '#realm/server/testing';
import { EStatusCode } from '@/game';
import { shangHuiMgr } from '@/items/shop/shangHuiMgr';
import { EShopId } from '@/items/shop/shopTypes';
import { chongZhiMgr } from '@/recharge/chongZhiMgr';
import { EGlobalTaskType } from '@/social/tasks/taskTypes';
import { withTravelBonus } from '../godTravel/godTravelRules';
import { shenyouMgr } from '../godTravel/shenyouMgr';
import { WanJieProto } from '../worldProto';
import { EShenYouSpendType } from '../worldTypes';
import { cyclesHeld } from './poolRules';

const [JADE, ENERGY] = [202, 204];

it.each([
  [3600, 8 * 3600, 3.99 * 3600, 3],
  [3600, 8 * 3600, 10 * 3600, 8],
  [7, 3600, Infinity, 514],
  [60, 3600, -5, 0],
])('a cycle of %i s that holds %i s has, after %d s, %i cycles', (timeCycle, timeMax, seconds, cycles) => {
  expect(cyclesHeld({ id: 1, type: 2, timeCycle, timeMax }, 1000 * seconds)).toBe(cycles);
});

it('starts a pool when its field unlocks, caps it, and keeps the part of a cycle at a collection', async () => {
  await enter('new');
  const locked = await open('lyWJBuildingRes', { id: landmarkId(1, 'field') });
  expect(locked.textOf('lbpoint')).toBe('To unlock: 1/2');
  await closeAll();
  await arrange((player) => {
    player.data.userInfo.lv = 2;
    player.notify({ userInfo: { lv: 2 } });
    announcePoint(player, 'actorLevel');
  });
  const pools = await open('lyWJResPool');
  takeTips();
  await pools.tap('btn');
  expect([takeTips(), requestsTo(WanJieProto.RECEIVE_REWARD)]).toEqual([
    [expect.stringContaining('Nothing to collect yet')],
    [],
  ]);

  await skip({ hours: 7 });
  expect(hasDot('lyWJMain_lyWJResPool')).toBe(false);
  await skip({ hours: 2, seconds: 30 });
  await wait(1.1);
  expect(pools.textOf('grid num2', 0)).toBe('480/480');
  expect(hasDot('lyWJMain_lyWJResPool')).toBe(true);
  const before = amountOf(me(), ENERGY);
  await pools.tap('btn');
  expect([amountOf(me(), ENERGY), hasDot('lyWJMain_lyWJResPool')]).toEqual([before + 480, false]);
  expect(ask(me(), WanJieProto.RECEIVE_REWARD, {}).rc).toBe(EStatusCode.CONDITION_NOT_MET);
  await skip({ seconds: 30 });
  expect(ask(me(), WanJieProto.RECEIVE_REWARD, {}).rc).toBe(0);
});

it('gives one quick collection free and three at the prices that it shows', async () => {
  await enter('rich');
  // A quick collection also pays two hours of god travel.
  const [travelled] = withTravelBonus(
    shenyouMgr
      .getCurXlx()
      .regularReward!.filter(([id]) => id === ENERGY)
      .map(([id, num]) => [id, 120 * num]),
    chongZhiMgr.perks,
  );
  for (const price of [0, 30, 50, 60]) {
    const [jade, energy] = [amountOf(me(), JADE), amountOf(me(), ENERGY)];
    if (price)
      expect(ask(me(), WanJieProto.SPEEDUP_REWARD, { type: EShenYouSpendType.FREE }).rc).toBe(
        EStatusCode.NO_TIMES_LEFT,
      );
    await (await open('lyWJResPool')).tap('btnQuick');
    expect(alert.text).toContain(price ? String(price) : 'free');
    await alert.confirm();
    expect([amountOf(me(), JADE), amountOf(me(), ENERGY)]).toEqual([jade - price, energy + 120 * 6 + travelled![1]]);
    await closeAll();
  }
  const pools = await open('lyWJResPool');
  takeTips();
  await pools.tap('btnQuick');
  expect(takeTips()).toEqual(['No quick harvests left today']);
  await skip({ days: 1 });
  await wait(1.1);
  expect(pools.textOf('lbCount')).toBe('Free: 1');
});

it('leads from a building to its store, which grows with the main line', async () => {
  await enter('rich');
  await (await open('lyWJBuildingRes', { id: landmarkId(1, 'mine') })).tap('btnStore');
  expect(isOpen('lyFDShop')).toBe(true);
  expect(layer('lyFDShop').text).toContain('Bluestone store');
  await arrange((player) =>
    player.realm.hooks('onWorldTask').forEach((hook) => hook(player, { id: 1405 }, EGlobalTaskType.MAIN)),
  );
  expect([EShopId.DT2, EShopId.DT4].map((id) => shangHuiMgr.getShop(id).level)).toEqual([3, 1]);
});
