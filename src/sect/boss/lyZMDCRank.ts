import { gxls } from '@/game';
import { TapLayer } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { getRankingTypeTxt } from '@/ranks/kit';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMDCRank: TapParams<{ type?: ERankingType; id?: number; now?: number }>;
  }
}

/** The damage ranking of one beast. The last beast comes back every week, so it has last week's ranking as well. */
export class LyZMDCRank extends TapLayer {
  override init(params: TapParams<{ type?: ERankingType; id?: number }> = {}): void {
    const { id = 1, type = ERankingType.JM_DC } = params.data ?? {};
    this.hasRow = gxls.getter.isJmDcLastBoss(id);
    this.tapInfos = this.tapInfos.slice(0, this.hasRow ? 2 : 1).map((page) => ({ ...page, ext: id }));
    super.init(params);
    this.scheduleOnce(() => this.tapGroup.layerInfoJs.refreshLinkTableInfo(getRankingTypeTxt(type)));
  }

  override onTapChange(): void {
    this.tapGroup.layerInfoJs.refreshLinkTableInfo(getRankingTypeTxt(ERankingType.JM_DC));
  }
}
