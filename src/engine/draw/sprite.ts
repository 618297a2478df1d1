import type { BLEND_MODES } from 'pixi.js';
import { assetsOf, FrameSource, type FrameAddress } from '../assets/frameSource';
import type { SpriteFrame } from '../assets/spriteFrame';
import { frame as currentFrame } from '../frame';
import type { Rect } from '../math';
import { bgrOf } from './color';
import { GREY } from './grey';
import { bar, Mesh, plain, radial, sliced, tiled } from './mesh';
import { NodeView, Shape } from './nodeView';
import { Renderer } from './renderer';

/** How the frame covers the node. With 'simple', a frame that has a border is nine-sliced. */
export type SpriteType = 'simple' | 'tiled' | 'filled';

/**
 * 'custom': the node keeps its size. 'raw' and 'trimmed': the node takes that of each new frame, with or without its
 * transparent rim. 'auto' becomes 'custom' on a node that has a size when the first frame comes, else 'raw'.
 */
export type SizeMode = 'auto' | 'custom' | 'raw' | 'trimmed';

/** Converts a rectangle to y-down coordinates, positioned by its upper left corner. */
const down = ({ x, y, width, height }: Rect): Rect => ({ x, y: -y - height, width, height });

/** Shows a frame on its node. */
export class Sprite extends Renderer {
  private readonly _mesh = new Mesh();
  private readonly _shape = new Shape();
  /** The view that draws the shape: the node's own, or a child view if the node's is in use. */
  private _carrier: NodeView | null = null;
  private readonly _source = new FrameSource(() => {
    this._fitNode();
    this._changed();
  });
  private _type: SpriteType = 'simple';
  private _sizeMode: SizeMode = 'auto';
  private _trimmed = false;
  private _fill: 'horizontal' | 'vertical' | 'radial' = 'horizontal';
  private _fillStart = 0;
  private _fillRange = 1;
  private _blend: 'normal' | 'add' | 'screen' | 'multiply' = 'normal';

  static needs = ({ frame }: { frame?: unknown }) => assetsOf(frame);

  /** The frame to show, such as "ui:panel", or null. It reads back as it was set. */
  get frame(): FrameAddress {
    return this._source.address;
  }
  set frame(value: FrameAddress) {
    this._source.address = value;
  }

  /** The resolved frame, or null until it has loaded. */
  get shownFrame(): SpriteFrame | null {
    return this._source.frame;
  }

  get type(): SpriteType {
    return this._type;
  }
  set type(value: SpriteType) {
    this._type = value;
    this._changed();
  }

  get sizeMode(): SizeMode {
    return this._sizeMode;
  }
  set sizeMode(value: SizeMode) {
    this._sizeMode = value;
    this._fitNode();
  }

  /** Whether the frame's transparent margin is ignored, so that its visible part fills the node. */
  get trimmed(): boolean {
    return this._trimmed;
  }
  set trimmed(value: boolean) {
    this._trimmed = value;
    this._changed();
  }

  /** The direction in which a filled sprite fills; "radial" turns around the centre. */
  get fill(): 'horizontal' | 'vertical' | 'radial' {
    return this._fill;
  }
  set fill(value: 'horizontal' | 'vertical' | 'radial') {
    this._fill = value;
    this._changed();
  }

  /**
   * Where the fill starts: 0 to 1 from the left or bottom, or for a radial fill in turns anticlockwise from the right.
   */
  get fillStart(): number {
    return this._fillStart;
  }
  set fillStart(value: number) {
    this._fillStart = value;
    this._changed();
  }

  /** How much is filled from the start, -1 to 1; negative runs the other way. */
  get fillRange(): number {
    return this._fillRange;
  }
  set fillRange(value: number) {
    if (value === this._fillRange) return;
    this._fillRange = value;
    this._changed();
  }

  get blend(): 'normal' | 'add' | 'screen' | 'multiply' {
    return this._blend;
  }
  set blend(value: 'normal' | 'add' | 'screen' | 'multiply') {
    this._blend = value;
    this._shape.blend = value === 'normal' ? undefined : (value satisfies BLEND_MODES);
    this._changed(true);
  }

  private _fitNode(): void {
    const { node } = this;
    const { frame } = this._source;
    if (!frame) return;
    if (this._sizeMode === 'auto') this._sizeMode = node.width || node.height ? 'custom' : 'raw';
    if (this._sizeMode === 'raw') node.size = frame.size;
    else if (this._sizeMode === 'trimmed') node.size = frame.trim;
  }

  /** Schedules a redraw; with `listed` the instruction list is rebuilt too. */
  private _changed(listed = false): void {
    if (listed && this._carrier) this._carrier.shape = null;
    currentFrame.unpainted.add(this);
  }

  /** @internal */
  override _attached(): void {
    this.node.on('size-changed', this._changed, this);
  }

  protected override applyLook(): void {
    const { _shape: shape } = this;
    shape.tint = bgrOf(this.color);
    shape.alpha = this.alpha / 255;
    shape.flag = this.grey ? GREY : 0;
    if (this.picture) this.applyEffect(this.picture);
    this._changed();
  }

  /** @internal */
  _paint(): void {
    if (!this.isValid) return;
    const { _shape: shape, _mesh: mesh } = this;
    const { frame } = this._source;
    const { width, height } = this.node;
    if (!this.enabled || !this.alpha || !frame?.isValid || !width || !height) {
      if (this._carrier) this._carrier.shape = null;
      return;
    }
    const area = this._type === 'tiled' ? down(this.node.rect()) : this._area(frame);
    mesh.start(frame, area);
    if (this._type === 'tiled') tiled(mesh, area, frame);
    else if (this._type === 'simple') {
      (frame.border ? sliced : plain)(mesh, area, frame);
      mesh.isPlain = !frame.border;
    } else if (this._fill === 'radial') radial(mesh, area, this._fillStart, this._fillRange);
    else bar(mesh, area, this._fill === 'vertical', this._fillStart, this._fillRange);
    shape.mesh = mesh;
    this._carrier = this._findCarrier();
    this._carrier.shape = shape;
  }

  /** The rectangle that the trimmed frame covers, from the anchor point with y downwards. */
  private _area({ size, trim }: SpriteFrame): Rect {
    const { x, y, width, height } = down(this.node.rect());
    if (this._trimmed || (trim.width === size.width && trim.height === size.height)) return { x, y, width, height };
    const wide = width / size.width;
    const tall = height / size.height;
    return { x: x + trim.x * wide, y: y + trim.y * tall, width: trim.width * wide, height: trim.height * tall };
  }

  private _findCarrier(): NodeView {
    const own = this.node.view;
    const isFree = !this.effect && (!own._shape || own._shape === this._shape);
    if (isFree) {
      if (this.picture) this.show(null);
      return own;
    }
    if (own._shape === this._shape) own.shape = null;
    if (!this.picture) this.show(new NodeView());
    return this.picture as NodeView;
  }

  /** @internal */
  override _release(): void {
    currentFrame.unpainted.delete(this);
    if (this._carrier) this._carrier.shape = null;
    this._source.release();
    super._release();
  }
}
