import { convertSecondToTime7, EMgr, gmgr, gnet, gutil_char, sprintf } from '@/game';
import { type CountdownView, type ETapButtonGroup, UIBase } from '@/ui';
import { PointEvent } from '@/shell/points/pointMgr';
import { RenWuEvent } from '@/social/tasks/taskEvents';
import { ActivityEvent, NormalActivityEvent } from '../activityEvents';
import { NormalActivityProto } from '../activityProto';
import type { PointTask, PointTasksView } from '../kit/pointTasks';
import { refreshSXSLTasksRedPointsByType, trialTasksOf } from '../normal/claimRules';
import { ESXSLTaskType } from '../normal/normalData';
import { rewardOfTask } from './trialRules';

const { DAILY, WEEKLY, MONTHLY } = ESXSLTaskType;
const CYCLES = [DAILY, WEEKLY, MONTHLY];

/** The trial's tasks of the day, the week and the whole trial. */
export class PfActivitySXSLTask extends UIBase {
  tabs!: ETapButtonGroup;
  tasks!: PointTasksView;
  countdown!: CountdownView;

  private cycle = DAILY;

  override init(): void {
    this.on([NormalActivityEvent.CHANGE, NormalActivityEvent.DATA, RenWuEvent.UPDATE_ALL, PointEvent.CHANGE], () =>
      this.refresh(),
    );
    this.on(ActivityEvent.CHANGE_ROTATEINFO, this.drawCountdown);
    const names = gutil_char<string[]>('SXSL_CYCLES');
    const due = CYCLES.findIndex(refreshSXSLTasksRedPointsByType);
    this.tabs.setTabs(
      CYCLES.map((cycle) => names[cycle]!),
      (index) => this.showCycle(CYCLES[index]!),
      Math.max(0, due),
    );
  }

  private showCycle(cycle: ESXSLTaskType): void {
    this.cycle = cycle;
    this.refresh(true);
    this.drawCountdown();
  }

  private drawCountdown(): void {
    const { dailyEndTs, weeklyEndTs, monthlyEndTs } = gmgr.get(EMgr.ACTIVITY).getSXSLRotateInfo();
    const endTs = { [DAILY]: dailyEndTs, [WEEKLY]: weeklyEndTs, [MONTHLY]: monthlyEndTs }[this.cycle];
    this.countdown.until(endTs, {
      template: gutil_char(endTs < monthlyEndTs ? 'SXSL_RESET' : 'SXSL_CLOSES'),
      format: convertSecondToTime7,
      ended: gutil_char('SXSL_TASKS_OVER'),
    });
  }

  private refresh(fromTop = false): void {
    CYCLES.forEach((cycle, index) => this.tabs.setDot(index, refreshSXSLTasksRedPointsByType(cycle)));
    const tasks = trialTasksOf(this.cycle).map((task): PointTask => ({
      ...task,
      text: sprintf(task.detail, task.total),
      rewards: rewardOfTask({ expNum: task.expNum ?? 0 }),
      link: task.linkId,
    }));
    const claim = ({ id }: PointTask) => gnet.request(NormalActivityProto.SXSL_RECEIVE_TASK, { ids: [id] });
    this.tasks.show(tasks, claim, fromTop);
  }
}
