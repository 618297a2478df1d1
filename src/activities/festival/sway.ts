import { Component } from '@/engine/component';

/** Swings its node about its anchor, as a lantern does in a light wind. */
export class Sway extends Component {
  /** Degrees to either side. */
  reach = 2.5;
  seconds = 5;
  /** Where the swing begins, from 0 to 1, so that neighbours don't move alike. */
  phase = 0;

  private _time = 0;

  override update(dt: number): void {
    this._time += dt;
    this.node.angle = Math.sin((this._time / this.seconds + this.phase) * Math.PI * 2) * this.reach;
  }
}
