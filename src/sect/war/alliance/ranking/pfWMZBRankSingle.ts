import { convertNum, EMgr, gmgr, gutil_char, sprintf_g } from '@/game';
import { fill, hasMedal, medalOf, type Node, part, type TileNode } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfHeadInfo } from '@/player/head';
import { serverNameOf } from '@/ranks/kit';
import type { RankRow } from '@/social/ranking/rankData';
import { RankListPage } from '../../../rankings/rankList';
import { zmIconById } from '../../../sectHelpers';
import { zongMenMgr } from '../../../zongMenMgr';
import { openSectCard } from '../sectCard';

/** The war's ranking: the fighters by their damage on the first page, the sects by their points on the second. */
export class PfWMZBRankSingle extends RankListPage {
  protected readonly types = [ERankingType.WMZB_PERSON, ERankingType.WMZB_JM];

  /** Only the own row says that there is no place yet, or no sect. */
  protected override drawOwn(row: Partial<RankRow>): void {
    super.drawOwn(row);
    const hasNoSect = this.isSect && !zongMenMgr.id;
    const hasNoRank = (row.rank ?? 0) < 1;
    fill(this.own, { lbEmpty: hasNoRank && !hasNoSect, lbNoFaction: hasNoSect, node_info: !hasNoSect });
  }

  protected drawPlace(cell: TileNode | Node, { rank = 0, score = 0, userInfo, jm }: Partial<RankRow>): void {
    const { isSect } = this;
    if (!isSect) part(cell, 'head_personal', PfHeadInfo).init(userInfo ?? {});
    fill(cell, {
      imgRank: medalOf(rank),
      lbRank: { show: !hasMedal(rank), text: rank > 0 ? rank : '' },
      head_personal: !isSect,
      head_guild: { show: isSect && !!jm, frame: zmIconById(jm?.icon), click: () => openSectCard(this, jm?.id) },
      lbl_name: (isSect ? jm?.name : userInfo?.name) ?? '',
      lbl_faction: isSect && jm ? sprintf_g('LYWMZB_22', jm.mengZhuName ?? '') : (userInfo?.jmName ?? ''),
      lbl_server: serverNameOf((isSect ? jm?.sid : userInfo?.sid) ?? gmgr.get(EMgr.ACCOUNT).servId),
      lbl_title: gutil_char(isSect ? 'LYWMZB_23' : 'LYWMZB_24'),
      lbl_score: isSect ? score : convertNum(score),
    });
  }
}
