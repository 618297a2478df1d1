import type { TextureSource } from 'pixi.js';
import { fetchWhole } from './fetchWhole';
import type { AssetIndex } from './format';
import { PictureTexture } from './pictureTexture';
import { uploads } from './uploads';

/** The source of built assets. A test can replace it with `setFiles`. */
export interface Files {
  index(): Promise<AssetIndex>;
  json(file: string): Promise<unknown>;
  text(file: string): Promise<string>;
  /** `scale` is image pixels per unit. It resolves to nothing when there is no renderer. */
  image(file: string, scale: number): Promise<TextureSource | null>;
  url(file: string): string;
}

const TRIES = 3;
/** Milliseconds without any arrival after which a download counts as lost. Without a limit, five of them block all others. */
const PATIENCE = 30_000;
const waiting: (() => void)[] = [];
let running = 0;

export const downloads = {
  /**
   * The maximum number of concurrent downloads; the others queue. Browsers open six connections to a server, and requests
   * for which the player waits need one of them.
   */
  limit: 5,
};

/** Starts a download when its turn comes. */
export async function inTurn<T>(start: () => Promise<T>): Promise<T> {
  if (running >= downloads.limit) await new Promise<void>((resolve) => waiting.push(resolve));
  running++;
  try {
    return await start();
  } finally {
    running--;
    // The limit may have been lowered meanwhile.
    if (running < downloads.limit) waiting.shift()?.();
  }
}

/** A failure that a retry would not fix. */
class Hopeless extends Error {}

/** The connection failed several times. The file may well arrive later. */
export class Unreachable extends Error {}

/** Milliseconds before something that didn't arrive is requested again. */
const RETRY_PAUSE = 5000;

/** Calls `again` later if a load failed with the connection. The asset may no longer be needed by then. */
export function retryLater(error: Error | null, again: () => void): void {
  if (error instanceof Unreachable) setTimeout(again, RETRY_PAUSE);
}

const isHopeless = (error: unknown): error is Error => error instanceof Hopeless || error instanceof SyntaxError;

/** A few 4xx statuses are temporary and worth retrying. */
const isRefusal = (status: number) => status >= 400 && status < 500 && status !== 408 && status !== 429;

/** Fetches one file through the download queue. Network errors are retried, but permanent HTTP errors are not. */
export const download = <T>(url: string, read: (response: Response) => Promise<T>): Promise<T> =>
  inTurn(async () => {
    for (let tries = 1; ; tries++) {
      try {
        const response = await fetchWhole(url, PATIENCE);
        if (isRefusal(response.status)) throw new Hopeless(`${response.status} for ${url}`);
        if (!response.ok) throw new Error(`${response.status} for ${url}`);
        return await read(response);
      } catch (error) {
        if (isHopeless(error)) throw error;
        if (tries === TRIES) throw new Unreachable((error as Error).message);
        await new Promise((resolve) => setTimeout(resolve, 400 * tries));
      }
    }
  });

const faults = new Map<string, Error>();

/**
 * Downloads a file whose name contains its content digest. If it is missing or corrupt, it is never requested again.
 */
async function downloadLasting<T>(url: string, read: (response: Response) => Promise<T>): Promise<T> {
  const fault = faults.get(url);
  if (fault) throw fault;
  try {
    return await download(url, read);
  } catch (error) {
    if (isHopeless(error)) faults.set(url, error);
    throw error;
  }
}

async function fetchBitmap(url: string): Promise<ImageBitmap> {
  const blob = await downloadLasting(url, (response) => response.blob());
  // Outside the download queue, since the connection would idle while large pictures are decoded.
  return createImageBitmap(blob, { premultiplyAlpha: 'premultiply' }).catch(() => {
    // The next attempt may succeed, because a phone that is short of memory can't decode an intact picture either.
    throw new Error(`${url} can't be decoded`);
  });
}

/** What a built page does while the client starts. */
interface PageStart {
  /** The pictures that it decodes, by address; null after a failure. */
  firstPictures?: Record<string, Promise<ImageBitmap | null>>;
  firstDownloads?: Promise<unknown>;
}
const pageStart = globalThis as PageStart;
const { firstPictures = {} } = pageStart;
/** Resolves when the page has downloaded its pictures. On a slow line, requests sent before would time out behind them. */
export const firstDownloads = pageStart.firstDownloads ?? Promise.resolve();

/**
 * The address of a file by its name in development. In a build its name has a digest, which only the page knows: with the
 * digest in a script, each new text would give all scripts other names.
 */
export const addressOf = (file: string): string => document.getElementById(file)?.getAttribute('href') ?? file;

export class WebFiles implements Files {
  constructor(private readonly base: string) {}

  url(file: string): string {
    return this.base + file;
  }
  index(): Promise<AssetIndex> {
    return download(addressOf(this.url('index.json')), (response) => response.json() as Promise<AssetIndex>);
  }
  json(file: string): Promise<unknown> {
    return downloadLasting(this.url(file), (response) => response.json() as Promise<unknown>);
  }
  text(file: string): Promise<string> {
    return downloadLasting(this.url(file), (response) => response.text());
  }
  async image(file: string, scale: number): Promise<TextureSource> {
    const url = this.url(file);
    const first = firstPictures[url];
    // Its bitmap serves one texture, which frees it.
    delete firstPictures[url];
    // Awaits only what is there, because even a moment's delay would put the download behind the sounds.
    const bitmap = (first && (await first)) ?? (await fetchBitmap(url));
    // Without mipmaps, thin lines vanish on low-resolution screens.
    const options = {
      resource: bitmap,
      resolution: scale,
      alphaMode: 'premultiplied-alpha',
      autoGenerateMipmaps: devicePixelRatio < 2,
    } as const;
    const texture = new PictureTexture(options, () => fetchBitmap(url));
    await uploads.prepare(texture);
    return texture;
  }
}

/** Without a browser there are no built assets, so every load returns a blank placeholder. */
export const isHeadless = typeof document === 'undefined';

class NoFiles extends WebFiles {
  override index(): Promise<AssetIndex> {
    return Promise.resolve({ bundles: {} });
  }
}

let files: Files = isHeadless ? new NoFiles('') : new WebFiles('assets/');

/** False in tests that load no built assets, where a missing asset is not an error. */
export const hasFiles = (): boolean => !(files instanceof NoFiles);

export const getFiles = (): Files => files;
export function setFiles(value: Files): void {
  files = value;
}
