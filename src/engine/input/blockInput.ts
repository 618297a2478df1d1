import { Component } from '../component';
import type { NodeTouch } from './touch';

const kinds = ['touch-start', 'touch-move', 'touch-end', 'touch-cancel', 'mouse-wheel'] as const;

/** Keeps all touches on the node from what lies beneath it and from the nodes above it in the tree. */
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
