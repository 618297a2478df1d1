import LZString from 'lz-string';
import { parseJson } from '@/core/data/json';
import { fetchWhole, type OnProgress, Silence } from '@/engine/assets/fetchWhole';

/** Receives an error message, which is empty on success, and the result. For an HTTP error the result is the status. */
export type HttpCallback<T = unknown> = (error: string, result: T) => void;

export interface HttpOptions {
  /** "GET" sends the data in the query string. By default, a request with data is a POST. */
  method?: 'GET';
  /** The number of retries for a request that gets no response. Defaults to 3. */
  retryTimes?: number;
  /** How long an attempt may go without receiving anything, in milliseconds. Defaults to 12000. */
  timeOutTs?: number;
  resonsType?: string;
  onProgress?: OnProgress;
}

type Argument<T> = object | HttpCallback<T> | string | number | undefined;
type ResponseType = 'json' | 'arraybuffer';

/** A completed HTTP response. */
interface Exchange {
  status: number;
  type: ResponseType;
  body: ArrayBuffer;
}

const OPTION_KEYS = ['method', 'resonsType', 'retryTimes', 'timeOutTs'] as const;

/** The HTTP client, for requests that don't use the game socket. */
export const http = {
  /** Sends and receives compressed JSON. The data, callback and options may follow the URL in any order. */
  lzsend<T>(url: string, ...rest: Argument<T>[]): void {
    exchange({ parse: http.parseLZRespone, body: http.getLZStringData, address: http._unionURLWithLZData }, url, rest);
  },

  /** Sends and receives plain JSON. Without data, it downloads the bytes at the URL. */
  origin<T>(url: string, ...rest: Argument<T>[]): void {
    exchange({ parse: http.parseOriginRespone, body: http.getOriginData, address: http._unionURLWithData }, url, rest);
  },

  getLZStringData: (data?: object): string | null => (data ? JSON.stringify({ _s: compress(data) }) : null),

  getOriginData: (data?: object | string): string | null =>
    data ? (typeof data === 'string' ? data : JSON.stringify(data)) : null,

  parseLZRespone({ type, body }: Exchange): unknown {
    if (type === 'arraybuffer') return bytesOf(body);
    const reply = parseJson(textOf(body));
    // The text itself stays out of the log: it may hold a login token.
    if (reply === undefined) console.error('parseLZRespone json err:');
    const packed = (reply as { _str?: unknown } | null | undefined)?._str;
    if (!packed) return reply ?? '';
    const text = typeof packed === 'string' ? LZString.decompressFromEncodedURIComponent(packed) : packed;
    return typeof text === 'string' ? (parseJson(text) ?? text) : text;
  },

  parseOriginRespone: ({ type, body }: Exchange): unknown =>
    type === 'arraybuffer' ? bytesOf(body) : parseJson(textOf(body)) || '',

  _unionURLWithLZData: (url: string, data: object): string => withQuery(url, '_s', compress(data)),

  _unionURLWithData: (url: string, data: object): string =>
    Object.entries(data).reduce(
      (union, [key, value]) => withQuery(union, encodeURIComponent(key), encodeURIComponent(String(value))),
      url,
    ),

  /** Retries until a response arrives or the retries run out, then calls back once. */
  async _send(
    parser: (exchange: Exchange) => unknown,
    address: string,
    postData: string | null,
    cb: HttpCallback,
    type: ResponseType,
    options: HttpOptions,
  ): Promise<void> {
    let url = address;
    for (let retries = options.retryTimes || 3; ; retries--) {
      url = withQuery(url, '_t', String(Date.now()));
      const answer = await attempt(url, postData, options.timeOutTs || 12_000, options.onProgress);
      if (typeof answer === 'object') {
        if (answer.status >= 200 && answer.status < 400) cb('', parser({ ...answer, type }));
        else cb(`Load. ${url} failed!`, answer.status);
        return;
      }
      if (retries < 0) {
        cb(`sendHttp ${answer}`, null);
        return;
      }
    }
  },
};

/** Encodes a request and decodes its response. */
interface Format {
  parse(finished: Exchange): unknown;
  body(data?: object): string | null;
  address(url: string, data: object): string;
}

function exchange<T>({ parse, body, address }: Format, url: string, rest: Argument<T>[]): void {
  const { data, cb, options } = sortArguments(rest);
  if (options.method === 'GET' && data) void http._send(parse, address(url, data), null, cb, 'json', options);
  else void http._send(parse, url, body(data), cb, data ? 'json' : 'arraybuffer', options);
}

/** Fetches a response once. */
export async function attempt(
  url: string,
  postData: string | null,
  timeOut: number,
  onProgress?: OnProgress,
): Promise<Omit<Exchange, 'type'> | 'timeout' | 'fail'> {
  const post = { method: 'POST', body: postData, headers: { 'content-type': 'application/json' } };
  try {
    const response = await fetchWhole(url, timeOut, postData === null ? undefined : post, onProgress);
    return { status: response.status, body: await response.arrayBuffer() };
  } catch (error) {
    if (error instanceof Silence) return 'timeout';
    console.log('realSend xhr.onerror:', error);
    return 'fail';
  }
}

/** Identifies the optional arguments by type. Strings and numbers are ignored. */
function sortArguments<T>(rest: Argument<T>[]): { data?: object; cb: HttpCallback; options: HttpOptions } {
  const sorted: { data?: object; cb: HttpCallback; options: HttpOptions } = { cb() {}, options: {} };
  for (const argument of rest) {
    if (typeof argument === 'function') sorted.cb = argument as HttpCallback;
    else if (typeof argument !== 'object' || !argument) continue;
    else if (OPTION_KEYS.some((key) => (argument as HttpOptions)[key])) sorted.options = argument;
    else sorted.data = argument;
  }
  return sorted;
}

const compress = (data: object) => LZString.compressToEncodedURIComponent(JSON.stringify(data));
const withQuery = (url: string, key: string, value: string) =>
  `${url}${url.indexOf('?') > 0 ? '&' : '?'}${key}=${value}`;
const textOf = (body: ArrayBuffer) => new TextDecoder().decode(body);
const bytesOf = (body: ArrayBuffer) => (body.byteLength ? new Uint8Array(body) : new Uint8Array(1));
