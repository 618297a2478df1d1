import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityDanXueXunBao: TapParams | void;
  }
}

/** An earlier hunt: a map to drag, and four lists on one page, which the tabs tell apart by `ext`. */
export class LyActivityDanXueXunBao extends TapLayer {
  override init(params?: TapParams): void {
    this.tapInfos = this.tapInfos.map((info, index) => (index ? { ...info, ext: index } : info));
    super.init(params);
  }
}
