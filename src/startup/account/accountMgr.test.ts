import { io } from 'socket.io-client';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '#content/testing';
import { openTestRealm, type TestRealm } from '#realm/server/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EGender } from '@/core/constants/gameCodes';
import { EStatusCode } from '@/core/constants/statusCode';
import { gd } from '@/core/data/gd';
import { StorageData } from '@/core/data/storageData';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr } from '@/core/registry';
import { config } from '@/core/start/config';
import { gui } from '@/ui/frame/gui';
import { game } from '@/engine/game';
import '@/managers';
import { gnet } from '@/net/gnet';
import type { LoginData } from '@/net/loginData';
import { leaving } from '@/net/netAlert';
import { gjsf } from '@/sdk/gjsf';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { AccountEvent, AccountProto } from './accountEvents';
import { accountMgr } from './accountMgr';

let test: TestRealm;
let frames: ReturnType<typeof setInterval>;
const heard: [string, unknown][] = [];
eventDispatcher.addListener('any', {
  events: [],
  onAnyEvents: (name: string, data: unknown) => void heard.push([name, data]),
});

beforeEach(async () => {
  test = await openTestRealm();
  config.loginUrl = `${test.url}/api/user/login`;
  heard.length = 0;
  vi.spyOn(console, 'log').mockReturnValue();
  // Replies are dispatched one per frame.
  frames = setInterval(() => game.step(), 2);
});
afterEach(async () => {
  clearInterval(frames);
  gnet.close();
  vi.restoreAllMocks();
  await test.stop();
});

/** Real milliseconds that a step may take on a busy machine. */
const PATIENCE = 20_000;

/** Waits for the next event of this name and returns its data. */
const next = <T = unknown>(name: string): Promise<T> =>
  vi.waitFor(() => {
    const at = heard.findIndex(([event]) => event === name);
    if (at < 0) throw new Error(`no ${name}; heard ${heard.map(([event]) => event).join(' ')}`);
    return heard.splice(0, at + 1).at(-1)![1] as T;
  }, PATIENCE);
const logIn = (account: string) => gjsf.login(false, '', 'token', account);

it('takes a new player through character creation, and logs in again after a lost connection', async () => {
  const isNew: boolean[] = [];
  const user = gmgr.get(EMgr.USER);
  vi.spyOn(user, 'setUserData').mockImplementation((_info, first) => void isNew.push(first));
  // This device has played on a server whose data was deleted since then.
  const [sameId, other] = [new StorageData('2010001'), new StorageData('1010001')];
  for (const store of [sameId, other]) store.set('seen', true);

  logIn('bo');
  expect(await next(AccountEvent.HTTP_LOGIN)).toBe(false);
  expect(accountMgr.servers.history).toEqual([]);
  expect(accountMgr.servId).toBe(201);
  expect(gd.local.get('ACCOUNT', '')).toBe('bo');
  accountMgr.connect();
  await next(AccountEvent.CREATEUSER_BORN);

  accountMgr.register('一二三四五六七', EGender.MALE, [0, 0, 0]);
  await next(AccountEvent.REGISTER_ERR);
  await new Promise((later) => setTimeout(later, 20));
  accountMgr.register('Bo', EGender.FEMALE, [0, 0, 0]);
  await next(AccountEvent.LOGIN);
  expect([...test.realm.players.values()].map(({ data }) => [data.name, data.gender, data.sid])).toEqual([
    ['Bo', EGender.FEMALE, 201],
  ]);
  expect([gd.user.get('seen', false), other.get('seen', false)]).toEqual([false, true]);

  await test.stop();
  await test.restart();
  await next(AccountEvent.LOGIN);
  // The managers keep their state, since it is the same player.
  expect(isNew).toEqual([true, false]);

  // Another copy of the game has given the same id to its own first character.
  gd.user.set('seen', true);
  test.realm.transact(() => void test.realm.players.get('2010001')!.data.userInfo.createTs--);
  await test.stop();
  await test.restart();
  await next(AccountEvent.LOGIN);
  expect(gd.user.get('seen', false)).toBe(false);
});

it('resends the registration if the connection was lost with the request', async () => {
  logIn('li');
  await next(AccountEvent.HTTP_LOGIN);
  accountMgr.connect();
  await next(AccountEvent.CREATEUSER_BORN);
  accountMgr.register('Li', EGender.MALE, [0, 0, 0]);
  await test.stop();
  await test.restart();
  await next(AccountEvent.LOGIN);
  expect([...test.realm.players.values()].map(({ data }) => data.name)).toEqual(['Li']);
});

