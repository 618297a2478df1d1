/*
 * Shows the remaining route as one dashed strip per leg, reusing the panel's children by index,
 * and pulses the opacity of the whole panel. The walking code draws from the current position at
 * each step and then sets visibility, which restarts the pulse only on a change.
 */
import { direction, distance, type Point } from '@/engine/math';
import { copyNode, type Node, stopTweens, tween } from '@/ui';

const DASH = 42;
const SPARE_SEGMENTS = 5;

/** The pulsing dashed line from the avatar to its destination. */
export class GuideLine {
  constructor(
    private readonly panel: Node,
    private readonly template: Node,
  ) {
    panel.active = template.active = false;
  }

  draw(from: Point, waypoints: readonly Point[]): void {
    waypoints.forEach((to, index) => this.drawSegment(index, waypoints[index - 1] ?? from, to));
    // The slice is a copy, so removing children while looping skips none. Once five children
    // remain, further extras are only hidden, ready for reuse.
    for (const surplus of this.panel.children.slice(waypoints.length)) {
      surplus.active = false;
      if (this.panel.children.length <= SPARE_SEGMENTS) continue;
      surplus.remove();
      surplus.destroy();
    }
  }

  set visible(visible: boolean) {
    const { panel } = this;
    if (panel.active === visible) return;
    panel.active = visible;
    stopTweens(panel);
    if (!visible) return;
    const ease = { easing: 'sineInOut' } as const;
    panel.opacity = 255;
    tween(panel).to(1, { opacity: 120 }, ease).to(1, { opacity: 255 }, ease).repeatForever().start();
  }

  /** A segment is anchored at its far end, so its dashes stand still while the avatar shortens it. */
  private drawSegment(index: number, from: Point, to: Point): void {
    const segment = this.panel.children[index] ?? copyNode(this.template);
    if (!segment.parent) this.panel.addChild(segment);
    const length = distance(from, to);
    segment.position = to;
    segment.active = length > 0;
    segment.angle = direction(from, to);
    // Whole dashes only: a leg of 100 pixels gets 84, and the gap of 16 stays at its near end.
    segment.width = DASH * Math.floor(length / DASH);
  }
}
