/*
 * Opens the store page through the SDK when the button is pressed, and marks the day when the
 * layer closes, whether or not the button was used.
 */
import { gui } from '@/game';
import { type Node, UIBase } from '@/ui';
import { setDayLocalData } from '@/core/data/dayData';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { settings } from '@/sdk/settings';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTapTapJump: void;
  }
}

/** Leads to the game's page in an outside store. */
export class LyTapTapJump extends UIBase {
  btnJump!: Node;

  override onInit(): void {
    // The address is read at the press, not when the layer opens.
    gui.onclick(this.btnJump, () => sdk.onMsg(SdkMsg.OPEN_URL, { url: settings.storePage }), true);
  }

  override onClose(): void {
    setDayLocalData('lyTapTapJump', true);
  }
}
