import { gui, gxls } from '@/game';
import type { Layers } from '@/ui';
import { GuideStage } from '../runner/guideStage';
import { gParser, GuideXlsName } from '../script/guideParser';
import { GUIDESTEPSTATUE, type GuideTask } from '../script/guideTask';
import { endDilog } from './openDilog';

/** Shows a standalone dialogue, for example during a battle. */
export class LyDilog extends GuideStage {
  private ID = 0;
  private dilogTasks: GuideTask[] = [];
  private dilogTask: GuideTask | null = null;

  override init(parameters: Layers['lyDilog']): void {
    this.reset(parameters);
  }

  /** Replaces the running dialogue with another. */
  override reset({ ID }: Layers['lyDilog']): void {
    const table = gxls.getter.getByIdAndName(GuideXlsName.global, ID) ? GuideXlsName.global : GuideXlsName.plot;
    this.ID = ID;
    this.dilogTasks = gParser.getTaskListOnceStep(ID, table).filter(({ desc }) => desc.txt);
    this.goTo(GUIDESTEPSTATUE.READ);
  }

  protected override stepReadCB(): void {
    this.dilogTask = this.dilogTasks.shift() ?? null;
    if (this.dilogTask) this.nextStep();
    else gui.closeLayer(this);
  }

  protected override stepStarCB(): void {
    this.showText(this.dilogTask!, () => this.nextStep());
  }

  protected override stepEndCB(): void {
    this.nextStep();
  }

  override onRemove(): void {
    endDilog(this.ID);
  }
}
