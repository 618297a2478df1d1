import { UIBase } from '@/ui/frame/base/uiBase';
import type { NodeTouch, NodeWheel } from '@/engine/input/touch';
import { clamp, distance, type Point } from '@/engine/math';
import type { Node } from '@/engine/node';

/** A frame whose content is panned with one finger and zoomed with two or the wheel. The content always covers it. */
export class PfScaleNode extends UIBase {
  /** A child of the frame. Both must be anchored at their centre. */
  content!: Node;
  minScale = 1;
  maxScale = 3;
  /** How much one unit of the wheel adds to the scale. */
  wheelPace = 1 / 10000;

  override start(): void {
    this.node.on('touch-move', this.dealMove, this);
    this.node.on('mouse-wheel', this.onWheel, this);
  }

  private dealMove(touch: NodeTouch): void {
    const [a, b] = touch.fingers;
    if (a && b) this.pinch([a.location, b.location], [a.previous, b.previous]);
    else this.drag(touch.delta);
  }

  /** Ignores movement on an axis where it would uncover the frame. */
  private drag({ x, y }: Point): void {
    const content = this.content;
    const room = this.room(content.scaleX);
    if (Math.abs(content.x + x) <= room.x) content.x += x;
    if (Math.abs(content.y + y) <= room.y) content.y += y;
  }

  private pinch([a, b]: [Point, Point], before: [Point, Point]): void {
    const growth = distance(a, b) / distance(...before);
    this.zoom(this.content.scaleX * growth, { x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });
  }

  private onWheel(wheel: NodeWheel): void {
    wheel.stopPropagation();
    this.zoom(this.content.scaleX + wheel.scrollY * this.wheelPace, wheel.location);
  }

  /** Keeps the content under `about` in place. Two fingers on the same spot give no valid scale and are ignored. */
  private zoom(scale: number, about: Point): void {
    if (!Number.isFinite(scale) || scale < this.minScale || scale > this.maxScale) return;
    const content = this.content;
    const centre = content.toLocal(about);
    const growth = scale - content.scaleX;
    const room = this.room(scale);
    content.scale = scale;
    content.setPosition(
      clamp(content.x - centre.x * growth, -room.x, room.x),
      clamp(content.y - centre.y * growth, -room.y, room.y),
    );
  }

  /** The largest offset of the content from the centre. */
  private room(scale: number): Point {
    const { node } = this;
    const { width, height } = this.content;
    return { x: Math.max(0, width * scale - node.width) / 2, y: Math.max(0, height * scale - node.height) / 2 };
  }
}
