import { convertNum, gutil_char, gxls, sprintf_g } from '@/game';
import { ERankingType } from '@/core/constants/rankings';
import { RankPrizesPage } from '../../../rankings/rankPrizes';

const TYPES = [ERankingType.WMZB_PERSON, ERankingType.WMZB_JM];

/** What the war brings to the fighters and to the sects. */
export class PfWMZBRankRewardSingle extends RankPrizesPage {
  protected readonly rankings = TYPES.map((type, index) => ({
    type,
    mail: gxls.getter.getYyzcBaseConfig().wmzbMail?.[0]?.[index] ?? 0,
  }));

  protected ownTexts(rank: number, score: number, isSect: boolean) {
    return {
      rank: sprintf_g(isSect ? 'LYWMZB_13' : 'LYWMZB_9', rank > 0 ? rank : gutil_char('sameless_163')),
      score: isSect ? sprintf_g('LYWMZB_14', score) : sprintf_g('LYWMZB_10', convertNum(score)),
    };
  }
}
