/*
 * Sends a click-tracking message when the fund screen opens and leaves the tabs and their pages to
 * `TapLayer`.
 */
import { TapLayer } from '@/ui';
import { EClickType } from '@/sdk/messages/clickType';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

/** The two funds and the level passes. */
export class LyActivityFundMain extends TapLayer {
  override init(params?: TapParams): void {
    // The click type is the same whichever tab opens first.
    sdk.onMsg(SdkMsg.TRACK_CLICK_EVENT, EClickType.FUND_HH);
    super.init(params);
  }
}
