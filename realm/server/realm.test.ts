import { Server } from 'socket.io';
import { io } from 'socket.io-client';
import { afterEach, expect, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { loadForTest } from '@/config/loadedTables';
import { EResourceId } from '@/core/constants/goods';
import { ERoute } from '@/core/constants/serverRoutes';
import { EStatusCode } from '@/core/constants/statusCode';
import { DAY_MS, HOUR_MS } from '@/core/time/days';
import { http } from '@/net/http';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { buildContent } from '../../tools/content';
import { amountOf, give, pay } from './goods';
import type { Player } from './player';
import { Realm } from './realm';
import { answerPlayer } from './session';
import { Refusal, refuse, type System } from './system';
import { systems } from './systems';
import { ask, newPlayer, openTestRealm, type TestRealm } from './testing';

const { XIAN_SHI } = EResourceId;

const open: TestRealm[] = [];
async function start(further: System[] = [], now?: () => number): Promise<TestRealm> {
  const test = await openTestRealm(further, now);
  open.push(test);
  return test;
}
afterEach(async () => {
  vi.restoreAllMocks();
  for (const test of open.splice(0)) await test.stop();
});

interface LoginReply {
  token: string;
  users: { sid: number; name: string }[];
}
const account = ({ url }: TestRealm, token: string) =>
  new Promise<LoginReply>((done) =>
    http.lzsend<LoginReply>(`${url}/api/user/login`, { token }, (_error, reply) => done(reply)),
  );
const enter = (realm: Realm, route: string, request: object) =>
  realm.transact(() => realm.find('entrance', route)!(realm, request));
const register = (realm: Realm, token: string, sid = 201) =>
  enter(realm, 'gate.gateHandler.register', { token, sid, name: 'Bo' });

test('a new account creates a character on an open server; a rich account already has one', async () => {
  const test = await start();
  const { token, users } = await account(test, 'bo');
  expect(users).toEqual([]);
  const login = (sid: number, as = token) => enter(test.realm, 'gate.gateHandler.login', { token: as, sid });
  expect(login(201)).toEqual(refuse(EStatusCode.USER_NOT_EXIST));
  expect(login(201, 'guessed')).toEqual(refuse(EStatusCode.INVALID_PARAM));
  expect(register(test.realm, token, 102)).toEqual(refuse(EStatusCode.ZONE_IS_FULL));
  expect(register(test.realm, token)).toBe(login(201));
  expect(register(test.realm, token)).toEqual(refuse(EStatusCode.USER_EXIST));
  expect((await account(test, 'bo')).users).toMatchObject([{ sid: 201, name: 'Bo' }]);
  expect((await account(test, 'rich'.repeat(16))).users).toMatchObject([{ name: 'richrichrich' }]);
});

test('new tables wait until all files load that did before, and pages with earlier ones are told', async () => {
  const built = await buildContent();
  let content = { ...built, leftOut: ['long broken'] };
  const io = new Server();
  const realm = await Realm.open({ io, systems, content: async () => content, load: loadForTest });
  const page = { handshake: { query: { tables: built.digest } }, emit: vi.fn(), conn: { close() {} } };
  io.sockets.sockets.set('page', page as never);
  const warn = vi.spyOn(console, 'warn').mockReturnValue();
  const change = async (digest: string, ...broken: string[]) => {
    content = { ...built, digest, leftOut: ['long broken', ...broken] };
    await realm.refreshTables();
    return [realm.tables.digest, warn.mock.calls.length, page.emit.mock.calls.length];
  };
  expect(await change('half', 'broken')).toEqual([built.digest, 1, 0]);
  expect(await change('whole')).toEqual(['whole', 1, 1]);
  realm.close();
});

test('a refused or failed request changes nothing', async () => {
  const { realm } = await start();
  const player = realm.transact(() => realm.characters.create('bo', 201, { name: 'Bo', gender: 1, rich: false }));
  const { lv } = player.data.userInfo;
  expect(realm.transact(() => ((player.data.userInfo.lv = 50), refuse(EStatusCode.NOT_OPEN)))).toEqual(
    refuse(EStatusCode.NOT_OPEN),
  );
  expect(() =>
    realm.transact(() => {
      player.data.userInfo.lv = 50;
      realm.characters.create('li', 201, { name: 'Li', gender: 1, rich: false });
      throw new Error('broken');
    }),
  ).toThrow('broken');
  expect(player.data.userInfo.lv).toBe(lv);
  expect([realm.charactersOf('bo'), realm.charactersOf('li')]).toEqual([[player], []]);
});

test('a change that the database rejects is rolled back in memory as well', async () => {
  const { realm, saves } = await start();
  const player = newPlayer(realm);
  vi.spyOn(saves, 'write').mockImplementationOnce(() => {
    throw new Error('disk full');
  });
  expect(() => realm.transact(() => give(player, [[XIAN_SHI, 5]]))).toThrow('disk full');
  expect(amountOf(player, XIAN_SHI)).toBe(0);
});

test("a login and a registration that can't be saved say so, and leave the connection without a character", async () => {
  const test = await start();
  const { token } = await account(test, 'bo');
  const socket = io(test.url, { transports: ['websocket'], reconnection: false });
  const send = async (route: string, body: object) => [await socket.emitWithAck('message', { route, body })].flat()[0];
  const register = (name: string) => send('gate.gateHandler.register', { token, sid: 201, name });
  vi.spyOn(console, 'error').mockReturnValue();
  const fillDisk = () =>
    vi.spyOn(test.saves, 'write').mockImplementationOnce(() => {
      throw Object.assign(new Error('disk full'), { code: 'SQLITE_FULL' });
    });
  fillDisk();
  expect(await account(test, 'li')).toEqual({ code: EStatusCode.NOT_SAVED });
  fillDisk();
  expect(await register('Bo')).toBe(EStatusCode.NOT_SAVED);
  expect(await send('main.userHandler.setDeclaration', { declaration: 'Hello' })).toBe(EStatusCode.INVALID_PARAM);
  for (const name of ['Bo\u200B', 'B\no']) expect(await register(name)).toBe(EStatusCode.NAME_NOT_ALLOWED);
  expect(await register('Bo')).toBe(EStatusCode.SUCCESS);
  socket.close();
});

test('players outlast a restart; a damaged record is set aside, and its uid is not used again', async () => {
  const test = await start();
  const [bo, li] = [newPlayer(test.realm, 'Bo'), newPlayer(test.realm, 'Li')];
  const json = JSON.stringify(li.view).slice(0, -20);
  await test.stop();
  test.saves.write([{ name: `player-${li.uid}`, json }]);
  const error = vi.spyOn(console, 'error').mockReturnValue();
  await test.restart();
  expect([test.realm.players.get(bo.uid)?.view.name, test.realm.players.has(li.uid)]).toEqual(['Bo', false]);
  expect(error).toHaveBeenCalledOnce();
  expect(test.saves.readAll().find(({ name }) => name.startsWith('damaged-'))?.json).toBe(json);
  expect(newPlayer(test.realm, 'Wu').uid).not.toBe(li.uid);
});

test('no new character gets an existing uid when the record of counters is damaged', async () => {
  const test = await start();
  const bo = newPlayer(test.realm, 'Bo');
  await test.stop();
  test.saves.write([{ name: 'ids', json: '{"play' }]);
  vi.spyOn(console, 'error').mockReturnValue();
  await test.restart();
  const li = newPlayer(test.realm, 'Li');
  expect(li.uid).not.toBe(bo.uid);
  expect(test.realm.players.get(bo.uid)?.view.name).toBe('Bo');
});

test.each([
  { error: 'a year ahead', days: 365 },
  { error: 'a year behind', days: -365 },
  { error: 'at its beginning, a quarter past midnight', days: -21900.49 },
])('a start with the clock $error costs no day, and the next one is in step with the device', async ({ days }) => {
  const right = new Date(2030, 0, 5, 12).getTime();
  let now = right;
  const test = await start([], () => now);
  newPlayer(test.realm);
  vi.spyOn(console, 'warn').mockReturnValue();
  const restartAt = async (ts: number) => {
    await test.stop();
    now = ts;
    await test.restart();
  };
  await restartAt(right + days * DAY_MS);
  now += HOUR_MS;
  test.realm.tick();
  expect(test.realm.openDay(201)).toBe(1);
  now = right + 2 * HOUR_MS;
  expect(test.realm.now()).toBe(now);
  await restartAt(now + HOUR_MS);
  expect(test.realm.now()).toBe(now);
});

test.each([
  { who: 'was away for a year', starts: [365, 1, 1], days: [1, 367, 368] },
  { who: 'looks in twice on one day after a year', starts: [365, 0, 1], days: [1, 1, 367] },
  { who: 'was away for a year twice', starts: [365, 365, 1], days: [1, 1, 732] },
  { who: 'starts once with the clock a year ahead', starts: [365, -364, 1], days: [1, 2, 3] },
  { who: 'starts twice with the clock a year ahead', starts: [365, 1, -365, 1], days: [1, 367, 367, 368] },
  { who: 'starts once with the clock some weeks ahead', starts: [30, -30, 1, 1], days: [31, 31, 32, 33] },
])("the game's days go on for whoever $who", async ({ starts, days }) => {
  let now = new Date(2030, 0, 5, 12).getTime();
  const test = await start([], () => now);
  newPlayer(test.realm);
  vi.spyOn(console, 'warn').mockReturnValue();
  vi.spyOn(console, 'log').mockReturnValue();
  const seen: number[] = [];
  for (const daysLater of starts) {
    await test.stop();
    now += daysLater * DAY_MS;
    await test.restart();
    seen.push(test.realm.openDay(201));
  }
  expect(seen).toEqual(days);
  expect(new Date(test.realm.now()).getHours()).toBe(12);
});

test.each([{ years: [1970, 2030] }, { years: [2030, 1970, 2030] }])(
  'a game that nobody has played yet begins anew when the clock is set right: $years',
  async ({ years }) => {
    let now = 0;
    const setYear = (year: number) => (now = new Date(year, 0, 5, 12).getTime());
    setYear(years[0]!);
    const test = await start([], () => now);
    for (const year of years.slice(1, -1)) {
      await test.stop();
      setYear(year);
      await test.restart();
    }
    setYear(years.at(-1)!);
    test.realm.tick();
    newPlayer(test.realm);
    expect([test.realm.now(), test.realm.openDay(201)]).toEqual([now, 1]);
  },
);

test('whatever fell due while the realm was off is saved in one write', async () => {
  let now = new Date(2030, 0, 5, 23).getTime();
  const test = await start([], () => now);
  newPlayer(test.realm);
  await test.stop();
  now += 3 * 86_400_000;
  const write = vi.spyOn(test.saves, 'write');
  await test.restart();
  expect(write).toHaveBeenCalledOnce();
  expect(test.realm.changes()).toEqual([]);
});

test('old saves get new fields at any depth, but not what the player has used up', async () => {
  let farm: object = { plots: { 1: 'herb' }, seeds: [1, 2], well: null };
  const test = await start([{ start: () => ({ farm }) as object }]);
  const player = newPlayer(test.realm);
  test.realm.transact(() => Object.assign(player.data, { farm: { plots: {}, seeds: [], well: null } }));
  farm = { ...farm, well: { lv: 1 }, plots: { 1: 'herb', size: 4 }, barn: { lv: 1 } };
  await test.stop();
  await test.restart();
  expect(test.realm.players.get(player.uid)!.view).toHaveProperty('farm', {
    plots: { size: 4 },
    seeds: [],
    well: null,
    barn: { lv: 1 },
  });
});

test('the daily reset runs for everybody before a request, but only days with a visit count as login days', async () => {
  let now = new Date(2030, 0, 5, 23).getTime(); // a Saturday
  const newWeeks: boolean[] = [];
  const { realm } = await start(
    [
      { newDay: () => ({ refreshFuBen: { abyss: 1 } }) },
      { newDay: () => ({ refreshFuBen: { trial: 2 } }) },
      { newDay: ({ view }, isNewWeek) => void (view.name === 'Away' && newWeeks.push(isNewWeek)) },
    ],
    () => now,
  );
  const [player, absent] = [newPlayer(realm), newPlayer(realm, 'Away')];
  const push = vi.spyOn(player, 'push');
  const loginDays = ({ view }: Player) =>
    view.point[gxls.getter.getPointType(EPointKey.LOGIN_DAY, EPointCycleType.FOREVER)] ?? 0;
  const counted = [0, 2, 1, 24].map((hours) => {
    now += hours * 3_600_000;
    expect(ask(player, 'main.userHandler.setIcon', { icon: -1 }).rc).toBe(EStatusCode.INVALID_PARAM);
    return loginDays(player);
  });
  expect([counted, loginDays(absent), newWeeks]).toEqual([[1, 2, 2, 3], 0, [false, true]]);
  expect(push).toHaveBeenCalledWith(
    ERoute.NOTIFY_REFRESH,
    expect.objectContaining({ refreshFuBen: expect.objectContaining({ abyss: 1, trial: 2 }) }),
  );
});

test('midnight keeps nobody waiting: days begin a few at a time, and that of a player who asks for something at once', async () => {
  let now = new Date(2030, 0, 5, 23).getTime();
  const begun: string[] = [];
  const { realm } = await start([{ newDay: ({ view }) => void begun.push(view.name) }], () => now);
  const players = Array.from({ length: 12 }, (_, index) => newPlayer(realm, `Bo ${index}`));
  now += 2 * 3_600_000;
  ask(players[11]!, 'main.userHandler.setIcon', { icon: -1 });
  expect([begun.includes('Bo 11'), begun.length < 12]).toEqual([true, true]);
  await vi.waitFor(() => expect(begun).toHaveLength(12), 10_000);
  expect(new Set(begun).size).toBe(12);
});

test('a new day that fails is rolled back, and tried again at the next tick', async () => {
  let now = new Date(2030, 0, 5, 23).getTime();
  const newDay = vi.fn();
  const { realm } = await start([{ newDay }], () => now);
  const player = newPlayer(realm);
  now += 2 * HOUR_MS;
  newDay.mockImplementationOnce(() => {
    throw new Error('broken');
  });
  vi.spyOn(console, 'error').mockReturnValue();
  const days = [1, 2, 3].map(() => {
    realm.tick();
    return player.view.day;
  });
  expect(days).toEqual(['2030-01-05', '2030-01-06', '2030-01-06']);
  expect(newDay).toHaveBeenCalledTimes(2);
});

test('give and pay reject amounts that are not whole and non-negative', async () => {
  const { realm } = await start();
  const player = newPlayer(realm, 'rich', true);
  for (const num of [-5, 10.25, NaN, 2 ** 53])
    for (const move of [give, pay])
      expect(() => realm.transact(() => move(player, [[XIAN_SHI, num]]))).toThrow('amount');
});

test('a request is carried out once, on its own route, and its id must be short', async () => {
  let now = new Date(2030, 0, 5, 12).getTime();
  const test = await start([], () => now++);
  let player = newPlayer(test.realm, 'rich', true);
  const declare = (declaration: string, id: unknown, ts = now) => {
    const answer = answerPlayer(player, { route: 'main.userHandler.setDeclaration', body: { declaration }, id, ts });
    return answer instanceof Refusal ? answer.code : EStatusCode.SUCCESS;
  };
  const firstTs = now;
  expect([declare('first', 'a'), declare('second', 'a')]).toEqual([EStatusCode.SUCCESS, EStatusCode.SUCCESS]);
  for (const id of ['x'.repeat(50_000), {}]) expect(declare('third', id)).toBe(EStatusCode.INVALID_PARAM);
  answerPlayer(player, { route: 'main.userHandler.rename', body: { name: 'Wu' }, id: 'a' });
  expect(player.view.userInfo).toMatchObject({ declaration: 'first', name: 'Wu' });

  const { REQUEST_TOO_OLD, SUCCESS } = EStatusCode;
  // Another tab plays on. Of what it sends, the realm writes each answer once.
  const write = vi.spyOn(test.saves, 'write');
  for (let n = 0; n < 30; n++) declare(`${n}`, `b${n}`);
  expect(JSON.stringify(write.mock.lastCall).match(/"b\d+/g)).toHaveLength(2);
  expect([declare('again', 'a'), declare('late', 'c', firstTs)]).toEqual([REQUEST_TOO_OLD, SUCCESS]);
  for (let n = 30; n < 330; n++) declare(`${n}`, `b${n}`);
  expect([declare('again', 'a', firstTs), declare('new', 'd')]).toEqual([REQUEST_TOO_OLD, SUCCESS]);

  // The device's clock was ahead, and is set right while the game is off.
  await test.stop();
  now = firstTs - HOUR_MS;
  await test.restart();
  player = test.realm.players.get(player.uid)!;
  expect(declare('new', 'e')).toBe(SUCCESS);
});

test('malformed packets and HTTP requests are refused or ignored', async () => {
  const test = await start();
  const error = vi.spyOn(console, 'error');
  const socket = io(test.url, { transports: ['websocket'], reconnection: false });
  for (const packet of [[{ route: 'x' }, 7], [null], [{ route: 5 }, {}]]) socket.emit('message', ...packet);
  const { token } = await account(test, 'bo');
  for (const gender of ['many', 7]) {
    const payload = { route: 'gate.gateHandler.register', body: { token, sid: 201, name: 'Bo', gender } };
    expect(await socket.emitWithAck('message', payload)).toBe(EStatusCode.INVALID_PARAM);
  }
  socket.close();

  const unprintable = { toString: 0 };
  const unreadable = JSON.stringify({ token: unprintable, version: unprintable, orderId: unprintable });
  const bodies = ['{', 'null', '7', unreadable, ' '.repeat(1_000_001)];
  for (const path of systems.flatMap((system) => Object.keys(system.http ?? {})))
    for (const body of bodies)
      expect((await fetch(test.url + path, { method: 'POST', body })).status).toBeLessThan(500);
  expect(error).not.toHaveBeenCalled();
});
