import { Component } from '../component';
import '../input/input';
import type { NodeTouch } from '../input/touch';
import { clamp } from '../math';
import type { Node } from '../node';

declare module '../node' {
  interface NodeEvents {
    /** The player has moved the handle. */
    slide: [slider: Slider];
  }
}

const ignore = () => undefined;

/** A handle that slides between the node's ends. It follows a touch anywhere on the node. */
export class Slider extends Component {
  handle: Node | null = null;
  /** Whether the slider runs from bottom to top instead of left to right. */
  vertical = false;
  interactable = true;
  private _progress = 0;
  /** The offset from the finger to the handle's centre, so that the handle doesn't jump when grabbed. */
  private _grip = 0;

  /** 0 to 1. */
  get progress(): number {
    return this._progress;
  }
  set progress(value: number) {
    this._progress = clamp(value || 0, 0, 1);
    this._place();
  }

  override onEnable(): void {
    const { node } = this;
    node.on('capture-touch-start', this._onTouchStart, this);
    node.on('capture-touch-move', this._onTouchMove, this);
    node.on('size-changed', this._place, this);
    // The handle may extend beyond the node and must be touchable there too.
    this.handle?.on('touch-start', ignore, this);
    this._place();
  }

  override onDisable(): void {
    const { node } = this;
    node.off('capture-touch-start', this._onTouchStart, this);
    node.off('capture-touch-move', this._onTouchMove, this);
    node.off('size-changed', this._place, this);
    this.handle?.off('touch-start', ignore, this);
  }

  private get _length(): number {
    return this.vertical ? this.node.height : this.node.width;
  }

  /** The touch's distance from the start of the track. */
  private _along({ location }: NodeTouch): number {
    const { x, y } = this.node.toLocal(location);
    const { anchorX, anchorY, width, height } = this.node;
    return this.vertical ? y + anchorY * height : x + anchorX * width;
  }

  private _onTouchStart(touch: NodeTouch): void {
    if (!this.interactable) return;
    // Capture the touch, so that an enclosing list can't take it.
    touch.takeOver();
    this._grip = this.handle?.contains(touch.location) ? this._progress * this._length - this._along(touch) : 0;
    this._slideTo(touch);
  }

  private _onTouchMove(touch: NodeTouch): void {
    if (this.interactable) this._slideTo(touch);
  }

  private _slideTo(touch: NodeTouch): void {
    const before = this._progress;
    this.progress = (this._along(touch) + this._grip) / this._length;
    if (this._progress !== before) this.node.emit('slide', this);
  }

  private _place(): void {
    const { handle, node } = this;
    if (!handle || !node) return;
    if (this.vertical) handle.y = (this._progress - node.anchorY) * node.height;
    else handle.x = (this._progress - node.anchorX) * node.width;
  }
}
