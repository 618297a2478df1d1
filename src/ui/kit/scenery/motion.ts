import { Component } from '@/engine/component';
import { tween } from '@/engine/tween';

const offsets = { below: [0, -60], above: [0, 60], left: [-90, 0], right: [90, 0], pop: [0, 0] } as const;

/** Bobs its node up and down continuously. */
export class Float extends Component {
  /** Units above and below the resting place. */
  reach = 8;
  seconds = 4;

  private _time = 0;
  private _offset = 0;

  /** How far the node is above its resting place. */
  get offset(): number {
    return this._offset;
  }

  override update(dt: number): void {
    this._time += dt;
    const offset = Math.sin((this._time / this.seconds) * Math.PI * 2) * this.reach;
    this.node.y += offset - this._offset;
    this._offset = offset;
  }
}

/** Fades its node in when it first appears, sliding from one side or growing in place. */
export class Enter extends Component {
  from: keyof typeof offsets = 'below';
  /** Seconds. Steps of 0.06 between neighbours give a cascade. */
  delay = 0;

  private _opacity = 255;

  override onLoad(): void {
    this._opacity = this.node.opacity;
    this.node.opacity = 0;
  }

  override start(): void {
    const { node } = this;
    const [dx, dy] = offsets[this.from];
    const { scaleX, scaleY } = node;
    const float = node.getComponent(Float);
    const restingY = () => node.y - (float?.offset ?? 0);
    // How much of the offset is applied, and where that put the node.
    let [applied, x, y] = [0, node.x, restingY()];
    const step = (ratio: number) => {
      // A layout or a resize that has placed the node meanwhile knows nothing of the offset.
      if (node.x !== x || Math.abs(restingY() - y) > 0.01) applied = 0;
      const move = 1 - ratio - applied;
      node.setPosition(node.x + dx * move, node.y + dy * move);
      [applied, x, y] = [1 - ratio, node.x, restingY()];
      node.opacity = this._opacity * ratio;
      if (this.from !== 'pop') return;
      node.scaleX = scaleX * (0.7 + 0.3 * ratio);
      node.scaleY = scaleY * (0.7 + 0.3 * ratio);
    };
    const motion = { ratio: 0 };
    const onUpdate = () => this.isValid && step(motion.ratio);
    tween(motion).delay(this.delay).to(0.35, { ratio: 1 }, { easing: 'cubicOut', onUpdate }).start();
  }
}

/** Rotates its node continuously. */
export class Spin extends Component {
  /** Degrees per second, anticlockwise. */
  speed = 6;

  override update(dt: number): void {
    this.node.angle = (this.node.angle + this.speed * dt) % 360;
  }
}
