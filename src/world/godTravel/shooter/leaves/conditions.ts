import { isAlive } from '@/engine/component';
import { distance } from '@/engine/math';
import type { Node } from '@/engine/node';
import { actionData } from '../../actionData';
import { BTCondition, ITreeState } from '../../behaviour/btNode';
import { AITreeType } from '../../godTravelTypes';
import type { ITreeNodeComponet, TreeNodeData } from '../../treeNodeComponent';

/** A condition that is a plain test. */
class Check extends BTCondition {
  constructor(private readonly test: () => unknown) {
    super();
  }

  override onUpdate(): ITreeState {
    return this.test() ? ITreeState.Success : ITreeState.Failure;
  }
}

const own = ({ aiType, id }: TreeNodeData) => actionData.getActor(aiType, id);
const target = ({ targetType, targetID }: TreeNodeData) => actionData.getActor(targetType, targetID);

export const conditionalBeAttack = (actor: ITreeNodeComponet): BTCondition => new Check(() => actor.hitteds?.length);

export const conditionalExistMonster = (): BTCondition => new Check(() => actionData.monsterMap.count);

/** Both the actor and its target are on the field. */
export const conditionalExistNode = (data: TreeNodeData): BTCondition => new Check(() => own(data) && target(data));

/** The actor has hit points left. A bullet asks this of its target. */
export const conditionalHP = (data: TreeNodeData): BTCondition =>
  new Check(() => ((data.aiType === AITreeType.Bullet ? target(data) : own(data))?.hp ?? 0) > 0);

export const conditionIsMoving = (data: TreeNodeData): BTCondition => new Check(() => data.moving && own(data));

export const condtionalExistSkill = (data: TreeNodeData): BTCondition => new Check(() => data.skills?.length);

export const conditionalCollision = (node: Node | undefined, other: Node | undefined, reach: number): BTCondition =>
  new Check(() => node && other && distance(node, other) <= reach);

/** A monster, even a fallen one, is within the player's range. Once true, it stays so until the node starts again. */
export class ConditionalIntoActtack extends BTCondition {
  private intoAttack = false;

  constructor(private readonly aITreeNodeData: TreeNodeData) {
    super();
    aITreeNodeData.attackRange ||= 150;
  }

  override onStar(): void {
    super.onStar();
    this.intoAttack = false;
  }

  override onUpdate(): ITreeState {
    const { aiType, id, attackRange = 0 } = this.aITreeNodeData;
    const player = aiType === AITreeType.Player && actionData.getNode(aiType, id);
    if (player)
      this.intoAttack ||= !!actionData.monsterMap.find(
        (node) => isAlive(node) && distance(node, player) <= attackRange,
      );
    return this.intoAttack ? ITreeState.Success : ITreeState.Failure;
  }
}
