import { gui } from '@/game';
import { isAlive, type Layers, type Node, UIBase, UIType } from '@/ui';
import { LayerStackEvent } from '@/ui/frame/stacks/layerStack';
import { GuideEvent } from '../guideTypes';
import type { GuidePointer } from '../runner/guidePointer';
import { guiLocate } from '../runner/locator';
import { gParser, GuideXlsName } from '../script/guideParser';
import { commandOf, GUIDTYPE, type GuideTask } from '../script/guideTask';

/** Seconds that an ignored hint stays visible. */
const STAYS = 10;
/** Seconds to wait for the hint's target to appear. */
const PATIENCE = 5;

/**
 * A pointing finger that suggests an action without blocking input. It counts as completed when the player follows it
 * or it times out.
 */
export class LyGuideLow extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  pointer!: GuidePointer;

  private weakId: number | undefined;
  private tasks: GuideTask[] = [];
  private target: Node | null = null;

  override init({ starID, weakId }: Layers['lyGuideLow']): void {
    this.weakId = weakId;
    this.tasks = gParser.getTaskList(starID, GuideXlsName.global).filter((task) => commandOf(task) === GUIDTYPE.FINGER);
    this.on(GuideEvent.start, this.close);
    this.on(LayerStackEvent.UI_PRE_OPEN, () => {
      if (this.target) this.close();
    });
    this.next();
  }

  private next(): void {
    const task = this.tasks.shift();
    if (!task) {
      this.finish();
      return;
    }
    // Another search can silently cancel this one, so close after a timeout.
    this.scheduleOnce(this.close, PATIENCE);
    guiLocate.locateNode(task.command.buttonID, (_error, node) => {
      if (!isAlive(this)) return;
      this.unschedule(this.close);
      if (isAlive(node)) this.pointAt(node, task);
      else this.close();
    });
  }

  private close(): void {
    gui.closeLayer(this);
  }

  private pointAt(node: Node, task: GuideTask): void {
    this.target = node;
    // Ahead of the target's own listeners, which may open the next screen.
    node.once('capture-touch-end', this.followed, this);
    this.pointer.hintAt(node);
    this.pointer.fingerShowTxt(task);
    this.scheduleOnce(this.finish, STAYS);
  }

  private followed(): void {
    this.letGo();
    this.next();
  }

  private letGo(): void {
    this.unschedule(this.finish);
    this.pointer.hide();
    if (isAlive(this.target)) this.target.off('capture-touch-end', this.followed, this);
    this.target = null;
  }

  private finish(): void {
    this.emit(GuideEvent.finishLow, { weakId: this.weakId });
    this.close();
  }

  override update(): void {
    if (this.target && !(isAlive(this.target) && this.target.activeInHierarchy)) this.close();
  }

  override onRemove(): void {
    this.letGo();
  }
}
