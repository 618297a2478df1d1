import { TapLayer } from '@/ui';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityWishCard: TapParams | void;
  }
}

/** The exchange and the tasks show the coins themselves. */
const WITHOUT_MONEY_BAR = [1, 2];

/** The wish event: draws, exchange, tasks and jigsaw. */
export class LyActivityWishCard extends TapLayer {
  override init(params?: TapParams): void {
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.XIN_YUAN);
    super.init(params);
  }

  override onTapChange(index: number): void {
    if (WITHOUT_MONEY_BAR.includes(index)) this.tapGroup.setMoneyGroup(undefined);
  }
}
