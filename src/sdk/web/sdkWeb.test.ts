import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { delivery, openOrder } from '#realm/sdk/cashier.system';
import { openTestRealm } from '#realm/server/testing';
import { gjsf } from '../gjsf';
import { SdkMsg } from '../messages/sdkMsg';
import { LoadState } from '../tracking/loadState';
import { SdkWeb } from './sdkWeb';

const sdk = new SdkWeb();

beforeEach(() => gd.local.remove('ACCOUNT'));
afterEach(() => vi.restoreAllMocks());

it('a browser keeps its device id and its account', () => {
  const { device } = sdk;
  expect(device).toMatch(/^_./);
  expect(sdk.device).toBe(device);
  const login = vi.spyOn(gjsf, 'login').mockReturnValue();
  sdk.login('', 'login');
  gd.local.set('ACCOUNT', 'bo');
  sdk.login('', 'login');
  const [first, second] = login.mock.calls;
  expect(first![3]).toBe(first![5]);
  expect(second).toEqual([false, '', 'account', 'bo', 'token', 'bo']);
});

it('tracking logs to the console, each load state once, and without payment data', () => {
  const log = vi.spyOn(console, 'log').mockReturnValue();
  for (const state of [LoadState.OPEN, LoadState.OPEN, 0]) sdk.onMsg(SdkMsg.LOAD_STATE, state);
  sdk.onMsg(SdkMsg.TRACK_EVENT, {
    event: 'game_client_recharge',
    IN_GAME: false,
    data: { recharge_step: 2, order_id: 'secret' },
  });
  expect(log.mock.calls).toEqual([
    ['track open_app', { load_step: 1 }],
    ['track game_client_recharge', { recharge_step: 2 }],
  ]);
});

it('an order of the local game server is paid at its test cashier and delivered once; no other order can be paid', async () => {
  const test = await openTestRealm();
  const wasTest = env.WEB_DESKTOP_TEST;
  env.WEB_DESKTOP_TEST = true;
  gd.local.set('host', test.url);
  expect(config.HOST).toBe(test.url);
  try {
    const delivered: unknown[] = [];
    delivery.isPayable = () => true;
    delivery.deliver = (_player, { goods }) => void delivered.push(goods);
    const player = test.realm.transact(() =>
      test.realm.characters.create('bo', 201, { name: 'Bo', gender: 1, rich: false }),
    );
    const { orderId, ext } = test.realm.transact(() => openOrder(player, 'jade'));
    let asked: AlertInfo | undefined;
    vi.spyOn(gui, 'alert').mockImplementation((alert) => void (asked = alert));

    const shop = (order: string, extra?: string) =>
      new Promise<boolean>((done) => {
        vi.spyOn(gjsf, 'gameChong').mockImplementation(done);
        sdk.shop('1', 'Jade', 6, order, '201', '', 'gameChong', extra);
        asked?.ok?.cb?.();
      });
    void shop(orderId);
    expect(asked).toBeUndefined();
    expect(await shop(orderId, ext)).toBe(false);
    expect(await shop(orderId, ext)).toBe(false);
    expect(await shop('guessed', ext)).toBe(true);
    expect(delivered).toEqual(['jade']);
  } finally {
    env.WEB_DESKTOP_TEST = wasTest;
    gd.local.remove('host');
    await test.stop();
  }
});
