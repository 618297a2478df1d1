import '#content/testing';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { GDKeys } from '@/core/constants/storageKeys';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { openTestRealm } from '#realm/server/testing';
import { type SdkMessages, SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { DaMgr } from '@/sdk/tracking/daMgr';
import { externalMgr } from './externalMgr';

/** The platform's answers by message. Any other message is answered with a no. */
let answers: Partial<Record<keyof SdkMessages, boolean>> = {};

beforeEach(() => {
  answers = {};
  gd.statics(GDKeys.ISWHITE, true);
  gd.user.host = 'bo';
  vi.spyOn(sdk, 'msgTest').mockReturnValue(true);
  vi.spyOn(sdk, 'onMsg').mockImplementation(((message: keyof SdkMessages) => answers[message]) as typeof sdk.onMsg);
});
afterEach(() => vi.restoreAllMocks());

const at = (month: number, day: number, hour = 0, minute = 0) => new Date(2030, month - 1, day, hour, minute).getTime();

it('the pull-down entry: first the subscription, then seven gifts within fifteen days, one a day', () => {
  const type = () => externalMgr.getDropDownRewardType();
  const received = (count: number, receivedTs: number) =>
    externalMgr.notify({ platformReward: { dropDown: { count, receivedTs } } });
  externalMgr.setData({ platformReward: {} });
  gd.sysTs = at(3, 10, 15);
  expect(type()).toBe('');
  answers[SdkMsg.DROP_DOWN_OPEN] = true;
  expect([type(), externalMgr.CanGetDropDownRewards()]).toEqual(['subscribe', false]);
  answers[SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS] = true;
  expect(externalMgr.CanGetDropDownRewards()).toBe(true);

  externalMgr.notify({ platformReward: { dropDown: { isSubscribe: true } } });
  expect([type(), gd.user.get('DROP_DOWN_OVER_TS', 0)]).toEqual(['daily', at(3, 25)]);
  received(1, at(3, 10, 14));
  expect(type()).toBe('');
  gd.sysTs = at(3, 11);
  expect(type()).toBe('daily');
  received(7, at(3, 10));
  expect(type()).toBe('');
  received(2, at(3, 10));
  gd.sysTs = at(3, 25, 0, 1);
  expect(type()).toBe('');
});

it('the reward for the game box comes again at midnight', () => {
  answers[SdkMsg.VIP_ENTER] = true;
  externalMgr.setData({ platformReward: { startUpTs: at(3, 10, 23, 59) } });
  gd.sysTs = at(3, 10, 23, 59);
  expect(externalMgr.CanGetVipEnterRewards()).toBe(false);
  gd.sysTs = at(3, 11);
  expect(externalMgr.CanGetVipEnterRewards()).toBe(true);
});

it('pushes go into the known records; missed cultivation is offered until its screen was closed', () => {
  const add = vi.spyOn(sequenceLayerMgr, 'add').mockReturnValue();
  externalMgr.setData({});
  expect(externalMgr.getWorldAvg().lv).toBe(0);
  externalMgr.notify({ worldAvg: { lv: 55 }, resFindBack: { isFindBack: false, shenYou: { free: 1, xiuWei: 900 } } });
  externalMgr.notify({ resFindBack: { shenYou: { free: 2 } } });
  expect([externalMgr.getWorldAvg().lv, externalMgr.resFindBack.shenYou, add.mock.calls.length]).toEqual([
    55,
    { free: 2, xiuWei: 900 },
    2,
  ]);
  externalMgr.notify({ resFindBack: { isFindBack: true } });
  expect(add).toHaveBeenCalledTimes(2);
});

it('the server gives each reward once, and takes what the missed cultivation costs', async () => {
  const test = await openTestRealm();
  const player = test.realm.transact(() =>
    test.realm.characters.create('rich', 101, { name: 'Bo', gender: 1, rich: true }),
  );
  const ask = (name: string) =>
    test.realm.transact(() => test.realm.find('routes', `main.externalHandler.${name}`)!(player, {}));
  const { xianYu, xiuWei } = player.data.userInfo;
  const names = [
    'getFindBackReward',
    'getAddToDesktopReward',
    'getStartUpReward',
    'getSubscribeReward',
    'getDropDownReward',
  ];
  for (const name of names) expect([name, 'reward' in ask(name)!, 'code' in ask(name)!]).toEqual([name, true, true]);
  const { userInfo } = player.data;
  expect([userInfo.xiuWei - xiuWei, userInfo.xianYu - xianYu]).toEqual([100_000, 100 + 50 + 50 - 20]);
  await test.stop();
});

it('looking at the main page of an event is counted', () => {
  DaMgr.checkDa('lyBag');
  DaMgr.checkDa('constructor');
  expect(sdk.onMsg).not.toHaveBeenCalled();
  DaMgr.checkDa('lyCZMain');
  const data = { activity_type: '', activity_id: '', ui_id: 3032, activity_name: '充值' };
  expect(sdk.onMsg).toHaveBeenCalledWith(SdkMsg.TRACK_EVENT, { event: 'enter_homepage', IN_GAME: true, data });
});
