import { gutil_char, gxls, sprintfRich } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { ELogId } from '@/core/constants/logIds';
import { TimeTriggerEvent } from '@/shell/time/timeTriggerMgr';
import { drawPrize, type Prize, prizesOfMail } from '../../bosses/kit/prizeRow';
import { lLArenaMgr } from '../lLArenaMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    /** `type` is the tab: the daily reward, the season's, or the season's across servers. */
    lyLLArenaRewards: { type?: number } | void;
  }
}

const MAILS = [ELogId.MAIL_LL_DAILY_REWARD, ELogId.MAIL_LL_SEASON_REWARD, ELogId.MAIL_LL_KUA_FU_SEASON_REWARD];
const NAMES = ['LYLLARENAREWARDS_1', 'LYLLARENAREWARDS_2', 'LYLLARENAREWARDS_3'];

/** What each place of the arena earns. */
export class LyLLArenaRewards extends UIBase {
  content!: Node;
  tabs!: ETapButtonGroup;
  list!: ETileListView<Prize>;

  private shown = 0;

  override init(options: { type?: number } | void): void {
    createDialog({ content: this.content, host: this, tid: 'sameless_45' });
    this.shown = options?.type ?? 0;
    this.on(TimeTriggerEvent.H_24, this.showTabs);
    this.showTabs();
  }

  private showTabs(): void {
    const names = NAMES.slice(0, lLArenaMgr.isCrossServer ? 3 : 2).map((key) => gutil_char(key));
    this.tabs.setTabs(names, (index) => this.showBands(index), Math.min(this.shown, names.length - 1));
  }

  private showBands(index: number): void {
    this.shown = index;
    const hour = gxls.getter.getArenaConfig('liLianRewardTime') ?? 0;
    fill(this, {
      message: index ? gutil_char('LYLLARENAREWARDS_4') : sprintfRich(gutil_char('LYLLARENAREWARDS_6'), hour),
    });
    this.list.setRows(prizesOfMail(MAILS[index]!), drawPrize);
  }
}
