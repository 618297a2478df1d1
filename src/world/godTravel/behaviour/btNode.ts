export enum ITreeState {
  Inactive,
  Running,
  Success,
  Failure,
}

/** When the finished conditions of a composite are evaluated again. */
export enum ITreeAbortType {
  None,
  /** After the composite has finished, while a later branch of an enclosing composite runs. */
  LowPriority,
  /** Conditions are re-evaluated while the composite itself runs. */
  Self,
  Both,
}

export class BTNode {
  state = ITreeState.Inactive;

  /** Runs the node on its own, outside any runner. */
  run(): ITreeState {
    if (this.state === ITreeState.Inactive) this.onStar();
    const result = this.onUpdate();
    if (result !== ITreeState.Running) this.onEnd();
    return result;
  }

  onStar(): void {
    this.state = ITreeState.Running;
  }

  onUpdate(): ITreeState {
    return ITreeState.Success;
  }

  onEnd(): void {
    this.state = ITreeState.Inactive;
  }
}

export class BTAction extends BTNode {}

/** Its `onUpdate` returns success or failure, and may be called again at any time without `onStar`. */
export class BTCondition extends BTNode {}

export abstract class BTParent extends BTNode {
  private _index = 0;

  constructor(readonly childrens: readonly BTNode[] = []) {
    super();
  }

  /** The position of the child that runs next. */
  get index(): number {
    return this._index;
  }
  set index(index: number) {
    this._index = index;
  }

  /** Whether another child should run now. */
  abstract canExecute(): boolean;

  /** Receives the result of each child that has finished. */
  abstract onChildExecuted(status: ITreeState): void;

  /** The result that the node's own parent is told. */
  decorate(status: ITreeState): ITreeState {
    return status;
  }

  /** Called when a condition at or below the child at this position has changed its result. */
  onConditionAbort(_position: number): void {}
}

export abstract class BTComposite extends BTParent {
  constructor(
    children: readonly BTNode[] = [],
    readonly abortType = ITreeAbortType.None,
  ) {
    super(children);
  }
}

export abstract class BTDecorator extends BTParent {
  constructor(child: BTNode) {
    super([child]);
  }
}

export interface BTTree {
  root: BTNode;
}
