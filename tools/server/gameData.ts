import { copyFileSync, createReadStream, existsSync, mkdirSync, type Stats, statSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { basename, extname, join, resolve, sep } from 'node:path';
import { pipeline } from 'node:stream';
import { createGzip } from 'node:zlib';
import type { Plugin } from 'vite';
import { assetFolder, buildArt, memoryFolder } from '../art/build';
import { publishAssets } from '../art/publish';
import { buildContent, type Content, contentFolder } from '../content';

const TYPES: Record<string, string> = {
  '.avif': 'image/avif',
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The decoded path of a URL, or an empty string if it is malformed. */
export function pathOf(request: IncomingMessage): string {
  try {
    return decodeURIComponent((request.url ?? '').replace(/[?#].*/, ''));
  } catch {
    return '';
  }
}

/** Sends a file that is held in memory; false when there is none. */
export function sendHeld(files: Map<string, string | Uint8Array>, path: string, response: ServerResponse): boolean {
  const body = files.get(path);
  if (body === undefined) return false;
  const type = TYPES[extname(path)] ?? 'application/octet-stream';
  response
    .writeHead(200, { 'content-type': type, 'cache-control': path.endsWith('.html') ? 'no-cache' : 'max-age=3600' })
    .end(body);
  return true;
}

/** A name that the file system can't have is as good as missing. */
function statOf(file: string): Stats | undefined {
  try {
    return statSync(file, { throwIfNoEntry: false });
  } catch {
    return undefined;
  }
}

/** The client has gone, or the file. `pipeline` closes what is left. */
const ignore = (): void => {};

/** Sends a file of the folder; false when there is none. */
export function sendFile(folder: string, path: string, response: ServerResponse): boolean {
  if (path.includes('\0')) return false;
  const file = resolve(folder, `.${sep}${path}`);
  const stat = file.startsWith(resolve(folder) + sep) ? statOf(file) : undefined;
  if (!stat?.isFile()) return false;
  response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
  // These files keep their names when their contents change. All other names contain a digest.
  response.setHeader('cache-control', /\.(html|txt)$/.test(file) ? 'no-cache' : 'max-age=31536000, immutable');
  const { 'accept-encoding': encodings = '', 'if-none-match': cachedTag } = response.req.headers;
  const tag = `W/"${stat.size}-${stat.mtimeMs}"`;
  response.setHeader('etag', tag).setHeader('vary', 'accept-encoding');
  if (cachedTag === tag) {
    response.writeHead(304).end();
  } else if (/\bbr\b/.test(encodings) && existsSync(`${file}.br`)) {
    response.setHeader('content-encoding', 'br');
    pipeline(createReadStream(`${file}.br`), response, ignore);
  } else if (/\.(js|css|json)$/.test(file) && /\bgzip\b/.test(encodings)) {
    response.setHeader('content-encoding', 'gzip');
    pipeline(createReadStream(file), createGzip(), response, ignore);
  } else {
    response.setHeader('content-length', stat.size);
    pipeline(createReadStream(file), response, ignore);
  }
  return true;
}

/** The tables, texts and art that a server hands out. */
export interface GameData {
  content(): Promise<Content>;
  /** The JSON of the text tables and of the asset index. */
  texts(): Promise<Buffer>;
  index(): Promise<Buffer>;
}

/** Serves live data: each request rebuilds whatever has changed. */
export const liveData: GameData = {
  content: buildContent,
  texts: async () => readFile((await buildContent()).texts),
  async index() {
    await buildArt();
    return readFile(join(assetFolder, 'index.json'));
  },
};

/** Caches the first results, so that files saved later don't disturb a tool or a test. */
export function frozenData(): GameData {
  const once = <T>(make: () => Promise<T>) => {
    let made: Promise<T> | undefined;
    return () => (made ??= make());
  };
  const content = once(buildContent);
  return { content, texts: once(async () => readFile((await content()).texts)), index: once(liveData.index) };
}

/** Art lies under "assets/", the configuration archive and the texts under "data/". False for any other path. */
async function serve(data: GameData, path: string, response: ServerResponse): Promise<boolean> {
  if (path === '/assets/index.json' || path === '/data/texts.json') {
    const json = await (path === '/assets/index.json' ? data.index() : data.texts());
    response.writeHead(200, { 'content-type': TYPES['.json'], 'cache-control': 'no-cache' }).end(json);
    return true;
  }
  if (path.startsWith('/assets/')) return sendFile(assetFolder, path.slice('/assets/'.length), response);
  return /^\/data\/[0-9a-f]{32}$/.test(path) && sendFile(contentFolder, basename(path), response);
}

/** Serves art, tables and texts beside the client's modules, and puts them into the production build. */
export const gameDataPlugin = (data = liveData): Plugin => ({
  name: 'game-data',
  configureServer({ middlewares }) {
    middlewares.use((request, response, next) => {
      serve(data, pathOf(request), response).then((done) => done || next(), next);
    });
  },
  async writeBundle({ dir }) {
    const { archive, texts, problems } = await data.content();
    const faults = [...problems, ...(await buildArt()).problems];
    if (faults.length) throw new Error(`The content has faults:\n${faults.join('\n')}`);
    await publishAssets({ from: assetFolder, to: join(dir!, 'assets'), cache: join(memoryFolder, 'compressed') });
    mkdirSync(join(dir!, 'data'), { recursive: true });
    for (const file of [archive, texts]) copyFileSync(file, join(dir!, 'data', basename(file)));
  },
});
