import { NodeView } from './draw/nodeView';
import { Emitter } from './emitter';
import {
  apply,
  applyInverse,
  boundsOf,
  combine,
  containsPoint,
  type Point,
  type Rect,
  type Size,
  type Transform,
} from './math';
import type { NodeEvents } from './node';

/**
 * A node's position, size, opacity and coordinate conversions.
 *
 * A position is that of the node's anchor point in its parent's space, whose origin is the parent's anchor point. The y
 * axis points up, and angles are degrees anticlockwise.
 */
export abstract class NodePlace extends Emitter<NodeEvents> {
  /** The Pixi container that the engine's components draw into. Game code must not use it. */
  readonly view = new NodeView();

  private _width = 0;
  private _height = 0;
  private _anchorX = 0.5;
  private _anchorY = 0.5;
  private _angle = 0;
  private _opacity = 255;

  abstract get parent(): NodePlace | null;

  get x(): number {
    return this.view.x;
  }
  set x(value: number) {
    this.view.x = value;
  }
  get y(): number {
    return 0 - this.view.y;
  }
  set y(value: number) {
    this.view.y = -value;
  }
  get position(): Point {
    return { x: this.x, y: this.y };
  }
  set position({ x, y }: Point) {
    this.view.position.set(x, -y);
  }
  setPosition(x: number, y: number): void {
    this.view.position.set(x, -y);
  }

  /** Negative values mirror. */
  get scaleX(): number {
    return this.view.scale.x;
  }
  set scaleX(value: number) {
    this.view.scale.x = value;
  }
  get scaleY(): number {
    return this.view.scale.y;
  }
  set scaleY(value: number) {
    this.view.scale.y = value;
  }
  get scale(): Point {
    return { x: this.scaleX, y: this.scaleY };
  }
  set scale(value: Point | number) {
    if (typeof value === 'number') this.view.scale.set(value);
    else this.view.scale.set(value.x, value.y);
  }

  get angle(): number {
    return this._angle;
  }
  set angle(value: number) {
    this._angle = value;
    this.view.angle = -value;
  }

  get width(): number {
    return this._width;
  }
  set width(value: number) {
    this.setSize(value, this._height);
  }
  get height(): number {
    return this._height;
  }
  set height(value: number) {
    this.setSize(this._width, value);
  }
  get size(): Size {
    return { width: this._width, height: this._height };
  }
  set size({ width, height }: Size) {
    this.setSize(width, height);
  }
  setSize(width: number, height: number): void {
    if (width === this._width && height === this._height) return;
    this._width = width;
    this._height = height;
    this.emit('size-changed');
  }

  get anchorX(): number {
    return this._anchorX;
  }
  set anchorX(value: number) {
    this.setAnchor(value, this._anchorY);
  }
  get anchorY(): number {
    return this._anchorY;
  }
  set anchorY(value: number) {
    this.setAnchor(this._anchorX, value);
  }
  /** Sets the point of the node that its position refers to: 0 is left or bottom, 1 is right or top. */
  setAnchor(x: number, y: number): void {
    if (x === this._anchorX && y === this._anchorY) return;
    this._anchorX = x;
    this._anchorY = y;
    this.emit('size-changed');
  }

  /** The opacity of the node and its descendants, from 0 to 255. A renderer's own alpha is separate. */
  get opacity(): number {
    return this._opacity;
  }
  set opacity(value: number) {
    this._opacity = Math.max(0, Math.min(255, value));
    this.view.alpha = this._opacity / 255;
  }

  /** The transform from this node's space to its parent's. */
  localTransform(): Transform {
    const turn = (this._angle * Math.PI) / 180;
    const cos = Math.cos(turn);
    const sin = Math.sin(turn);
    const { scaleX, scaleY } = this;
    return { a: cos * scaleX, b: sin * scaleX, c: -sin * scaleY, d: cos * scaleY, tx: this.x, ty: this.y };
  }

  worldTransform(): Transform {
    let transform = this.localTransform();
    for (let up = this.parent; up; up = up.parent) transform = combine(up.localTransform(), transform);
    return transform;
  }

  toWorld(point: Point): Point {
    return apply(this.worldTransform(), point);
  }
  /** Converts a world point to local space, whose origin is the anchor point. */
  toLocal(world: Point): Point {
    return applyInverse(this.worldTransform(), world);
  }

  get worldPosition(): Point {
    return this.toWorld({ x: 0, y: 0 });
  }
  set worldPosition(world: Point) {
    this.position = this.parent?.toLocal(world) ?? world;
  }

  /** The node's own rectangle, in its own space. */
  rect(): Rect {
    return {
      x: 0 - this._anchorX * this._width,
      y: 0 - this._anchorY * this._height,
      width: this._width,
      height: this._height,
    };
  }

  /** The node's axis-aligned bounding box in its parent's space. */
  bounds(): Rect {
    return boundsOf(this.rect(), this.localTransform());
  }

  /** The node's axis-aligned bounding box in world space. */
  worldBounds(): Rect {
    return boundsOf(this.rect(), this.worldTransform());
  }

  /** Whether a point of the screen lies on the node. */
  contains(world: Point): boolean {
    return containsPoint(this.rect(), this.toLocal(world));
  }
}
