import { reportError, warnOnce } from '../report';
import { getFiles, isHeadless } from './files';
import type { AssetEntry, AssetIndex } from './format';
import { loaderOf, type AssetTypes } from './kinds';
// Prefabs load themselves through here; whoever can load anything can load them.
import './prefabs';

export type Kind = keyof AssetTypes;
export type Progress = (done: number, total: number) => void;
export type Loaded<K extends Kind> = (error: Error | null, asset: AssetTypes[K] | null) => void;

/** An asset that is loaded, and how many hold it. */
interface Held {
  readonly uuid: string;
  readonly key: string;
  readonly kind: Kind;
  readonly asset: object;
  refs: number;
  /** Somebody has held it; it goes when the last one gives it back. */
  taken: boolean;
  /** Its waiting callers are just being told, so a release must not free it yet. */
  handing: boolean;
}

interface Pending {
  done: Loaded<Kind>[];
  progress: Progress[];
}

const MAIN = 'main';

/**
 * Everything that is loaded by path and kind. A loaded asset begins without references; who keeps it takes one
 * (`addRef`) and gives it back (`release`), and with the last one it is freed. `collect` frees what nobody ever took.
 */
class Assets {
  /** Names the asset that stands in for another in the present language; set before the first load. */
  replacement: (uuid: string) => string = (uuid) => uuid;

  private readonly held = new Map<string, Held>();
  private readonly byUuid = new Map<string, Held>();
  private readonly byAsset = new WeakMap<object, Held>();
  private readonly pending = new Map<string, Pending>();
  private readonly bundles = new Map<string, Record<string, AssetEntry[]>>();
  private index: Promise<AssetIndex> | undefined;

  /** Calls back at once when the asset is there already. A failure is reported here, and handed on. */
  load<K extends Kind>(address: string, kind: K, done?: Loaded<K>, progress?: Progress): void {
    const path = pathOf(address);
    const key = keyOf(path, kind);
    const known = this.held.get(key);
    if (known) {
      done?.(null, known.asset as AssetTypes[K]);
      return;
    }
    const request = this.pending.get(key);
    const pending = request ?? { done: [], progress: [] };
    if (done) pending.done.push(done as Loaded<Kind>);
    if (progress) pending.progress.push(progress);
    if (request) return;
    this.pending.set(key, pending);
    this.make(path, kind, (finished, total) => pending.progress.forEach((report) => report(finished, total))).then(
      ({ uuid, asset }) => this.arrived(key, { uuid, key, kind, asset, refs: 0, taken: false, handing: true }),
      (error: Error) => {
        warnOnce(`${kind} "${path}" can't be loaded: ${error.message}`);
        this.answer(key, error, null);
      },
    );
  }

  /** The asset if it is loaded. */
  get<K extends Kind>(address: string, kind: K): AssetTypes[K] | null {
    return (this.held.get(keyOf(pathOf(address), kind))?.asset as AssetTypes[K] | undefined) ?? null;
  }

  getByUuid(uuid: string): object | null {
    return this.byUuid.get(uuid)?.asset ?? null;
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
    return this.pending.size;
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

  /** Without effect on what is no longer loaded. */
  release(asset: object | string): void {
    const held = this.find(asset);
    if (!held || held.refs === 0) return;
    held.refs--;
    if (held.refs === 0 && !held.handing) this.free(held);
  }

  /** Frees all that nobody holds. */
  collect(): void {
    for (const held of [...this.held.values()]) if (held.refs === 0 && !held.handing) this.free(held);
  }

  /** Opens a further bundle; its assets are then found by path as those of the main one are, ahead of them. */
  openBundle(name: string, done?: (error: Error | null) => void): void {
    this.readIndex().then(
      ({ bundles }) => {
        const bundle = bundles[name];
        if (bundle) this.bundles.set(name, bundle);
        done?.(bundle || isHeadless ? null : new Error(`there is no bundle "${name}"`));
      },
      (error: Error) => done?.(error),
    );
  }

  closeBundle(name: string): void {
    if (name !== MAIN) this.bundles.delete(name);
  }

  /** Forgets the list of files, for a test that brings others. */
  reset(): void {
    for (const held of [...this.held.values()]) this.free(held);
    this.bundles.clear();
    this.index = undefined;
  }

  private find(asset: object | string): Held | undefined {
    return typeof asset === 'string' ? this.byUuid.get(asset) : this.byAsset.get(asset);
  }

  private async make(path: string, kind: Kind, progress: Progress): Promise<{ uuid: string; asset: object }> {
    const loader = loaderOf(kind);
    if (!loader) throw new Error('nothing loads this kind');
    if (!loader.from) return { uuid: path, asset: (await loader.load({ kind: 'json', uuid: path, file: path }, progress)) as object };
    await this.readIndex();
    const bundles = [...this.bundles.values()].reverse();
    const entry = bundles.flatMap((bundle) => bundle[path] ?? []).find((one) => one.kind === loader.from);
    if (!entry) {
      if (isHeadless) return { uuid: keyOf(path, kind), asset: loader.blank(path) as object };
      throw new Error('there is no such file');
    }
    const asset = (await loader.load(this.standIn(entry), progress)) as object;
    // Two kinds can be made of one file, such as a picture and its frame.
    return { uuid: loader.from === kind ? entry.uuid : `${entry.uuid}@${kind}`, asset };
  }

  /** What is loaded in an asset's place in the present language. */
  private standIn(entry: AssetEntry): AssetEntry {
    const uuid = this.replacement(entry.uuid);
    if (uuid === entry.uuid) return entry;
    for (const bundle of this.bundles.values()) {
      for (const other of Object.values(bundle).flat()) if (other.uuid === uuid) return other;
    }
    warnOnce(`nothing has the id ${uuid}, which stands in for "${entry.file}"`);
    return entry;
  }

  private readIndex(): Promise<AssetIndex> {
    this.index ??= getFiles()
      .index()
      .then((index) => {
        this.bundles.set(MAIN, index.bundles[MAIN] ?? {});
        return index;
      })
      .catch((error: Error) => {
        // The next load asks again.
        this.index = undefined;
        throw error;
      });
    return this.index;
  }

  private arrived(key: string, held: Held): void {
    this.held.set(key, held);
    this.byUuid.set(held.uuid, held);
    this.byAsset.set(held.asset, held);
    this.answer(key, null, held.asset as AssetTypes[Kind]);
    held.handing = false;
    if (held.taken && held.refs === 0) this.free(held);
  }

  private answer(key: string, error: Error | null, asset: AssetTypes[Kind] | null): void {
    const callers = this.pending.get(key)?.done ?? [];
    this.pending.delete(key);
    for (const done of callers) {
      try {
        done(error, asset);
      } catch (fault) {
        reportError(`answer to the load of "${key}"`, fault);
      }
    }
  }

  private free(held: Held): void {
    this.held.delete(held.key);
    this.byUuid.delete(held.uuid);
    this.byAsset.delete(held.asset);
    loaderOf(held.kind)?.free?.(held.asset);
  }
}

const keyOf = (path: string, kind: string) => `${path} ${kind}`;

/** A picture may also be named as its frame or its texture: "sprite/map/spriteFrame". */
const pathOf = (address: string) => address.replace(/\/(spriteFrame|texture)$/, '');

export const assets = new Assets();
