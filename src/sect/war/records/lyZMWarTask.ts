import { gui, gutil_char } from '@/game';
import { createDialog, type ETileListView, type Node, part, UIBase } from '@/ui';
import { TaskRowView } from '@/items/kit';
import { PointEvent } from '@/shell/points/pointMgr';
import type { ListRecord } from '@/social/tasks/records/taskLists';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { ZMWarEvent } from '../warProto';
import { zMWarMgr } from '../zMWarMgr';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyZMWarTask: void;
  }
}

const TYPE = ETaskType.JMZZ_OPEN_WORLD;

/** The rewards for driving away the fog. */
export class LyZMWarTask extends UIBase {
  content!: Node;
  list!: ETileListView<ListRecord>;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'LYZMWARTASK_0' });
    this.on(RenWuEvent.UPDATE_ALL, (groups) => {
      if (!groups.includes('jmzzOpenWorld')) return;
      this.showTasks();
      this.checkEmpty();
    });
    this.on(PointEvent.CHANGE, this.showTasks);
    this.on(ZMWarEvent.EMPTYMASKS, this.checkEmpty);
    this.showTasks();
    this.checkEmpty();
  }

  private showTasks(): void {
    this.list.setRows(
      renWuMgr.getRWItems(TYPE),
      (cell, { id, detail, cur, total, status, rwd }) =>
        part(cell, '.', TaskRowView).show({
          text: detail,
          rewards: rwd,
          cur,
          total,
          status,
          onClaim: () => {
            if (!this.isWaiting) this.waitFor(renWuMgr.claimTasks({ id }));
          },
          onGo: () => gui.closeLayer(this),
        }),
      { keepPos: true },
    );
  }

  /** Nothing is left to do once all fog is gone and every reward is claimed. */
  private checkEmpty(): void {
    if (!zMWarMgr.isEmptyMasks || renWuMgr.getRWItemsNum(TYPE)) return;
    gui.alert({ content: gutil_char('LYZMWARTASK_2'), ok: { cb: () => gui.closeLayer(this) } });
  }
}
