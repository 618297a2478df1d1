/*
 * Ties a list of point tasks to one part of the artifact activity, which it finds by name, and
 * sends the claim request for a task.
 */
import { gnet } from '@/game';
import type { UIBase } from '@/ui';
import { ETemplateActivity } from '@/core/constants/activities';
import type { PointTasksView } from '../../kit/pointTasks';
import { tempActivityMgr } from '../tempActivityMgr';
import { TemplateActivityEvent } from '../templateEvents';
import { tasksOfPart } from '../templateLists';
import { ShenQiActivityProto } from '../templateProto';

/** Shows the tasks of the part that a screen is named after, now and whenever they change. */
export function showArtifactTasks(screen: UIBase, view: PointTasksView, name: string): void {
  // Reads the ids anew each time; the claim callback uses the subId of the same pass, so list and
  // request name the same part.
  const refresh = () => {
    const { activityId, subId } = tempActivityMgr.getActivityIdsByName(ETemplateActivity.SHEN_QI, name);
    view.show(tasksOfPart(activityId, subId), ({ id }) =>
      gnet.request(ShenQiActivityProto.RECEIVE_POINT_TASK, { taskId: id, subActivityId: subId }),
    );
  };
  screen.on(TemplateActivityEvent.CHANGE_INFO, refresh);
  refresh();
}
