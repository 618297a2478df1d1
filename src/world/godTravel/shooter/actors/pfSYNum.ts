import { type Label, stopTweens, tween } from '@/ui';
import { AITreeType } from '../../godTravelTypes';
import type { TreeNodeData } from '../../treeNodeComponent';
import { tipNumTree } from '../trees';
import { Actor } from './actor';

/** A number appears this much larger, then settles. */
const POP = 1.6;

/** The damage of a hit, which rises and fades. */
export class PfSYNum extends Actor {
  override readonly aiTreeNodeData: TreeNodeData = {
    aiType: AITreeType.TipNum,
    id: 0,
    targetType: AITreeType.None,
    targetID: 0,
  };
  labelNum!: Label;

  /** The width of the number at its largest. */
  get width(): number {
    return this.labelNum.node.width * POP;
  }

  override init({ harmNum }: { harmNum: number }): void {
    this.labelNum.text = String(harmNum);
    this.node.opacity = 255;
    this.startTree(tipNumTree);
  }

  override actionDeath(done: () => void): void {
    const { node } = this;
    stopTweens(node);
    tween(node).to(1, { opacity: 0 }, { easing: 'cubicIn' }).call(done).start();
    tween(node).by(1, { y: 20 }, { easing: 'backInOut' }).start();
    node.scale = POP;
    tween(node).to(0.15, { scale: 1 }).start();
  }
}
