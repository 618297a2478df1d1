// Actions that need no actor. Those that log help to trace a tree while it is being written.
import { game } from '@/engine/game';
import { BTAction, ITreeState } from '../../behaviour/btNode';

export class ActionWait extends BTAction {
  private startTime = 0;

  constructor(private readonly seconds = 2) {
    super();
  }

  override onStar(): void {
    super.onStar();
    this.startTime = game.time;
  }

  override onUpdate(): ITreeState {
    return game.time - this.startTime > this.seconds ? ITreeState.Success : ITreeState.Running;
  }
}

/** Waits, and logs its start and its end. */
export class ActionSleep extends ActionWait {
  protected readonly label: string = 'actionSleep';

  constructor(ms = 2000) {
    super(ms / 1000);
  }

  override onStar(): void {
    super.onStar();
    console.log(`[${this.label}]`, `${this.label} onStar`);
  }

  override onEnd(): void {
    super.onEnd();
    console.log(`[${this.label}]`, `${this.label} onEnd`);
  }
}

export class ActionWalk extends ActionSleep {
  protected override readonly label = 'actionWalk';
}

export class ActionLog extends BTAction {
  constructor(private readonly text: string) {
    super();
  }

  override onUpdate(): ITreeState {
    console.log('[actionLog]', this.text);
    return ITreeState.Success;
  }
}

export class ActionFailure extends BTAction {
  override onUpdate(): ITreeState {
    return ITreeState.Failure;
  }
}
