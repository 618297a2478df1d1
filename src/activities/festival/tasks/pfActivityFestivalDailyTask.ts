import { gnet } from '@/game';
import type { PointTask } from '../../kit/pointTasks';
import { FestivalActivityBPProto } from '../festivalProto';
import { FestivalTaskPage } from './festivalTaskPage';
import { dailyTasks } from './festivalTasks';

/** The day's tasks, which the walks over the lantern road fulfil. */
export class PfActivityFestivalDailyTask extends FestivalTaskPage {
  protected readonly figure = 'nvzhu-longlinfengyu';

  protected tasks = dailyTasks;

  protected claim({ id }: PointTask) {
    return gnet.request(FestivalActivityBPProto.RECEIVE_DAILY_TASK, { taskId: id });
  }
}
