import { Component } from '@/ui';

const TURN_SECONDS = 4;
const RADIUS = 5;
const DIP = 20;
const DIP_SPEED = 80;

/** Circles its node around a flat ellipse whose left end is the node's resting place, and lets it dip on request. */
export class Floating extends Component {
  private _angle = Math.PI;
  private _basePos: { x: number; y: number } | null = null;
  private _move = 0;
  private _moveSpeed = 0;

  dip(): void {
    this._moveSpeed = -DIP_SPEED;
  }

  override update(dt: number): void {
    this._angle = (this._angle + (dt * 2 * Math.PI) / TURN_SECONDS) % (2 * Math.PI);
    this._move = Math.max(-DIP, Math.min(0, this._move + this._moveSpeed * dt));
    if (this._move === -DIP) this._moveSpeed = DIP_SPEED;
    else if (this._move === 0) this._moveSpeed = 0;
    const { x, y } = (this._basePos ??= { x: this.node.x, y: this.node.y });
    this.node.setPosition(
      x + RADIUS * (Math.cos(this._angle) + 1),
      y + (RADIUS / 2) * Math.sin(this._angle) + this._move,
    );
  }
}
