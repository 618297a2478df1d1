import {
  Container,
  ExtensionType,
  extensions,
  multiplyColors,
  Texture,
  type BatchableElement,
  type Batcher,
  type BLEND_MODES,
  type Bounds,
  type DefaultBatchableMeshElement,
  type InstructionSet,
  type Matrix,
  type Renderer as PixiRenderer,
  type RenderPipe,
} from 'pixi.js';
import type { Mesh } from './mesh';

const PIPE = 'nodeView';

/** The shader's flag for rounding positions to whole pixels. */
export const ROUND = 1;

/**
 * The Pixi container of a node. It can draw one sprite itself, with a colour and alpha that its children don't inherit,
 * which saves a display object. Further renderers become children below the child nodes.
 */
export class NodeView extends Container {
  /** The renderer reads this. It is unset until the view first draws something itself. */
  declare renderPipeId: string;
  declare bounds?: Bounds;
  /** @internal */
  _shape: Shape | null = null;

  /** The shape to draw. Set it again after changing it. */
  set shape(shape: Shape | null) {
    if (shape !== this._shape) {
      this._shape = shape;
      this.renderPipeId ??= PIPE;
      // Rebuild the render group's instruction list.
      const group = this.renderGroup ?? this.parentRenderGroup;
      if (group) group.structureDidChange = true;
    }
    if (!shape) {
      this.bounds = undefined;
      return;
    }
    shape.view = this;
    this.bounds = shape.mesh.bounds;
    if (this.didViewUpdate) return;
    this.didViewUpdate = true;
    (this.renderGroup ?? this.parentRenderGroup)?.onChildViewUpdate(this);
  }

  override collectRenderablesSimple(instructions: InstructionSet, renderer: PixiRenderer, layer: never): void {
    if (this._shape) renderer.renderPipes.batch.addToBatch(this._shape.prepare(), instructions);
    this.didViewUpdate = false;
    const { children } = this;
    for (let i = 0; i < children.length; i++) children[i]!.collectRenderables(instructions, renderer, layer);
  }
}

/** One sprite's entry in a draw batch. */
export class Shape implements Omit<DefaultBatchableMeshElement, 'packAsQuad'> {
  readonly batcherName = 'default';
  readonly topology = 'triangle-list';
  readonly attributeOffset = 0;
  readonly indexOffset = 0;
  /** If true, only `bounds` and the texture's frame are used. */
  packAsQuad = false;
  bounds!: Bounds;
  attributeSize = 0;
  indexSize = 0;
  positions!: Float32Array;
  uvs!: Float32Array;
  indices!: Uint16Array;
  texture = Texture.EMPTY;
  /** What the shader does with the vertices and colours: `ROUND`, `GREY` or nothing. */
  flag = 0;

  /** Set by the batcher. */
  _textureId = 0;
  _attributeStart = 0;
  _indexStart = 0;
  _batcher = null as unknown as Batcher;
  _batch = null as unknown as DefaultBatchableMeshElement['_batch'];

  /** The view's own matrix. The reference changes only when the instruction list is rebuilt. */
  transform!: Matrix;
  view!: NodeView;
  mesh!: Mesh;
  /** The tint in the renderer's BGR order. */
  tint = 0xffffff;
  /** 0 to 1. */
  alpha = 1;
  blend: BLEND_MODES | undefined;

  /**
   * Pixi's name for the flag. Positions are rounded only at the original size. In a scaled or turned text, each character
   * would grow or shrink by up to a pixel, so that they would no longer stand on one line.
   */
  get roundPixels(): 0 | 1 {
    const { a, b, d } = this.transform;
    const isOwnSize = b === 0 && Math.abs(a - 1) < 0.001 && Math.abs(d - 1) < 0.001;
    return (this.flag === ROUND && !isOwnSize ? 0 : this.flag) as 0 | 1;
  }

  get blendMode(): BLEND_MODES {
    return this.blend ?? this.view.groupBlendMode;
  }

  get color(): number {
    const inherited = this.view.groupColorAlpha;
    if (this.tint === 0xffffff && this.alpha === 1) return inherited;
    const alpha = ((inherited >>> 24) * this.alpha) | 0;
    return multiplyColors(this.tint, inherited & 0xffffff) + alpha * 0x1000000;
  }

  /** Adopts the mesh. Its vertex and index counts must then stay the same until the next call. */
  prepare(): BatchableElement {
    const { mesh } = this;
    this.transform = this.view.groupTransform;
    this.packAsQuad = mesh.isPlain;
    this.bounds = mesh.bounds;
    this.positions = mesh.positions;
    this.uvs = mesh.uvs;
    this.indices = mesh.indices;
    this.attributeSize = mesh.quads * 4;
    this.indexSize = mesh.quads * 6;
    this.texture = mesh.texture;
    return this as BatchableElement;
  }
}

/** Updates a changed view in place, without rebuilding the instruction list. */
class NodeViewPipe implements RenderPipe<NodeView> {
  static extension = { type: [ExtensionType.WebGLPipes], name: PIPE } as const;

  addRenderable(): void {}

  updateRenderable({ _shape }: NodeView): void {
    if (_shape) _shape._batcher.updateElement(_shape);
  }

  /** Returns true if the instruction list must be rebuilt. */
  validateRenderable({ _shape }: NodeView): boolean {
    if (!_shape) return false;
    const { mesh } = _shape;
    if (!_shape._batcher || mesh.quads * 4 !== _shape.attributeSize || mesh.quads * 6 !== _shape.indexSize) return true;
    _shape.prepare();
    return !_shape._batcher.checkAndUpdateTexture(_shape, mesh.texture);
  }
}

extensions.add(NodeViewPipe);
