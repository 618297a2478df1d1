import { EMgr, gmgr, gnet } from '@/game';
import { TapPage } from '@/ui';
import { PointEvent } from '@/shell/points/pointMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { NormalActivityEvent } from '../../activityEvents';
import { NormalActivityProto } from '../../activityProto';
import type { PointTasksView } from '../../kit/pointTasks';
import { tasksOfTurn } from '../../kit/turnRows';
import { activityNormal } from '../../normal/activityNormal';

/** The tasks of the running fortune. */
export class PfYunShiTask extends TapPage {
  tasks!: PointTasksView;

  override init(): void {
    const { YUN_SHI_RECEIVE_TASK, YUN_SHI_REFRESH } = NormalActivityEvent;
    this.on([YUN_SHI_RECEIVE_TASK, YUN_SHI_REFRESH, PointEvent.CHANGE], this.refresh);
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    const { id } = gmgr.get(EMgr.ACTIVITY).getYunShiRotateInfo();
    this.tasks.show(tasksOfTurn(id, activityNormal.getYunShi()), (task) =>
      gnet.request(NormalActivityProto.YUN_SHI_RECEIVE_TASK, { ids: [task.id] }),
    );
    redPointMgr.refresh('lyDFMain_lyYunShiMain_task');
  }
}
