import { gui } from '@/game';
import { createDialog, type Node, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJGuessSelect: void;
    lyLTDJLog: void;
    lyLTDJRankReward: void;
  }
}

/** What a button of the rite does until there is something behind it. */
export const soon = () => gui.tidTip('LYSMCARDDETAIL_15');

/** A dialog of the rite that has nothing to tell yet. */
export class LtdjDialog extends UIBase {
  content!: Node;
  tid = '';

  override init(): void {
    createDialog({ content: this.content, host: this, tid: this.tid });
  }
}
