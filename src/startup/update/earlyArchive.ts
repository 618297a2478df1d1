/**
 * The configuration archive that the version check has named is downloaded and unpacked during the entrance, ahead of the
 * step that loads it. A returning player has it in the browser's cache.
 */
import type { OnProgress } from '@/engine/assets/fetchWhole';
import { attempt } from '@/net/http';
import { Archive, digestOf } from './archive';

/** On a slow line, the request may have to wait for one of the browser's few connections. */
const TIME_OUT = 30_000;

class EarlyArchive {
  readonly digest: string;
  /** Resolves to null if it fails. */
  readonly download: Promise<Archive | null>;
  /** The archive, once it has been downloaded. */
  archive: Archive | null = null;
  onProgress: OnProgress = () => {};

  constructor(address: string) {
    this.digest = digestOf(address);
    this.download = this.load(address);
  }

  private async load(address: string): Promise<Archive | null> {
    const answer = await attempt(address, null, TIME_OUT, (...progress) => this.onProgress(...progress));
    if (typeof answer === 'object' && answer.status < 400) this.archive = new Archive(new Uint8Array(answer.body));
    return this.archive;
  }
}
let early: EarlyArchive | undefined;

/** Returns null if the download fails. */
export function prefetchArchive(address: string): Promise<Archive | null> {
  early = new EarlyArchive(address);
  return early.download;
}

/** Verifies and unpacks a little of the early archive. Call it in each frame that has time for it. */
export const prepareArchive = (): void => early?.archive?.prepare(early.digest);

/** Returns the early download, only once, if its address names the digest. The caller verifies the bytes. */
export function takeEarlyArchive(digest: string, onProgress: OnProgress): Promise<Archive | null> | undefined {
  const taken = early;
  early = undefined;
  if (taken?.digest !== digest) return undefined;
  taken.onProgress = onProgress;
  return taken.download;
}
