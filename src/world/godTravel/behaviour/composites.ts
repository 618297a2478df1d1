import { BTComposite, BTDecorator, ITreeState } from './btNode';

const { Inactive, Running, Success, Failure } = ITreeState;

/** Runs its children in order until one of them gives the result `stopsAt`. */
abstract class InOrder extends BTComposite {
  protected abstract readonly stopsAt: ITreeState;

  override onStar(): void {
    super.onStar();
    this.index = 0;
  }

  canExecute(): boolean {
    return this.index < this.childrens.length && this.state !== this.stopsAt;
  }

  onChildExecuted(status: ITreeState): void {
    if (status !== this.stopsAt) this.index++;
    this.state = status === this.stopsAt || this.index >= this.childrens.length ? status : Running;
  }

  override onConditionAbort(position: number): void {
    this.index = position;
    this.state = Inactive;
  }
}

/** Runs its children in a random order until one of them gives the result `stopsAt`. */
abstract class InRandomOrder extends BTComposite {
  protected abstract readonly stopsAt: ITreeState;
  /** The positions of the children that have yet to run, the next one last. */
  readonly executeOrder: number[] = [];

  override get index(): number {
    return this.executeOrder.at(-1) ?? 0;
  }

  override onStar(): void {
    super.onStar();
    this.shuffle();
  }

  canExecute(): boolean {
    return this.executeOrder.length > 0 && this.state !== this.stopsAt;
  }

  onChildExecuted(status: ITreeState): void {
    if (status !== this.stopsAt) this.executeOrder.pop();
    this.state = status === this.stopsAt || !this.executeOrder.length ? status : Running;
  }

  override onConditionAbort(): void {
    this.state = Inactive;
    this.shuffle();
  }

  shuffle(): void {
    const pool = [...this.childrens.keys()];
    this.executeOrder.length = 0;
    while (pool.length) this.executeOrder.push(...pool.splice(Math.floor(Math.random() * pool.length), 1));
  }
}

/** Succeeds when all children succeed, and fails at the first that fails. */
export class Sequence extends InOrder {
  protected readonly stopsAt = Failure;
}

/** Succeeds at the first child that succeeds, and fails when all fail. */
export class SequenceSelector extends InOrder {
  protected readonly stopsAt = Success;
}

export class SequenceRandom extends InRandomOrder {
  protected readonly stopsAt = Failure;
}

export class SequenceSelectorRandom extends InRandomOrder {
  protected readonly stopsAt = Success;
}

/** Turns its child's success into failure, and failure into success. */
export class DecoratorInverter extends BTDecorator {
  canExecute(): boolean {
    return this.state === Inactive || this.state === Running;
  }

  onChildExecuted(status: ITreeState): void {
    this.state = status;
  }

  override decorate(status: ITreeState): ITreeState {
    if (status === Success) return Failure;
    return status === Failure ? Success : status;
  }

  override onUpdate(): ITreeState {
    return this.decorate(this.childrens[0]!.run());
  }
}
