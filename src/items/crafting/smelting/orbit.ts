import { Component } from '@/engine/component';

/** Leads the visible children of its node around an ellipse. Those at the back are smaller and fainter. */
export class Orbit extends Component {
  width = 300;
  height = 90;
  /** Seconds for one turn. */
  seconds = 9;

  private _turn = 0;

  override update(dt: number): void {
    this._turn += (dt / this.seconds) * Math.PI * 2;
    const shown = this.node.children.filter((child) => child.active);
    for (const [index, child] of shown.entries()) {
      const angle = this._turn + (index / shown.length) * Math.PI * 2;
      const nearness = (1 - Math.sin(angle)) / 2;
      child.setPosition((Math.cos(angle) * this.width) / 2, (Math.sin(angle) * this.height) / 2);
      child.scale = 0.7 + 0.3 * nearness;
      child.opacity = 150 + 105 * nearness;
      child.priority = Math.round(nearness * 10);
    }
  }
}
