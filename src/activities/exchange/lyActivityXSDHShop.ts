import { EMgr, gmgr, gui } from '@/game';
import type { ShopPageEntry } from '@/items/shop/guild/pfShangHuiMain';
import { ShopHost } from '@/items/shop/guild/shopHost';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ActivityEvent } from '../activityEvents';
import { exchangeThemes } from './exchangeThemes';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXSDHShop: TapParams<ShopPageEntry> | void;
  }
}

/** The shop of the theme that runs when it is opened. */
export class LyActivityXSDHShop extends ShopHost {
  override init(params?: TapParams<ShopPageEntry>): void {
    const { theme } = this;
    if (!theme) return this.leave();
    this.on(ActivityEvent.CHANGE_ROTATEINFO, () => this.theme !== theme && this.leave());
    const shops = [[{ shopID: theme.shopId, linkID: theme.shop }]];
    super.init({ idx: 0, data: { ...params?.data, btnShopIDs: shops, hideTab: true } });
  }

  private get theme() {
    return exchangeThemes[gmgr.get(EMgr.ACTIVITY).getXSDHCurRotateInfo().id];
  }

  private leave(): void {
    gui.tidTip('LYJZFYMAIN_23');
    gui.closeLayer(this);
  }
}
