import { loader } from '@/core/assets/loader';
import { ECardSpineUrl, resourceUrl } from '@/core/constants/assetNames';
import { assets, type Kind } from '@/engine/assets/assets';
import type { AssetTypes } from '@/engine/assets/kinds';
import { isAlive } from '@/engine/component';
import { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';

/** The folders of a battle's assets. */
export const FightAssetsRemote = {
  ROLE_LI_HUI: ECardSpineUrl.FIGHT,
  ROLE_LI_HUI_BIG: ECardSpineUrl.BIG,
  ROLE_BOARD: 'spine/fight/board/',
  BOARD: resourceUrl.board,
  TEXIE: 'sprite/fight/texie/',
  SKILL_HEAD_IMG: 'sprite/fight/head/',
  EFFECT_SPINE: 'spine/fight/effect/',
  AUDIO: resourceUrl.cv,
  BG_IMG: 'sprite/landscape/',
  BG_SPINE: 'spine/fight/bg/',
} as const;

type NamedEntry = Node | PrefabElement;

/** Holds the assets of battles from one battle to the next, and finds the battle screen's nodes and templates by name. */
export class FightAssets {
  private readonly _cache = new Map<string, { kind: Kind; asset: object }>();
  private readonly _named = new Map<string, NamedEntry>();

  load<K extends Kind>(url: string, kind: K, callback?: (asset?: AssetTypes[K]) => void): void {
    if (this._cache.has(url)) return callback?.(this.get(url, kind));
    loader.load(url, kind, null, (_error, asset) => {
      if (!asset) console.error('res load faild -> ', url);
      else if (!this._cache.has(url)) assets.addRef(this.push(url, kind, asset));
      callback?.(this.get(url, kind));
    });
  }

  /** Stores an asset without taking a reference. */
  push<K extends Kind>(url: string, kind: K, asset: AssetTypes[K]): AssetTypes[K] {
    this._cache.set(url, { kind, asset });
    return asset;
  }

  remove(url: string): void {
    loader.release(this._cache.get(url)?.asset);
    this._cache.delete(url);
  }

  /** Releases the cached assets, except those at the given addresses. */
  clear(kept?: ReadonlySet<string>): void {
    for (const url of this._cache.keys()) if (!kept?.has(url)) this.remove(url);
  }

  get<K extends Kind>(url: string, kind: K): AssetTypes[K] | undefined {
    const entry = this._cache.get(url);
    return entry?.kind === kind ? (entry.asset as AssetTypes[K]) : undefined;
  }

  node(name: string): Node | undefined {
    const entry = this._named.get(name);
    return entry instanceof Node && isAlive(entry) ? entry : undefined;
  }

  model(name: string): NamedEntry | undefined {
    return this._named.get(name);
  }

  /** Registers an entry under a name, or looks one up. */
  extraAsset(name: string, entry?: NamedEntry): NamedEntry | undefined {
    if (entry) this._named.set(name, entry);
    return this._named.get(name);
  }
}

export const fightAssets = new FightAssets();
