/*
 * Runs the mini-game adapters against a host made for the test, so logins, payments, ads and the
 * clipboard need no real app. A test gets its host from `standInHost`, replaces the methods it
 * cares about and then calls the adapter, while spies on `gjsf`, `gui` and `http` catch what comes
 * out. The tests share the `tracked` list and the storage behind `gd.local`. Timers are fake, so a
 * pause in the code passes when a test advances the clock.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { env } from '@/core/start/env';
import { gui } from '@/ui/frame/gui';
import { http, type HttpCallback } from '@/net/http';
import { gjsf } from '../gjsf';
import { SdkMsg } from '../messages/sdkMsg';
import { playAsBo } from '../testing';
import type { Analytics } from '../tracking/analytics';
import { AdEvent } from '../tracking/events';
import { compareVersions } from '../versions';
import { standInHost } from './standInHost';
import { PayHelper } from './payHelper';
import { type AlipayHost, SDKAlipay } from './sdkAlipay';
import { openMiniGame } from './sdkMiniGame';
import { SdkWx, wx_init } from './sdkWx';

const tracked: unknown[] = [];
/**
 * Collects the tracked events in `tracked`. The two ids come back as login arguments in the host
 * login test.
 */
const analytics: Analytics = {
  start() {},
  track: (event, properties) => void tracked.push([event, properties]),
  login() {},
  distinctId: () => 'player',
  deviceId: () => 'device',
};

