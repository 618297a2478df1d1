import { createServer, type IncomingMessage, type ServerResponse } from 'node:http';
import type { AddressInfo } from 'node:net';
import LZString from 'lz-string';
import { afterAll, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { http, type HttpOptions } from './http';

interface Seen {
  method?: string;
  url: URL;
  body: string;
}
let seen: Seen[];
let answer: (response: ServerResponse, request: IncomingMessage) => void;
let host: string;

const server = createServer(async (request, response) => {
  let body = '';
  for await (const chunk of request) body += chunk;
  seen.push({ method: request.method, url: new URL(request.url!, host), body });
  answer(response, request);
});
const compress = (value: unknown) => LZString.compressToEncodedURIComponent(JSON.stringify(value));
const unpack = (text: string | null) => JSON.parse(LZString.decompressFromEncodedURIComponent(text!)) as unknown;
const call = (how: 'lzsend' | 'origin', path: string, data?: object, options?: HttpOptions) =>
  new Promise<[string, unknown]>((done) =>
    http[how](host + path, data, (error, result) => done([error, result]), options),
  );

beforeAll(async () => {
  await new Promise<void>((done) => server.listen(0, done));
  host = `http://localhost:${(server.address() as AddressInfo).port}`;
});
afterAll(() => void server.close());
beforeEach(() => {
  seen = [];
  answer = (response) => response.end(JSON.stringify({ _str: compress({ fine: '好' }) }));
  vi.spyOn(console, 'log').mockReturnValue();
  vi.spyOn(console, 'error').mockReturnValue();
});

test('compressed requests are posted or sent in the query string', async () => {
  const data = { name: '名 & 1' };
  expect(await call('lzsend', '/a', data)).toEqual(['', { fine: '好' }]);
  expect(unpack((JSON.parse(seen[0]!.body) as { _s: string })._s)).toEqual(data);
  expect(await call('lzsend', '/a?x=1', data, { method: 'GET' })).toEqual(['', { fine: '好' }]);
  expect(seen[1]).toMatchObject({ method: 'GET', body: '' });
  expect(unpack(seen[1]!.url.searchParams.get('_s'))).toEqual(data);

  answer = (response) => response.end('{"plain":1}');
  expect(await call('lzsend', '/a', data)).toEqual(['', { plain: 1 }]);
  answer = (response) => response.end('{broken');
  expect(await call('lzsend', '/a', data)).toEqual(['', '']);
});

test('plain requests handle JSON, query strings and bytes', async () => {
  answer = (response) => response.end('{"a":1}');
  expect(await call('origin', '/b', { n: 1 })).toEqual(['', { a: 1 }]);
  expect(seen[0]!.body).toBe('{"n":1}');
  await call('origin', '/b', { text: 'a&b=c', n: 2 }, { method: 'GET' });
  expect(Object.fromEntries(seen[1]!.url.searchParams)).toMatchObject({ text: 'a&b=c', n: '2' });
  expect(await call('origin', '/b')).toEqual(['', new TextEncoder().encode('{"a":1}')]);
});

test('a refusal is reported at once, a failure after the retries', async () => {
  answer = (response) => response.writeHead(404).end();
  const [error, status] = await call('lzsend', '/c', {});
  expect([error.startsWith(`Load. ${host}/c`), status, seen.length]).toEqual([true, 404, 1]);

  seen = [];
  answer = (_response, request) => request.socket.destroy();
  expect(await call('lzsend', '/c', {}, { retryTimes: 1 })).toEqual(['sendHttp fail', null]);
  expect(seen.map(({ url }) => url.searchParams.getAll('_t').length)).toEqual([1, 2, 3]);

  answer = () => {};
  expect(await call('lzsend', '/c', {}, { retryTimes: 1, timeOutTs: 20 })).toEqual(['sendHttp timeout', null]);
});

test('a slow download may take longer than the time that a silent one has', async () => {
  vi.useFakeTimers();
  const fetched = vi.spyOn(globalThis, 'fetch').mockImplementation((_url, options) => {
    const body = new ReadableStream({
      start(parts) {
        options!.signal!.addEventListener('abort', () => parts.error(new Error('aborted')));
        for (let part = 1; part <= 6; part++) setTimeout(() => parts.enqueue(new Uint8Array(1)), 300 * part);
        setTimeout(() => parts.close(), 1900);
      },
    });
    return Promise.resolve(new Response(body, { headers: { 'content-length': '6' } }));
  });
  try {
    const onProgress = vi.fn();
    const answered = call('origin', '/d', undefined, { method: 'GET', timeOutTs: 400, onProgress });
    await vi.advanceTimersByTimeAsync(2000);
    const [error, bytes] = await answered;
    expect([error, (bytes as Uint8Array).length, fetched.mock.calls.length]).toEqual(['', 6, 1]);
    expect(onProgress).toHaveBeenLastCalledWith(6, 6);
  } finally {
    fetched.mockRestore();
    vi.useRealTimers();
  }
});
