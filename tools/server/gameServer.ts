import { mkdtempSync, readFileSync } from 'node:fs';
import type { Server as HttpServer, IncomingMessage, RequestListener } from 'node:http';
import { tmpdir } from 'node:os';
import { join, relative } from 'node:path';
import { fileURLToPath } from 'node:url';
import { Server } from 'socket.io';
import { createLogger, createServer, type Logger, normalizePath, type Plugin, type ViteDevServer } from 'vite';
import type { RealmOptions } from '#realm/server/realm';
import { deleteTemporary } from '../lib/files';
import { frozenData, gameDataPlugin, liveData, pathOf, sendFile, sendHeld } from './gameData';
import { LiveRealm } from './liveRealm';
import { localBuild, updateProductionBuild } from './productionBuild';

const root = fileURLToPath(new URL('../..', import.meta.url));

// Pages play on the server that hands them out, also where this variable names the public one.
process.env.VITE_GAME_HOST = '';

/**
 * Vite's own list, which this one replaces, and the saves: they hold the account names, the only credential. These are
 * patterns, in which the characters of a folder such as "velmora (1)" would have a meaning.
 */
const NEVER_SERVED = [
  '.env',
  '.env.*',
  '*.{crt,pem,key,p12,pfx,cer,der}',
  '.npmrc',
  '**/.git/**',
  'realm.db*',
  `${normalizePath(root).replace(/[^\w/]/g, '\\$&')}saves/**`,
];

/** What the tools write. Systems limit how many files a user may watch, some to fewer than ten thousand. */
const isOutput = (path: string) => /^(\.cache|saves|shots)\b/.test(relative(root, path));

/**
 * Browsers let any page open a socket or send a simple request, but they tell where it comes from. Clients outside a
 * browser tell nothing.
 */
function isOwnPage({ headers }: IncomingMessage): boolean {
  const { origin, host, 'sec-fetch-site': site = 'none' } = headers;
  if (origin) return URL.canParse(origin) && new URL(origin).host === host;
  return site === 'none' || site === 'same-origin';
}

/** The middlewares take every address for a valid one, and a browser sends no other. */
function refuseMalformed(server: HttpServer): void {
  const listeners = server.listeners('request') as RequestListener[];
  server.removeAllListeners('request').on('request', (request, response) => {
    if (URL.canParse(request.url ?? '', 'http://localhost')) for (const listen of listeners) listen(request, response);
    else response.writeHead(400).end();
  });
}

export interface GameServerOptions {
  /** Serves the production build in place of the development modules. */
  built?: boolean;
  /** Files by address that are served ahead of the development modules. */
  bundle?: Map<string, string | Uint8Array>;
  /** Where to begin looking for a free port; 0 takes any. */
  port?: number;
  /** For tools and tests: files that are saved later have no effect, and only errors are logged. */
  quiet?: boolean;
  /** The folder of the saved players. A quiet server has a temporary one unless it is given. */
  saves?: string;
  /** Moves the realm's clock forward before anybody plays. */
  startAt?: RealmOptions['startAt'];
  /** Replaces the real time on the realm, so that the server's age is fixed too. */
  now?: () => number;
}

export interface GameServer {
  /** The address to open, with a slash at its end. */
  url: string;
  close(): Promise<void>;
}

/** Adds the script that chooses language and account. */
const localPage = (html: string) =>
  html.replace('<head>', () => `<head><script>${readFileSync(`${root}tools/server/localPage.js`, 'utf8')}</script>`);

/** Logs errors only, each once and without the stack of the server's own code. */
function briefLogger(): Logger {
  const logger = createLogger('error');
  const logged = new Set<string>();
  const error = (message: string) => {
    const brief = message.replaceAll(/\n\s+at .*|\n(?=\n)/g, '');
    if (!logged.has(brief)) logger.error(brief);
    logged.add(brief);
  };
  return { ...logger, error };
}

/** A folder for saves that is deleted when the process ends. */
export function temporaryFolder(): string {
  const folder = mkdtempSync(join(tmpdir(), 'velmora-saves-'));
  process.once('exit', () => deleteTemporary(folder));
  return folder;
}

