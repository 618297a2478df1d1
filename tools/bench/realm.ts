import { mkdtempSync } from 'node:fs';
import { createServer as createHttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Server } from 'socket.io';
import { io } from 'socket.io-client';
import { createServer } from 'vite';
import { ERankingType } from '@/core/constants/rankings';
import { addDays, getDayStartTime } from '@/core/time/days';
import { dayOf } from '#realm/server/days';
import type * as RealmModule from '#realm/server/realm';
import type * as Systems from '#realm/server/systems';
import type { Figure } from '../bench';
import { deleteTemporary } from '../lib/files';

const [FEW, MANY] = [30, 200];
const SID = 101;
const ROUNDS = 40;

/** Makes a player's record about 500 KB, in small objects as real records have them. */
const ballast = Array.from({ length: 10_000 }, (_, n) => ({ id: 100_000 + n, lv: n % 99, star: 5, slots: [n, n] }));

type Send = (route: string, body: object) => Promise<void>;

const requests: Record<string, (send: Send, token: string, round: number) => Promise<void>> = {
  'A login': (send, token) => send('gate.gateHandler.login', { token, sid: SID }),
  'A change': (send, _token, round) => send('main.userHandler.setDeclaration', { declaration: `${round}` }),
  'A ranking page': (send) => send('main.rankingHandler.getRanking', { types: [ERankingType.CE], start: 0, stop: 19 }),
  'A page of the strongest fire cards': (send) =>
    send('main.rankingHandler.getRanking', { types: [ERankingType.FIRE], start: 0, stop: 19 }),
};

/** A realm on disk with so many stored players, and a connected client. */
async function openRealm({ Realm }: typeof RealmModule, { systems }: typeof Systems, players: number) {
  const saves = mkdtempSync(join(tmpdir(), 'realm-bench-'));
  const http = createHttpServer();
  const server = new Server(http, { serveClient: false });
  const realm = await Realm.open({ io: server, saves, systems });
  for (let n = 0; n < players; n++)
    realm.transact(() => {
      const player = realm.characters.create(`rich${n}`, SID, { name: `Bo ${n}`, gender: 1, rich: true });
      Object.assign(player.data, { ballast });
      realm.visits.loginData(player);
    });
  await new Promise<void>((done) => http.listen(0, done));
  const url = new URL(`http://localhost:${(http.address() as AddressInfo).port}`);
  const browser = { isLocal: true, note: '' };
  const account = realm.transact(() => realm.find('http', '/api/user/login')!(realm, { token: 'rich0' }, url, browser));
  const socket = io(url.href, { transports: ['websocket'], forceNew: true });

  const send: Send = async (route, body) => {
    const code: number = await socket.emitWithAck('message', { route, body });
    if (code) throw new Error(`${route} was refused with ${code}`);
  };
  async function close() {
    socket.close();
    realm.close();
    await server.close();
    deleteTemporary(saves);
  }
  return { realm, send, token: (account as { token: string }).token, close };
}

/** The longest time in which nobody gets an answer while all players' new day begins, after one on which somebody played. */
async function longestWaitAtMidnight({ realm, send }: Awaited<ReturnType<typeof openRealm>>): Promise<number> {
  for (let hour = new Date(realm.now()).getHours() + 1; hour < 24; hour++) {
    realm.moveClock(new Date(realm.now()).setHours(hour));
    await requests['A change']!(send, '', hour);
  }
  const isOver = () => [...realm.players.values()].every(({ view }) => view.day === dayOf(realm.now()));
  let longest = 0;
  let last = performance.now();
  realm.moveClock(addDays(getDayStartTime(realm.now()), 1));
  do {
    await new Promise((done) => setTimeout(done, 1));
    const now = performance.now();
    longest = Math.max(longest, now - last);
    last = now;
  } while (!isOver());
  return longest;
}

/** A request must not get slower with the number of stored players. */
export default async function (): Promise<Figure[]> {
  // The realm finds its systems with Vite's glob import.
  const vite = await createServer({ server: { middlewareMode: true, ws: false, watch: null }, logLevel: 'error' });
  const systems = (await vite.ssrLoadModule('/realm/server/systems.ts')) as typeof Systems;
  const module = (await vite.ssrLoadModule('/realm/server/realm.ts')) as typeof RealmModule;
  const realms = [await openRealm(module, systems, FEW), await openRealm(module, systems, MANY)];

  const figures: Figure[] = [];
  for (const [name, request] of Object.entries(requests)) {
    // The realms take turns and the best time counts, because other load on the machine only ever adds time.
    const best = [Infinity, Infinity];
    for (let round = 0; round < ROUNDS; round++)
      for (const [index, { send, token }] of realms.entries()) {
        const start = performance.now();
        await request(send, token, round);
        best[index] = Math.min(best[index]!, performance.now() - start);
      }
    const [few, many] = best as [number, number];
    const label = `${name} with ${MANY} stored players (${many.toFixed(1)} ms) against ${FEW}`;
    figures.push({ name: label, value: many / few, limit: 2, unit: 'times' });
  }
  const name = `Midnight with ${MANY} rich players, the longest wait for an answer`;
  figures.push({ name, value: await longestWaitAtMidnight(realms[1]!), limit: 1000, unit: 'ms' });
  for (const { close } of realms) await close();
  await vite.close();
  return figures;
}
