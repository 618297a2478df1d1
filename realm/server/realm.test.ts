import { readFileSync, readdirSync, writeFileSync } from 'node:fs';
import { afterEach, expect, test, vi } from 'vitest';
import { EStatusCode } from '@/core/constants/statusCode';
import { http } from '@/net/http';
import type { Realm } from './realm';
import { refuse, type System } from './system';
import { openTestRealm, type TestRealm } from './testing';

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

test('a fresh account makes a character on a server that takes it; a rich one has one', async () => {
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
  expect((await account(test, 'rich')).users).toHaveLength(1);
});

test('what is refused or fails changes nothing', async () => {
  const { realm } = await start();
  const player = realm.transact(() => realm.createCharacter('bo', 201, { name: 'Bo', gender: 1, rich: false }));
  const { lv } = player.data.userInfo;
  expect(realm.transact(() => ((player.data.userInfo.lv = 50), refuse(EStatusCode.NOT_OPEN)))).toEqual(
    refuse(EStatusCode.NOT_OPEN),
  );
  expect(() =>
    realm.transact(() => {
      player.data.userInfo.lv = 50;
      realm.createCharacter('li', 201, { name: 'Li', gender: 1, rich: false });
      throw new Error('broken');
    }),
  ).toThrow('broken');
  expect(player.data.userInfo.lv).toBe(lv);
  expect([...realm.players.values()]).toEqual([player]);
});

test('players outlast a restart; a damaged file is set aside, with what is left of it', async () => {
  const test = await start();
  const names = ['Bo', 'Li'].map((name) =>
    test.realm.transact(() => test.realm.createCharacter(name, 201, { name, gender: 1, rich: false })),
  );
  const file = `${test.saves}/player-${names[0]!.uid}.json`;
  const whole = readFileSync(file, 'utf8');
  await test.stop();
  writeFileSync(file, whole.slice(0, -20));
  const error = vi.spyOn(console, 'error').mockReturnValue();
  await test.restart();
  expect([...test.realm.players.values()].map((player) => player.data.name)).toEqual(['Li']);
  expect(error).toHaveBeenCalledOnce();
  const aside = readdirSync(test.saves).find((name) => name.includes('.damaged-'))!;
  expect(readFileSync(`${test.saves}/${aside}`, 'utf8')).toBe(whole.slice(0, -20));
});

test('a new system reaches old characters, and a new day renews what is daily', async () => {
  let now = new Date(2030, 0, 5, 23).getTime(); // a Saturday
  const days: boolean[] = [];
  const further: System[] = [];
  const test = await start(further, () => now);
  const { uid } = test.realm.transact(() =>
    test.realm.createCharacter('bo', 201, { name: 'Bo', gender: 1, rich: false }),
  );
  further.push({ start: () => ({ later: 1 }) as object, newDay: (_player, isNewWeek) => void days.push(isNewWeek) });
  await test.stop();
  await test.restart();
  const player = test.realm.players.get(uid)!;
  expect(player.data).toMatchObject({ later: 1, name: 'Bo' });
  for (const hours of [0, 2, 1, 24]) {
    now += hours * 3_600_000;
    test.realm.transact(() => test.realm.loginData(player));
  }
  expect(days).toEqual([false, true]);
});
