import LZString from 'lz-string';
import { expect, onTestFinished, test, vi } from 'vitest';
import { uniqueText } from '@/sdk/uniqueText';
import { openTestRealm, type TestRealm } from '../server/testing';
import { issueToken } from './tokens';

interface Visit {
  account: string;
  cookie: string;
}

/** Logs in as a browser does that has stored no account. */
async function visit({ url, realm }: TestRealm, cookie = ''): Promise<Visit> {
  const reply = await fetch(`${url}/api/user/login`, {
    method: 'POST',
    body: JSON.stringify({ token: uniqueText() }),
    headers: { cookie },
  });
  const { _str } = (await reply.json()) as { _str: string };
  const { accountInfo } = JSON.parse(LZString.decompressFromEncodedURIComponent(_str)) as {
    accountInfo: { account: string };
  };
  const { account } = accountInfo;
  if (!realm.charactersOf(account).length)
    realm.transact(() => realm.characters.create(account, 201, { name: account.slice(0, 6), gender: 1, rich: false }));
  return { account, cookie: reply.headers.get('set-cookie')!.split(';')[0]! };
}

test('browsers keep their accounts when the server moves to another port', async () => {
  let now = new Date(2030, 0, 5, 12).getTime();
  const first = await openTestRealm([], () => now++);
  const [al, bo] = [await visit(first), await visit(first)];
  expect(al.account).not.toBe(bo.account);
  await first.stop();

  // An account in use isn't handed to somebody else.
  const busy = await openTestRealm([], () => now++, first.saves.readAll());
  vi.spyOn(busy.realm, 'isOnline').mockReturnValue(true);
  expect([al.account, bo.account]).not.toContain((await visit(busy)).account);
  await busy.stop();

  const moved = await openTestRealm([], () => now++, first.saves.readAll());
  onTestFinished(() => moved.stop());
  // A browser that refuses cookies goes on with the account that played last, and the next one begins anew.
  const [unknown, next] = [await visit(moved), await visit(moved)];
  expect(unknown.account).toBe(bo.account);
  expect([al.account, bo.account]).not.toContain(next.account);
  expect((await visit(moved, al.cookie)).account).toBe(al.account);
});

test('a browser whose storage was deleted finds its account by the cookie, unless the account was deleted', async () => {
  const opened = await openTestRealm();
  onTestFinished(opened.stop);
  const { realm, url } = opened;
  const [al, bo] = [await visit(opened), await visit(opened)];
  // It comes back after months in which somebody else played.
  realm.transact(() => {
    for (let login = 0; login < 300; login++) issueToken(realm, bo.account);
  });
  const back = await visit(opened, al.cookie);
  expect(back.account).toBe(al.account);

  const [, token] = back.cookie.split('=');
  await fetch(`${url}/api/user/cancelAccount`, { method: 'POST', body: JSON.stringify({ token }) });
  expect([al.account, bo.account]).not.toContain((await visit(opened, back.cookie)).account);
});
