/**
 * A built page names the configuration archive that was built with it. That is nearly always the one that the version
 * check asks for, so it is downloaded ahead of the check, and a returning player has it in the browser's cache.
 */
import { isHeadless } from '@/engine/assets/files';

const TIME_OUT = 12_000;

let early: { address: string; bytes: Promise<Uint8Array | null> } | undefined;

const addressInPage = () =>
  isHeadless ? undefined : document.querySelector<HTMLMetaElement>('meta[name="config-archive"]')?.content;

export function prefetchArchive(address = addressInPage()): void {
  if (!address) return;
  const bytes = fetch(address, { signal: AbortSignal.timeout(TIME_OUT) })
    .then(async (response) => new Uint8Array(await response.arrayBuffer()))
    .catch(() => null);
  early = { address, bytes };
}

/** Returns the early download, only once, if its digest matches. The caller verifies the bytes. */
export function takeEarlyArchive(digest: string): Promise<Uint8Array | null> | undefined {
  const taken = early;
  early = undefined;
  return taken?.address.endsWith(`/${digest}`) ? taken.bytes : undefined;
}
