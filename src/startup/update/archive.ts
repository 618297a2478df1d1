import { strFromU8, unzipSync } from 'fflate';
import { md5 } from 'js-md5';
import { gxls } from '@/config/gxls';

export const EXTENSION = '.json';
/** An archive's digest is the last segment of its URL. */
export const digestOf = (url: string): string => url.split(/[/\\]/).at(-1) ?? '';

/** The sizes of one piece of work, in bytes. Each piece takes a few milliseconds. */
const HASH_PIECE = 128 * 1024;
const TEXT_PIECE = 128 * 1024;

/**
 * The bytes of a configuration archive. They can be verified and unpacked ahead of their use, a piece at a time, so that
 * no frame waits for all of it.
 */
export class Archive {
  private readonly hash = md5.create();
  private hashed = 0;
  private _digest: string | undefined;
  private readonly texts = new Map<string, string>();
  /** The entries that are still packed. */
  private packed: Set<string> | undefined;

  constructor(readonly bytes: Uint8Array) {}

  get digest(): string {
    while (this.hashed < this.bytes.length) this.hashMore();
    return (this._digest ??= this.hash.hex());
  }

  /** The names of the entries that the current language needs. Throws if the bytes are not an archive. */
  open(): string[] {
    const names: string[] = [];
    unzipSync(this.bytes, {
      filter({ name }) {
        if (gxls.needs(name.slice(0, -EXTENSION.length))) names.push(name);
        return false;
      },
    });
    this.packed ??= new Set(names);
    return names;
  }

  text(name: string): string {
    while (!this.texts.has(name) && this.unpackMore());
    return this.texts.get(name) ?? '';
  }

  /** Does one piece of the work ahead. An archive with another digest is not unpacked. */
  prepare(digest: string): void {
    if (this.hashed < this.bytes.length) this.hashMore();
    else if (this.digest !== digest) return;
    else if (this.packed) this.unpackMore();
    else this.open();
  }

  private hashMore(): void {
    this.hash.update(this.bytes.subarray(this.hashed, (this.hashed += HASH_PIECE)));
  }

  private unpackMore(): boolean {
    const { packed } = this;
    if (!packed?.size) return false;
    let size = 0;
    const entries = unzipSync(this.bytes, {
      filter({ name, originalSize }) {
        if (size >= TEXT_PIECE || !packed.delete(name)) return false;
        size += originalSize;
        return true;
      },
    });
    for (const [name, bytes] of Object.entries(entries)) this.texts.set(name, strFromU8(bytes));
    return true;
  }
}
