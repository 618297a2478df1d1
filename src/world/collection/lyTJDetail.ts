/*
 * Shows the one entry that the opener passes in. `init` wraps `content` in a dialog and fills its
 * nodes once, with no events to follow.
 */
import { EXlsName, getTxt } from '@/game';
import { createDialog, fill, type Node, UIBase } from '@/ui';
import type { CollectEntry } from '../state/wjEventCollection';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyTJDetail: CollectEntry;
  }
}

/** One entry of the handbook of world events. */
export class LyTJDetail extends UIBase {
  content!: Node;

  override init({ icon, quality, txtDesc }: CollectEntry): void {
    createDialog({ content: this.content, host: this, tid: 'LYTJMAIN_0' });
    // The same `txtDesc` id supplies both texts: the name by default, the description through
    // 'desc'.
    fill(this, {
      sight: { frame: `journal:${icon}` },
      bgIcon: { frame: `items:q_${quality}` },
      sIcon: { frame: `items:${icon}` },
      lbName: getTxt(EXlsName.TXT_DESC, txtDesc),
      lbDesc: getTxt(EXlsName.TXT_DESC, txtDesc, 'desc'),
    });
  }
}
