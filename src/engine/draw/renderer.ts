import { type Container } from 'pixi.js';
import { Component } from '../component';
import type { Node } from '../node';
import { hexNumber } from './color';
import { Effect, type UniformValue } from './effects';
import { greyPicture } from './grey';

/**
 * A component that draws. A subclass makes a display object and hands it to `show`: it then lies beneath the node's
 * children, its origin is the node's anchor point, and y grows downwards in it.
 */
export abstract class Renderer extends Component {
  private _picture: Container | null = null;
  private _color = '#ffffff';
  private _alpha = 255;
  private _grey = false;
  private _greyShown = false;
  private _effect: Effect | null = null;

  protected show(picture: Container | null): void {
    if (picture === this._picture) return;
    this._picture?.destroy({ children: true, context: true });
    this._picture = picture;
    if (!picture) return;
    const { view } = this.node;
    const renderers = this.node.getComponents(Renderer);
    const below = renderers.slice(0, renderers.indexOf(this)).filter((other) => other._picture).length;
    view.addChildAt(picture, Math.min(below, view.children.length));
    picture.visible = this.enabled;
    this._greyShown = false;
    this.applyLook();
  }

  protected get picture(): Container | null {
    return this._picture;
  }

  /** "#rrggbb" tints; the last two digits of "#rrggbbaa" set the alpha. Children keep their own. */
  get color(): string {
    return this._color;
  }
  set color(value: string) {
    this._color = value.slice(0, 7);
    if (value.length === 9) this._alpha = Number.parseInt(value.slice(7), 16);
    this.applyLook();
  }

  /** From 0 to 255, for this renderer only. The node's opacity also affects its descendants. */
  get alpha(): number {
    return this._alpha;
  }
  set alpha(value: number) {
    this._alpha = value;
    this.applyLook();
  }

  /** Without colours, as what can't be used is shown. `setGrey` does it for a whole subtree. */
  get grey(): boolean {
    return this._grey;
  }
  set grey(value: boolean) {
    if (value === this._grey) return;
    this._grey = value;
    this.applyLook();
  }

  /** One of the effects that are registered by name, such as "burn"; none when empty. */
  get effect(): string {
    return this._effect?.name ?? '';
  }
  set effect(name: string) {
    if (name === this.effect) return;
    this._effect = Effect.of(name);
    this.applyLook();
  }

  /** Sets a value of the effect; false when there is none that knows the name. */
  setUniform(name: string, value: UniformValue): boolean {
    return this._effect?.set(name, value) ?? false;
  }

  /** Applies colour, alpha and grey to the display object; subclasses may override it. */
  protected applyLook(): void {
    const picture = this._picture;
    if (!picture) return;
    picture.tint = hexNumber(this._color);
    picture.alpha = this._alpha / 255;
    this.applyEffect(picture);
    if (this._grey === this._greyShown) return;
    this._greyShown = this._grey;
    greyPicture(picture, this._grey);
  }

  protected applyEffect(picture: Container): void {
    const filter = this._effect?.filter;
    if (filter !== picture.filters?.[0]) picture.filters = filter ? [filter] : [];
  }

  /** @internal */
  override _enabledChanged(): void {
    if (this._picture) this._picture.visible = this.enabled;
    this.applyLook();
  }

  /** @internal */
  override _release(): void {
    this.show(null);
  }
}

/** Greys all that is drawn at and below a node, or gives it its colours back; `except` and what lies below them stay as they are. */
export function setGrey(node: Node, grey: boolean, except: readonly Node[] = []): void {
  if (except.includes(node)) return;
  for (const renderer of node.getComponents(Renderer)) renderer.grey = grey;
  for (const child of node.children) setGrey(child, grey, except);
}
