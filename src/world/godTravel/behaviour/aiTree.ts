import { BTComposite, BTCondition, type BTNode, BTParent, type BTTree, ITreeAbortType, ITreeState } from './btNode';

/** Stands for "no node": the parent of the root, or the watcher of a parked condition. */
const NONE = -1;

/** A finished condition that may be evaluated again. */
interface ReevaluateEntry {
  index: number;
  /** The condition's own last result, before any decorator. */
  state: ITreeState;
  /** The composite whose run watches the condition. The entry is parked while this is `NONE`. */
  compositeIndex: number;
}

/**
 * Runs a behaviour tree, at most one pass a tick. When a watched condition changes its result, the running branch is
 * aborted and the branch of that condition runs again. Nodes are addressed by their index in `nodeList`.
 */
export class AITree {
  /** Set it to false to let the tree finish its pass and then rest. */
  restartWhenComplete = true;

  /** All nodes in depth-first order, the root first. */
  private readonly nodeList: BTNode[] = [];
  /** The path from the root to the running node. */
  private readonly activeStack: number[] = [];
  private readonly parentIndex: number[] = [];
  private readonly childrenIndex: number[][] = [];
  /** Each node's position among its parent's children. */
  private readonly relactiveChildIndex: number[] = [];
  /** Each node's nearest composite ancestor. */
  private readonly parentCompositeIndex: number[] = [];
  /** For each composite, the conditions whose nearest composite it is. */
  private readonly childConditionalIndex: number[][] = [];
  private readonly conditionalReevaluate: ReevaluateEntry[] = [];
  private readonly conditionalReevaluateMap = new Map<number, ReevaluateEntry>();

  constructor(readonly tree: BTTree) {
    this.addNodeList(tree.root, NONE, NONE, NONE);
    this.pushNode(0);
  }

  tick(): void {
    this.reevaluateConditionNode();
    let lastRun = NONE;
    let status = ITreeState.Inactive;
    while (this.activeStack.length && this.top !== lastRun) {
      lastRun = this.top;
      status = this.runNode(lastRun, status);
    }
  }

  /** Starts a finished tree again. */
  restart(): void {
    this.removeChildConditionReevaluate(NONE);
    this.conditionalReevaluateMap.clear();
    this.pushNode(0);
  }

  private get top(): number {
    return this.activeStack.at(-1) ?? NONE;
  }

  private addNodeList(node: BTNode, parent: number, position: number, composite: number): void {
    const index = this.nodeList.push(node) - 1;
    this.parentIndex.push(parent);
    this.relactiveChildIndex.push(position);
    this.parentCompositeIndex.push(composite);
    this.childrenIndex.push([]);
    this.childConditionalIndex.push([]);
    this.childrenIndex[parent]?.push(index);
    if (node instanceof BTCondition) this.childConditionalIndex[composite]?.push(index);
    if (!(node instanceof BTParent)) return;
    const nearest = node instanceof BTComposite ? index : composite;
    node.childrens.forEach((child, at) => this.addNodeList(child, index, at, nearest));
  }

  private runNode(index: number, carried: ITreeState): ITreeState {
    this.pushNode(index);
    const node = this.nodeList[index]!;
    const status = node instanceof BTParent ? this.runParentNode(node, index, carried) : node.onUpdate();
    return status === ITreeState.Running ? status : this.popNode(index, status);
  }

  /** Returns the result of the last child that ran, or the carried one if no child was left to run. */
  private runParentNode(node: BTParent, index: number, carried: ITreeState): ITreeState {
    let childStatus = ITreeState.Inactive;
    while (childStatus !== ITreeState.Running && node.canExecute())
      carried = childStatus = this.runNode(this.childrenIndex[index]![node.index]!, carried);
    return carried;
  }

  private pushNode(index: number): void {
    if (this.top === index) return;
    this.activeStack.push(index);
    this.nodeList[index]!.onStar();
  }

