/*
 * Shows the host and the task part's list, and builds that list again whenever the activity is
 * ready or its info changes.
 */
import { TapPage } from '@/ui';
import type { FigureView } from '@/cards/kit';
import type { PointTasksView } from '@/activities/kit/pointTasks';
import { tempActivityMgr } from '@/activities/template/tempActivityMgr';
import { TemplateActivityEvent } from '@/activities/template/templateEvents';
import { tasksOfPart } from '@/activities/template/templateLists';
import { MATPart, matPart, showHost } from './matMgr';

/** The day's tasks, which pay in dice. */
export class PfMATTask extends TapPage {
  host!: FigureView;
  tasks!: PointTasksView;

  override init(): void {
    showHost(this.host, 'taskShow');
    this.loadList();
    this.on([TemplateActivityEvent.BEREADY, TemplateActivityEvent.CHANGE_INFO], this.loadList);
  }

  /**
   * The list and the claim callback share one lookup of the ids, so a claim goes to the same part
   * its task came from.
   */
  private loadList(): void {
    const { activityId, subId } = matPart(MATPart.TASKS);
    this.tasks.show(tasksOfPart(activityId, subId), ({ id }) =>
      tempActivityMgr.receivedPointTask({ activityId, subActivityId: subId, taskId: id }),
    );
  }
}
