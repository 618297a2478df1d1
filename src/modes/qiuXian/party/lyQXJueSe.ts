/*
 * Shows the party's health without offering any action. It fills the grid once on opening, then
 * again on either run event, keeping the position so that the list doesn't jump under the player.
 */
import { createDialog, type ETileListView, type Node, UIBase } from '@/ui';
import { tellGuide } from '@/shell/guide/tellGuide';
import type { RunCard } from '../qiuXianMgr';
import { QiuXianEvent } from '../qiuXianProto';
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
    this.on([QiuXianEvent.NOTIFY, QiuXianEvent.QING_QIU_SHU_JU], () => showHealth(this.grid, true));
    showHealth(this.grid);
    tellGuide(this.node.name);
  }
}
