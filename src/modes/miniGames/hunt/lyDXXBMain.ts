import { gui } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { NormalActivityEvent } from '@/activities/activityEvents';
import { DanXueXunBaoMgr } from './danXueXunBaoMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDXXBMain: TapParams | void;
  }
}

/** The hunt for boxes: the maze, and what stands at its mouth. */
export class LyDXXBMain extends TapLayer {
  override init(params?: TapParams): void {
    super.init(params);
    this.on(NormalActivityEvent.DATA, () => {
      if (DanXueXunBaoMgr.isRunning) return;
      gui.tidTip('DXXB_OVER');
      gui.closeLayer(this);
    });
  }
}
