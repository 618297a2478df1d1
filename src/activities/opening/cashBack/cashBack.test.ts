import { expect, it } from 'vitest';
import { enter, layer, me, open, takeTips, wait } from '#play';
import { amountOf } from '#realm/server/goods';
import { takeReward } from '@/recharge/testing';
import { activityMgr } from '../../activityMgr';

const LAMP = 1102;

it('gives the rebate once, to the character that the player confirms', async () => {
  await enter('rich');
  const river = await open('lyCrashBack');
  const lamps = amountOf(me(), LAMP);
  await river.tap('btn_get');
  await layer('lyCreashBackReward').tapText('Cancel');
  expect(activityMgr.hasFanli()).toBe(true);
  await river.tap('btn_get');
  await layer('lyCreashBackReward').tapText('OK');
  await wait(0.3);
  await takeReward();
  expect([amountOf(me(), LAMP) - lamps, activityMgr.hasFanli()]).toEqual([10, false]);
  await river.tap('btn_get');
  expect(takeTips()).toEqual(['You have claimed the rebate']);
});
