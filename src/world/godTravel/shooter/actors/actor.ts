import { AITree } from '../../behaviour/aiTree';
import type { BTTree } from '../../behaviour/btNode';
import { ITreeNodeComponet } from '../../treeNodeComponent';

/** An actor that owns a behaviour tree. The tree is built once and restarted whenever the actor is reused. */
export class Actor extends ITreeNodeComponet {
  private aiTree: AITree | undefined;

  override update(_dt: number): void {
    this.aiTree?.tick();
  }

  /** Lets the tree finish its pass and then rest. */
  stopTree(): void {
    if (this.aiTree) this.aiTree.restartWhenComplete = false;
  }

  protected startTree(build: (actor: this) => BTTree): void {
    if (this.aiTree) this.aiTree.restart();
    else this.aiTree = new AITree(build(this));
    this.aiTree.restartWhenComplete = true;
  }
}
