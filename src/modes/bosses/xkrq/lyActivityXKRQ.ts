import { part, TapLayer } from '@/ui';
import { Align } from '@/engine/widgets/align';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { uiLink } from '@/shell/links/uiLink';
import { activityXKRQ } from './xkrqMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXKRQ: TapParams | void;
  }
}

/** The world boss. The sects get a tab of their own once the event runs across servers. */
export class LyActivityXKRQ extends TapLayer {
  override init(params?: TapParams): void {
    if (!activityXKRQ.isCrossServerOpen || !uiLink.isOffered('lyZMMain')) {
      this.tapInfos = this.tapInfos.slice(0, 1);
      this.hasRow = false;
      part(this, 'content', Align).bottom = 0;
    }
    super.init(params);
  }
}
