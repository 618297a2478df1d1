import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { EShopId, type ESHANGHUIENTER, FU_DI_SHOPS } from '../shopTypes';

type FuDiParams = TapParams<{ shopID: number; type?: ESHANGHUIENTER }>;

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFDShop: FuDiParams | void;
  }
}

const withShop = (params?: FuDiParams) => ({ idx: 0, data: params?.data ?? { shopID: EShopId.DT1 } });

/** The shop of one FuDi building, with the title and money bar of that shop. */
export class LyFDShop extends TapLayer {
  override init(params?: FuDiParams): void {
    super.init(withShop(params));
    this.showTitle(withShop(params).data.shopID);
  }

  override reset(params?: FuDiParams): void {
    super.reset(withShop(params));
    this.showTitle(withShop(params).data.shopID);
  }

  private showTitle(id: number): void {
    const shop = FU_DI_SHOPS.find(({ shopId }) => shopId === id);
    this.tapGroup.layerInfoJs.refreshByLinkID(shop?.linkId, shop?.moneyBarId);
  }
}
