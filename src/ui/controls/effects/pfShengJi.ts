import { Component } from '@/engine/component';
import { Skeleton } from '@/engine/skeleton/skeleton';

/** An effect that happens once when it is shown, such as that of a new level, and is gone again. */
export class PfShengJi extends Component {
  /** The first one below its node, when empty. */
  spine: Skeleton | null = null;

  override onLoad(): void {
    const spine = (this.spine ??= this.node.getComponentInChildren(Skeleton));
    if (spine) spine.node.active = false;
  }

  show(): void {
    const { spine } = this;
    if (!spine) return;
    spine.node.active = true;
    spine.play('animation', false, () => (spine.node.active = false));
  }
}
