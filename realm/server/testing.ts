import { mkdtempSync, rmSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { Server } from 'socket.io';
import { buildContent } from '../../tools/content';
import { answerHttp } from './http';
import { Realm } from './realm';
import type { System } from './system';
import { systems } from './systems';

// Once, and before any test's time runs.
const content = await buildContent();

export interface TestRealm {
  realm: Realm;
  url: string;
  /** The folder of the saved records. */
  saves: string;
  /** Stops it as a crash would: nobody is told, and only what was saved is left. */
  stop(): Promise<void>;
  /** Starts it anew on the same port, with the records that were saved. */
  restart(): Promise<void>;
}

/** A realm of its own on a free port, with records of its own. Give it further systems to try them, or to watch the client. */
export async function openTestRealm(further: System[] = [], now?: () => number): Promise<TestRealm> {
  const saves = mkdtempSync(join(tmpdir(), 'realm-'));
  process.once('exit', () => rmSync(saves, { recursive: true, force: true }));

  async function start(port: number) {
    const server = createServer((request, response) => void answerHttp(realm, request, response));
    const io = new Server(server, { serveClient: false });
    const realm = await Realm.open({ io, saves, systems: [...systems, ...further], content: async () => content, now });
    await new Promise<void>((done) => server.listen(port, done));
    return { server, realm };
  }

  let running = await start(0);
  const { port } = running.server.address() as AddressInfo;
  const test: TestRealm = {
    realm: running.realm,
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
    },
  };
  return test;
}
