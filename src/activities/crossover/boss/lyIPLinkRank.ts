import { fill, type Layers } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { TurnRankingScreen } from '../../kit/turnRanking';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `TSRQ` for the boss, `CLZM` for the invitations. */
    lyIPLinkRank: { rankType: ERankingType };
  }
}

/** One of the crossover's rankings, and what each place gets when the gate shuts. */
export class LyIPLinkRank extends TurnRankingScreen {
  override init({ rankType }: Layers['lyIPLinkRank']): void {
    const isBoss = rankType === ERankingType.TSRQ;
    fill(this, { 'titleBar/title': { tid: isBoss ? 'IPLINK_BOSS_RANKING' : 'IPLINK_LETTER_RANKING' } });
    this.showRanking({
      type: rankType,
      mail: isBoss ? ELogId.MAIL_TSRQ : ELogId.MAIL_CLZM,
      tabs: ['IPLINK_RANKS', 'IPLINK_PRIZES'],
      score: isBoss ? 'IPLINK_13' : 'IPLINK_14',
    });
  }
}
