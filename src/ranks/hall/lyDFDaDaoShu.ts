import { TapLayer } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { getRankingTypeTxt } from '../rankTexts';
import { campRankingTypes } from '../rankTypes';

export type BoardParams = TapParams<{ type?: ERankingType }>;

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyDFDaDaoShu: BoardParams;
    lyDFDaDaoShuYangCheng: BoardParams;
  }
}

/** The board of one ranking. */
export class LyDFDaDaoShu extends TapLayer {
  override init(params: BoardParams = {}): void {
    super.init(params);
    this.tapGroup.layerInfoJs.refreshLinkTableInfo(getRankingTypeTxt(params.data?.type ?? ERankingType.CE));
  }
}

/** The board of the four element rankings, with a tab for each. */
export class LyDFDaDaoShuYangCheng extends TapLayer {
  override init({ data }: BoardParams = {}): void {
    super.init({ idx: Math.max(0, campRankingTypes.indexOf(data?.type ?? ERankingType.WIND)), data });
  }

  override onTapChange(index: number): void {
    this.tapGroup.layerInfoJs.refreshLinkTableInfo(getRankingTypeTxt(campRankingTypes[index]!));
  }
}
