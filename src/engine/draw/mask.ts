import { Graphics, GraphicsContext, Sprite as PixiSprite, type Container, type Texture } from 'pixi.js';
import { isHeadless } from '../assets/files';
import { assetsOf, FrameSource, type FrameAddress } from '../assets/frameSource';
import { Component } from '../component';
import { frame } from '../frame';

/** Shapes are drawn large, for a smooth ellipse, and scaled to the node; all masks share them. */
const SIDE = 1000;
const shapes = {
  rect: new GraphicsContext().rect(0, 0, SIDE, SIDE).fill(0xffffff),
  ellipse: new GraphicsContext().ellipse(SIDE / 2, SIDE / 2, SIDE / 2, SIDE / 2).fill(0xffffff),
};

/** Clips a node and its descendants to its rectangle, its ellipse or the opaque part of a sprite frame. */
export class Mask extends Component {
  private readonly _source = new FrameSource(() => this._changed());
  private _shape: 'rect' | 'ellipse' = 'rect';
  private _cutter: Container | null = null;
  /** The shape that the current clip was built from. */
  private _kind: 'rect' | 'ellipse' | Texture | null = null;

  static needs = ({ picture }: { picture?: unknown }) => assetsOf(picture);

  get shape(): 'rect' | 'ellipse' {
    return this._shape;
  }
  set shape(value: 'rect' | 'ellipse') {
    this._shape = value;
    this._changed();
  }

  /** An image whose opaque part, stretched over the node, replaces the shape. It costs more, so use it sparingly. */
  get picture(): FrameAddress {
    return this._source.address;
  }
  set picture(value: FrameAddress) {
    this._source.address = value;
  }

  private _changed(): void {
    frame.unpainted.add(this);
  }

  /** @internal */
  override _attached(): void {
    this.node.on('size-changed', this._changed, this);
    this._changed();
  }

  /** @internal */
  override _enabledChanged(): void {
    this._changed();
  }

  /** @internal */
  _paint(): void {
    if (isHeadless || !this.isValid) return;
    const { view, width, height, anchorX, anchorY } = this.node;
    const { frame: picture } = this._source;
    const kind = !this.enabled ? null : picture ? picture.texture : this._shape;
    if (kind !== this._kind) {
      this._kind = kind;
      view.mask = null;
      this._cutter?.destroy();
      this._cutter = kind && (typeof kind === 'string' ? new Graphics(shapes[kind]) : new PixiSprite(kind));
      if (this._cutter) {
        view.addChild(this._cutter);
        view.setMask({ mask: this._cutter, channel: 'alpha' });
      }
    }
    // The shape is scaled instead of rebuilt, so resizing a mask is cheap.
    this._cutter?.position.set(-anchorX * width, (anchorY - 1) * height);
    const size = typeof kind === 'string' ? { width: SIDE, height: SIDE } : this._source.frame?.size;
    if (size) this._cutter?.scale.set(width / size.width, height / size.height);
  }

  /** @internal */
  override _release(): void {
    frame.unpainted.delete(this);
    this._source.release();
    this.node.view.mask = null;
    this._cutter?.destroy();
  }
}
