import type { IncomingMessage, ServerResponse } from 'node:http';
import LZString from 'lz-string';
import { EStatusCode } from '@/core/constants/statusCode';
import { reportFailure } from './failures';
import type { Realm } from './realm';

const MAX_BODY = 1_000_000;
const LOCAL_NAMES = ['localhost', '127.0.0.1', '[::1]'];
const YEAR_SECONDS = 365 * 86_400;

/** The browser that sends an HTTP request. */
export interface Browser {
  /** Whether it runs on the realm's own machine. */
  isLocal: boolean;
  /** A handler may change this text. The browser keeps it for all ports of this host, out of the reach of scripts. */
  note: string;
}

function browserOf({ headers, socket }: IncomingMessage, { hostname }: URL): Browser {
  const isLocal = LOCAL_NAMES.includes(hostname) && /^(::ffff:)?127\.|^::1$/.test(socket.remoteAddress ?? '');
  return { isLocal, note: /(?:^|; )realm=([\w.]+)/.exec(headers.cookie ?? '')?.[1] ?? '' };
}

/** Answers an HTTP request. Returns false if no system handles its path. */
export async function answerHttp(realm: Realm, request: IncomingMessage, response: ServerResponse): Promise<boolean> {
  const url = new URL(request.url ?? '/', `http://${request.headers.host ?? 'localhost'}`);
  const handler = realm.find('http', url.pathname);
  if (!handler) return false;
  const browser = browserOf(request, url);
  const data = await dataOf(request, url);
  await realm.refreshTables();
  try {
    realm.catchUp();
    const { note } = browser;
    const answer = data && realm.transact(() => handler(realm, data, url, browser));
    if (browser.note !== note)
      response.setHeader(
        'set-cookie',
        `realm=${browser.note}; Path=/api; Max-Age=${YEAR_SECONDS}; HttpOnly; SameSite=Strict`,
      );
    send(response, answer ? 200 : 400, answer);
  } catch (error) {
    const code = reportFailure(url.pathname, error);
    if (code === EStatusCode.NOT_SAVED) send(response, 200, { code });
    else send(response, 500);
  }
  return true;
}

function send(response: ServerResponse, status: number, answer?: object): void {
  const body = answer && JSON.stringify({ _str: LZString.compressToEncodedURIComponent(JSON.stringify(answer)) });
  response.writeHead(status, { 'content-type': 'application/json' }).end(body);
}

/** Parses what the client sent. A failure is not logged, because the text may contain a login token. */
async function dataOf(request: IncomingMessage, url: URL): Promise<object | undefined> {
  try {
    const query = url.searchParams.get('_s');
    const sent = query ? { _s: query } : (JSON.parse((await bodyOf(request)) || '{}') as { _s?: string });
    const data: unknown = sent._s ? JSON.parse(LZString.decompressFromEncodedURIComponent(sent._s)) : sent;
    return typeof data === 'object' && data ? data : undefined;
  } catch {
    return undefined;
  }
}

async function bodyOf(request: IncomingMessage): Promise<string> {
  const chunks: Buffer[] = [];
  let size = 0;
  for await (const chunk of request as AsyncIterable<Buffer>) {
    size += chunk.length;
    // The rest is read and dropped: a connection with unread data would serve no further request.
    if (size <= MAX_BODY) chunks.push(chunk);
  }
  if (size > MAX_BODY) throw new Error('The body is too long');
  return Buffer.concat(chunks).toString();
}
