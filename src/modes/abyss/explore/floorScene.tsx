import { assign } from '@/core/data/objects';
import { fill, type Node, Skeleton, stopTweens, tween, UIBase } from '@/ui';
import { full, ref, Sprite } from '@/ui/kit';
import { BlockInput } from '@/engine/input/blockInput';
import { game } from '@/engine/game';

/** The upper floors move; a picture shows the others. */
const MOVING_FLOORS = 3;
const DESIGN_WIDTH = 720;
/** The third floor's place. On a wide window its picture is larger, and lies higher by the half of that. */
const LAKE = { x: 20, y: -158 };

function placeOf(floor: number): { x: number; y: number } {
  if (floor !== MOVING_FLOORS) return { x: 0, y: 0 };
  const { width, height } = game.visibleSize;
  if (width <= DESIGN_WIDTH) return LAKE;
  return { x: LAKE.x, y: ((width / DESIGN_WIDTH) * height - height + LAKE.y) / 2 + LAKE.y };
}

/** The place that the player explores. */
export class FloorSceneView extends UIBase {
  land!: Node;
  floors!: Skeleton;

  private _floor = 0;

  /** Brings the player to a floor. `onEntered` is called once he has arrived; at once if nothing moves. */
  show(floor: number, onEntered: () => void, onLeft: () => void): void {
    if (floor === this._floor) return;
    this._floor = floor;
    onLeft();
    const isMoving = floor <= MOVING_FLOORS;
    fill(this, { still: { show: !isMoving, frame: isMoving ? null : `sprite/landscape/abyssFloor${floor}` } });
    this.floors.node.active = isMoving;
    if (!isMoving) return onEntered();
    assign(this.floors.node, placeOf(floor));
    this.floors.path = `spine/abyss/floor${floor}`;
    this.play('ruchang', onEntered);
  }

  /** Goes deeper into the same floor. */
  travel(onEntered: () => void): void {
    if (this._floor > MOVING_FLOORS) onEntered();
    else this.play('chuchang|ruchang', onEntered);
  }

  private play(names: string, onEnd: () => void): void {
    this.floors.play(names, false, () => {
      this.floors.play('daiji', true);
      onEnd();
    });
  }

  shake(): void {
    stopTweens(this.land);
    const shaking = tween(this.land);
    for (const x of [9, -8, 6, -4, 0]) shaking.to(0.05, { x });
    shaking.start();
  }
}

export const FloorScene = () => (
  <node name="scene" {...full}>
    <FloorSceneView land={ref('./land')} floors={ref('./land/floors', Skeleton)} />
    <BlockInput />
    <node name="dark" width={1080} height={2160}>
      <Sprite frame="ui:white" color="#0a0f16" />
    </node>
    <node name="land">
      <node name="still" width={1080} height={2160} active={false}>
        <Sprite />
      </node>
      <node name="floors" active={false}>
        <Skeleton />
      </node>
    </node>
  </node>
);
