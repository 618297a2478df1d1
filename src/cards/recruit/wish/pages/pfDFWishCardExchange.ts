import { gui } from '@/game';
import { fill } from '@/ui';
import { EShopId } from '@/core/constants/shops';
import type { ShopGridView } from '@/items/kit';
import { ScorePage } from './scorePage';

/** Sells goods for wishing coins. */
export class PfDFWishCardExchange extends ScorePage {
  shop!: ShopGridView;

  override init(): void {
    fill(this, { btn_jf_store: () => gui.openLayer('lyWCshop', 2) });
    this.onTap();
  }

  override onTap(): void {
    this.shop.show(EShopId.HD1);
    this.showScore();
  }
}
