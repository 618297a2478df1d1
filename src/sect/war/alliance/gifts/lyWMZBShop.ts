import { UIBase, UIType } from '@/ui';
import { EShopId } from '@/core/constants/shops';
import type { ShopGridView } from '@/items/kit';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBShop: void;
  }
}

/** Takes the merit that members earn for their alliance. */
export class LyWMZBShop extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  shop!: ShopGridView;

  override init(): void {
    this.shop.show(EShopId.SHOP9);
  }
}
