import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { TurnRankingScreen } from '../../kit/turnRanking';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyFestivalActivityQXCHRank: void;
  }
}

/** Who drove most coins out of the spirit, and what each place gets when the festival ends. */
export class LyFestivalActivityQXCHRank extends TurnRankingScreen {
  override init(): void {
    this.showRanking({
      type: ERankingType.DXJRHD_QXCS_BF,
      mail: ELogId.G_FSINGLE,
      tabs: ['FESTIVAL_RANKS', 'FESTIVAL_PRIZES'],
      score: [8, 9, 10].map((index) => `LYFESTIVALACTIVITYQXCH_${index}`),
    });
  }
}
