import { convertNum, gutil_char } from '@/game';
import { fill, hasMedal, medalOf, type Node, part, type TileNode } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfHeadInfo } from '@/player/head';
import { serverNameOf } from '@/ranks/kit';
import type { RankRow } from '@/social/ranking/rankData';
import { RankListPage } from '../../rankings/rankList';
import { zmIconById } from '../../sectHelpers';

/** The week's scores, of players or of sects. */
export class PfGuildFightRank extends RankListPage {
  protected readonly types = [ERankingType.GUILD_BATTLE_PERSONAL, ERankingType.GUILD_BATTLE];

  protected drawPlace(cell: TileNode | Node, { rank = -1, score = 0, userInfo, jm }: Partial<RankRow>): void {
    const { isSect } = this;
    if (!isSect) part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? {});
    fill(cell, {
      medal: medalOf(rank),
      rank: { show: !hasMedal(rank), text: rank > 0 ? rank : '–' },
      pfHeadInfo: !isSect,
      crest: { show: isSect, frame: zmIconById(jm?.icon) },
      name: (isSect ? jm?.name : userInfo?.name) ?? gutil_char('LYGUILDFIGHT_103'),
      server: serverNameOf(isSect ? jm?.sid : userInfo?.sid),
      score: convertNum(score),
    });
  }
}
