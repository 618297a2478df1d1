import type { PointTask } from '../../kit/pointTasks';
import { tempActivityMgr } from '../../template/tempActivityMgr';
import { tasksOfPart } from '../../template/templateLists';
import { festivalId, festivalPart } from '../festivalRecord';
import { FestivalTaskPage } from './festivalTaskPage';
import { FestivalSub } from '../festivalTypes';

/** Everyday deeds, which count from the festival's first day. */
export class PfActivityFestivalAchieveTask extends FestivalTaskPage {
  protected readonly figure = 'nanzhu-longlinfengyu';

  private get part(): number {
    return festivalPart(FestivalSub.ACHIEVEMENTS)?.id ?? 0;
  }

  protected tasks(): PointTask[] {
    return tasksOfPart(festivalId(), this.part);
  }

  protected claim({ id: taskId }: PointTask) {
    return tempActivityMgr.receivedPointTask({ activityId: festivalId(), subActivityId: this.part, taskId });
  }
}
