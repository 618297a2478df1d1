import { gutil_char } from '@/game';
import { part, UIBase, UIType } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { ERankingType } from '@/core/constants/rankings';
import { PfPaiHangBang } from '@/ranks/kit';
import { parserRankData } from '@/ranks/rankBands';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { EActivityNormalType } from '../activityTypes';
import { showTimeLeft } from './bossEventViews';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivitySYXSRank: void;
  }
}

/** The server's best damage, with the reward of each place. */
export class LyActivitySYXSRank extends UIBase {
  protected override _uiType = UIType.FULLSCREEN;

  override init(): void {
    const ranking = part(this, 'pfPaiHangBang', PfPaiHangBang);
    const tips = [gutil_char('LYXFCBRANK_6'), gutil_char('LYACTIVITYSYXSRANK_1'), gutil_char('SYXS_RANK_REWARDS')];
    const ext = { bands: parserRankData(ELogId.MAIL_SYXS_RANK) };
    ranking.setValue({ type: ERankingType.SYXS, tips, ext, force: true });
    this.on(ActivityEvent.BEREADY, () => this.showTime());
    this.on(NormalActivityEvent.CHANGE, (kinds) => {
      if (kinds.includes(EActivityNormalType.SYXS) && !ranking.hasFurtherPages) ranking.refreshData();
    });
    this.showTime();
  }

  private showTime(): void {
    showTimeLeft(this, 'LYACTIVITYSYXSRANK_0', 'LYACTIVITYXFCB_1');
  }
}
