import { Component } from '../component';
import type { NodeTouch } from './touch';

const kinds = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'mouse-wheel'] as const;

/** Swallows touches on the node, so that they reach neither the nodes behind it nor its ancestors. */
export class BlockInput extends Component {
  override onEnable(): void {
    for (const kind of kinds) this.node.on(kind, this.stop, this);
  }

  override onDisable(): void {
    for (const kind of kinds) this.node.off(kind, this.stop, this);
  }

  private stop(touch: NodeTouch): void {
    touch.stopPropagation();
  }
}