it('logs in again after the session has expired, and keeps the selected server', async () => {
  logIn('rich');
  await next(AccountEvent.HTTP_LOGIN);
  accountMgr.servId = 102;
  // Accepting the agreement once more logs in anew.
  logIn('rich');
  await next(AccountEvent.HTTP_LOGIN);
  expect(accountMgr.servId).toBe(102);
  test.realm.transact(() => test.realm.characters.create('rich', 201, { name: 'Second', gender: 1, rich: false }));
  accountMgr.servId = 201;
  accountMgr.connect();
  await next(AccountEvent.LOGIN);

  const ask = vi.spyOn(gui, 'alert').mockReturnValue();
  test.realm.transact(() => void (test.realm.shared.tokens = {}));
  await test.stop();
  await test.restart();
  await vi.waitFor(() => expect(ask).toHaveBeenCalled(), PATIENCE);
  gjsf.relogin(false, '', 'token', 'rich');
  await next(AccountEvent.LOGIN);
  expect(accountMgr.servId).toBe(201);

  // Another player can't go on with this one's game.
  const leave = vi.spyOn(leaving, 'backToLogin').mockReturnValue();
  gjsf.relogin(false, '', 'token', 'li');
  await vi.waitFor(() => expect(leave).toHaveBeenCalled(), PATIENCE);
  expect(gnet.ready()).toBe(false);
});

it('returns to the login screen if the character is gone when the connection comes back', async () => {
  logIn('rich');
  await next(AccountEvent.HTTP_LOGIN);
  accountMgr.connect();
  await next(AccountEvent.LOGIN);
  const leave = vi.spyOn(leaving, 'backToLogin').mockReturnValue();
  await test.stop();
  test.saves.delete([`player-${[...test.realm.players.keys()][0]!}`]);
  await test.restart();
  await vi.waitFor(() => expect(leave).toHaveBeenCalled(), PATIENCE);
});

it('tells the player when the account logs in elsewhere', async () => {
  const ask = vi.spyOn(gui, 'alert').mockReturnValue();
  logIn('rich');
  await next(AccountEvent.HTTP_LOGIN);
  accountMgr.connect();
  await next(AccountEvent.LOGIN);
  const other = io(test.url);
  other.emit(
    'message',
    { route: AccountProto.LOGIN, body: { token: accountMgr.token, sid: accountMgr.servId } },
    () => {},
  );
  const { txt } = gxls.getter.getByIdAndName(EXlsName.RC, EStatusCode.LOGGED_IN_ELSEWHERE)!;
  await vi.waitFor(() => expect(ask.mock.lastCall?.[0].content).toBe(txt), PATIENCE);
  other.close();
});

it('asks a page whose tables are older than those of the server to load the game anew', async () => {
  const ask = vi.spyOn(gui, 'alert').mockReturnValue();
  const restart = vi.spyOn(leaving, 'restart').mockReturnValue();
  vi.spyOn(gxls, 'digest', 'get').mockReturnValue('older');
  logIn('rich');
  await next(AccountEvent.HTTP_LOGIN);
  accountMgr.connect();
  const { txt } = gxls.getter.getByIdAndName(EXlsName.RC, EStatusCode.VERSION_UPDATE)!;
  await vi.waitFor(() => expect(ask.mock.lastCall?.[0].content).toBe(txt), PATIENCE);
  ask.mock.lastCall![0].ok!.cb!();
  expect(restart).toHaveBeenCalledOnce();
});

it('stops underage players and invalid replies with a message, before connecting to a server', async () => {
  const [alert, tip] = [vi.spyOn(gui, 'alert').mockReturnValue(), vi.spyOn(gui, 'tidTip').mockReturnValue()];
  gjsf.login(true, '');
  expect([await next(AccountEvent.HTTP_LOGIN), tip.mock.lastCall]).toEqual([true, ['LOGIN_SDK_FAILED']]);

  const ages = vi.spyOn(sdk, 'onMsg').mockImplementation(((message: SdkMsg) => {
    if (message === SdkMsg.AGE_INFO) gjsf.ageInfo(false, 15);
  }) as typeof sdk.onMsg);
  logIn('kid');
  expect(alert).toHaveBeenCalledOnce();
  expect(heard.some(([name]) => name === AccountEvent.HTTP_LOGIN)).toBe(false);
  ages.mockRestore();

  logIn('');
  expect(await next(AccountEvent.HTTP_LOGIN)).toBe(true);
  config.loginUrl = 'http://localhost:1/';
  logIn('bo');
  expect([await next(AccountEvent.HTTP_LOGIN), tip.mock.lastCall]).toEqual([true, ['NET_UNSTABLE']]);
});

it('every manager gets its part of the login data, basic ones first, even if another one throws', () => {
  const calls: string[] = [];
  const watch = (name: string) => () => void calls.push(name);
  vi.spyOn(gmgr.get(EMgr.FORMATION), 'setFormationData').mockImplementation(watch('formation'));
  vi.spyOn(gmgr.get(EMgr.CARD), 'setCardsData').mockImplementation(watch('card'));
  vi.spyOn(gmgr.get(EMgr.CE), 'setCeData').mockImplementation(watch('power'));
  vi.spyOn(gmgr.get(EMgr.USER), 'setUserData').mockImplementation(() => {
    calls.push('user');
    throw new Error('broken');
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const data = { ts: 77, userInfo: { uid: 'u7', loginTs: 0 }, card: {}, additional: {} };
  accountMgr.dataset(data as unknown as LoginData, true);
  expect([calls.slice(0, 2).sort(), calls.slice(2).sort()]).toEqual([
    ['card', 'user'],
    ['formation', 'power'],
  ]);
  expect(data.userInfo.loginTs).toBe(77);
});
