import { type Container } from 'pixi.js';
import { Component } from '../component';
import type { Node } from '../node';
import { hexNumber } from './color';
import { Effect, type UniformValue } from './effects';
import { greyPicture } from './grey';

/**
 * Base class of components that draw. A subclass passes its display object to `show`. The object is drawn below the
 * node's children, with its origin at the anchor point and y pointing down.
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

  /** The tint as "#rrggbb", or "#rrggbbaa" to set the alpha too. Children don't inherit it. */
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

  /** Draws in greyscale, the look of disabled controls. `setGrey` applies it to a whole subtree. */
  get grey(): boolean {
    return this._grey;
  }
  set grey(value: boolean) {
    if (value === this._grey) return;
    this._grey = value;
    this.applyLook();
  }

  /** The name of a registered shader effect, such as "burn", or an empty string for none. */
  get effect(): string {
    return this._effect?.name ?? '';
  }
  set effect(name: string) {
    if (name === this.effect) return;
    this._effect = Effect.of(name);
    this.applyLook();
  }

  /** Sets a uniform of the effect. Returns false if there is no such uniform. */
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

/** Turns greyscale on or off for a subtree. The nodes in `except` and their descendants are left unchanged. */
export function setGrey(node: Node, grey: boolean, except: readonly Node[] = []): void {
  if (except.includes(node)) return;
  for (const renderer of node.getComponents(Renderer)) renderer.grey = grey;
  for (const child of node.children) setGrey(child, grey, except);
}
