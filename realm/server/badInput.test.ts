/** Sends bad input to every route that the realm answers. For one route: npm run unit -- badInput -t useBagItems */
import { afterAll, expect, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { EStatusCode } from '@/core/constants/statusCode';
import { isPlainRoute } from '@/net/plainRoutes';
import {
  ANYTHING,
  BAD_VALUE,
  badRequests,
  malformedBodies,
  messageOf,
  plausibleRequests,
  type Request,
  samplesOf,
} from './badRequests';
import { amountOf } from './goods';
import type { Player } from './player';
import { answerPlayer, decode } from './session';
import { Store } from './storage/store';
import { Refusal, refuse } from './system';
import { systems } from './systems';
import { newPlayer, openTestRealm } from './testing';

/** More than any mode's free tries in a day. */
const REPEATS = 50;

const started = new Date(2027, 2, 3, 10).getTime();
const { realm, saves, stop } = await openTestRealm([], () => started);
afterAll(stop);
vi.spyOn(console, 'warn').mockReturnValue();

const [rich, beginner] = [newPlayer(realm, 'rich', true), newPlayer(realm, 'Bo')];
for (const player of [rich, beginner]) realm.transact(() => realm.visits.loginData(player));
const samples = samplesOf([{ uid: beginner.uid }, rich.view]);
const currencies = Object.keys(gxls.getter.getConfigByName(EXlsName.ID_TO_ATTR) ?? {}).map(Number);

/** Runs the action and rolls it back, so that every case starts from the same records. */
function dryRun<T>(action: () => T): T {
  let result!: T;
  realm.transact(() => {
    result = action();
    return refuse(EStatusCode.INVALID_PARAM);
  });
  return result;
}

/** Calls the handler inside the current transaction, and returns whether it accepted the request. */
function accepts(player: Player, route: string, body: Request): boolean {
  const request = decode(route, body);
  try {
    return !!request && !(realm.find('routes', route)!(player, request) instanceof Refusal);
  } catch (error) {
    throw new Error(`${player.view.name} sent ${show(body)}, and the handler threw`, { cause: error });
  }
}

const show = (body: unknown) => JSON.stringify(body).replace(/Z{100,}/, 'ZZZ…');

/** The amounts of the player's currencies and items, by id. */
function holdings(player: Player): Map<number, number> {
  const amounts = new Map(currencies.map((id) => [id, amountOf(player, id)]));
  for (const item of Object.values(player.view.bag).flat())
    if (item) amounts.set(item.id, (amounts.get(item.id) ?? 0) + item.num);
  return amounts;
}

/** A handler may refuse a bad value or ignore it, but it must not throw or save it. */
function expectHarmless(player: Player, route: string, body: Request): void {
  dryRun(() => {
    if (!accepts(player, route, body)) return;
    const saved = realm.changes().find(({ json }) => BAD_VALUE.test(json));
    if (saved) expect.fail(`${show(body)} was accepted, and its bad value saved in ${saved.name}`);
    if (![...holdings(player).values()].every((num) => Number.isSafeInteger(num) && num >= 0))
      expect.fail(`${show(body)} left an amount that is negative or not whole`);
  });
}

function paysForEver(player: Player, route: string, body: Request): boolean {
  for (let round = 0; round < REPEATS; round++) {
    const before = holdings(player);
    if (!accepts(player, route, body)) return false;
    const after = holdings(player);
    const gains = [...after].some(([id, num]) => num > (before.get(id) ?? 0));
    const costs = [...before].some(([id, num]) => num > (after.get(id) ?? 0));
    if (!gains || costs) return false;
  }
  return true;
}

/** A route without a message gets values of every type in each field that its handler reads. */
function badPlainRequests(route: string): Request[] {
  const fields = new Set<string>();
  const spy = new Proxy({}, { get: (_target, field) => void fields.add(String(field)) });
  dryRun(() => realm.find('routes', route)!(rich, spy));
  return [...fields].flatMap((field) => ANYTHING.map((value) => ({ [field]: value })));
}

test.for(systems.flatMap((system) => Object.keys(system.routes ?? {})))('%s', (route) => {
  const message = messageOf(route);
  if (!message) {
    expect(isPlainRoute(route), 'the route needs a request message').toBe(true);
    for (const body of badPlainRequests(route)) expectHarmless(rich, route, body);
    return;
  }
  for (const body of malformedBodies(message))
    expect(answerPlayer(rich, { route, body }), show(body)).toEqual(refuse(EStatusCode.INVALID_PARAM));

  // Bad values go into a request that is otherwise accepted, if one can be guessed, so that they get past the first check.
  const requests = plausibleRequests(message, samples);
  const guesses = [beginner, rich].flatMap((player) => requests.map((body) => ({ player, body })));
  const accepted = guesses.find(({ player, body }) => dryRun(() => accepts(player, route, body)));
  const { player, body } = accepted ?? guesses.at(-1)!;
  for (const bad of badRequests(message, body)) expectHarmless(player, route, bad);
  expect(
    dryRun(() => paysForEver(player, route, body)),
    `${show(body)} pays again and again`,
  ).toBe(false);
});

test('no handler has changed a record through `view`, which is neither saved nor rolled back', () => {
  for (const [name, { view }] of new Store(saves).records) expect(realm.view(name as never), name).toEqual(view);
});
