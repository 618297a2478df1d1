import { assets } from '../assets/assets';
import type { SpriteAtlas } from '../assets/spriteAtlas';
import { Component } from '../component';
import '../input/input';
import type { NodeTouch } from '../input/touch';
import type { Node } from '../node';
import { warnOnce } from '../report';
import { runAt, type TextRun } from './drawText';
import { Label } from './label';
import { parseMarkup, type Segment } from './markup';

const atlasPath = (name: string) => (name.includes('/') ? name : `sprite/atlas/${name}`);

/**
 * A label that reads markup: `<color=#f0c060>`, `<size=30>`, `<b>`, `<u>`, `<outline color=#000000 width=2>`, `<br/>`,
 * `<img src='name' width=30 height=30 align=center offset=4 />` and `<on click='method' param='…'>`, closed by their
 * names, by `</c>` for a colour or by `</>`. What players wrote goes through `escapeRichText` first.
 */
export class RichText extends Label {
  static needs({ imageAtlas }: { imageAtlas?: unknown }): [path: string, kind: 'atlas'][] {
    return typeof imageAtlas === 'string' && imageAtlas ? [[atlasPath(imageAtlas), 'atlas']] : [];
  }

  /** The object whose methods the links call; by default it is searched on this node and its ancestors. */
  host: object | null = null;
  /** Colours to draw in place of those that the markup names. Set it before the text is laid out. */
  recolor: Readonly<Record<string, string>> | null = null;

  private _segments: Segment[] | null = null;
  private _parsed = '';
  private _imageAtlas: SpriteAtlas | string | null = null;
  private _atlas: SpriteAtlas | null = null;
  private _listens = false;

  /** The atlas of inline images, or its path ("item" is "sprite/atlas/item"). */
  get imageAtlas(): SpriteAtlas | string | null {
    return this._imageAtlas;
  }
  set imageAtlas(value: SpriteAtlas | string | null) {
    if (value === this._imageAtlas) return;
    this._imageAtlas = value;
    const before = this._atlas;
    this._useAtlas(typeof value === 'string' ? null : value);
    if (typeof value === 'string' && value) {
      assets.load(atlasPath(value), 'atlas', (_error, atlas) => {
        if (atlas && this.isValid && this._imageAtlas === value) this._useAtlas(atlas);
      });
    }
    if (before) assets.release(before);
  }

  private _useAtlas(atlas: SpriteAtlas | null): void {
    if (atlas) assets.addRef(atlas);
    this._atlas = atlas;
    this._changed();
  }

  protected override runs(scale: number): TextRun[] {
    if (!this._segments || this._parsed !== this.text) {
      this._parsed = this.text;
      this._segments = parseMarkup(this.text);
      this._listen(this._segments.some(({ link }) => link));
    }
    const runs = this._segments.map((segment) => this._runOf(segment, scale));
    return runs.length ? runs : super.runs(scale);
  }

  private _runOf({ text, color, size, bold, underline, outline, link, image }: Segment, scale: number): TextRun {
    const run = this.style(text, scale);
    if (color) run.color = this.recolor?.[color] ?? color;
    if (size) run.size = Math.round(size * scale);
    if (bold) run.bold = true;
    if (underline) run.underline = true;
    if (outline) {
      run.outline = outline.width;
      run.outlineColor = outline.color;
    }
    run.click = link?.method;
    run.param = link?.param;
    if (image) {
      run.frame = this._atlas?.frame(image.name) ?? null;
      const natural = run.frame?.size ?? { width: run.size, height: run.size };
      run.picture = { width: (image.width ?? natural.width) * scale, height: (image.height ?? natural.height) * scale };
      run.pictureAlign = image.align;
      run.rise = image.rise * scale;
    }
    return run;
  }

  // --- Taps

  /** Only text with tappable parts takes touches. */
  private _listen(listens: boolean): void {
    if (listens === this._listens) return;
    this._listens = listens;
    const { node } = this;
    if (listens) {
      node.on('touch-start', this._onTouchStart, this);
      node.on('touch-end', this._onTouchEnd, this);
    } else {
      node.off('touch-start', this._onTouchStart, this);
      node.off('touch-end', this._onTouchEnd, this);
    }
  }

  private _linkAt(touch: NodeTouch): TextRun | null {
    const { x, y } = this.node.toLocal(touch.location);
    const run = runAt(this.layout(), this.place(), { x, y: -y });
    return run?.click ? run : null;
  }

  private _onTouchStart(touch: NodeTouch): void {
    if (this._linkAt(touch)) touch.stopPropagation();
    else touch.letThrough();
  }

  private _onTouchEnd(touch: NodeTouch): void {
    const link = this._linkAt(touch);
    if (!link) return;
    touch.stopPropagation();
    const host = this.host ?? this._findHost(link.click!);
    const method = host && (host as Record<string, unknown>)[link.click!];
    if (typeof method === 'function' && !isOwnOfEngine(link.click!)) method.call(host, touch, link.param);
    else warnOnce(`nothing around "${this.node.name}" answers a tap with "${link.click}"`);
  }

  private _findHost(method: string): Component | null {
    for (let node: Node | null = this.node; node; node = node.parent) {
      for (const component of node.components) if (component !== this && method in component) return component;
    }
    return null;
  }

  /** @internal */
  override _release(): void {
    if (this._atlas) assets.release(this._atlas);
    this._atlas = null;
    super._release();
  }
}

/** Markup must not be able to call engine methods that destroy or disable its host. */
const isOwnOfEngine = (method: string) => method.startsWith('_') || method in Component.prototype;
