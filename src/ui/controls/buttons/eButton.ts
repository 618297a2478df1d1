import { Drawing } from '@/engine/draw/drawing';
import type { NodeTouch } from '@/engine/input/touch';
import { distance, type Point } from '@/engine/math';
import { Node } from '@/engine/node';
import { Button } from '@/engine/widgets/button';

/** The shape of the hit area. */
export enum HitType {
  /** The node's rectangle. */
  BOX,
  POLY,
  CIRCLE,
}

const OUTLINE = 'Debug_Graphics';
const MARKER = 'SpriteSplash';

/** A button whose hit area is a polygon or circle. A touch outside the shape passes through. */
export class EButton extends Button {
  static override executionOrder = 110;

  private _hitType = HitType.BOX;
  private _vecs: Point[] = [];
  private _origin: Point = { x: 0, y: 0 };
  private _radius = 10;
  private _debugDraw = false;

  get hitType(): HitType {
    return this._hitType;
  }
  set hitType(value: HitType) {
    this._hitType = value;
    this._drawLines();
  }

  /** The polygon's corners, relative to the anchor point. With fewer than three, the whole node is the hit area. */
  get vecs(): Point[] {
    return this._vecs;
  }
  set vecs(value: Point[]) {
    this._vecs = value;
    this._drawLines();
  }

  /** The circle's centre, relative to the anchor point. */
  get origin(): Point {
    return this._origin;
  }
  set origin(value: Point) {
    this._origin = value;
    this._drawLines();
  }

  get radius(): number {
    return this._radius;
  }
  set radius(value: number) {
    this._radius = value;
    this._drawLines();
  }

  /** Draws the hit shape, as a layout aid. */
  get debugDraw(): boolean {
    return this._debugDraw;
  }
  set debugDraw(value: boolean) {
    this._debugDraw = value;
    this._drawLines();
  }

  /** Setting it takes the polygon from the children whose names begin with "SpriteSplash". */
  get brush(): boolean {
    return false;
  }
  set brush(value: boolean) {
    if (value) this._autoVecs();
  }

  override start(): void {
    this._drawLines();
  }

  protected override onTouchStart(touch: NodeTouch): void {
    if (!this.interactable || !this.enabledInHierarchy) return;
    if (this._touchCheck(this.node.toLocal(touch.location))) super.onTouchStart(touch);
    else touch.letThrough();
  }

  private _touchCheck(point: Point): boolean {
    if (this._hitType === HitType.CIRCLE) return distance(point, this._origin) <= this._radius;
    return this._hitType === HitType.BOX || this._vecs.length < 3 || isInPolygon(point, this._vecs);
  }

  private _autoVecs(): void {
    const markers = this.node.children.filter(({ name }) => name.startsWith(MARKER));
    this._vecs = markers.map(({ x, y }) => ({ x: Math.round(x), y: Math.round(y) }));
  }

  private _drawLines(): void {
    const outline = this.node?.childByName(OUTLINE);
    if (!this._debugDraw) {
      outline?.destroy();
      return;
    }
    const pen = (outline ?? this._addOutline()).getComponent(Drawing)!.clear();
    const { x, y, width, height } = this.node.rect();
    if (this._hitType === HitType.CIRCLE) pen.circle(this._origin.x, this._origin.y, this._radius);
    else if (this._hitType === HitType.BOX) pen.rect(x, y, width, height);
    else {
      this._vecs.forEach((corner, index) => (index ? pen.lineTo(corner.x, corner.y) : pen.moveTo(corner.x, corner.y)));
      if (this._vecs.length > 2) pen.close();
    }
    pen.stroke({ color: '#ff0000', width: 5 });
  }

  private _addOutline(): Node {
    const outline = new Node(OUTLINE);
    outline.addComponent(Drawing);
    this.node.addChild(outline);
    return outline;
  }
}

/** Ray casting: the point is inside if an odd number of edges is to its right. */
function isInPolygon(point: Point, corners: readonly Point[]): boolean {
  let inside = false;
  corners.forEach((a, index) => {
    const b = corners.at(index - 1)!;
    const crosses = a.y > point.y !== b.y > point.y && point.x < ((b.x - a.x) * (point.y - a.y)) / (b.y - a.y) + a.x;
    if (crosses) inside = !inside;
  });
  return inside;
}
