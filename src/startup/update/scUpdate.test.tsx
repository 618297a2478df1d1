import '#content/testing';
import { zipSync, strToU8 } from 'fflate';
import { md5 } from 'js-md5';
import { afterEach, beforeEach, expect, it, type MockInstance, test, vi } from 'vitest';
import { PRIORITY } from '@/core/constants/layers';
import { EStatusCode } from '@/core/constants/statusCode';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { NetStateEvent } from '@/core/events/netStateEvent';
import { gutil_char } from '@/core/text/gutil';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import type { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import '@/managers';
import { gui } from '@/ui/frame/gui';
import type { AlertInfo } from '@/ui/frame/stacks/alertStack';
import { AccountEvent } from '../account/accountEvents';
import { accountMgr } from '../account/accountMgr';
import { prefetchVersion } from './earlyVersion';
import { LoginPanel } from './loginPanel';
import scupdate from './scupdate.prefab';

const archive = zipSync({ 'rc.json': strToU8('{"1":{"id":1}}') });
const versionUrl = `http://data/${md5(archive)}`;

/** The fake servers' current responses. Null means that the server is down. */
const world = { version: { code: 0, versionUrl } as object | null, archive: archive as Uint8Array<ArrayBuffer> | null };
let alerts: AlertInfo[] = [];
let scene: Node;
/** Loads nothing: what is fetched ahead would still arrive in the next test, or in the next file's. */
let load: MockInstance<typeof assets.load>;

const answer = (body: BodyInit | null) =>
  body ? Promise.resolve(new Response(body)) : Promise.reject(new TypeError('nobody there'));

/** Steps the client and its clocks until the condition holds. */
async function play(until: () => boolean): Promise<void> {
  for (let frame = 0; frame < 4000 && !until(); frame++) {
    game.step();
    await vi.advanceTimersByTimeAsync(1000 / 60);
  }
  expect(until()).toBe(true);
}
const canLogIn = () => scene.find('uiroot')!.activeInHierarchy && scene.find('uiroot/btnLogin')!.active;
const isTold = () => alerts.length > 0;

beforeEach(() => {
  vi.useFakeTimers();
  for (const kind of ['log', 'warn', 'error'] as const) vi.spyOn(console, kind).mockReturnValue();
  vi.stubGlobal('fetch', (url: string) => {
    if (url.startsWith(versionUrl)) return answer(world.archive);
    return answer(url.includes('/api/user/update') && world.version ? JSON.stringify(world.version) : null);
  });
  alerts = [];
  vi.spyOn(gui, 'alert').mockImplementation((alert) => void alerts.push(alert));
  load = vi.spyOn(assets, 'load').mockReturnValue();
  scene = instantiate(scupdate);
  game.showScene(scene);
});
afterEach(() => {
  vi.useRealTimers();
  // First the mocks, one of which covers a stub.
  vi.restoreAllMocks();
  vi.unstubAllGlobals();
});

const troubles: [string, Partial<typeof world>, tid: string][] = [
  ['the servers are down', { version: null }, 'NET_UNSTABLE'],
  ['there is no address for the tables', { version: { code: 0 } }, 'NET_UNSTABLE'],
  ['there is no such server', { version: { code: EStatusCode.NONE_SERVER } }, 'NET_NONE_SERVER'],
  ['the tables cannot be had', { archive: null }, 'SCUPDATE_42'],
  ['the tables were replaced after the version check', { version: { versionUrl: 'http://data/old' } }, 'SCUPDATE_42'],
  ['the tables are damaged', { archive: archive.slice(0, -9) }, 'SCUPDATE_42'],
];

test.each(troubles)(
  'when %s the player is told, and can go on as soon as it is right again',
  async (_what, trouble, tid) => {
    const sound = { ...world };
    Object.assign(world, trouble);
    await play(isTold);
    expect([alerts.length, alerts[0]!.content, canLogIn()]).toEqual([1, gutil_char(tid), false]);
    Object.assign(world, sound);
    alerts[0]!.ok!.cb!();
    await play(canLogIn);
    expect(alerts.map(({ content }) => content)).toEqual([gutil_char(tid)]);
  },
);

test.each([
  ['used', archive, 1],
  ['replaced if it is damaged', archive.slice(0, -9), 2],
])('the archive that is fetched during the entrance is %s', async (_what, first, downloads) => {
  world.archive = first;
  const fetched = vi.spyOn(globalThis, 'fetch');
  const count = () => fetched.mock.calls.filter(([url]) => String(url).startsWith(versionUrl)).length;
  await play(() => count() > 0);
  world.archive = archive;
  await play(canLogIn);
  expect([count(), alerts]).toEqual([downloads, []]);
});

test.each([
  ['it failed', null, 0],
  ['it is an hour old', { versionUrl: 'http://data/old' }, 3_600_000],
])('the version is checked again if the first scene has checked it and %s', async (_what, first, age) => {
  const { version } = world;
  world.version = first;
  prefetchVersion();
  await vi.advanceTimersByTimeAsync(age);
  world.version = version;
  await play(canLogIn);
  expect(alerts).toEqual([]);
});

it('asks for the version first, and fetches the game ahead in the rest of the entrance', async () => {
  let answerCheck!: (response: Response) => void;
  const fetched = vi.spyOn(globalThis, 'fetch');
  fetched.mockReturnValueOnce(new Promise((resolve) => (answerCheck = resolve)));
  const isFetchedAhead = () => load.mock.calls.some(([path]) => path === 'scene/scmain');
  const inOneSecond = performance.now() + 1000;
  await play(() => performance.now() > inOneSecond);
  expect([isFetchedAhead(), fetched.mock.calls.length]).toEqual([false, 1]);
  answerCheck(new Response(JSON.stringify(world.version)));
  await play(isFetchedAhead);
  expect(performance.now()).toBeLessThan(inOneSecond + 1000);
});

it('shows the buttons again when the connection fails, even while the game is loading', async () => {
  await play(canLogIn);
  eventDispatcher.dispatchEvent(AccountEvent.LOGIN);
  expect(canLogIn()).toBe(false);
  eventDispatcher.dispatchEvent(NetStateEvent.CONNECT_FAILED);
  expect(canLogIn()).toBe(true);
});

it('no spinner covers the loading bar, even if the player has tapped twice to enter', async () => {
  await play(canLogIn);
  const { enter } = scene.getComponentInChildren(LoginPanel)!;
  vi.spyOn(accountMgr, 'connect').mockReturnValue();
  const spin = vi.spyOn(gui, 'loading');
  enter();
  eventDispatcher.dispatchEvent(NetStateEvent.READY, false);
  enter();
  eventDispatcher.dispatchEvent(AccountEvent.LOGIN);
  expect(spin.mock.lastCall).toEqual([false, PRIORITY.NET]);
});

it('offers a restart while a file of the game does not arrive, and goes on if it comes after all', async () => {
  await play(canLogIn);
  const closed = vi.spyOn(gui, 'closeAlert');
  eventDispatcher.dispatchEvent(AccountEvent.LOGIN);
  const [, , , progress] = load.mock.calls.findLast(([path]) => path === 'scene/scmain')!;
  await play(isTold);
  expect(alerts.map(({ content }) => content)).toEqual([gutil_char('NET_UNSTABLE')]);
  expect(closed).not.toHaveBeenCalled();
  progress!(1, 9);
  await play(() => closed.mock.calls.length > 0);
});
