import { copyFileSync, cpSync, createReadStream, mkdirSync, statSync } from 'node:fs';
import type { IncomingMessage, ServerResponse } from 'node:http';
import { basename, extname, join, resolve, sep } from 'node:path';
import { createGzip } from 'node:zlib';
import type { Plugin } from 'vite';
import { assetFolder, buildArt } from '../art/build';
import { buildContent } from '../content';

const TYPES: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};

/** The decoded path of an address; empty for one that makes no sense. */
export function pathOf(request: IncomingMessage): string {
  try {
    return decodeURIComponent((request.url ?? '').replace(/[?#].*/, ''));
  } catch {
    return '';
  }
}

/** Sends a file of the folder; false when there is none. */
export function sendFile(folder: string, path: string, response: ServerResponse): boolean {
  const file = resolve(folder, `.${sep}${path}`);
  const stat = file.startsWith(resolve(folder) + sep) ? statSync(file, { throwIfNoEntry: false }) : undefined;
  if (!stat?.isFile()) return false;
  response.setHeader('content-type', TYPES[extname(file)] ?? 'application/octet-stream');
  // These names stay while the bytes behind them change; all others hold a digest.
  response.setHeader(
    'cache-control',
    /\.html$|^(index|texts)\.json$/.test(basename(file)) ? 'no-cache' : 'max-age=31536000, immutable',
  );
  if (/\.(js|css|json)$/.test(file) && /\bgzip\b/.test(String(response.req.headers['accept-encoding']))) {
    response.setHeader('content-encoding', 'gzip');
    createReadStream(file).pipe(createGzip()).pipe(response);
  } else {
    response.setHeader('content-length', stat.size);
    createReadStream(file).pipe(response);
  }
  return true;
}

/** Art lies under "assets/", the configuration archive and the texts under "data/". */
async function serve(
  request: IncomingMessage,
  response: ServerResponse,
  next: (error?: unknown) => void,
): Promise<void> {
  const pathname = pathOf(request);
  try {
    if (pathname.startsWith('/assets/')) {
      if (pathname === '/assets/index.json') await buildArt();
      if (sendFile(assetFolder, pathname.slice('/assets/'.length), response)) return;
    } else if (pathname.startsWith('/data/')) {
      const { archive, texts } = await buildContent();
      const file = [archive, texts].find((each) => basename(each) === pathname.slice('/data/'.length));
      if (file && sendFile(join(file, '..'), basename(file), response)) return;
    }
    next();
  } catch (error) {
    next(error);
  }
}

/** Serves art, tables and texts beside the client's modules, and puts them into the production build. */
export const gameDataPlugin: Plugin = {
  name: 'game-data',
  configureServer: ({ middlewares }) => void middlewares.use(serve),
  async writeBundle({ dir }) {
    await buildArt();
    cpSync(assetFolder, join(dir!, 'assets'), { recursive: true });
    mkdirSync(join(dir!, 'data'), { recursive: true });
    const { archive, texts } = await buildContent();
    for (const file of [archive, texts]) copyFileSync(file, join(dir!, 'data', basename(file)));
  },
};
