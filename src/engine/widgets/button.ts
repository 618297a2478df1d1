import type { FrameAddress } from '../assets/frameSource';
import { Component, isAlive } from '../component';
import { Renderer } from '../draw/renderer';
import { Sprite } from '../draw/sprite';
import type { NodeTouch } from '../input/touch';
import '../input/input';
import type { Point } from '../math';
import type { Node } from '../node';
import { hasTweens, stopTweens, tween } from '../tween';

declare module '../node' {
  interface NodeEvents {
    /** A press that began and ended on the button. */
    click: [button: Button, touch: NodeTouch];
  }
}

export type ButtonState = 'normal' | 'hover' | 'pressed' | 'disabled';
export type ButtonTransition = 'none' | 'color' | 'scale' | 'sprite';

/** Makes its node tappable: `node.on('click', …)`. The touch doesn't bubble to the node's ancestors. */
export class Button extends Component {
  /** The node that shows the press; defaults to the button's own node. */
  target: Node | null = null;
  transition: ButtonTransition = 'none';
  /** The duration of the scale transition in seconds, and the pressed scale. */
  duration = 0.1;
  zoomScale = 1.05;
  normalColor = '#ffffff';
  hoverColor = '#ffffff';
  pressedColor = '#b0b0b0';
  disabledColor = '#7c7c7c';
  /** The frames of the 'sprite' transition; a state without one shows the normal frame. */
  normalFrame: FrameAddress = null;
  hoverFrame: FrameAddress = null;
  pressedFrame: FrameAddress = null;
  disabledFrame: FrameAddress = null;
  /** Whether a finger is down on it. Code that sends an artificial "touch-end" sets it first. */
  pressed = false;

  private _interactable = true;
  private _hovered = false;
  private _state: ButtonState = 'normal';
  private readonly _press = { zoom: 1 };
  private _restingScale: Point | null = null;

  get interactable(): boolean {
    return this._interactable;
  }
  set interactable(value: boolean) {
    this._interactable = value;
    if (!value) this.pressed = false;
    this.refresh();
  }

  override onEnable(): void {
    const { node } = this;
    node.on('touch-start', this.onTouchStart, this);
    node.on('touch-move', this.onTouchMove, this);
    node.on('touch-end', this.onTouchEnd, this);
    node.on('touch-cancel', this.onTouchCancel, this);
    node.on('mouse-enter', this.onMouseEnter, this);
    node.on('mouse-leave', this.onMouseLeave, this);
    this.refresh();
  }

  override onDisable(): void {
    const { node } = this;
    node.off('touch-start', this.onTouchStart, this);
    node.off('touch-move', this.onTouchMove, this);
    node.off('touch-end', this.onTouchEnd, this);
    node.off('touch-cancel', this.onTouchCancel, this);
    node.off('mouse-enter', this.onMouseEnter, this);
    node.off('mouse-leave', this.onMouseLeave, this);
    this.pressed = this._hovered = false;
    this.endZoom();
    this.refresh();
  }

  /** A copy is at rest, even if a finger holds the original. */
  override _copied({ _state, _restingScale }: this): void {
    this._state = _state;
    this._restingScale = _restingScale;
    this.pressed = false;
    this.endZoom();
    this.refresh();
  }

  private get isReady(): boolean {
    return this._interactable && this.enabledInHierarchy;
  }

  protected onTouchStart(touch: NodeTouch): void {
    if (!this.isReady) return;
    this.pressed = true;
    this.refresh();
    touch.stopPropagation();
  }

  protected onTouchMove(touch: NodeTouch): void {
    if (!this.isReady || !this.pressed) return;
    this.showState(this.node.contains(touch.location) ? 'pressed' : 'normal');
    touch.stopPropagation();
  }

  protected onTouchEnd(touch: NodeTouch): void {
    if (!this.isReady || !this.pressed) return;
    this.pressed = false;
    this.refresh();
    touch.stopPropagation();
    this.click(touch);
  }

  protected click(touch: NodeTouch): void {
    this.node.emit('click', this, touch);
  }

  protected onTouchCancel(_touch: NodeTouch): void {
    this.pressed = false;
    this.refresh();
  }

  protected onMouseEnter(_touch: NodeTouch): void {
    this._hovered = true;
    this.refresh();
  }

  protected onMouseLeave(_touch: NodeTouch): void {
    this._hovered = false;
    this.refresh();
  }

  /** Brings the look in line with the button's state. */
  protected refresh(): void {
    if (!this.node) return;
    this.showState(!this._interactable ? 'disabled' : this.pressed ? 'pressed' : this._hovered ? 'hover' : 'normal');
  }

  private showState(state: ButtonState): void {
    if (state === this._state) return;
    const wasPressed = this._state === 'pressed';
    this._state = state;
    if (this.transition === 'color') this.setColor(this[`${state}Color`]);
    if (this.transition === 'sprite') this.setFrame(this[`${state}Frame`] ?? this.normalFrame);
    if (this.transition === 'scale' && (state === 'pressed' || wasPressed))
      this.zoomTo(state === 'pressed' ? this.zoomScale : 1);
  }

  private zoomTo(zoom: number): void {
    const press = this._press;
    if (!this._restingScale) {
      const target = this.target ?? this.node;
      // While the target's scale is being tweened, its resting scale is unknown.
      if (zoom === 1 || hasTweens(target, { key: 'scale' })) return;
      this._restingScale = target.scale;
    }
    stopTweens(press);
    tween(press)
      .to(this.duration, { zoom }, { onUpdate: () => this.setZoom(press.zoom) })
      .call(() => zoom === 1 && this.endZoom())
      .start();
  }

  private endZoom(): void {
    stopTweens(this._press);
    this._press.zoom = 1;
    if (this._restingScale) this.setZoom(1);
    this._restingScale = null;
  }

  private setZoom(zoom: number): void {
    const target = this.target ?? this.node;
    const { x, y } = this._restingScale!;
    if (isAlive(target)) this.setScale({ x: x * zoom, y: y * zoom });
  }

  /** Applies the pressed look. A subclass whose look spans several nodes overrides these methods. */
  protected setScale(scale: Point): void {
    (this.target ?? this.node).scale = scale;
  }

  protected setColor(color: string): void {
    const picture = (this.target ?? this.node).getComponent(Renderer);
    if (picture) picture.color = color;
  }

  protected setFrame(frame: FrameAddress): void {
    const sprite = (this.target ?? this.node).getComponent(Sprite);
    if (sprite && frame) sprite.frame = frame;
  }
}
