import { gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, type Node, UIBase } from '@/ui';
import { drawPrize, type Prize, prizeOfBand } from '../kit/prizeRow';
import { bandsOf, XKRQ_RANKINGS } from './xkrqRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXKRQRewards: void;
  }
}

/** The rewards of the four rankings, one tab each. */
export class LyActivityXKRQRewards extends UIBase {
  content!: Node;
  tapBtns!: ETapButtonGroup;
  sv!: ETileListView<Prize>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'BOSS_RANK_REWARDS' });
    this.tapBtns.setTabs(gutil_char<string[]>('LYZMBOSS_0'), (index) =>
      this.sv.setRows(bandsOf(XKRQ_RANKINGS[index]!).map(prizeOfBand), drawPrize),
    );
  }
}
