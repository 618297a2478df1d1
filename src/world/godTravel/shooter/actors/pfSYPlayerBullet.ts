import { assign } from '@/core/data/objects';
import { direction } from '@/engine/math';
import { type Skeleton, stopTweens, tween } from '@/ui';
import { actionData } from '../../actionData';
import { AITreeType } from '../../godTravelTypes';
import type { ActorId, TreeNodeData } from '../../treeNodeComponent';
import { bulletTree } from '../trees';
import { Actor } from './actor';

const ANIMATION = 'animation';

/** A flying sword. It stretches as it leaves the player, and follows its target. */
export class PfSYPlayerBullet extends Actor {
  override readonly aiTreeNodeData: TreeNodeData = {
    aiType: AITreeType.Bullet,
    id: 0,
    targetType: AITreeType.Monster,
    targetID: 0,
    endDistance: 10,
  };
  bullet!: Skeleton;
  hitSpine!: Skeleton;

  override init({ targetID, attackNum }: { targetID: ActorId; attackNum: number }): void {
    assign(this.aiTreeNodeData, { targetID, attackNum: attackNum || 1, startPos: this.node.position });
    const sword = this.bullet.node;
    assign(sword, { active: true, scaleX: 0.6, scaleY: 0.1, opacity: 1 });
    stopTweens(sword);
    tween(sword).to(0.1, { opacity: 255 }).start();
    this.bullet.play(ANIMATION, true);
    this.hitSpine.node.active = false;
    this.aim();
    this.startTree(bulletTree);
  }

  override update(dt: number): void {
    const sword = this.bullet.node;
    if (sword.scaleY <= 1.5) sword.scaleY += dt;
    if (sword.scaleX <= 1) sword.scaleX += 2.5 * dt;
    if (sword.active) this.aim();
    super.update(dt);
  }

  override actionAttck(done: () => void): void {
    this.bullet.node.active = false;
    this.hitSpine.node.active = true;
    this.hitSpine.node.angle = Math.random() * 360;
    this.hitSpine.play(ANIMATION, false, done);
  }

  /** A sword whose target is gone fades where it is. */
  override actionDeath(done: () => void): void {
    if (this.bullet.node.active) tween(this.bullet.node).to(0.2, { opacity: 0 }).start();
    this.scheduleOnce(done, 1);
  }

  private aim(): void {
    const target = actionData.getNode(AITreeType.Monster, this.aiTreeNodeData.targetID);
    if (target) this.bullet.node.angle = direction(this.node, target) - 90;
  }
}
