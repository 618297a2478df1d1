import { gui } from '@/game';
import { createDialogTap, type Node, UIBase } from '@/ui';
import type { TapLayerInfo, TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { wmzbMgr } from '../wmzbMgr';
import { WmzbEvent } from '../wmzbProto';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBCityPreWarMain: TapParams | void;
  }
}

/** How the own city gets ready: the donations that raise its level, and the members on guard. */
export class LyWMZBCityPreWarMain extends UIBase {
  content!: Node;
  tapInfos: TapLayerInfo[] = [];

  override init(params?: TapParams): void {
    // Whoever is removed from the sect has no city any more.
    this.on(WmzbEvent.GET_CURRENT_INFO, () => void (wmzbMgr.getMyCityId() || gui.closeLayer(this)));
    const { content, tapInfos } = this;
    createDialogTap({ host: this, content, tapInfos, params, tid: 'LYWMZBCITYPREWARMAIN_0' });
  }
}
