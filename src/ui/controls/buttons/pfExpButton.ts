import { Component } from '@/engine/component';

const ignore = () => undefined;

/** Enlarges a button's hit area. Put it on a child that is larger than the button or lies beside it, such as a caption. */
export class PfExpButton extends Component {
  override onLoad(): void {
    // A listener makes the node a touch target, and its touches bubble up to the button.
    if (this.node.parent) this.node.on('touch-start', ignore, this);
  }
}
