import { assets, type Kind, type Progress } from '@/engine/assets/assets';
import type { AssetTypes } from '@/engine/assets/kinds';

/** A component that holds assets and releases them when it is destroyed. */
export interface AssetOwner {
  readonly extDependList: string[];
  readonly isValid: boolean;
  readonly destroyRequested: boolean;
}

/**
 * Loads assets by path and tracks their owners. Releases are deferred while any load is pending, so an asset that one
 * screen releases and the next one requests stays loaded.
 */
class Loader {
  private loading = 0;
  private heldBack: string[] = [];

  /**
   * With an owner, the asset stays loaded until the owner releases it, and the callback is skipped if the owner is
   * destroyed. Without one, the caller manages the reference count. `keep` holds the asset for the whole run.
   */
  load<K extends Kind>(
    path: string,
    type: K,
    progress: Progress | null,
    callback?: ((error: Error | null, asset: AssetTypes[K] | null) => void) | null,
    keep = false,
    owner?: AssetOwner,
  ): void {
    this.loading++;
    const answer = (error: Error | null, asset: AssetTypes[K] | null) => {
      try {
        if (asset && keep) assets.addRef(asset);
        if (!owner) callback?.(error, asset);
        else if (owner.isValid && !owner.destroyRequested) {
          if (asset) hold(owner, asset);
          callback?.call(owner, error, asset);
        } else if (asset) {
          // No caller waits for the asset any more, so free it unless it is referenced elsewhere.
          assets.addRef(asset);
          this.release(asset);
        }
      } finally {
        this.loading = Math.max(0, this.loading - 1);
        this.settle();
      }
    };
    assets.load(path, type, answer, progress ?? undefined);
  }

  /** Releases one reference, given the asset or its id. */
  release(asset: object | string | null | undefined): void {
    const uuid = typeof asset === 'string' ? asset : asset && assets.uuidOf(asset);
    if (!uuid) return;
    this.heldBack.push(uuid);
    this.settle();
  }

  /** Resets the loader for a restart. Deferred releases are dropped, so those assets stay loaded. */
  clear(): void {
    this.loading = 0;
    this.heldBack = [];
  }

  /** How many assets are loaded. */
  cacheCount(): number {
    return assets.count;
  }

  private settle(): void {
    if (this.loading) return;
    for (const uuid of this.heldBack.splice(0)) assets.release(uuid);
  }
}

function hold(owner: AssetOwner, asset: object): void {
  const uuid = assets.uuidOf(asset);
  if (!uuid || owner.extDependList.includes(uuid)) return;
  owner.extDependList.push(uuid);
  assets.addRef(uuid);
}

export const loader = new Loader();
