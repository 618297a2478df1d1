import { gui, gutil_char } from '@/game';
import { type ETapButtonGroup, fill, TapPage } from '@/ui';
import { ERankingType } from '@/core/constants/rankings';
import { columnTitles, type PfPaiHangBang, rankingHeader2Txts } from '@/ranks/kit';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { lLArenaMgr } from '../lLArenaMgr';

const BOARDS = [ERankingType.LL, ERankingType.LL_KUA_FU];

/** The arena's ranking on this server and, once duels go across them, on all servers. */
export class PfLLArenaNormalRank extends TapPage {
  panel!: PfPaiHangBang;
  tabs!: ETapButtonGroup;

  override init(): void {
    this.on(TimeTriggerEvent.H_24, this.showTabs);
    fill(this, { btnReward: () => gui.openLayer('lyLLArenaRewards') });
    this.tabs.setTabs(gutil_char<string[]>('PFLLARENANORMALRANK_0'), (index) => this.show(BOARDS[index]!));
    this.showTabs();
  }

  override onTap(): void {
    this.panel.refreshData();
  }

  private showTabs(): void {
    this.tabs.node.active = lLArenaMgr.isCrossServer;
  }

  private show(type: ERankingType): void {
    this.panel.setValue({
      type,
      tips: columnTitles(rankingHeader2Txts(type), gutil_char('LYXFCBRANK_5')),
      force: true,
    });
  }
}
