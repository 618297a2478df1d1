import { afterEach, expect, it, onTestFinished, vi } from 'vitest';
import {
  alert,
  closeAll,
  enter,
  hasDot,
  isOpen,
  layer,
  me,
  open,
  realm,
  startBattle,
  takeTips,
  until,
  wait,
} from '#play';
import { post } from '../../../play/guest';
import { EFightType } from '@/battle/sim/kinds/fightTypes';
import { gaudio, gd, gui } from '@/game';
import { GDKeys } from '@/core/constants/storageKeys';
import { config } from '@/core/start/config';
import { http, type HttpCallback } from '@/net/http';
import { gjsf } from '@/sdk/gjsf';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { settings } from '@/sdk/settings';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { wanJieMgr } from '@/world/wanJieMgr';

afterEach(() => void vi.restoreAllMocks());

it('sets a volume by steps and by its slider', async () => {
  await enter('new');
  gaudio.musicVolume = gaudio.effectVolume = 1;
  const music = (await open('lySettingSys')).part('musicVolume');
  for (const button of ['btnAdd', 'btnSub', 'btnSub']) await music.tap(button);
  expect([music.textOf('num'), gaudio.musicVolume, gaudio.effectVolume]).toEqual(['90', 0.9, 1]);
  await music.tap('way');
  expect([music.textOf('num'), gaudio.musicVolume]).toEqual(['50', 0.5]);
  await music.part('btnSub').hold(2);
  expect(gaudio.musicVolume).toBe(0);
});

it.each([
  [undefined, []],
  [true, ['bindAccount', 'liveActivity']],
  [false, ['upAccount']],
])('offers what a platform that answers %s supports', async (answer, shown) => {
  await enter('new');
  vi.spyOn(sdk, 'onMsg').mockImplementation((...[message]) =>
    message === SdkMsg.BIND_ACCOUNT_VISIBLE || message === SdkMsg.HAS_LIVE_ACTIVITY ? answer : undefined,
  );
  const dialog = await open('lySettingSys');
  expect(['bindAccount', 'upAccount', 'liveActivity'].filter((name) => dialog.has(name))).toEqual(shown);
  if (!answer) return;
  await dialog.tap('tapBtn');
  expect(gd.local.get('OTHER_SETTING', {})).toEqual({ liveActivity: false });
});

it('leads to the official page of an edition that has one', async () => {
  await enter('new');
  expect((await open('lySettingSys')).has('official')).toBe(false);
  gui.closeLayer('lySettingSys');
  settings.officialPage = 'https://example.org/velmora';
  onTestFinished(() => void (settings.officialPage = ''));
  await (await open('lySettingSys')).tap('official');
  await until(() => isOpen('lyOfficial'));
  const send = vi.spyOn(sdk, 'onMsg');
  await layer('lyOfficial').tap('btnGoto');
  expect(send).toHaveBeenCalledWith(SdkMsg.OPEN_URL, { url: 'https://example.org/velmora' });
});

it('deletes the account that the token belongs to, and no other', async () => {
  await enter('rich');
  const leave = vi.spyOn(gjsf, 'backToLogin').mockImplementation(() => {});
  const character = me();
  const { account } = character.view;
  const { token } = await post<{ token: string }>(`${config.HOST}/api/user/login`, { token: account });
  const dialog = await open('lySettingSys');
  const deleteWith = async (sent: unknown) => {
    gd.statics(GDKeys.GAME_TOKEN, sent);
    await dialog.tap('deleteAccount');
    await alert.confirm();
    const tips = takeTips();
    await until(() => tips.push(...takeTips()) > 0);
    return tips;
  };
  expect(await deleteWith('')).toEqual(['Please log in first']);
  expect(await deleteWith('forged')).toEqual(['There is no such account']);
  expect([realm().charactersOf(account).length, leave.mock.calls.length]).toEqual([1, 0]);
  expect(await deleteWith(token)).toEqual(['The account has been deleted']);
  expect([realm().charactersOf(account).length, leave.mock.calls.length]).toEqual([0, 1]);
  expect(character.view.name).toBe(`#${character.uid}`);
});

it('logs out, also in the middle of a run, and leaves nothing to the next player at this device', async () => {
  await enter('rich');
  await startBattle(EFightType.XIN_MO);
  expect([isOpen('lyBuffSelect'), hasDot('lyXLMain_lyDTMainFD_count')]).toEqual([true, true]);
  gjsf.backToLogin();
  await wait();
  expect(isOpen('lyXinMoChallenge')).toBe(false);
  await enter('new');
  expect(redPointMgr.getIsShow('lyXLMain')).toBe(false);
});

it.each([false, true])('gets the player unstuck when the map is open: %s', async (isMapOpen) => {
  await enter('rich');
  if (isMapOpen) await open('lyWJMain');
  const start = { ...wanJieMgr.curPos!, worldId: wanJieMgr.worldId };
  wanJieMgr.setPos({ ...start, x: start.x + 1 });
  await wait();
  expect(me().view.worldPlace).not.toEqual(start);
  await (await open('lySettingSys')).tap('escape');
  expect([me().view.worldPlace, isOpen('lySettingSys')]).toEqual([start, false]);
});

it('redeems a gift code once', async () => {
  await enter('new');
  const redeem = async (code: string) => {
    const dialog = await open('lySettingDuiHuan');
    await dialog.type(code);
    await dialog.tap('btnOK');
  };
  await redeem('NONSENSE');
  expect(takeTips()).toEqual(['There is no such gift code']);
  await redeem('VELMORA ');
  expect(layer('lyShowReward').texts).toContain('200');
  await closeAll();
  await redeem('VELMORA');
  expect(takeTips()).toEqual(['You have received this reward']);
});

it('posts feedback once however often it is tapped, and keeps the text after a failure', async () => {
  await enter('new');
  const dialog = await open('lySettingFanKui');
  await dialog.type('More foxes');
  const send = vi.spyOn(http, 'lzsend').mockImplementationOnce(() => {});
  await dialog.tap('btnCommit');
  await dialog.tap('btnCommit');
  expect(send).toHaveBeenCalledTimes(1);
  (send.mock.calls[0]![2] as HttpCallback)('sendHttp timeout', null);
  await wait();
  expect(takeTips()).toEqual([expect.stringContaining('unstable')]);

  await dialog.tap('btnCommit');
  await until(() => !isOpen('lySettingFanKui'));
  expect(realm().view('feedback').messages).toMatchObject([{ uid: me().uid, content: 'More foxes' }]);
});