/** Serves the page, and the bundle or the production build where there is one, ahead of the development modules. */
const clientPlugin = ({ built, bundle }: GameServerOptions, answerApi: LiveRealm['answer']): Plugin => ({
  name: 'client',
  configureServer({ middlewares }) {
    // Here Vite opens any file of this machine in an editor, whichever site's page asks.
    middlewares.use('/__open-in-editor', (request, response, next) => {
      if (isOwnPage(request)) next();
      else response.writeHead(403).end();
    });
    middlewares.use((request, response, next) => {
      const path = pathOf(request).replace(/^\/$/, '/index.html');
      if (bundle && sendHeld(bundle, path, response)) return;
      if (path.startsWith('/api/') && !isOwnPage(request)) response.writeHead(403).end();
      else if (path.startsWith('/api/')) answerApi(request, response).then((done) => done || next(), next);
      else if (built && path === '/index.html')
        response
          .writeHead(200, { 'content-type': 'text/html; charset=utf-8', 'cache-control': 'no-cache' })
          .end(localPage(readFileSync(join(localBuild, 'index.html'), 'utf8')));
      else if (!built || !sendFile(localBuild, path.slice(1), response)) next();
    });
  },
  transformIndexHtml: localPage,
});

/** Asked for any free port, Vite would let go of it for a moment, and another program could take it. */
const anyPort = () => 20_000 + Math.floor(Math.random() * 10_000);

/** Windows refuses ports that it has set aside, a hundred in a row, and Vite only goes on from those that are in use. */
async function listen(vite: ViteDevServer, port: number): Promise<void> {
  try {
    await vite.listen(port);
  } catch (error) {
    const { code, syscall } = error as NodeJS.ErrnoException;
    if (code !== 'EACCES' || syscall !== 'listen' || port > 65_000) throw error;
    await listen(vite, port + 100);
  }
}

/** The client, its data and the realm on one port. */
export async function startGameServer(options: GameServerOptions = {}): Promise<GameServer> {
  const { built = false, bundle, port = 7200, quiet = false, now, startAt } = options;
  const { saves = quiet ? temporaryFolder() : `${root}saves` } = options;
  if (built) updateProductionBuild();
  const data = quiet || built ? frozenData() : liveData;
  const bundledPage = bundle?.get('/index.html');
  if (typeof bundledPage === 'string') bundle!.set('/index.html', localPage(bundledPage));

  const vite = await createServer({
    root,
    server: {
      port,
      fs: { deny: NEVER_SERVED },
      ...(quiet ? { hmr: false, watch: null } : { watch: { ignored: isOutput } }),
    },
    plugins: [clientPlugin(options, (request, response) => realm.answer(request, response)), gameDataPlugin(data)],
    clearScreen: false,
    ...(quiet && { customLogger: briefLogger() }),
    logLevel: quiet ? 'error' : 'info',
  });
  // Vite restarts when its configuration changes, as an update may do, and would come back without the realm's socket.
  vite.restart = async () =>
    console.log('The game goes on with its earlier configuration. Stop it and start it again to use the new one.');
  const httpServer = vite.httpServer as HttpServer;
  refuseMalformed(httpServer);
  const io = new Server(httpServer, {
    serveClient: false,
    destroyUpgrade: false,
    // A login's data shrinks to a seventh, which saves seconds on a slow line.
    perMessageDeflate: { threshold: 4096 },
    // Client and server give up a connection that has been silent for the sum of these. While a login is on its way,
    // nothing else notices that the line has died.
    pingInterval: 10_000,
    pingTimeout: 10_000,
    allowRequest: (request, answer) => answer(null, isOwnPage(request)),
  });
  const realm = new LiveRealm(vite, { io, content: data.content, saves, now, startAt });
  // The art is drawn beforehand, so that no page waits for it; the production build holds its own.
  await Promise.all([realm.opening, !built && data.index().catch(console.error)]);
  realm.followChanges();
  realm.followTimeZone();
  await listen(vite, port || anyPort());
  return {
    url: vite.resolvedUrls!.local[0]!,
    async close() {
      realm.close();
      await vite.close();
    },
  };
}
