import { createDialogTap, type Node, UIBase } from '@/ui';
import type { TapLayerInfo, TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySettingHeadMsg: TapParams | void;
  }
}

/** The dialog with a page for each look that shows beside the player's name. */
export class LySettingHeadMsg extends UIBase {
  content!: Node;
  tapInfos: TapLayerInfo[] = [];

  override init(params?: TapParams): void {
    createDialogTap({ host: this, content: this.content, tapInfos: this.tapInfos, params, tid: 'LYSETTINGHEADICON_0' });
  }
}
