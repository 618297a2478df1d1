import { setNodeRedPoint } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { shangHuiMgr } from '../shangHuiMgr';
import { ShangHuiEvent } from '../shopTypes';
import { openLayout, type ShopTab } from './guildLayout';
import type { ShopPageEntry } from './pfShangHuiMain';
import { ShopHost } from './shopHost';

type GuildParams = TapParams<Pick<ShopPageEntry, 'idx' | 'shopID'>>;

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** With `data.shopID` the guild opens on that shop, whichever tab holds it. */
    lyShangHuiMain: GuildParams | void;
  }
}

/** The merchant guild: a bottom tab for each group of shops that has an open one. */
export class LyShangHuiMain extends ShopHost {
  private _layout: ShopTab[][] = [];

  override init(params?: GuildParams): void {
    this._layout = openLayout();
    this.tapInfos = this.tapInfos.map((info, index) => ({
      ...info,
      active: !!this._layout[index]?.length,
      linkParam: { btnShopIDs: this._layout } satisfies ShopPageEntry,
    }));
    super.init(this.setParm(params));
    this.on([ShangHuiEvent.RECEIVE_FREE_REWARD, ShangHuiEvent.REFRESH_AUTO], this.refrshRedPoint);
    this.refrshRedPoint();
  }

  override reset(params?: GuildParams): void {
    super.reset(this.setParm(params));
  }

  private setParm({ idx = 0, data = {} }: GuildParams = {}): TapParams<ShopPageEntry> {
    const group = this._layout.findIndex((tabs) => tabs.flat().some(({ shopID }) => shopID === data.shopID));
    return { idx: group < 0 ? (data.idx ?? idx) : group, data: { shopID: data.shopID, btnShopIDs: this._layout } };
  }

  private refrshRedPoint(): void {
    this.tapGroup.panelTaps.forEach((button, index) =>
      setNodeRedPoint(button, !!this._layout[index]?.flat().some(({ shopID }) => shangHuiMgr.hasGift(shopID))),
    );
  }
}
