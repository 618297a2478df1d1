import { assign } from '@/core/data/objects';
import { ETw, type Node, part, tween } from '@/ui';
import { type Place, Sprite } from '@/ui/kit';
import { Particles } from '@/engine/draw/particles';
import type { Point } from '@/engine/math';
import { copyNode } from '@/engine/prefab/copy';

/** The hidden template of a light with a trail. */
export const Spark = (place: Place) => (
  <node name="spark" width={90} height={90} active={false} {...place}>
    <Sprite frame="ui:glow" color="#ffe9b0" blend="add" />
    <node name="lizi">
      <Particles color="#ffd98a" rate={70} life={0.45} speed={30} size={30} />
    </node>
  </node>
);

/** The control point of a cubic curve that makes it the quadratic curve through `control`. */
const towards = (end: Point, control: Point): Point => ({
  x: end.x + ((control.x - end.x) * 2) / 3,
  y: end.y + ((control.y - end.y) * 2) / 3,
});

const LINGER = 0.5;

/** Flies a copy of a spark along a curve in its parent's space. It is removed, and `onGone` runs, once its trail has died. */
export function flySpark(
  template: Node,
  [from, control, to]: [Point, Point, Point],
  seconds: number,
  onGone?: () => void,
): void {
  const spark = copyNode(template);
  template.parent!.addChild(spark);
  assign(spark, { active: true, opacity: 0, position: from });
  tween(spark).to(0.2, { opacity: 255 }).start();
  ETw.bezierTo(spark, seconds, towards(from, control), towards(to, control), to)
    .call(() => part(spark, 'lizi', Particles).stop())
    .to(0.2, { opacity: 0 })
    .delay(LINGER - 0.2)
    .call(() => {
      spark.destroy();
      onGone?.();
    })
    .start();
}
