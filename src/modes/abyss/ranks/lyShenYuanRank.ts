/*
 * Shows the ranking view that belongs to the chosen tab. The view's entry settles the ranking
 * type, the looks of the rows and whether places or rewards are listed.
 */
import { gutil_char } from '@/game';
import { type ETapButtonGroup, UIBase, UIType } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import type { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import { shenyuanMgr } from '../shenYuanMgr';
import { rankViews } from './rankViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyShenYuanRank: void;
  }
}

/** The season's ranking of players and of teams, and what their places earn. */
export class LyShenYuanRank extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;
  tabs!: ETapButtonGroup;
  panel!: PfPaiHangBang;

  override onInit(): void {
    // The own team's screen shows its rank, too.
    shenyuanMgr.getTeamInfo();
    // Only the index links a title to its view, so the titles must be in the same order as
    // rankViews.
    this.tabs.setTabs(gutil_char<string[]>('LYSHENYUANRANK_TABS'), (index) => this.show(index));
  }

  private show(index: number): void {
    const { type, mail, rows } = rankViews[index]!;
    // A view with a mail id lists reward bands worked out here. For the others no items are passed
    // to the panel.
    const bands = mail ? parserRankData(mail) : undefined;
    this.panel.setValue({
      type,
      subType: index,
      prefaprefab: rows,
      tips: gutil_char<string[]>(titlesOf(type, !!mail)),
      ...(bands && { tipsXPos: [-287, -15], items: bands, keepRank123: true, ext: { bands } }),
    });
  }
}

const titlesOf = (type: ERankingType, isRewards: boolean): string =>
  isRewards ? 'LYXDZDMRANK_2' : type === ERankingType.SYMY_TEAM ? 'LYSHENYUANRANK_TEAMS' : 'LYSHENYUANRANK_PLAYERS';