  private popNode(index: number, status: ITreeState): ITreeState {
    const node = this.nodeList[index]!;
    this.activeStack.pop();
    node.onEnd();

    const parent = this.parentAt(this.parentIndex[index]!);
    if (parent) {
      if (node instanceof BTCondition) this.watch(index, status);
      if (node instanceof BTParent) status = node.decorate(status);
      parent.onChildExecuted(status);
    }
    if (node instanceof BTComposite) this.releaseConditions(node, index);
    if (!this.activeStack.length && this.restartWhenComplete) this.restart();
    return status;
  }

  private watch(index: number, state: ITreeState): void {
    const composite = this.parentCompositeIndex[index]!;
    const abortType = this.abortTypeAt(composite);
    if (abortType === ITreeAbortType.None) return;
    const held = this.conditionalReevaluateMap.get(index);
    if (held) {
      held.compositeIndex = NONE;
      held.state = state;
      return;
    }
    const entry = { index, state, compositeIndex: abortType === ITreeAbortType.LowPriority ? NONE : composite };
    this.conditionalReevaluate.push(entry);
    this.conditionalReevaluateMap.set(index, entry);
  }

  /** A finished composite drops the conditions that it watched, or hands them to the composite above it. */
  private releaseConditions({ abortType }: BTComposite, index: number): void {
    const handsOver = abortType === ITreeAbortType.LowPriority || abortType === ITreeAbortType.Both;
    if (!handsOver || !this.activeStack.length) return this.removeChildConditionReevaluate(index);
    const heir = this.parentCompositeIndex[index]!;
    for (const condition of this.childConditionalIndex[index]!) {
      const entry = this.conditionalReevaluateMap.get(condition);
      if (entry) entry.compositeIndex = heir;
    }
    for (const entry of this.conditionalReevaluate) if (entry.compositeIndex === index) entry.compositeIndex = heir;
  }

  private removeChildConditionReevaluate(composite: number): void {
    const entries = this.conditionalReevaluate;
    for (let at = entries.length - 1; at >= 0; at--) {
      if (entries[at]!.compositeIndex !== composite) continue;
      this.conditionalReevaluateMap.delete(entries[at]!.index);
      entries.splice(at, 1);
    }
  }

  private reevaluateConditionNode(): void {
    const entries = this.conditionalReevaluate;
    for (let at = entries.length - 1; at >= 0; at--) {
      const entry = entries[at];
      if (entry && entry.compositeIndex !== NONE && this.nodeList[entry.index]!.onUpdate() !== entry.state)
        this.abort(entry, at);
    }
  }

  /** Unwinds the running branch, and rewinds the composites to the branch of the changed condition. */
  private abort(entry: ReevaluateEntry, at: number): void {
    const common = this.findCommonParentIndex(entry.index);
    while (this.top !== common) this.popNode(this.top, ITreeState.Failure);

    for (const { index } of this.conditionalReevaluate.splice(at)) this.conditionalReevaluateMap.delete(index);
    const composite = this.parentCompositeIndex[entry.index]!;
    if (this.abortTypeAt(composite) === ITreeAbortType.LowPriority) {
      for (const earlier of this.conditionalReevaluate)
        if (this.parentCompositeIndex[earlier.index] === composite) earlier.compositeIndex = NONE;
    }
    this.rewind(entry.index, entry.compositeIndex);
  }

  /** Points every parent from `watcher` down at the child that leads to this node. */
  private rewind(index: number, watcher: number): void {
    const parent = this.parentIndex[index]!;
    if (parent === NONE) return;
    if (parent !== watcher) this.rewind(parent, watcher);
    this.parentAt(parent)!.onConditionAbort(this.relactiveChildIndex[index]!);
  }

  /** The node's nearest ancestor on the running path. */
  private findCommonParentIndex(index: number): number {
    while (index !== NONE && !this.activeStack.includes(index)) index = this.parentIndex[index]!;
    return index;
  }

  private parentAt(index: number): BTParent | undefined {
    const node = this.nodeList[index];
    return node instanceof BTParent ? node : undefined;
  }

  private abortTypeAt(index: number): ITreeAbortType {
    const node = this.nodeList[index];
    return node instanceof BTComposite ? node.abortType : ITreeAbortType.None;
  }
}
