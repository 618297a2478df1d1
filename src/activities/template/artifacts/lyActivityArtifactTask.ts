/*
 * Wraps the prefab's content in a dialog and lets showArtifactTasks fill its list. The name passed
 * there selects the part of the activity, so it must match the part's name.
 */
import { createDialog, type Node, UIBase } from '@/ui';
import type { PointTasksView } from '../../kit/pointTasks';
import { showArtifactTasks } from './artifactTasks';

declare module '@/ui/frame/base/layers' {
  interface Layers {
    lyActivityArtifactTask: void;
  }
}

/** The tasks that bring coals for the furnace. */
export class LyActivityArtifactTask extends UIBase {
  content!: Node;
  tasks!: PointTasksView;

  override init(): void {
    createDialog({ content: this.content, host: this, tid: 'FORGE_TASKS', rows: this.tasks.list });
    showArtifactTasks(this, this.tasks, 'lyActivityArtifactTask');
  }
}