beforeAll(() => {
  playAsBo();
  Object.assign(globalThis, { analytics });
});
beforeEach(() => {
  // Emptied in place, because `analytics` keeps pushing to this same array.
  tracked.length = 0;
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

// Parts are compared as numbers, so 1.10.0 is above 1.9.9, which a comparison of text would
// reverse. A missing part counts as zero, and an empty version is below a real one.
it.each([
  ['1.1', '1.1.0', 0],
  ['1.10.0', '1.9.9', 1],
  ['', '1.1.0', -1],
])('version %j against %j: %i', (one, other, result) => expect(compareVersions(one, other)).toBe(result));

it('the first launch that names a source wins, and the login reports it', () => {
  const { host, shown } = standInHost({ query: { pmv_scene: '1', clue_token: 'c' } });
  // A value from an earlier launch is already stored, so the launch's `pmv_scene` of "1" must not
  // replace it.
  gd.local.set('INIT_SCENE_ID', '0042');
  // A request that throws must not stop `wx_init`; the resulting console error is muted below.
  host.request = () => {
    throw new Error('no network');
  };
  vi.spyOn(console, 'error').mockReturnValue();
  wx_init();
  // The return to the game fills in the `uid` that the launch lacked, but its `clue_token` comes
  // too late to replace "c". Sources that nobody named are left out of the login fields.
  shown({ query: { uid: '77', clue_token: 'late' } });
  expect(new SdkWx().loginExtra).toEqual({ inviteUid: '77', wxSceneId: '0042', clueToken: 'c' });
});

it("keeps the game's controls clear of the host's menu button", () => {
  const { host } = standInHost();
  host.menuButtonHeight = () => 40;
  const setProperty = vi.fn();
  vi.stubGlobal('window', { innerWidth: 360 });
  vi.stubGlobal('document', { documentElement: { style: { setProperty } } });
  openMiniGame();
  // The button takes 40 of the window's 360 pixels. At a design width of 720 that makes 40 * 720 /
  // 360 = 80 design units, while the style property keeps the unscaled window pixels.
  expect([env.MENU_BUTTON, env.MENU_BUTTON_OFFSET, setProperty.mock.calls]).toEqual([
    true,
    80,
    [['--menu-button', '40px']],
  ]);
  // `env` is a shared object that restoring mocks doesn't reset, so the values are put back by
  // hand.
  Object.assign(env, { MENU_BUTTON: false, MENU_BUTTON_OFFSET: 0 });
});

it('a host login carries its code and the analytics ids', () => {
  const { host } = standInHost();
  const login = vi.spyOn(gjsf, 'login').mockReturnValue();
  // Succeeds synchronously, so the result can be checked right after `login` without waiting.
  host.login = ({ success }) => success?.({ code: 'c1' });
  new SdkWx().login('', 'login');
  expect(login).toHaveBeenCalledWith(false, '', 'token', 'c1', 'taDistinctId', 'player', 'taDeviceId', 'device');
});

it('a payment is reported until the server confirms it, across a failure, a refusal and a restart', () => {
  const answers: [string, unknown][] = [];
  const sent: string[] = [];
  // Answers within the call itself, so the immediate retries of an order are finished before
  // `shop` returns. Once `answers` is used up, the server confirms whatever it is sent.
  vi.spyOn(http, 'lzsend').mockImplementation((_url, goods, heard) => {
    sent.push((goods as { orderId: string }).orderId);
    const [error, reply] = answers.shift() ?? ['', { ok: true }];
    (heard as HttpCallback)(error, reply);
  });
  // Reads the stored list rather than the helper's memory, since the stored list is what survives
  // a restart.
  const stored = () => gd.local.get<{ orderId: string }[]>('GOODS_ITEM_LIST', []).map(({ orderId }) => orderId);
  const { host } = standInHost();
  vi.stubGlobal('navigator', { userAgent: 'Android' });
  // A stored value that isn't a list must be replaced by an empty queue instead of breaking the
  // start.
  gd.local.set('GOODS_ITEM_LIST', { damaged: true });
  const sdk = new SdkWx();
  sdk.init();
  expect(stored()).toEqual([]);

  let quantity = 0;
  host.requestMidasPayment = ({ buyQuantity, success }) => {
    quantity = buyQuantity;
    success?.({});
  };
  // Order "a" uses up its three attempts on lost connections. Order "b" gets a reply that refuses
  // it, which isn't retried. Both stay stored, and the timers that follow send nothing because
  // both orders were already asked.
  answers.push(['lost', null], ['lost', null], ['lost', null], ['', { ok: false }]);
  sdk.shop('', 'Jade', 6, 'a');
  sdk.shop('', 'Jade', 6, 'b');
  vi.runAllTimers();
  expect([quantity, sent, stored()]).toEqual([60, ['a', 'a', 'a', 'b'], ['a', 'b']]);

  // A new helper stands for a restart: it loads both orders from storage, sends "a" after the
  // pause and, once that is confirmed, sends "b".
  new PayHelper().init({ url: '' });
  vi.runAllTimers();
  expect([sent.slice(4), stored()]).toEqual([['a', 'b'], []]);
});

it('an ad is shown once per reason, and rewards only a player who watches it to the end', async () => {
  const { host } = standInHost();
  const watched = vi.spyOn(gjsf, 'watchAd').mockReturnValue();
  const tips = vi.spyOn(gui, 'showTips').mockReturnValue();
  let close: (result: { isEnded?: boolean }) => void = () => {};
  const show = vi.fn(() => Promise.resolve());
  const ad = {
    onClose: (heard: typeof close) => void (close = heard),
    onError() {},
    show,
    // Loading fails as well, so the second attempt in `RewardedVideo.show` ends before it calls
    // `show` again.
    load: () => Promise.reject(new Error()),
  };
  host.createRewardedVideoAd = () => ad;
  const sdk = new SdkWx();
  for (const isEnded of [false, true]) {
    sdk.showAd(AdEvent.GUILD_FIGHT_GIFT);
    // Ignored, because an ad for the same reason is still running.
    sdk.showAd(AdEvent.GUILD_FIGHT_GIFT);
    // Lets the promise of `show` settle, so that the start is tracked before the ad closes.
    await Promise.resolve();
    close({ isEnded });
  }
  expect([show.mock.calls.length, watched.mock.calls]).toEqual([2, [[AdEvent.GUILD_FIGHT_GIFT, true]]]);
  expect(tracked.map((event) => (event as string[])[0])).toEqual([
    'click_button',
    'ad_start',
    'ad_end',
    'click_button',
    'ad_start',
    'ad_end',
  ]);

  show.mockReturnValue(Promise.reject({ errMsg: 'none left' })); // oxlint-disable-line prefer-promise-reject-errors
  sdk.showAd(AdEvent.GUILD_FIGHT_GIFT);
  // Runs the whole chain of rejected promises, which takes more than one turn.
  await vi.advanceTimersByTimeAsync(0);
  expect(tips).toHaveBeenCalledOnce();
  sdk.showAd(AdEvent.GUILD_FIGHT_GIFT);
  // Two shows from the loop, one that failed and one more, which proves that a failure frees the
  // reason for another try.
  expect(show).toHaveBeenCalledTimes(4);
});

it.each([
  ['10.3.91', '', 1],
  ['10.3.90.1', '', 1],
  ['10.3.90', 'ALIPAY_1', 0],
  [undefined, 'ALIPAY_1', 0],
])('the Alipay host %s takes payments: %j', (version, tip, payments) => {
  const requestGamePayment = vi.fn();
  const host: Partial<AlipayHost> = {
    setKeepScreenOn() {},
    getSystemInfoSync: () => ({ version }),
    requestGamePayment,
  };
  vi.stubGlobal('alipayHost', host);
  const told = vi.spyOn(gui, 'tidTip').mockReturnValue();
  new SDKAlipay().shop('', '', 6, 'a');
  expect(requestGamePayment).toHaveBeenCalledTimes(payments);
  expect(told.mock.calls.flat().join('')).toBe(tip);
});

it('text is copied if the host has a clipboard', () => {
  const { host } = standInHost();
  const copied = vi.fn();
  host.setClipboardData = copied;
  const tips = vi.spyOn(gui, 'showTips').mockReturnValue();
  // The first version is just below the limit and gives a tip; the second meets it exactly and
  // copies.
  for (const SDKVersion of ['1.0.9', '1.1.0']) {
    host.getSystemInfoSync = () => ({ SDKVersion });
    new SdkWx().onMsg(SdkMsg.CLIP_BOARD, 'x');
  }
  expect([tips.mock.calls.length, copied.mock.calls]).toEqual([1, [[{ data: 'x' }]]]);
});
