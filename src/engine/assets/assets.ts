import { reportError, warnOnce } from '../report';
import { getFiles, hasFiles } from './files';
import type { AssetEntry, AssetIndex } from './format';
import { loaderOf, type AssetTypes } from './kinds';
import { registerPrefabKind } from './prefabs';

export type Kind = keyof AssetTypes;
export type Progress = (done: number, total: number) => void;
export type Loaded<K extends Kind> = (error: Error | null, asset: AssetTypes[K] | null) => void;

/** A loaded asset and its reference count. */
interface Held {
  readonly uuid: string;
  readonly kind: Kind;
  readonly asset: object;
  refs: number;
  /** Whether the asset was ever referenced. If so, it is freed when the last reference is released. */
  taken: boolean;
  /** True while the waiting callbacks run, so that a release doesn't free the asset yet. */
  handing: boolean;
}

interface Pending {
  done: Loaded<Kind>[];
  progress: Progress[];
}

interface Bundle {
  name: string;
  entries: Record<string, AssetEntry[]>;
}

const MAIN = 'main';

/**
 * Loads and caches assets by path and kind. A new asset has no references: call `addRef` to keep it and `release` when
 * done. The last release frees it, and `collect` frees assets that were never referenced. Several paths can lead to one
 * asset, which has one uuid and is loaded once.
 */
class Assets {
  /** Maps an asset to its localised replacement. Set it before the first load. */
  replacement: (uuid: string) => string = (uuid) => uuid;

  /** Loaded assets by uuid. Pending loads use the same keys. */
  private readonly held = new Map<string, Held>();
  private readonly pending = new Map<string, Pending>();
  private readonly byAsset = new WeakMap<object, Held>();
  /** The open bundles, newest first. Empty until the asset index has been read. */
  private bundles: Bundle[] = [];
  private index: Promise<AssetIndex> | undefined;
  /** The number of loads waiting for the asset index. */
  private early = 0;

  /** Calls back synchronously if the asset is already loaded. A failure is logged and passed to the callback. */
  load<K extends Kind>(address: string, kind: K, done?: Loaded<K>, progress?: Progress): void {
    const path = pathOf(address);
    const callers = done ? [done as Loaded<Kind>] : [];
    if (!this.bundles.length && loaderOf(kind)?.from) {
      this.early++;
      const proceed = (error?: Error) => {
        this.early--;
        if (error) fail(path, kind, error, callers);
        else this.load(path, kind, done, progress);
      };
      this.readIndex().then(() => proceed(), proceed);
      return;
    }
    const uuid = this.uuidAt(path, kind);
    const known = this.held.get(uuid);
    if (known) {
      done?.(null, known.asset as AssetTypes[K]);
      return;
    }
    const request = this.pending.get(uuid);
    if (request) {
      request.done.push(...callers);
      if (progress) request.progress.push(progress);
      return;
    }
    const pending: Pending = { done: callers, progress: progress ? [progress] : [] };
    this.pending.set(uuid, pending);
    this.make(path, kind, (finished, total) => pending.progress.forEach((report) => report(finished, total))).then(
      (asset) => this.arrived({ uuid, kind, asset, refs: 0, taken: false, handing: true }, pending.done),
      (error: Error) => {
        this.pending.delete(uuid);
        fail(path, kind, error, pending.done);
      },
    );
  }

  /** The asset if it is loaded. */
  get<K extends Kind>(address: string, kind: K): AssetTypes[K] | null {
    return (this.held.get(this.uuidAt(pathOf(address), kind))?.asset as AssetTypes[K] | undefined) ?? null;
  }

  getByUuid(uuid: string): object | null {
    return this.held.get(uuid)?.asset ?? null;
  }

  uuidOf(asset: object): string | null {
    return this.byAsset.get(asset)?.uuid ?? null;
  }

  /** How many assets are loaded. */
  get count(): number {
    return this.held.size;
  }

  /** How many loads are under way. */
  get loading(): number {
    return this.pending.size + this.early;
  }

  refsOf(asset: object | string): number {
    return this.find(asset)?.refs ?? 0;
  }

  addRef(asset: object | string): void {
    const held = this.find(asset);
    if (!held) return;
    held.refs++;
    held.taken = true;
  }

  /** Does nothing if the asset is no longer loaded. */
  release(asset: object | string): void {
    const held = this.find(asset);
    if (!held || held.refs === 0) return;
    held.refs--;
    if (held.refs === 0 && !held.handing) this.free(held);
  }

