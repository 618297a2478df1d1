import { onDragOrTap } from '@/engine/input/dragOrTap';
import type { Point } from '@/engine/math';
import { Component } from '@/ui';
import type { WWorld } from '../map/walking/wWorld';

/** Turns touches on the map into camera drags and walks. */
export class MapTouch extends Component {
  /** Returns nothing while the map must ignore touches. */
  getWorld: () => WWorld | undefined = () => undefined;

  override onLoad(): void {
    const drag = ({ x, y }: Point) => {
      const world = this.getWorld();
      world?.view({ x: world.cameraPos.x - x, y: world.cameraPos.y - y });
    };
    const tap = (location: Point) => {
      const world = this.getWorld();
      if (world) world.target = this.toMap(location, world);
    };
    onDragOrTap(this.node, drag, tap);
  }

  /** The pixel position on the map that was touched. */
  toMap(location: Point, { cameraPos }: WWorld): Point {
    const { x, y } = this.node.toLocal(location);
    return { x: cameraPos.x + x, y: cameraPos.y + y };
  }
}
