import { setNodeRedPoint, TapLayer } from '@/ui';
import type { TapParams } from '@/ui/controls/tabs/tapLayerInfo';
import { campRankingTypes, progressRankingTypes, SJRankingEvent } from '../rankTypes';
import { sjRankingMgr } from '../sjRankingMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lySJRankingMain: TapParams | void;
  }
}

/** The rankings of each tab. */
export const HALL_PAGES = [progressRankingTypes, campRankingTypes];

export class LySJRankingMain extends TapLayer {
  override init(params?: TapParams): void {
    super.init(params);
    this.on([SJRankingEvent.GET_ACHIEVEMENTS, SJRankingEvent.RECEIVE_ACHIEVEMENT], this.refreshDots);
    this.refreshDots();
  }

  private refreshDots(): void {
    HALL_PAGES.forEach((types, index) =>
      setNodeRedPoint(
        this.tapGroup.panelTaps[index]!,
        types.some((type) => sjRankingMgr.checkRedPoint(type)),
      ),
    );
  }
}
