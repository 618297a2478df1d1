import type { PrefabElement } from '@/engine/prefab/element';
import { UIBase } from '@/ui';
import { fightAssets } from '../services/fightAssets';

export interface ExtraAsset {
  key: string;
  source: PrefabElement;
}

/** Hands the templates of the battle's views to `fightAssets`. */
export class PfFighExtAssets extends UIBase {
  extraAssets: ExtraAsset[] = [];

  override init(): void {
    for (const { key, source } of this.extraAssets) fightAssets.extraAsset(key, source);
  }
}
