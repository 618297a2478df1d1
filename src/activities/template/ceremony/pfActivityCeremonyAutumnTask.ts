import { EMgr, gmgr } from '@/game';
import type { PointTasksView } from '../../kit/pointTasks';
import { tasksOfPart } from '../templateLists';
import { CeremonyPage } from './ceremonyPage';

/** The tailors' commissions, which pay in silk. */
export class PfActivityCeremonyAutumnTask extends CeremonyPage {
  tasks!: PointTasksView;

  override init(): void {
    this.dress();
    super.init();
  }

  protected override refresh(): void {
    const { activityId, subId } = this.ids;
    this.tasks.show(tasksOfPart(activityId, subId), ({ id }) =>
      gmgr.get(EMgr.TEMPLATEACTIVITY).receivedPointTask({ activityId, subActivityId: subId, taskId: id }),
    );
  }
}
