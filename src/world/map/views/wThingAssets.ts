import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { CountedAssets, LOAD_RULES } from '../countedAssets';
import { WAssetType } from '../worldConstants';

export const TEMPLATE_NAMES = ['npcInfo_normal', 'npcInfo_effect', 'npcInfo_card'] as const;

/** The templates of the info views, as nodes or prefabs. */
export type InfoTemplates = Record<(typeof TEMPLATE_NAMES)[number], Node | PrefabElement>;

/** The models of the things, and the templates that surround them. */
export class WThingAssets extends CountedAssets<WAssetType> {
  private _out_asset?: InfoTemplates;

  constructor() {
    super({ ...LOAD_RULES, [WAssetType.IMAGE]: undefined });
  }

  outAsset(templates: InfoTemplates): void {
    this._out_asset = templates;
  }

  getOutAsset(name: keyof InfoTemplates): Node | PrefabElement | undefined {
    return this._out_asset?.[name];
  }

  override clear(): void {
    super.clear();
    this._out_asset = undefined;
  }

  protected override onFailed(error: Error | null): void {
    console.log('[thing-assets]', error);
  }
}
