import { convertNum, gutil_char } from '@/game';
import { type ETileListView, fill, type Node, part, TapPage, type TileNode } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfHeadInfo } from '@/player/head';
import { RankPages, serverNameOf } from '@/ranks/kit';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { zmIconById } from '../../sectHelpers';

const TYPES = [ERankingType.GUILD_BATTLE_PERSONAL, ERankingType.GUILD_BATTLE];
const MEDALS = 3;

/** The week's scores, of players or of sects. */
export class PfGuildFightRank extends TapPage {
  list!: ETileListView<Partial<RankRow>>;
  own!: Node;

  private _index = 0;
  private readonly _pages = TYPES.map(
    (type) =>
      new RankPages(type, (start, stop) =>
        sjRankingMgr.getRankingData([type], start, stop, type === ERankingType.GUILD_BATTLE),
      ),
  );

  override init(_data?: unknown, index = 0): void {
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (this._pages[this._index]!.take(reply)) this.show();
    });
    this.onTap(undefined, index);
  }

  override onTap(_data: unknown, index: number): void {
    this._index = index;
    const pages = this._pages[index]!;
    if (!pages.isLoaded) pages.request(0);
    this.show();
  }

  private show(): void {
    const pages = this._pages[this._index]!;
    const { rows } = pages;
    this.list.setRows(
      rows,
      (cell, row, at) => {
        this.draw(cell, row);
        if (at === rows.length - 1) pages.requestMore();
      },
      { keepPos: true },
    );
    this.own.active = pages.isLoaded;
    this.draw(this.own, pages.own ?? {});
  }

  private draw(cell: TileNode | Node, { rank = -1, score = 0, userInfo, jm }: Partial<RankRow>): void {
    const isSect = this._index > 0;
    const hasMedal = rank >= 1 && rank <= MEDALS;
    if (!isSect) part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo ?? {});
    fill(cell, {
      medal: { show: hasMedal, frame: hasMedal ? `ui:rank-${rank}` : null },
      rank: { show: !hasMedal, text: rank > 0 ? rank : '–' },
      pfHeadInfo: !isSect,
      crest: { show: isSect, frame: zmIconById(jm?.icon) },
      name: (isSect ? jm?.name : userInfo?.name) ?? gutil_char('LYGUILDFIGHT_103'),
      server: serverNameOf(isSect ? jm?.sid : userInfo?.sid),
      score: convertNum(score),
    });
  }
}
