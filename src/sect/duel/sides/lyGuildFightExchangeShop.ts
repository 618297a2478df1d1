import { UIBase, UIType } from '@/ui';
import { EShopId } from '@/core/constants/shops';
import type { ShopGridView } from '@/items/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyGuildFightExchangeShop: void;
  }
}

/** Takes the honour that the duels pay. */
export class LyGuildFightExchangeShop extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  shop!: ShopGridView;

  override init(): void {
    this.shop.show(EShopId.SHOP17);
  }
}
