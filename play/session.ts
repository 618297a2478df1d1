/** A test's own realm, with the client logged in to it. */
import './headless';
import { onTestFinished } from 'vitest';
import type { ClockTarget } from '#realm/server/clock';
import { groupOf } from '#realm/server/gameServers';
import type { Player } from '#realm/server/player';
import type { Realm } from '#realm/server/realm';
import type { Row } from '#realm/server/storage/database';
import { openTestRealm, type TestRealm } from '#realm/server/testing';
import type { ELanguageType } from '@/core/text/textTables';
import { GDKeys } from '@/core/constants/storageKeys';
import { memoryStorageEntries, resetMemoryStorage } from '@/core/data/deviceStorage';
import { gd } from '@/core/data/gd';
import { assign } from '@/core/data/objects';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import type { Route } from '@/core/events/reply';
import { UIEvent } from '@/core/events/uiEvent';
import { config } from '@/core/start/config';
import { env } from '@/core/start/env';
import { loadScene } from '@/core/start/scenes';
import { addDays, HOUR_MS, MINUTE_MS } from '@/core/time/days';
import { assets } from '@/engine/assets/assets';
import { game } from '@/engine/game';
import { input } from '@/engine/input/input';
import { Node } from '@/engine/node';
import { instantiate } from '@/engine/prefab/instantiate';
import { gnet } from '@/net/gnet';
import { ScMain } from '@/shell/main/scMain';
import { CLOSED as NO_LOGIN_POP_UPS } from '@/shell/popUps/sequenceLayerMgr';
import { accountMgr } from '@/startup/account/accountMgr';
import type { AccountReply } from '@/startup/account/accountReply';
import { commonAssetLoader } from '@/ui/frame/common/commonAssetLoader';
import { gui } from '@/ui/frame/gui';
import { Guest, post } from './guest';
import { beginLosses, beginOutage, flushLine, holdNextRequest, layLine } from './line';
import { takeProblems, watchConsole } from './log';
import { apart } from './luck';
import { takeTips } from './screens';
import { skipGuides } from './skipGuides';
import { skipNotices } from './startAtLevel';
import { clock, step, until, wait } from './time';

/** A rich character has everything open, on an old server. A new one has just registered, on a server's first day. */
export type AccountKind = 'rich' | 'new';

export interface EnterOptions {
  language?: ELanguageType;
  /** The local time at which the test begins, such as "2027-03-06T20:00". */
  at?: string;
  /** Moves the clock on to the next turn of this activity, or to this day of the newest server, before the character exists. */
  during?: string;
  day?: number;
  /** Goes on from what `saveGame` returned, instead of a new character's beginning. */
  from?: SavedGame;
  /** Shows the main screen with its login pop-ups and tutorial. Otherwise layers open over an empty scene. */
  home?: boolean;
  /** Changes the character's record before the client logs in. */
  arrange?(player: Player): unknown;
}

/** A Wednesday morning, so that no test depends on when it runs. */
const START = '2027-03-03T10:00';
const SERVERS: Record<AccountKind, number> = { rich: 101, new: 201 };
/** Days keep the time of day, also when summer time begins or ends among them. */
type Span = Partial<Record<'days' | 'hours' | 'minutes' | 'seconds', number>>;

let session: { host: TestRealm; account: AccountKind; home: boolean; guests: Guest[] } | undefined;

let openRealm = openTestRealm;

/** A realm on which an account has just registered. */
interface Beginning {
  records: Row[];
  ts: number;
}
/** A game to go on with later, with what its device had stored. */
export interface SavedGame extends Beginning {
  device: [string, string][];
}

/** By the account and the time. Each test starts from a copy. */
const beginnings = new Map<string, Beginning>();

/** Replaces how `enter` opens its realm; see `realmApart.ts`. */
export const openRealmsWith = (open: typeof openTestRealm): void => void (openRealm = open);

function current(): NonNullable<typeof session> {
  if (!session) throw new Error('Call enter() first');
  return session;
}

export const realm = (): Realm => current().host.realm;

