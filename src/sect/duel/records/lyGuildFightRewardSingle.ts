import { gutil_char, sprintf_g } from '@/game';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { RankPrizesPage } from '../../rankings/rankPrizes';

/** What the duels bring to the members and to the sects. */
export class LyGuildFightRewardSingle extends RankPrizesPage {
  protected readonly rankings = [
    { type: ERankingType.GUILD_BATTLE_PERSONAL, mail: ELogId.MAIL_GUILD_BATTLE_PERSONAL },
    { type: ERankingType.GUILD_BATTLE, mail: ELogId.MAIL_GUILD_BATTLE },
  ];

  protected ownTexts(rank: number, score: number) {
    return {
      rank: sprintf_g('LYGUILDFIGHT_101', rank === -1 ? gutil_char('LYGUILDFIGHT_103') : rank),
      score: sprintf_g('LYGUILDFIGHT_102', score),
    };
  }
}
