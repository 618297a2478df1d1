import { EMgr, EXlsName, gmgr, gui, gutil_char, gxls } from '@/game';
import type { ShopPageEntry } from '@/items/shop/guild/pfShangHuiMain';
import { ShopHost } from '@/items/shop/guild/shopHost';
import type { Sprite } from '@/ui';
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
  scene!: Sprite;

  override init(params?: TapParams<ShopPageEntry>): void {
    const { theme, themeId } = this;
    if (!theme) return this.leave();
    this.scene.frame = `sprite/landscape/exchange${themeId}`;
    this.on(ActivityEvent.CHANGE_ROTATEINFO, () => this.theme !== theme && this.leave());
    const shops = [[{ shopID: theme.shopId, linkID: theme.shop }]];
    const keeper = {
      figure: `spine/liHui/${gxls.getter.getByIdAndName(EXlsName.XSHD, themeId)!.lihui}`,
      greeting: gutil_char<string[]>('XSDH_GREETINGS')[themeId - 1]!,
    };
    super.init({ idx: 0, data: { ...params?.data, btnShopIDs: shops, hideTab: true, keeper } });
  }

  private get themeId() {
    return gmgr.get(EMgr.ACTIVITY).getXSDHCurRotateInfo().id;
  }

  private get theme() {
    return exchangeThemes[this.themeId];
  }

  private leave(): void {
    gui.tidTip('LYJZFYMAIN_23');
    gui.closeLayer(this);
  }
}