/** The character on the realm. Read its record with `me().data`, and change it with `arrange`. */
export const me = (): Player => realm().charactersOf(current().account)[0]!;

/**
 * Starts a fresh realm on a fresh device and logs in. All of it ends with the test, which fails if the client or the
 * realm logged an error or a warning.
 */
export async function enter(account: AccountKind = 'rich', options: EnterOptions = {}): Promise<void> {
  const { language = 'en', home = false, from } = options;
  if (session) await leave();
  else watchTest();
  env.gutil_code = language;
  resetMemoryStorage(from?.device);
  const { records, ts } = from ?? (await beginningOf(account, options));
  clock.set(ts);
  const host = await openRealm([], clock.now, records, undefined, !from);
  session = { host, account, home, guests: [] };
  clock.realm = host.realm;
  // The realm's time may be days ahead, and the client reads it at the login.
  clock.set(ts);
  Object.defineProperty(config, 'HOST', { value: host.url, configurable: true });
  layLine(host);
  await loadCommonUI();

  const { versionConfig } = await post<{ versionConfig: { btn: string[] } }>(`${host.url}/api/user/update`, {});
  gd.statics(GDKeys.BTN_SHOW, versionConfig.btn);
  gd.local.set(NO_LOGIN_POP_UPS, !home);
  realm().transact(() => {
    if (!home) {
      skipGuides(me());
      // Their banners would cover whatever a test opens.
      skipNotices(me());
    }
    options.arrange?.(me());
  });
  await logIn();
  beginLosses();
}

/** The game as it stands, for the option `from` of a later run. */
export const saveGame = (): SavedGame => ({
  records: current().host.saves.readAll(),
  ts: clock.now(),
  device: memoryStorageEntries(),
});

async function beginningOf(account: AccountKind, { at = START, day, during }: EnterOptions): Promise<Beginning> {
  const key = [account, at, day, during].join(' ');
  const known = beginnings.get(key);
  if (known) return known;
  // Whichever test comes first begins the same game for all.
  const beginning = await apart(key, () => begin(account, at, { day, during, sid: SERVERS[account] }));
  beginnings.set(key, beginning);
  return beginning;
}

async function begin(account: AccountKind, at: string, startAt: ClockTarget): Promise<Beginning> {
  clock.set(new Date(at).getTime());
  const host = await openRealm([], clock.now, [], startAt);
  const { realm: fresh, saves } = host;
  clock.realm = fresh;
  if (account === 'new') await (await Guest.connect(host, account, 'Lin', SERVERS.new)).leave();
  else await post(`${host.url}/api/user/login`, { token: account });
  // Rankings and chat look at the stand-ins at every login, so their records are kept as well.
  for (const sid of groupOf(SERVERS[account])) for (const standIn of fresh.standInsOf(sid)) void standIn.view;
  // So are the wars and other deeds of the past days. They leave the account's own record as it was.
  const isOwn = ({ name }: Row) => name.startsWith('player-');
  const own = saves.readAll().filter(isOwn);
  fresh.visits.actAround(fresh.charactersOf(account)[0]!);
  const records = [...own, ...saves.readAll().filter((row) => !isOwn(row))];
  clock.realm = undefined;
  await host.stop();
  return { records, ts: clock.now() };
}

function watchTest(): void {
  const restoreConsole = watchConsole();
  onTestFinished(async () => {
    await leave().finally(restoreConsole);
    const problems = takeProblems();
    if (problems.length) throw new Error(`The game logged:\n${problems.join('\n')}`);
  });
}

async function loadCommonUI(): Promise<void> {
  if (commonAssetLoader.finished) return;
  game.showScene(new Node('empty'));
  assets.load('prefab/node/CommonUI', 'prefab', (_error, prefab) => game.keep(instantiate(prefab!)));
  commonAssetLoader.start();
  await until(() => commonAssetLoader.finished);
}

