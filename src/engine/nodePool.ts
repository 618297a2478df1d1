import { isAlive } from './component';
import type { Node } from './node';

/** A pool of nodes that are reused instead of being created again. */
export class NodePool {
  private readonly resting: Node[] = [];

  constructor(private readonly make: () => Node) {}

  /** Returns a node in the state it was given back in; the caller must set it up. */
  take(): Node {
    while (this.resting.length) {
      const node = this.resting.pop()!;
      if (isAlive(node)) return node;
    }
    return this.make();
  }

  give(node: Node): void {
    if (!isAlive(node) || this.resting.includes(node)) return;
    node.remove();
    this.resting.push(node);
  }

  get size(): number {
    return this.resting.length;
  }

  /** Destroys the idle nodes in the pool. */
  clear(): void {
    for (const node of this.resting.splice(0)) node.destroy();
  }
}
