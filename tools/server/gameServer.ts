import { existsSync } from 'node:fs';
import type { Server as HttpServer } from 'node:http';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Server } from 'socket.io';
import { createServer, type Plugin } from 'vite';
import type * as Http from '#realm/server/http';
import type * as RealmModule from '#realm/server/realm';
import type * as Systems from '#realm/server/systems';
import { buildArt } from '../art/build';
import { gameDataPlugin, pathOf, sendFile } from './gameData';

const root = fileURLToPath(new URL('../..', import.meta.url));

export interface GameServerOptions {
  /** Serves the production build in place of the development modules. */
  built?: boolean;
  /** Where to begin looking for a free port; 0 takes any. */
  port?: number;
  /** For tools and tests, which change no files: nothing is watched, and only errors are told. */
  quiet?: boolean;
  /** The folder of the saved players. */
  saves?: string;
}

export interface GameServer {
  /** The address to open, with a slash at its end. */
  url: string;
  close(): Promise<void>;
}

/** The client, its data and the realm on one port. */
export async function startGameServer(options: GameServerOptions = {}): Promise<GameServer> {
  const { built = false, port = 7200, quiet = false, saves = `${root}saves` } = options;
  if (built && !existsSync(`${root}dist/index.html`))
    throw new Error('There is no production build yet: npm run build');

  let realm: RealmModule.Realm | undefined;
  let http: typeof Http;
  const realmPlugin: Plugin = {
    name: 'realm',
    configureServer({ middlewares }) {
      middlewares.use((request, response, next) => {
        const path = pathOf(request);
        if (realm && path.startsWith('/api/'))
          http.answerHttp(realm, request, response).then((done) => done || next(), next);
        else if (!built || !sendFile(`${root}dist`, path === '/' ? 'index.html' : path.slice(1), response)) next();
      });
    },
  };
  const vite = await createServer({
    root,
    server: { port, ...(quiet && { hmr: false, watch: null }) },
    plugins: [realmPlugin, gameDataPlugin],
    clearScreen: false,
    logLevel: quiet ? 'error' : 'info',
  });
  const io = new Server(vite.httpServer as HttpServer, { serveClient: false, destroyUpgrade: false });
  /** The realm's modules load as the client's do, so both share their code. */
  async function openRealm(): Promise<void> {
    const load = <Module>(path: string) => vite.ssrLoadModule(path) as Promise<Module>;
    http = await load<typeof Http>('/realm/server/http.ts');
    const { systems } = await load<typeof Systems>('/realm/server/systems.ts');
    const { Realm } = await load<typeof RealmModule>('/realm/server/realm.ts');
    realm = await Realm.open({ io, saves, systems }, realm);
  }
  let opening = openRealm();
  // Drawn beforehand, for no page to wait for its pictures; the production build holds its own.
  await Promise.all([opening, !built && buildArt().catch(console.error)]);

  // A change of anything that the realm is made of opens it anew, one after another; clients come back by themselves.
  let change: NodeJS.Timeout | undefined;
  vite.watcher.on('all', (_event, file) => {
    const isPart =
      dirname(file) === join(root, 'realm') || vite.environments.ssr.moduleGraph.getModulesByFile(file)?.size;
    if (!isPart) return;
    clearTimeout(change);
    change = setTimeout(() => (opening = opening.then(openRealm).catch(console.error)), 100);
  });
  await vite.listen();
  return {
    url: vite.resolvedUrls!.local[0]!,
    async close() {
      realm?.close();
      await vite.close();
    },
  };
}