async function logIn(): Promise<void> {
  const { host, account, home } = current();
  const reply = await post<AccountReply>(`${host.url}/api/user/login`, { token: account });
  assign(reply.serverInfo!, { transports: ['websocket'], reconnectionDelay: 1, forceNew: true });
  accountMgr.setInfo(reply);
  accountMgr.connect();
  await until(() => gnet.ready(), 5);
  if (home) loadScene('scmain');
  else {
    // The scene's component drives the timers, the red dots and the managers.
    const scene = new Node('scmain');
    scene.addComponent(ScMain);
    game.showScene(scene);
  }
  await wait();
  takeTips();
}

/** Closes everything that the player has open. */
export function closeAll(): void {
  input.cancelAll();
  gui.closeLayer('all');
  gui.closeAlert('all');
  gui.loading(false, -Infinity);
  step();
}

function logOut(): void {
  gnet.close();
  // First of all, or the next pop-up in the queue opens as soon as the present one has closed.
  eventDispatcher.dispatchEvent(UIEvent.GLOBAL_MSG_STATE, false);
  closeAll();
  game.showScene(new Node('empty'));
  step();
}

async function leave(): Promise<void> {
  const ending = session;
  session = clock.realm = undefined;
  gnet.close();
  await wait(0);
  logOut();
  await Promise.all(ending?.guests.map((guest) => guest.leave()) ?? []);
  await ending?.host.stop();
}

/**
 * Logs out and in again on the same device, so that the managers start over from what the realm has saved. Time may pass
 * in between, as it does for a player who closes the game.
 */
export async function relogin(absence?: Span): Promise<void> {
  logOut();
  if (absence) {
    const { uid } = me();
    // The realm must have noticed, or the player is online all that time.
    await until(() => !realm().isOnline(uid));
    pass(absence);
  }
  await logIn();
}

/**
 * Changes records in one transaction on the realm. The client hears what is pushed, as by `give` and `pay`; a field that
 * is set directly reaches it with the next request or `relogin`.
 */
export async function arrange<T>(change: (player: Player) => T): Promise<T> {
  const result = realm().transact(() => change(me()));
  await flushLine();
  await wait();
  return result;
}

function pass({ days = 0, hours = 0, minutes = 0, seconds = 0 }: Span): void {
  const now = realm().now();
  const then = addDays(now, days) + hours * HOUR_MS + minutes * MINUTE_MS + seconds * 1000;
  clock.set(clock.now() + then - now);
  realm().tick();
}

/** Moves the clock of realm and client forward without playing the frames in between. */
export async function skip(span: Span): Promise<void> {
  pass(span);
  await flushLine();
  // Countdowns and red dots are refreshed once a second.
  await wait(1.1);
}

/** Brings another player online, on the same game server. The name has at most six letters. */
export async function join(name: string, kind: AccountKind = current().account): Promise<Guest> {
  const { host, account, guests } = current();
  const sid = SERVERS[account];
  const login = `${kind}-${name}`;
  // Left to itself, the realm would name a rich character after its account.
  if (kind === 'rich' && !realm().charactersOf(login).length)
    realm().transact(() => realm().characters.create(login, sid, { name, gender: 1, rich: true }));
  const guest = await Guest.connect(host, login, name, sid);
  guests.push(guest);
  return guest;
}

/** Cuts the connection. It stays down while `meanwhile` runs, and then the client reconnects by itself. */
export async function cutConnection(meanwhile?: () => unknown): Promise<void> {
  // The client gives up after some real seconds, and the realm may take longer to catch up with a long break.
  gnet.pause();
  const endOutage = beginOutage();
  const { uid } = me();
  // The realm must have noticed before `meanwhile` moves the clock, or the player is online all that time.
  await until(() => !gnet.ready() && !realm().isOnline(uid));
  await meanwhile?.();
  endOutage();
  gnet.resume();
  await until(() => gnet.ready(), 5);
  await wait();
}

/** Keeps the next request on a route on its way while `meanwhile` runs, as a slow line would. */
export async function whileDelayed(route: Route, meanwhile: () => unknown): Promise<void> {
  const release = holdNextRequest(route);
  await meanwhile();
  release();
  await wait();
}
