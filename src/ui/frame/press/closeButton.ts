import { Component } from '@/engine/component';
import type { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';
import { gui } from '../gui';

/** Makes its node close the layer that it lies in. A screen overrides that by giving the node a click handler. */
export class CloseButton extends Component {
  override onLoad(): void {
    // The layer's `onInit` runs before this and may have wired the node already.
    if (!this.getComponent(Button)) gui.onclick(this.node, () => this.closeLayer(), true);
  }

  private closeLayer(): void {
    let node: Node | null = this.node;
    while (node && gui.getLayer(node.name) !== node) node = node.parent;
    if (node) gui.closeLayer(node);
  }
}
