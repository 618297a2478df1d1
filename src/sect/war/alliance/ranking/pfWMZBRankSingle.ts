import { convertNum, EMgr, gmgr, gutil_char, sprintf_g } from '@/game';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfHeadInfo } from '@/player/head';
import { RankPages, serverNameOf } from '@/ranks/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { zmIconById } from '../../../sectHelpers';
import { zongMenMgr } from '../../../zongMenMgr';
import { openSectCard } from '../sectCard';

const TYPES = [ERankingType.WMZB_PERSON, ERankingType.WMZB_JM];
const SECTS = 1;
const MEDALS = 3;

/** The war's ranking: the fighters by their damage on the first page, the sects by their points on the second. */
export class PfWMZBRankSingle extends TapPage {
  list!: ETileListView<Partial<RankRow>>;
  selfItem!: Node;

  private index = 0;
  private readonly pages = TYPES.map(
    (type, index) =>
      new RankPages(type, (start, stop) => sjRankingMgr.getRankingData([type], start, stop, index === SECTS)),
  );

  override init(_data?: unknown, index = 0): void {
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (this.pages[this.index]!.take(reply)) this.loadList();
    });
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this.index = index;
    if (!this.pages[index]!.isLoaded) this.pages[index]!.request();
    this.loadList();
  }

  private loadList(): void {
    const pages = this.pages[this.index]!;
    const { rows } = pages;
    this.list.setRows(
      [...rows],
      (cell, row, at) => {
        this.refreshRankItem(cell, row);
        if (at === rows.length - 1) pages.requestMore();
      },
      { keepPos: true },
    );
    this.selfItem.active = pages.isLoaded;
    this.refreshRankItem(this.selfItem, pages.own ?? {});
    this.refreshOwnNotes(pages.own?.rank);
  }

  /** What only the own row says: that there is no place yet, or no sect. */
  private refreshOwnNotes(rank = 0): void {
    const hasNoSect = this.index === SECTS && !zongMenMgr.id;
    fill(this.selfItem, { lbEmpty: rank < 1 && !hasNoSect, lbNoFaction: hasNoSect, node_info: !hasNoSect });
  }

  private refreshRankItem(cell: TileNode | Node, { rank = 0, score = 0, userInfo, jm }: Partial<RankRow>): void {
    const isSect = this.index === SECTS;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    if (!isSect) part(cell, 'head_personal', PfHeadInfo).init(userInfo ?? {});
    fill(cell, {
      imgRank: { show: hasMedal, frame: hasMedal ? `ui:rank-${rank}` : null },
      lbRank: { show: !hasMedal, text: rank > 0 ? rank : '' },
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
