import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import type { RunCard } from '../qiuXianMgr';
import { tellGuide } from './guideStep';
import { showHealth } from './healthGrid';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyQXJueSe: void;
  }
}

/** The party with its wounds. */
export class LyQXJueSe extends UIBase {
  content!: Node;
  grid!: ETileListView<RunCard>;

  override onInit(): void {
    createDialog({ content: this.content, host: this, tid: 'QX_PARTY' });
    showHealth(this.grid);
    tellGuide(this.node);
  }
}
