import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { TurnRankingScreen } from '../../../kit/turnRanking';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenKaRanking: void;
  }
}

/** The best scores of the trial, and what their places earn when the event ends. */
export class LyShenKaRanking extends TurnRankingScreen {
  override init(): void {
    this.showRanking({
      type: ERankingType.SHEN_KA_TRIAL,
      mail: ELogId.MAIL_SHEN_KA_TRIAL,
      tabs: ['LYSHENKARANKING_0', 'LYSHENKARANKING_1'],
      score: 'LYSHENKARANKING_2',
    });
  }
}
