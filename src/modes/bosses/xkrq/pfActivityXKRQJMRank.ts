import { gui, gutil_char } from '@/game';
import { type ETapButtonGroup, fill, TapPage } from '@/ui';
import { ActivityEvent } from '@/activities/activityEvents';
import { EActivityType } from '@/activities/activityTypes';
import { ERankingType } from '@/core/constants/rankings';
import type { RankRewards } from '@/items/previews/lyRewardsPopup';
import type { PfPaiHangBang } from '@/ranks/kit';
import { NOT_RANKED } from '@/social/ranking/rankData';
import { activityXKRQ } from './xkrqMgr';
import { bandsOf, rankingsOf, XKRQ_RANKINGS } from './xkrqRules';

const TYPES = [ERankingType.XKRQ_JM, ERankingType.XKRQ_JM_KF];

const getRewardsPopUpData = (
  types: ERankingType[],
  rankOf: (type: ERankingType) => number | undefined,
): RankRewards[] =>
  types.map((type) => ({
    tabTxt: gutil_char<string[]>('LYZMBOSS_0')[XKRQ_RANKINGS.indexOf(type)],
    data: bandsOf(type),
    myRank: rankOf(type) ?? NOT_RANKED,
  }));

/** The sect rankings of this server and of all servers. */
export class PfActivityXKRQJMRank extends TapPage {
  tabs!: ETapButtonGroup;
  ranking!: PfPaiHangBang;

  override init(): void {
    const tips = ['LYACTIVITYXKRQ_9', 'LYACTIVITYXKRQ_10', 'LYACTIVITYXKRQ_11'].map((key) => gutil_char(key));
    const show = (index: number) =>
      this.ranking.setValue({ type: TYPES[index]!, tips, force: true, emptyText: gutil_char('LYZMBOSS_13') });
    this.tabs.setTabs(gutil_char<string[]>('BOSS_BOARDS'), show, 1);
    fill(this, { btnRewards: () => this.openRewards() });
    this.on(ActivityEvent.CHANGE, (changes) => {
      if (changes.some(({ type }) => type === EActivityType.XKRQ)) this.ranking.refreshData();
    });
  }

  /** The player may have fought on the other page in the meantime. */
  override onTap(): void {
    this.ranking.refreshData();
  }

  private openRewards(): void {
    if (this.isWaiting) return;
    const types = rankingsOf(activityXKRQ.isCrossServerOpen);
    this.waitFor(activityXKRQ.getMyRankData(...types), ({ data: { data: blocks } }) => {
      const data = getRewardsPopUpData(types, (type) => blocks?.find((block) => block.type === type)?.myRankData?.rank);
      gui.openLayer('lyRewardsPopup', { data });
    });
  }
}
