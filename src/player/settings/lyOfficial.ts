import { gui } from '@/game';
import { type Node, UIBase } from '@/ui';
import { SdkMsg } from '@/sdk/messages/sdkMsg';
import { sdk } from '@/sdk/sdk';
import { settings } from '@/sdk/settings';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyOfficial: void;
  }
}

/** Leads to the game's official page on a social network. */
export class LyOfficial extends UIBase {
  btnGoto!: Node;

  override onInit(): void {
    gui.onclick(this.btnGoto, () => sdk.onMsg(SdkMsg.OPEN_URL, { url: settings.officialPage }), true);
  }
}
