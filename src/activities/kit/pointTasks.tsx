import { type PendingRequest, sortByStatus } from '@/game';
import { type ETileListView as TaskList, part, UIBase } from '@/ui';
import { endWithRows } from '@/ui/controls/list/endWithRows';
import { ETileListView, full, List, type Place, ref } from '@/ui/kit';
import { TaskRow, TaskRowView, type Task } from '@/items/kit';
import { uiLink } from '@/shell/links/uiLink';

/** A task that is claimed once its point is reached. */
export interface PointTask extends Pick<Task, 'text' | 'rewards' | 'status'> {
  id: number;
  cur: number;
  total: number;
  /** Where the player can work on it. */
  link?: number;
}

export class PointTasksView extends UIBase {
  list!: TaskList<PointTask>;
  private isDrawn = false;

  override onInit(): void {
    endWithRows(this.list);
  }

  /** Lists the claimable tasks first. Later calls keep the scroll position, unless `fromTop` is set for another page. */
  show(tasks: readonly PointTask[], claim: (task: PointTask) => PendingRequest | undefined, fromTop = false): void {
    const keepPos = this.isDrawn && !fromTop;
    this.isDrawn = true;
    this.list.setRows(
      sortByStatus(tasks),
      (cell, task) =>
        part(cell, '.', TaskRowView).show({
          ...task,
          onClaim: () => this.isWaiting || this.waitFor(claim(task)),
          onGo: task.link ? () => uiLink.goto(task.link!) : undefined,
        }),
      { keepPos },
    );
  }
}

/** The page of an activity's tasks. Its place is that of the list; `PointTasksView.show` fills it. */
export const PointTasks = ({ width = 656, ...place }: Place) => (
  <node name="pointTasks" width={width} {...place}>
    <PointTasksView list={ref('./list', ETileListView)} />
    <List {...full} empty="sameless_33">
      <TaskRow width={width} />
    </List>
  </node>
);
