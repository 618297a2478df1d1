import { getItemIconByID } from '@/game';
import type { Point } from '@/engine/math';
import { type Sprite, stopTweens, tween } from '@/ui';
import { AITreeType } from '../../godTravelTypes';
import type { TreeNodeData } from '../../treeNodeComponent';
import { rewardBoxTree } from '../trees';
import { Actor } from './actor';

/** The drop of a fallen monster. It pops up and flies to the reward button, and is only a picture. */
export class PfSYRewardBox extends Actor {
  override readonly aiTreeNodeData: TreeNodeData = {
    aiType: AITreeType.Reward,
    id: 0,
    targetType: AITreeType.None,
    targetID: 0,
  };
  icon!: Sprite;

  override init({ rewardID, targetPos }: { rewardID: number; targetPos: Point }): void {
    this.aiTreeNodeData.targetPos = targetPos;
    this.icon.frame = getItemIconByID(rewardID);
    this.startTree(rewardBoxTree);
  }

  override actionScale(done: () => void): void {
    const { node } = this.icon;
    stopTweens(node);
    tween(node).to(0.25, { scale: 2 }, { easing: 'backInOut' }).to(0.1, { scale: 1 }).call(done).start();
  }
}
