import { once } from 'node:events';
import { createServer, type Server as HttpServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { Server } from 'socket.io';
import { loadForTest } from '@/config/loadedTables';
import { EStatusCode } from '@/core/constants/statusCode';
import type { RequestOf, ResponseOf } from '@/core/events/reply';
import { messageAt } from '@/net/proto/messageAt';
import { messages } from '@/net/proto/messages';
import { buildContent } from '../../tools/content';
import type { Row } from './storage/database';
import { MemorySaves } from './storage/memorySaves';
import type { ClockTarget } from './clock';
import { answerHttp } from './http';
import type { Player } from './player';
import { Realm } from './realm';
import { answerPlayer } from './session';
import { Refusal, type System } from './system';
import { systems } from './systems';

// Built once at import, so that it doesn't count against a test's timeout.
const content = await buildContent();

export interface TestRealm {
  realm: Realm;
  io: Server;
  url: string;
  /** The saved records, which survive `restart`. */
  saves: MemorySaves;
  /** Stops the realm as a crash would: clients get no notice, and only saved data remains. */
  stop(): Promise<void>;
  /** Starts a new realm on the same port, with the saved records. */
  restart(): Promise<void>;
}

/** Runs from a Wednesday morning on, so that no test depends on the day on which it runs. */
function clockOfTest(): () => number {
  const begin = new Date(2027, 2, 3, 9).getTime() - Date.now();
  return () => begin + Date.now();
}

/** Another process may get the port while a realm restarts, usually for a moment. */
async function listen(server: HttpServer, port: number): Promise<void> {
  try {
    await once(server.listen(port), 'listening');
  } catch (error) {
    if ((error as NodeJS.ErrnoException).code !== 'EADDRINUSE') throw error;
    await sleep(50);
    await listen(server, port);
  }
}

/**
 * Opens a realm on a free port, empty or with these records. `further` systems run beside the real ones. `startAt` moves
 * its clock forward before anybody plays. Pass `isCurrent` as false if older code may have written the records.
 */
export async function openTestRealm(
  further: System[] = [],
  now = clockOfTest(),
  records: readonly Row[] = [],
  startAt?: ClockTarget,
  isCurrent = records.length > 0,
): Promise<TestRealm> {
  const saves = new MemorySaves(records);

  async function start(port: number) {
    const server = createServer((request, response) => void answerHttp(realm, request, response));
    const io = new Server(server, { serveClient: false });
    const realm = await Realm.open({
      io,
      saves,
      systems: [...systems, ...further],
      now,
      content: async () => content,
      load: loadForTest,
      isCurrent,
      startAt,
    });
    await listen(server, port);
    return { server, realm, io };
  }

  let running = await start(0);
  const { port } = running.server.address() as AddressInfo;
  const test: TestRealm = {
    realm: running.realm,
    io: running.io,
    url: `http://localhost:${port}`,
    saves,
    async stop() {
      running.realm.close();
      running.server.closeAllConnections();
      await new Promise((done) => running.server.close(done));
    },
    async restart() {
      running = await start(port);
      test.realm = running.realm;
      test.io = running.io;
    },
  };
  return test;
}

/** Creates a character: a beginner on the new server, or a rich one on the old server. */
export function newPlayer(realm: Realm, name = 'Bo', rich = false): Player {
  return realm.transact(() => realm.characters.create(name, rich ? 101 : 201, { name, gender: 1, rich }));
}

/** Sends a request as the player's client would, but without a socket. */
export function ask<R extends string>(
  player: Player,
  route: R,
  request?: RequestOf<R>,
): { rc: EStatusCode; data?: ResponseOf<R> } {
  const answer = answerPlayer(player, { route, body: request });
  if (answer instanceof Refusal) return { rc: answer.code };
  const data = answer instanceof Uint8Array ? messageAt(messages, `${route}Rsp`)!.decode(answer) : answer;
  return { rc: EStatusCode.SUCCESS, data: data as ResponseOf<R> };
}