  /** Frees all unreferenced assets. */
  collect(): void {
    for (const held of Array.from(this.held.values())) if (held.refs === 0 && !held.handing) this.free(held);
  }

  /** Opens another bundle. Its assets take precedence over those at the same path in earlier bundles. */
  openBundle(name: string, done?: (error: Error | null) => void): void {
    this.readIndex().then(
      ({ bundles }) => {
        const entries = bundles[name];
        this.closeBundle(name);
        if (entries) this.bundles.unshift({ name, entries });
        done?.(entries || !hasFiles() ? null : new Error(`there is no bundle "${name}"`));
      },
      (error: Error) => done?.(error),
    );
  }

  closeBundle(name: string): void {
    this.bundles = this.bundles.filter((bundle) => bundle.name !== name || name === MAIN);
  }

  /** Discards the asset index, so that a test can supply other files. */
  reset(): void {
    for (const held of Array.from(this.held.values())) this.free(held);
    this.bundles = [];
    this.index = undefined;
  }

  private find(asset: object | string): Held | undefined {
    return typeof asset === 'string' ? this.held.get(asset) : this.byAsset.get(asset);
  }

  private entryAt(path: string, kind: Kind): AssetEntry | undefined {
    const from = loaderOf(kind)?.from;
    for (const { entries } of this.bundles) {
      const entry = entries[path]?.find((one) => one.kind === from);
      if (entry) return entry;
    }
    return undefined;
  }

  /** Generated and missing assets use their path as id. */
  private uuidAt(path: string, kind: Kind): string {
    const entry = this.entryAt(path, kind);
    if (!entry) return loaderOf(kind)?.from ? `${path} ${kind}` : path;
    // One file can yield two kinds, such as an image and its frame.
    return entry.kind === kind ? entry.uuid : `${entry.uuid}@${kind}`;
  }

  private async make(path: string, kind: Kind, progress: Progress): Promise<object> {
    const loader = loaderOf(kind);
    if (!loader) throw new Error('nothing loads this kind');
    if (!loader.from) return (await loader.load({ kind: 'json', uuid: path, file: path }, progress)) as object;
    const entry = this.entryAt(path, kind);
    if (entry) return (await loader.load(this.standIn(entry), progress)) as object;
    if (!hasFiles()) return loader.blank(path) as object;
    throw new Error('there is no such file');
  }

  /** The asset that replaces this one in the current language. */
  private standIn(entry: AssetEntry): AssetEntry {
    const uuid = this.replacement(entry.uuid);
    if (uuid === entry.uuid) return entry;
    for (const { entries } of this.bundles) {
      for (const other of Object.values(entries).flat()) if (other.uuid === uuid) return other;
    }
    warnOnce(`nothing has the id ${uuid}, which stands in for "${entry.file}"`);
    return entry;
  }

  private readIndex(): Promise<AssetIndex> {
    this.index ??= getFiles()
      .index()
      .then((index) => {
        this.bundles = [{ name: MAIN, entries: index.bundles[MAIN] ?? {} }];
        return index;
      })
      .catch((error: Error) => {
        // The next load retries the index.
        this.index = undefined;
        throw error;
      });
    return this.index;
  }

  private arrived(held: Held, callers: Loaded<Kind>[]): void {
    this.pending.delete(held.uuid);
    this.held.set(held.uuid, held);
    this.byAsset.set(held.asset, held);
    answer(callers, null, held.asset as AssetTypes[Kind]);
    held.handing = false;
    if (held.taken && held.refs === 0) this.free(held);
  }

  private free(held: Held): void {
    this.held.delete(held.uuid);
    this.byAsset.delete(held.asset);
    loaderOf(held.kind)?.free?.(held.asset);
  }
}

function answer(callers: Loaded<Kind>[], error: Error | null, asset: AssetTypes[Kind] | null): void {
  for (const done of callers) {
    try {
      done(error, asset);
    } catch (fault) {
      reportError('answer to a load', fault);
    }
  }
}

function fail(path: string, kind: Kind, error: Error, callers: Loaded<Kind>[]): void {
  warnOnce(`${kind} "${path}" can't be loaded: ${error.message}`);
  answer(callers, error, null);
}

/** An image's path may end in its frame or texture: "sprite/map/spriteFrame". */
const pathOf = (address: string) => address.replace(/\/(spriteFrame|texture)$/, '');

export const assets = new Assets();

registerPrefabKind(assets);
