import { gutil_char } from '@/game';
import { TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { ShangHuiEvent } from '../shopTypes';
import type { ShopPageEntry } from './pfShangHuiMain';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZCBaoKu: TapParams<ShopPageEntry>;
  }
}

/** A layer around the page "pfShangHuiMain". Its title and money bar follow the open shop. */
export class ShopHost extends TapLayer {
  override onInit(): void {
    this.on(ShangHuiEvent.REFRESH_TITLE, ({ page, data: { name, linkID, itemMonitorID } }) => {
      // One shop may have been opened over another.
      if (this.node.isAncestorOf(page))
        this.tapGroup.layerInfoJs.refreshByLinkID(linkID, itemMonitorID, name && gutil_char(name));
    });
  }
}
