import { createDialog, type ETileListView, fill, type Node, UIBase } from '@/ui';
import { wmzbMgr } from '../wmzbMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyWMZBHelpDetail: void;
  }
}

/** How much the city has grown by each member's donations. */
export class LyWMZBHelpDetail extends UIBase {
  content!: Node;
  list!: ETileListView<{ name?: string; exp?: number }>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYWMZB_CONTRIBUTIONS', rows: this.list });
    this.followTime(
      () =>
        wmzbMgr
          .getPrepareList()
          .map(({ exp }) => exp)
          .join(),
      this.show,
    );
    this.show();
  }

  private show(): void {
    this.list.setRows(
      wmzbMgr.getPrepareList(),
      (cell, { name = '', exp = 0 }) => fill(cell, { lb_name: name, lb_num: exp }),
      { keepPos: true },
    );
  }
}
