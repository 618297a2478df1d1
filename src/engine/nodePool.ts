import { isAlive } from './component';
import type { Node } from './node';

/** Nodes that come and go often: they are taken out of the tree and shown again instead of being made anew. */
export class NodePool {
  private readonly resting: Node[] = [];

  constructor(private readonly make: () => Node) {}

  /** As it was given back; whoever takes it sets it up. */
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

  /** Destroys those that rest here. */
  clear(): void {
    for (const node of this.resting.splice(0)) node.destroy();
  }
}
