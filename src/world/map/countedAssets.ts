import { loader } from '@/core/assets/loader';
import { assets, type Kind } from '@/engine/assets/assets';
import { WAssetType } from './worldConstants';

/** The suffix of the load path and the asset kind. */
export type LoadRule = readonly [suffix: string, kind: Kind];

export const LOAD_RULES: Partial<Record<WAssetType, LoadRule>> = {
  [WAssetType.IMAGE]: ['/texture', 'picture'],
  [WAssetType.SPRITE]: ['/spriteFrame', 'frame'],
  [WAssetType.SPINE]: ['', 'skeleton'],
  [WAssetType.SPRITE_ATLAS]: ['', 'atlas'],
  [WAssetType.PREFAB]: ['', 'prefab'],
};

const RETRY_AFTER_FRAMES = 120;

/** Frees an asset that arrived after its cache was cleared, unless somebody else uses it. */
function discard(asset: object | null | undefined): void {
  if (!asset) return;
  assets.addRef(asset);
  loader.release(asset);
}

/** A map's asset cache. It counts the users of each asset and frees those that have none. */
export class CountedAssets<Type extends string | number> {
  private readonly _list = new Map<string, { ref: number; asset: object }>();
  private readonly _loadlist = new Set<string>();
  /** The callbacks of failed loads, with the frames left until they run. */
  private readonly _retries = new Map<() => void, number>();

  constructor(private readonly rules: Partial<Record<Type, LoadRule>>) {}

  /**
   * Calls `done` when the asset is cached, or two seconds after a failure. A request for a path that is already loading
   * is dropped, so `done` must retry everything that the caller is waiting for.
   */
  load(key: string, done: () => void, type: Type): void {
    if (this._list.has(key)) return done();
    const rule = this.rules[type];
    if (!rule) return;
    const path = key + rule[0];
    if (this._loadlist.has(path)) return;
    this._loadlist.add(path);
    loader.load(path, rule[1], null, (error, asset) => {
      if (!this._loadlist.delete(path)) return discard(asset);
      if (!asset) {
        this._retries.set(done, RETRY_AFTER_FRAMES);
        return this.onFailed?.(error);
      }
      assets.addRef(asset);
      this._list.set(key, { ref: 0, asset });
      done();
    });
  }

  protected onFailed?(error: Error | null): void;

  /** Returns the asset, after starting its load if it is not cached. No user is counted. */
  request(key: string, done: () => void, type: Type): object | undefined {
    if (!this._list.has(key)) this.load(key, done, type);
    return this.get(key);
  }

  get(key: string): object | undefined {
    return this._list.get(key)?.asset;
  }

  /** Returns the asset and counts one more user. */
  asset(key: string, count = true): object | undefined {
    if (count) this.retain(key);
    return this.get(key);
  }

  retain(key: string): void {
    const entry = this._list.get(key);
    if (entry) entry.ref++;
  }

  release(key: string): void {
    const entry = this._list.get(key);
    if (entry) entry.ref--;
  }

  /** Call it once a frame; it also times the retries. */
  autoRelaseUnused(): void {
    for (const [key, { ref, asset }] of this._list) {
      if (ref > 0) continue;
      this._list.delete(key);
      loader.release(asset);
    }
    for (const [done, frames] of this._retries) {
      if (frames > 0) this._retries.set(done, frames - 1);
      else if (this._retries.delete(done)) done();
    }
  }

  clear(): void {
    for (const { asset } of this._list.values()) loader.release(asset);
    this._list.clear();
    this._loadlist.clear();
    this._retries.clear();
  }
}
