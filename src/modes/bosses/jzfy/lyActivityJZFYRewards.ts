/*
 * Shows the stage rewards of one beast and passes claims back to the opener, without sending
 * requests itself. `init` builds the dialog and then fills it through `reset`, which can run again
 * with fresh data without building a second dialog.
 */
import { gui } from '@/game';
import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { uiLink } from '@/shell/links/uiLink';
import { showGoals } from '../kit/goals';
import type { StageEntry } from './jzfyRules';

export interface StageRewards {
  /** The player's score on the beast. */
  curNum: number;
  items: readonly StageEntry[];
  receviedIds: readonly number[];
  /**
   * Gets the id of the stage. `BeastScreen` ignores the call while an earlier request is still
   * waiting.
   */
  receviedCB(id: number): void;
}

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityJZFYRewards: StageRewards;
  }
}

/** The stage rewards of one beast. Its opener opens it again with fresh data after a change. */
export class LyActivityJZFYRewards extends UIBase {
  content!: Node;
  sv!: ETileListView<StageEntry>;

  override init(parm: StageRewards): void {
    createDialog({ content: this.content, host: this, tid: 'PFSHENKALILIAN_1' });
    this.reset(parm);
  }

  override reset({ curNum, items, receviedIds, receviedCB }: StageRewards): void {
    showGoals(this.sv, {
      goals: items,
      harm: curNum,
      receivedIds: receviedIds,
      textOf: ({ type }) => type,
      onClaim: ({ id }) => receviedCB(id),
      onGo: ({ linkId }) => {
        // The dialog closes even for a stage without a link; then nothing else opens.
        gui.closeLayer('lyActivityJZFYRewards');
        if (linkId) uiLink.open(linkId);
      },
      keepPos: true,
    });
  }
}
