import { createDialog, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { wmzbMgr } from '../wmzbMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBDonateDetail: void;
  }
}

/** The members who have donated in this war. */
export class LyWMZBDonateDetail extends UIBase {
  content!: Node;
  list!: ETileListView<string>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZBJMASSIST_MEMBERS', rows: this.list });
    this.followTime(() => wmzbMgr.getPrepareUsers().join(), this.show);
    this.show();
  }

  private show(): void {
    this.list.setRows(wmzbMgr.getPrepareUsers(), (cell, name) => fill(cell, { lb_name: name }), { keepPos: true });
  }
}
