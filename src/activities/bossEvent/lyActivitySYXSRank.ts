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
    const showTime = () => showTimeLeft(this, 'LYACTIVITYSYXSRANK_0', 'LYACTIVITYXFCB_1');
    const refresh = () => {
      showTime();
      if (!ranking.hasFurtherPages) ranking.refreshData();
    };
    this.on(NormalActivityEvent.CHANGE, (kinds) => kinds.includes(EActivityNormalType.SYXS) && refresh());
    // A new turn comes with the whole record.
    this.on([ActivityEvent.BEREADY, NormalActivityEvent.DATA], refresh);
    showTime();
  }
}
