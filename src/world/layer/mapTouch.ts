import type { Finger, NodeTouch } from '@/engine/input/touch';
import { distance, type Point } from '@/engine/math';
import { Component } from '@/ui';
import type { WWorld } from '../map/walking/wWorld';

/** A touch that moves further than this many pixels is a drag. */
export const TAP_REACH = 10;

/** Turns touches on the map into camera drags and walks. */
export class MapTouch extends Component {
  /** Returns nothing while the map must ignore touches. */
  getWorld: () => WWorld | undefined = () => undefined;
  /** The finger that drags. Further ones are ignored. */
  private finger: Finger | undefined;
  private _mapParams: { beginPos: Point; moved: boolean } | undefined;

  override onLoad(): void {
    this.node.on('touch-start', this.onStart, this);
    this.node.on('touch-move', this.onMove, this);
    this.node.on('touch-end', this.onEnd, this);
  }

  private onStart({ finger, fingers }: NodeTouch): void {
    if (fingers[0] !== finger) return;
    this.finger = finger;
    const world = this.getWorld();
    this._mapParams = world && { beginPos: { ...world.cameraPos }, moved: false };
  }

  private onMove(touch: NodeTouch): void {
    const drag = this._mapParams;
    if (!drag || touch.finger !== this.finger) return;
    const from = this.node.toLocal(touch.start);
    const to = this.node.toLocal(touch.location);
    drag.moved ||= distance(from, to) > TAP_REACH;
    if (drag.moved) this.getWorld()?.view({ x: drag.beginPos.x - to.x + from.x, y: drag.beginPos.y - to.y + from.y });
  }

  private onEnd(touch: NodeTouch): void {
    const world = this.getWorld();
    if (!world || touch.finger !== this.finger || !this._mapParams || this._mapParams.moved) return;
    this._mapParams = undefined;
    world.target = this.toMap(touch.location, world);
  }

  /** The pixel position on the map that was touched. */
  toMap(location: Point, { cameraPos }: WWorld): Point {
    const { x, y } = this.node.toLocal(location);
    return { x: cameraPos.x + x, y: cameraPos.y + y };
  }
}
