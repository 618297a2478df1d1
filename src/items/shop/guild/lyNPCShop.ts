import type { Sprite } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { placeOf } from '@/world/worldRules';
import type { ShopPageEntry } from './pfShangHuiMain';
import { ShopHost } from './shopHost';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyNPCShop: TapParams<ShopPageEntry>;
  }
}

/** The shop of somebody whom the player meets in a world. */
export class LyNPCShop extends ShopHost {
  scene!: Sprite;

  override init(params: TapParams<ShopPageEntry>): void {
    this.scene.frame = `sprite/landscape/roadside${placeOf(params.data?.npcID)?.worldId ?? 1}`;
    super.init(params);
  }
}
