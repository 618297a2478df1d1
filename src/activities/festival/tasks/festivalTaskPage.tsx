import type { PendingRequest } from '@/game';
import { part, TapPage } from '@/ui';
import { Enter, full, Glow, Panel } from '@/ui/kit';
import { ECardSpineUrl } from '@/core/constants/assetNames';
import { Figure, FigureView } from '@/cards/kit';
import { type PointTask, PointTasks, PointTasksView } from '../../kit/pointTasks';
import { TemplateActivityEvent } from '../../template/templateEvents';

/** The height of the scenery in which the page's figure stands. */
const STAGE = 330;

/** A list of the festival's tasks, beside somebody who has come to see the lanterns. */
export abstract class FestivalTaskPage extends TapPage {
  protected abstract readonly figure: string;
  protected abstract tasks(): PointTask[];
  protected abstract claim(task: PointTask): PendingRequest | undefined;

  override init(): void {
    part(this, 'figure', FigureView).showPath(ECardSpineUrl.BIG + this.figure);
    this.on(TemplateActivityEvent.CHANGE_INFO, this.refresh);
    this.refresh();
  }

  override onTap(): void {
    this.refresh();
  }

  private refresh(): void {
    part(this, 'pointTasks', PointTasksView).show(this.tasks(), (task) => this.claim(task));
  }
}

/** The layout of a `FestivalTaskPage`. */
export const TaskStage = () => (
  <node {...full}>
    <Glow color="#ffcf8a" top={-30} width={520} height={420} />
    <Figure top={STAGE + 40} scale={0.36} />
    <Panel top={STAGE} bottom={14} left={16} right={16}>
      <Enter />
      <PointTasks top={14} bottom={14} />
    </Panel>
  </node>
);
