/*
 * Draws a ranking as a scrolling list, with a separate row for the player. Ranking replies are
 * offered to `pages`, and those it takes redraw the list from its rows. Drawing the last loaded
 * row asks for more, so scrolling drives the loading. A tap on a head only sends a request; the
 * layer opens later, when the details arrive as an event.
 */
import { gui, gutil_char, gxls, sprintf_g, thisHour } from '@/game';
import { type ETileListView, fill, hasMedal, medalOf, type Node, part, TapPage, type TileNode } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { PfHeadInfo } from '@/player/head';
import { levelNameOf } from '@/player/levelName';
import { RankPages } from '@/ranks/kit/rankPages';
import { serverNameOf } from '@/ranks/rankTexts';
import { SJRankingEvent } from '@/ranks/rankTypes';
import { sjRankingMgr } from '@/ranks/sjRankingMgr';
import type { RankRow } from '@/social/ranking/rankData';
import { AccountEvent } from '@/startup/account/accountEvents';
import { xldcMgr } from '../xldcMgr';
import { XldcEvent } from '../xldcProto';
import { settlementText } from './lyXLDCRank';

const TYPE = ERankingType.XLDC;

/** The ladder's ranking. A tap on a head shows that player's teams. */
export class PfXLDCRankSingle extends TapPage {
  list!: ETileListView<RankRow>;
  own!: Node;

  private readonly pages = new RankPages(TYPE, (start, stop) => sjRankingMgr.getRankingData([TYPE], start, stop));

  override init(): void {
    fill(this, { settlement: settlementText() });
    this.on(SJRankingEvent.GET_RANKING, (reply) => {
      if (this.pages.take(reply)) this.showRows();
    });
    this.on(XldcEvent.GET_USER_DETAIL, ({ userInfo }) => {
      if (userInfo) gui.openLayer('lyXLDCRivalInfo', { info: userInfo, isShowInfo: true });
    });
    this.on(AccountEvent.LOGIN, this.readAnew);
    this.followTime(thisHour, this.readAnew);
    this.onTap();
  }

  private readAnew(): void {
    // A login or a new hour asks again only while `hasFurtherPages` is false; otherwise the rows
    // stay as they are.
    if (!this.pages.hasFurtherPages) this.pages.request();
  }

  override onTap(): void {
    if (this.pages.isLoaded) this.showRows();
    else this.pages.request();
  }

  private showRows(): void {
    const { rows, own } = this.pages;
    this.list.setRows(
      [...rows],
      (cell, row, index) => {
        this.drawPlace(cell, row, () => this.look(row.userInfo?.uid));
        // With 20 rows loaded, drawing index 19 triggers the next request.
        if (index === rows.length - 1) this.pages.requestMore();
      },
      { keepPos: true },
    );
    this.own.active = true;
    // `||` lets a score of 0, like a missing one, fall back to the configured score, and to 0
    // without a configuration.
    const score = own?.score || (gxls.getter.getArenaConfig('xldcScore') ?? 0);
    this.drawPlace(this.own, { ...own, score });
  }

  private look(uid: string | undefined): void {
    // A row without a uid does nothing, and a second tap is ignored while an answer is awaited.
    if (uid && !this.isWaiting) this.waitFor(xldcMgr.getUserDetail(uid));
  }

  private drawPlace(
    cell: TileNode | Node,
    { rank = 0, score = 0, userInfo }: Partial<RankRow>,
    onLook?: () => void,
  ): void {
    const { name = '', sid = 0, lv = 0, jmName } = userInfo ?? {};
    part(cell, 'pfHeadInfo', PfHeadInfo).init(userInfo);
    // The number gives way to a medal where the rank has one, and rank 0 shows `unranked` instead.
    fill(cell, {
      medal: medalOf(rank),
      rank: { show: rank > 0 && !hasMedal(rank), text: rank },
      unranked: rank <= 0,
      playerName: name,
      lv: levelNameOf(lv),
      server: sprintf_g('LYXLDC_3', serverNameOf(sid), sid),
      sect: userInfo ? (jmName ? sprintf_g('LYXLDC_34', jmName) : gutil_char('LYXLDC_30')) : '',
      score: sprintf_g('LYXLDC_2', score),
    });
    if (onLook) fill(cell, { pfHeadInfo: onLook });
  }
}
