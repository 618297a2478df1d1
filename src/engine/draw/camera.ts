import { Matrix, RenderTexture } from 'pixi.js';
import { isHeadless } from '../assets/files';
import { Picture, SpriteFrame } from '../assets/spriteFrame';
import { Component } from '../component';
import { game } from '../game';
import type { Size } from '../math';
import type { Node } from '../node';
import { stage } from '../stage';

/**
 * Renders one subtree into a frame that any sprite can show: `view.frame = camera.frame`. The subtree is then drawn
 * nowhere else. The camera covers `size` units around its node, which should be a sibling of the subtree.
 */
export class Camera extends Component {
  private _ground: Node | null = null;
  private _size: Size = { width: 0, height: 0 };
  private _texture: RenderTexture | null = null;
  private _frame: SpriteFrame | null = null;
  private readonly _matrix = new Matrix();

  /** The subtree that the camera renders. */
  get ground(): Node | null {
    return this._ground;
  }
  set ground(node: Node | null) {
    this._show(this._ground, true);
    this._ground = node;
    this._show(node, false);
  }

  /** The captured area in units. Defaults to the visible size. */
  get size(): Size {
    return this._size.width ? this._size : game.visibleSize;
  }
  set size(value: Size) {
    this._size = value;
  }

  get frame(): SpriteFrame {
    const { width, height } = this.size;
    if (this._frame && this._frame.size.width === width && this._frame.size.height === height) return this._frame;
    this._texture?.destroy(true);
    this._texture = isHeadless
      ? null
      : RenderTexture.create({ width, height, resolution: stage.pixelRatio, antialias: false });
    this._frame = new SpriteFrame(new Picture(this._texture?.source ?? null), { x: 0, y: 0, width, height });
    return this._frame;
  }

  override onEnable(): void {
    game.on('before-draw', this._look, this);
  }

  override onDisable(): void {
    game.off('before-draw', this._look, this);
  }

  private _look(): void {
    const { _ground: ground, _texture: target } = this;
    if (!ground?.isValid || !target) return;
    const { width, height } = this.size;
    const { x, y, scaleX, scaleY } = this.node;
    // The window may have changed its size. This also rounds to whole pixels, as the canvas does.
    target.resize(width, height, stage.pixelRatio);
    // Apply the subtree's own transform, as its parent would.
    this._matrix
      .copyFrom(ground.view.localTransform)
      .translate(-x, y)
      .scale(1 / scaleX, 1 / scaleY)
      .translate(width / 2, height / 2);
    ground.view.includeInBuild = true;
    stage.renderer.render({
      container: ground.view,
      target,
      transform: this._matrix,
      clear: true,
      clearColor: [0, 0, 0, 0],
    });
    ground.view.includeInBuild = false;
  }

  private _show(node: Node | null, inPicture: boolean): void {
    if (!node) return;
    node.view.includeInBuild = inPicture;
    // A separate render group keeps its instruction list until something in it is added or removed.
    if (inPicture) node.view.disableRenderGroup();
    else node.view.enableRenderGroup();
  }

  override onDestroy(): void {
    this.ground = null;
    this._texture?.destroy(true);
    this._texture = null;
  }
}
