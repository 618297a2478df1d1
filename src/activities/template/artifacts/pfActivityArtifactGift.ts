import { TapPage } from '@/ui';
import type { PointTasksView } from '../../kit/pointTasks';
import { showArtifactTasks } from './artifactTasks';

/** What a player gets for recharging during the event. */
export class PfActivityArtifactGift extends TapPage {
  tasks!: PointTasksView;

  override init(): void {
    showArtifactTasks(this, this.tasks, 'pfActivityArtifactGift');
  }
}
