import { Component } from '@/engine/component';
import { Skeleton } from '@/engine/skeleton/skeleton';

/** Plays a one-shot effect, such as a level-up, when it is shown, and then disappears. */
export class PfShengJi extends Component {
  /** Defaults to the first skeleton below the node. */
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
