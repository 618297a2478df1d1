import { createDialog, type Node, UIBase } from '@/ui';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyLTDJGuessSelect: void;
    lyLTDJLog: void;
    lyLTDJRankReward: void;
  }
}

/** A dialog of the rite that has nothing to tell yet. */
export class LtdjDialog extends UIBase {
  content!: Node;
  tid = '';

  override init(): void {
    createDialog({ content: this.content, host: this, tid: this.tid });
  }
}
