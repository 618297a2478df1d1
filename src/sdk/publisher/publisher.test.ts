/*
 * Runs both publisher adapters against a fake publisher SDK and a fake host, and checks what they
 * send, return and store. A global class takes the place of the page's `KvtGame`; opening it
 * before each test creates the instance that the adapters reach through `kvtGameSdk()`. Tests
 * steer that instance through two shared variables, one for the platform information and one for
 * the word check, and read from a shared list what it was asked. The player details in the
 * expected values come from `playAsBo`.
 */
import { afterEach, beforeAll, beforeEach, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { EMgr, IManager } from '@/core/registry';
import { gui } from '@/ui/frame/gui';
import { gjsf } from '../gjsf';
import { EWordType, SdkMsg } from '../messages/sdkMsg';
import { standInHost } from '../miniGame/standInHost';
import { playAsBo } from '../testing';
import { KVTTrackEvent } from '../tracking/events';
import type { KvtGame, KvtPlatform } from './kvtGame';
import { SdkLarsu } from './sdkLarsu';
import { SdkWebKVT, web_kvt_init } from './sdkWebKVT';

/**
 * The fake reads this variable again on each `getPlatform` call, so a test can change the host's
 * answer halfway by assigning a new object.
 */
let platform: KvtPlatform = {};
let verdict: unknown;
const calls: unknown[][] = [];
/**
 * Functions are dropped from the record, so the expected entries hold plain arguments only.
 * Callbacks passed to these methods are never run.
 */
const called =
  (name: string) =>
  (...args: unknown[]) =>
    void calls.push([name, ...args.filter((arg) => typeof arg !== 'function')]);

/** A fake publisher SDK that records its calls. */
class StandInGame implements KvtGame {
  constructor(options: object) {
    calls.push(['new', options]);
  }
  ready = (cb: () => void) => cb();
  login: KvtGame['login'] = (cb) => cb({ ticket: 't1', login_type: 'phone' });
  logout = called('logout');
  pay = called('pay');
  gameReport = called('gameReport');
  getPlatform: KvtGame['getPlatform'] = (cb) => cb({ data: platform });
  doExtraAction = called('doExtraAction');
  secondFloor: KvtGame['secondFloor'] = (_options, success) => success();
  checkUic: KvtGame['checkUic'] = (_request, cb) => cb(verdict as { code: number });
}

const refreshed = vi.fn();
beforeAll(() => {
  playAsBo();
  standInHost();
  Object.assign(globalThis, { KvtGame: StandInGame });
  Object.assign(new (class extends IManager {})(EMgr.EXTERNAL), { refreshDropDownRewards: refreshed });
});
// Opening the SDK records a `new` entry itself, so the list is cleared afterwards. It is cleared
// in place because the fake keeps pushing to this same array.
beforeEach(() => {
  platform = {};
  web_kvt_init();
  calls.length = 0;
});
afterEach(() => {
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

it('the publisher handles logins and payments, and receives progress reports', () => {
  const sdk = new SdkWebKVT();
  const login = vi.spyOn(gjsf, 'login').mockReturnValue();
  const left = vi.spyOn(gjsf, 'backToLogin').mockReturnValue();
  sdk.login('', 'login');
  expect([login.mock.calls[0]!.slice(0, 4), sdk.loginExtra]).toEqual([
    [false, 0, 'token', 't1'],
    { tokenType: 'phone' },
  ]);
  const error = vi.spyOn(console, 'error').mockReturnValue();
  // The first text parses to an object that reaches `pay`. The second isn't JSON, so an empty
  // order is expected in its place.
  for (const ext of ['{"order":1}', 'no json']) sdk.shop('p', 'Jade', 6, 'o1', '201', '', 'gameChong', ext);
  // The event's level `x` must lose to the player's own level, 12, while `isNew` passes through.
  sdk.onMsg(SdkMsg.TRACK_KVT_EVENT, { type: KVTTrackEvent.ENTER_SERVER, data: { isNew: 1, level: 'x' } });
  sdk.logout('backToLogin');
  expect(calls).toEqual([
    ['pay', { order: 1 }, 'Jade'],
    ['pay', {}, 'Jade'],
    [
      'gameReport',
      'enterGame',
      { game_key: '', open_id: '77', role: '2010001', nickname: 'Bo', area: 'Cloud', group: '201' },
      { isNew: 1, level: '12', vipLevel: '3', score: '3400' },
    ],
    ['logout'],
  ]);
  expect(left).toHaveBeenCalledOnce();
  // The order itself stays out of the log.
  expect(error.mock.calls.flat().join()).not.toContain('no json');
});

it.each([
  ['qidian', EWordType.CHAT, { code: 0, data: { result: 0 } }, false, ''],
  ['x4399', EWordType.CHAT, { code: 0, data: { result: 0 } }, true, 'passed'],
  ['x4399', EWordType.CHAT, { code: 0, data: { result: -1 } }, true, 'FORBIDDEN_WORDS_2'],
  ['x4399', EWordType.ROLE, { code: 0, data: { result: -1 } }, true, 'FORBIDDEN_WORDS_0'],
  ['x4399', EWordType.UNION, { code: 0, data: { result: 3 } }, true, 'FORBIDDEN_WORDS_1'],
  ['x4399', EWordType.UNION, { code: 5, data: { result: 0 } }, true, 'FORBIDDEN_WORDS_0'],
  ['x4399', EWordType.UNION, undefined, true, 'FORBIDDEN_WORDS_0'],
] as const)('on the site %s a text for "%s" with the verdict %j', (site, type, answer, isTaken, outcome) => {
  platform = { platform: site };
  verdict = answer;
  let result = '';
  // The tip and the callback write to the same variable, so its value tells which of them ran. It
  // stays empty when the adapter leaves the check to its caller.
  vi.spyOn(gui, 'tidTip').mockImplementation((key) => void (result = key));
  expect(new SdkWebKVT().onMsg(SdkMsg.FORBIDDEN_WORDS, { type, txt: 'x', cb: () => void (result = 'passed') })).toBe(
    isTaken,
  );
  expect(result).toBe(outcome);
});

it('the Larsu host: old versions for iOS, the desktop, the pull-down entry', () => {
  vi.stubGlobal('navigator', { userAgent: 'iPhone' });
  const { host } = standInHost();
  const sdk = new SdkLarsu();
  const at = (version: string) => (host.getSystemInfoSync = () => ({ version }));
  const tip = vi.spyOn(gui, 'tidTip').mockReturnValue();
  const pay = () => sdk.shop('', 'Jade', 6, '', '', '', 'gameChong', '{}');
  // One step below the required version refuses the payment; the exact version already allows it.
  at('12.18.199');
  expect([pay(), tip.mock.calls]).toEqual([false, [['LARSU_CHONG_ZHI_TIP']]]);
  at('12.18.200');
  expect(pay()).toBe(true);

  // This is exactly the version that counts as new, so requesting the icon must leave the flag
  // unset.
  at('12.20.400');
  sdk.onMsg(SdkMsg.ADD_TO_DESKTOP_ICON);
  expect(gd.local.get('ENTER_FROM_DESKTOP', false)).toBe(false);
  platform = { sceneKey: '1', isFromeGameBox: true, inner_source: 'abc_syxlel_1' };
  sdk.onMsg(SdkMsg.ENTER_FROM_DESKTOP);
  expect(gd.local.get('ENTER_FROM_DESKTOP', false)).toBe(true);
  expect([sdk.onMsg(SdkMsg.VIP_ENTER), sdk.onMsg(SdkMsg.DROP_DOWN_SUBSCRIBE_ENTER)]).toEqual([true, true]);

  const entry = () => [SdkMsg.DROP_DOWN_OPEN, SdkMsg.DROP_DOWN_SUBSCRIBE_STATUS].map((question) => sdk.onMsg(question));
  // A platform without `isShowSecond` counts as no answer yet. Nothing is cached, so the object
  // assigned next still takes effect.
  expect(entry()).toEqual([false, false]);
  platform = { isShowSecond: true, isFitVersion: true };
  expect(entry()).toEqual([true, false]);
  // The fake confirms at once, so the status turns true although the platform object never reports
  // `isSub`.
  sdk.onMsg(SdkMsg.DROP_DOWN_SUBSCRIBE);
  expect(entry()).toEqual([true, true]);
  expect(refreshed).toHaveBeenCalledOnce();

  const open = vi.spyOn(gui, 'openLayer').mockReturnValue();
  for (let times = 0; times < 2; times++) sdk.onMsg(SdkMsg.GUIDE_FINISH);
  expect(open.mock.calls).toEqual([['lyAddDesktopIcon']]);
});
