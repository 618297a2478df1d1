import { setDayLocalData } from '@/core/data/dayData';
import { UIBase } from '@/ui/frame/base/uiBase';
import { gui } from '@/ui/frame/gui';
import type { Node } from '@/engine/node';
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
  btnClose: Node | null = null;
  btnJump: Node | null = null;

  override onInit(): void {
    gui.onclick(this.btnClose, () => gui.closeLayer(this), true);
    gui.onclick(this.btnJump, () => sdk.onMsg(SdkMsg.OPEN_URL, { url: settings.storePage }), true);
  }

  override onClose(): void {
    setDayLocalData('lyTapTapJump', true);
  }
}
