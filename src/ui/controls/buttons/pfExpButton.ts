import { Component } from '@/engine/component';

const ignore = () => undefined;

/** On a child of a button, as large as is comfortable: whoever touches it touches the button. */
export class PfExpButton extends Component {
  override onLoad(): void {
    // A node is touched when it listens; its touches then go up to the button.
    if (this.node.parent) this.node.on('touch-start', ignore, this);
  }
}
