import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { TurnRankingScreen } from '../kit/turnRanking';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityFestivalRank: void;
  }
}

/** The best walkers of the lantern road, and what each place gets when the festival ends. */
export class LyActivityFestivalRank extends TurnRankingScreen {
  override init(): void {
    this.showRanking({
      type: ERankingType.DXJRHD_GSYJ,
      mail: ELogId.G_FXYX,
      tabs: ['FESTIVAL_RANKS', 'FESTIVAL_PRIZES'],
      score: [0, 1, 2].map((index) => `LYACTIVITYFESTIVALRANK_${index}`),
    });
  }
}
