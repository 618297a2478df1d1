import { gutil_char } from '@/game';
import { createDialog, type ETapButtonGroup, type ETileListView, type Node, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { drawPrize, type Prize, prizeOfBand } from '../kit/prizeRow';
import { bandsOf, isSectRanking, XKRQ_RANKINGS } from './xkrqRules';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityXKRQRewards: void;
  }
}

/** The rewards of the rankings, one tab each. */
export class LyActivityXKRQRewards extends UIBase {
  content!: Node;
  tapBtns!: ETapButtonGroup;
  sv!: ETileListView<Prize>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'BOSS_RANK_REWARDS' });
    const names = gutil_char<string[]>('LYZMBOSS_0');
    const types = XKRQ_RANKINGS.filter((type) => !isSectRanking(type) || uiLink.isOffered('lyZMMain'));
    this.tapBtns.setTabs(
      types.map((type) => names[XKRQ_RANKINGS.indexOf(type)]!),
      (index) => this.sv.setRows(bandsOf(types[index]!).map(prizeOfBand), drawPrize),
    );
  }
}
