/*
 * Checks which adapter three publish types get in an app or a browser, and what the adapters then
 * send to the app. `standInShell` supplies the shell that the code looks up on `globalThis`, along
 * with its recorded calls and its files. The tests drive an adapter through its methods and
 * `onMsg`, then compare those records. The shell, the spies and `config` are shared, so each
 * change must be undone before the next test.
 */
import { afterEach, beforeAll, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { config } from '@/core/start/config';
import { EPublishType } from '@/core/start/publishType';
import { gui } from '@/ui/frame/gui';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { createAdapter } from '../editions';
import { gjsf } from '../gjsf';
import { ELoginType } from '../messages/channels';
import { SdkMsg } from '../messages/sdkMsg';
import { playAsBo, standInShell } from '../testing';
import { SdkWeb } from '../web/sdkWeb';
import { SdkAndroid } from './sdkAndroid';
import { SdkAndroidTW } from './sdkAndroidTW';
import { SdkIOS } from './sdkIOS';
import { SdkIOSTW } from './sdkIOSTW';
import { SdkNativeTest } from './sdkNativeTest';

// The user id 2010001, the name Bo and the level 12 expected below belong to this player.
beforeAll(playAsBo);
afterEach(() => {
  // `appShell()` reads the global at each call, so a shell left behind would make the browser
  // rows, whose system is null, run as if in an app.
  Reflect.deleteProperty(globalThis, 'appShell');
  vi.restoreAllMocks();
});

const { OFFICIAL, OVER_SEA_TW, TEST } = EPublishType;

it.each([
  [TEST, 'android', SdkNativeTest],
  [TEST, null, SdkNativeTest],
  [OFFICIAL, 'android', SdkAndroid],
  [OFFICIAL, 'ios', SdkIOS],
  [OFFICIAL, null, SdkWeb],
  [OVER_SEA_TW, 'android', SdkAndroidTW],
  [OVER_SEA_TW, 'ios', SdkIOSTW],
  [OVER_SEA_TW, null, SdkWeb],
] as const)('publish type %i in an app for %s', (publish, system, adapter) => {
  if (system) standInShell(system);
  expect(createAdapter(publish).constructor).toBe(adapter);
});

it('the domestic Android app gets typed calls, and empty or failed answers fall back to defaults', () => {
  const { calls } = standInShell('android', { getDeviceID: 'd1', getSDKType: '' });
  const sdk = createAdapter(OFFICIAL);
  // The empty SDK type is falsy, so `askApp` returns its fallback, 'default'.
  expect([sdk.device, sdk.sdkType, sdk.loginType]).toEqual(['d1', 'default', ELoginType.SDK]);
  const age = vi.spyOn(gjsf, 'ageInfo').mockReturnValue();
  sdk.login('7', 'login');
  sdk.shop('p6', 'Jade', 6, 'o1', '201', 'Cloud', 'gameChong');
  sdk.onMsg(SdkMsg.SUBMIT_ROLE_INFO, 'enterServer');
  // Of 1, 1, 0 and 2 only 1 and 2 reach the app; the repeat and the 0 are dropped, as the two
  // `customEvent` calls below show.
  for (const state of [1, 1, 0, 2]) sdk.onMsg(SdkMsg.LOAD_STATE, state);
  sdk.onMsg(SdkMsg.AGE_INFO);
  const text = 'Ljava/lang/String;';
  expect(calls).toEqual([
    ['gameLogin', `(${text}${text})V`, '0', 'login'],
    ['pay', `(${text.repeat(10)})V`, 'p6', '6', 'Jade', 'o1', '201', 'Cloud', 'gameChong', '2010001', 'Bo', '12'],
    [
      'submitRoleInfo',
      `(${text.repeat(10)})V`,
      'enterServer',
      '2010001',
      'Bo',
      '12',
      '1000',
      '201',
      'Cloud',
      '3400',
      '3',
      '0',
    ],
    ['customEvent', `(${text.repeat(3)}I)V`, 'open_app', 'load_step', '', 1],
    ['customEvent', `(${text.repeat(3)}I)V`, 'open_app', 'load_step', '', 2],
  ]);
  // 'default' is not among the channels that know the age, so the game is told 18 directly and the
  // app gets no `ageInfo` call.
  expect(age).toHaveBeenCalledWith(false, 18);
  Object.assign(globalThis, { appShell: { system: 'android', call: () => { throw new Error('broken'); } } }); // prettier-ignore
  vi.spyOn(console, 'warn').mockReturnValue();
  // `nativeVersion` was not read earlier in this test, so no cached number hides the failing call.
  expect([sdk.nativeVersion(), sdk.onMsg(SdkMsg.WIFI_STATE)]).toEqual([0, false]);
});

it('the overseas iOS app gets selectors; a purchase blocks the screen, and time away is counted once', () => {
  const { calls } = standInShell('ios', { checkGuest: true });
  const sdk = createAdapter(OVER_SEA_TW);
  const alert = vi.spyOn(gui, 'alert').mockReturnValue();
  config.loginUrl = 'https://login.test/api/user/login';
  sdk.shop('p6', 'Jade', 6, 'o1', '201', 'Cloud', 'gameChong');
  expect(alert).toHaveBeenCalledWith(expect.objectContaining({ enableClose: false }), expect.anything(), 'SHOP');
  expect(sdk.onMsg(SdkMsg.BIND_ACCOUNT_VISIBLE)).toBe(false);
  expect(sdk.onMsg(SdkMsg.DELETE_ACCOUNT)).toBe(true);
  sdk.onMsg(SdkMsg.QUERY_GOODS, []);
  sdk.onMsg(SdkMsg.QUERY_GOODS, ['a', 'b']);
  // With the setting off no call is made. Once it is removed the default applies, so the list
  // below holds `liveActivity` once.
  gd.local.set('OTHER_SETTING', { liveActivity: false });
  sdk.onMsg(SdkMsg.LIVE_ACTIVITY);
  gd.local.remove('OTHER_SETTING');
  sdk.onMsg(SdkMsg.LIVE_ACTIVITY);

  // The first APP_SHOW has no hidden time and doesn't read the clock, so the hide gets 1000 and
  // the next show 1250, which makes 250 ms. That show clears the time, so the last one reports
  // nothing.
  vi.spyOn(Date, 'now').mockReturnValueOnce(1000).mockReturnValueOnce(1250);
  gd.sysTs = new Date(2030, 0, 5, 3, 4, 5).getTime();
  sdk.onMsg(SdkMsg.APP_SHOW);
  sdk.onMsg(SdkMsg.APP_HIDE);
  sdk.onMsg(SdkMsg.APP_SHOW);
  sdk.onMsg(SdkMsg.APP_SHOW);
  expect(calls.map(([method]) => method)).toEqual([
    'pay:andmoney:andgoodsName:andorderId:anduserid:androleId:andname:andsid:andsname:andnotifyUrl:andjscb:',
    'deleteAccount:',
    'queryGoods:andJsCb:',
    'liveActivity',
    'trackOstrelEvent:jsonDict:common:',
  ]);
  // The price stays the number 6 on iOS, while Android gets the text '6'.
  expect(calls[0]!.slice(1)).toEqual([
    'p6',
    6,
    'Jade',
    'o1',
    '2010001',
    '2010001',
    'Bo',
    '201',
    'Cloud',
    'https://login.test/api/notify/tsz',
    'gameChong',
  ]);
  expect(calls[2]!.slice(1)).toEqual(['a;b', 'queryGoods']);
  expect(calls[4]!.slice(1)).toEqual([
    'focus_in',
    JSON.stringify({ stepnumid: '3050', focus_in: 250, msec: String(gd.sysTs), dtime: '2030-01-05 03:04:05' }),
    true,
  ]);
  // `restoreAllMocks` undoes spies but not plain assignments, so the address is reset by hand.
  config.loginUrl = '';
});

it('downloaded files take precedence over bundled ones, and a repair removes them all', () => {
  const { calls, files } = standInShell('android');
  files.set('game.cfg', 'of the app');
  files.set('/data/mini-package/a', 'x');
  const sdk = createAdapter(TEST);
  expect(sdk.readFromFile('game.cfg', false)).toBe('of the app');
  // The write lands in the download folder, so the next read finds 'newer' there while the bundled
  // 'game.cfg' keeps its text.
  expect(sdk.writeToFile('game.cfg', 'newer', false, true)).toBe(true);
  sdk.writeToFile('/data/remote-assets/b/c', new Uint8Array([1]), true, true);
  expect([...files.keys()]).toContain('/data/remote-assets/b/c');
  expect([sdk.readFromFile('game.cfg', false), sdk.readFromFile('none', true), sdk.renameFile('none', 'b')]).toEqual([
    'newer',
    false,
    false,
  ]);

  let alert: AlertInfo | undefined;
  vi.spyOn(gui, 'alert').mockImplementation((info) => void (alert = info));
  sdk.cleanOldAssets();
  expect([...files.keys()]).toEqual(['game.cfg']);
  expect(calls).toEqual([]);
  alert!.ok!.cb!();
  expect(calls).toEqual([['end']]);
});
