/*
 * Shows the hunt's tasks and claims the one whose reward is asked for. The records are read from
 * renWuMgr on each use and never kept here, so a refresh draws their present state.
 */
import { part, TapPage } from '@/ui';
import type { PointTasksView } from '@/activities/kit/pointTasks';
import { PointEvent, pointMgr } from '@/shell/points/pointMgr';
import { renWuMgr } from '@/social/tasks/renWuMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ETaskType } from '@/social/tasks/taskTypes';
import { sprintf } from '@/game';
import { PfDXXBStyle, type StyleParams } from './pfDXXBStyle';

/** What pays in keys today. */
export class PfDXXBTask extends TapPage<StyleParams> {
  tasks!: PointTasksView;

  override init(params: StyleParams): void {
    part(this, 'pfDXXBStyle', PfDXXBStyle).init(params);
    this.on(RenWuEvent.UPDATE_ALL, (groups) => groups.includes('dxxb') && this.refresh());
    // Progress in points may change without a task update, so the list is also redrawn when a
    // point used by one of its tasks has changed.
    this.on(
      PointEvent.CHANGE,
      () => this.records.some(({ point }) => pointMgr.isChanged(point ?? 0)) && this.refresh(),
    );
    this.refresh();
  }

  private get records() {
    return renWuMgr.getRWItems(ETaskType.DXXB);
  }

  private refresh(): void {
    this.tasks.show(
      this.records.map(({ id, detail, cur, total, status, rwd, linkId }) => ({
        id,
        cur,
        total,
        status,
        rewards: rwd,
        link: linkId,
        text: sprintf(detail, total),
      })),
      ({ id }) => renWuMgr.claimTasks({ id }),
    );
  }
}
