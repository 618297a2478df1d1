import type { EMap } from '@/core/data/eMap';
import type { ComponentClass } from '@/engine/component';
import type { Node } from '@/engine/node';
import type { PrefabElement } from '@/engine/prefab/element';
import { instantiate } from '@/engine/prefab/instantiate';
import type { ActorId } from '../../treeNodeComponent';
import type { Actor } from './actor';

/** The actors of one kind. Living ones are in the blackboard's map; dead ones rest here, inactive, for reuse. */
export class ActorPool<T extends Actor> {
  private readonly resting: T[] = [];
  private total = 0;

  constructor(
    private readonly type: ComponentClass<T>,
    private readonly template: PrefabElement,
    private readonly parent: Node,
    private readonly living: EMap<Node>,
    /** How many to create in advance, so that a busy moment creates none. */
    reserve: number,
  ) {
    while (this.total < reserve) this.resting.unshift(this.create());
  }

  /** An active actor that has yet to get its `init`. It keeps its id for as long as its node exists. */
  take(): T {
    const actor = this.resting.pop() ?? this.create();
    this.living.add(String(actor.aiTreeNodeData.id), actor.node);
    actor.node.active = true;
    return actor;
  }

  /** Puts a dead actor to rest, and returns its node if it was living. */
  release(id: ActorId): Node | undefined {
    const node = this.living.remove(String(id));
    if (!node) return undefined;
    const actor = node.getComponent(this.type)!;
    node.active = false;
    actor.stopTree();
    this.resting.push(actor);
    return node;
  }

  private create(): T {
    const node = instantiate(this.template);
    const actor = node.getComponent(this.type)!;
    actor.aiTreeNodeData.id = String(++this.total);
    node.active = false;
    this.parent.addChild(node);
    return actor;
  }
}
