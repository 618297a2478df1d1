import { PRIORITY } from '@/game';
import { type Node, UIBase, UIType } from '@/ui';
import { reportError } from '@/engine/report';
import { GUIDESTEPSTATUE, type Speech } from '../script/guideTask';
import type { GuideTalk } from '../talk/guideTalk';
import type { GuidePointer } from './guidePointer';

/** The base of guides and dialogues. It runs their lines in order, one phase a frame. */
export abstract class GuideStage extends UIBase {
  protected override _uiType = UIType.INDEPEND;
  override priority: number = PRIORITY.GUIDE;
  talk!: GuideTalk;
  pointer!: GuidePointer;

  protected cmdStep = GUIDESTEPSTATUE.READ;
  protected readonly cmdStepMax = GUIDESTEPSTATUE.END;
  /** Whether the phase has changed and must run in the next frame. */
  protected changeState = false;

  private readonly _phases = {
    [GUIDESTEPSTATUE.READ]: () => this.stepReadCB(),
    [GUIDESTEPSTATUE.STAR]: () => this.stepStarCB(),
    [GUIDESTEPSTATUE.END]: () => this.stepEndCB(),
  };

  protected abstract stepReadCB(): void;
  protected abstract stepStarCB(): void;
  protected abstract stepEndCB(): void;

  override update(_dt: number): void {
    if (!this.changeState) return;
    this.changeState = false;
    try {
      this._phases[this.cmdStep]();
    } catch (error) {
      // A line that throws counts as finished, so that it never blocks the player.
      reportError(`phase ${this.cmdStep} of a guide`, error);
      this.goTo(GUIDESTEPSTATUE.END);
    }
  }

  protected goTo(phase: GUIDESTEPSTATUE): void {
    this.cmdStep = phase;
    this.changeState = true;
  }

  nextStep(): void {
    this.goTo((this.cmdStep % this.cmdStepMax) + 1);
  }

  // --- What lines show

  showText(speech: Speech, done: () => void): void {
    this.pointer.hide();
    this.talk.showText(speech, done);
  }

  updateSpine(speech: Speech, done: () => void): void {
    this.talk.updateSpine(speech, done);
  }

  fingerToNode(node: Node | null | undefined, done?: () => void, isCloseID = false): void {
    this.talk.hide();
    this.pointer.fingerToNode(node, done, isCloseID);
  }

  fingerShowTxt(speech: Speech): void {
    this.pointer.fingerShowTxt(speech);
  }
}
