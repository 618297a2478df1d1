import { EMap } from '@/core/data/eMap';
import { isAlive } from '@/engine/component';
import { distance } from '@/engine/math';
import type { Node } from '@/engine/node';
import { AITreeType } from './godTravelTypes';
import { type ActorId, ITreeNodeComponet } from './treeNodeComponent';

/** The shooter's blackboard, where the leaves of the trees find the actors. The idle screen fills and clears it. */
export class ActionData {
  playerNode: Node | undefined;
  readonly monsterMap = new EMap<Node>();
  readonly bulletMap = new EMap<Node>();
  readonly rewardMap = new EMap<Node>();
  readonly tipNumMap = new EMap<Node>();

  private readonly maps: Partial<Record<AITreeType, EMap<Node>>> = {
    [AITreeType.Monster]: this.monsterMap,
    [AITreeType.Bullet]: this.bulletMap,
    [AITreeType.Reward]: this.rewardMap,
    [AITreeType.TipNum]: this.tipNumMap,
  };

  /** The actor's node, unless it is gone or about to be destroyed. */
  getNode(type: AITreeType, id: ActorId): Node | undefined {
    const node = type === AITreeType.Player ? this.playerNode : this.maps[type]?.get(String(id));
    return isAlive(node) ? node : undefined;
  }

  getActor(type: AITreeType, id: ActorId): ITreeNodeComponet | undefined {
    return this.getNode(type, id)?.getComponent(ITreeNodeComponet) ?? undefined;
  }

  /** Up to `count` monsters that have hit points left, the nearest to the player first. */
  getMostCloseMonsters(count: number): Node[] {
    const player = this.playerNode;
    if (!player) return [];
    return this.monsterMap
      .filter((node) => isAlive(node) && (node.getComponent(ITreeNodeComponet)?.hp ?? 0) > 0)
      .sort((a, b) => distance(a, player) - distance(b, player))
      .slice(0, count);
  }

  clear(): void {
    this.playerNode = undefined;
    for (const map of Object.values(this.maps)) map.clear();
  }
}

export const actionData = new ActionData();
