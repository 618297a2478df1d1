import { CanvasSource, type WebGLRenderer } from 'pixi.js';
import { Picture, SpriteFrame } from '../assets/spriteFrame';
import { uploads } from '../assets/uploads';
import { frame } from '../frame';
import { onFontLoaded, type FontFace } from './fonts';

/**
 * A rendered character: its texture coordinates on its page, and its rectangle in units from its position on the line.
 */
export interface Glyph {
  page: GlyphPage;
  u0: number;
  v0: number;
  u1: number;
  v1: number;
  left: number;
  top: number;
  width: number;
  height: number;
}

const PAGE_SIZE = 1024;
/**
 * When this many atlas pages are full, the glyph cache is cleared and refilled on demand. A screen needs one or two, and
 * each takes 4 MB on the graphics card. The canvas of the last one takes as much again.
 */
const MOST_PAGES = 6;
const GAP = 1;

/** A canvas full of white characters, which are tinted when they are drawn. */
export class GlyphPage {
  readonly frame: SpriteFrame;
  /** The texture coordinate of a white spot, used for drawing lines. */
  readonly white = 2 / PAGE_SIZE;
  private readonly source: CanvasSource;
  private readonly context: CanvasRenderingContext2D;
  private x = 5;
  private y = 0;
  private rowHeight = 5;
  private hasChanged = true;

  constructor() {
    const canvas = document.createElement('canvas');
    canvas.width = canvas.height = PAGE_SIZE;
    this.context = canvas.getContext('2d')!;
    this.context.fillStyle = this.context.strokeStyle = '#fff';
    this.context.lineJoin = 'round';
    // Otherwise some systems draw letters at whole pixels only.
    this.context.textRendering = 'geometricPrecision';
    this.context.fillRect(0, 0, 4, 4);
    this.source = new CanvasSource({ resource: canvas });
    this.frame = SpriteFrame.whole(new Picture(this.source));
  }

  /** Allocates a rectangle and returns its corner, or null if the page is full. */
  private place(width: number, height: number): { x: number; y: number } | null {
    if (this.x + width > PAGE_SIZE) {
      this.x = 0;
      this.y += this.rowHeight + GAP;
      this.rowHeight = 0;
    }
    if (this.y + height > PAGE_SIZE || width > PAGE_SIZE) return null;
    const place = { x: this.x, y: this.y };
    this.x += width + GAP;
    this.rowHeight = Math.max(this.rowHeight, height);
    return place;
  }

  /** `size`, the `outline` width and `shift` are in pixels. */
  draw(face: FontFace, char: string, size: number, outline: number, shift: number, ratio: number): Glyph | null {
    const { context } = this;
    context.font = face.css(size);
    const ink = context.measureText(char);
    const rim = Math.ceil(outline) + 1;
    const left = Math.ceil(ink.actualBoundingBoxLeft) + rim;
    const top = Math.ceil(ink.actualBoundingBoxAscent) + rim;
    const width = left + Math.ceil(ink.actualBoundingBoxRight + shift) + rim;
    const height = top + Math.ceil(ink.actualBoundingBoxDescent) + rim;
    const place = this.place(width, height);
    if (!place) return null;
    const { x, y } = place;
    if (outline) {
      context.lineWidth = outline * 2;
      context.strokeText(char, x + left + shift, y + top);
    }
    context.fillText(char, x + left + shift, y + top);
    this.hasChanged = true;
    return {
      page: this,
      u0: x / PAGE_SIZE,
      v0: y / PAGE_SIZE,
      u1: (x + width) / PAGE_SIZE,
      v1: (y + height) / PAGE_SIZE,
      left: -left / ratio,
      top: -top / ratio,
      width: width / ratio,
      height: height / ratio,
    };
  }

  /** Uploads the page at most once a frame, however many characters were added. */
  upload(): void {
    if (!this.hasChanged) return;
    this.hasChanged = false;
    this.source.update();
  }

  /** Frees the canvas, since no character will be added. The graphics card keeps the picture until its context is lost. */
  close(renderer: WebGLRenderer): void {
    const { canvas } = this.context;
    if (!canvas.width) return;
    // Uploads the page if no label has been drawn with it yet.
    renderer.texture.initSource(this.source);
    canvas.width = 0;
  }

  destroy(): void {
    // Hidden labels refer to the texture until they are repainted, and some are prepared for drawing all the same.
    this.source.unload();
    // Safari keeps a canvas's memory for some time after its last use, and has little of it for all canvases.
    this.context.canvas.width = 0;
  }
}

/** The glyph cache. Each character is rendered once per font, size, outline and shift. */
class Glyphs {
  /** Screen pixels per design unit. */
  private ratio = 1;
  private pages: GlyphPage[] = [];
  private readonly known = new Map<FontFace, Map<string, Glyph>>();
  /** The labels to repaint when the cache is cleared. */
  readonly users = new Set<{ _repaint(): void; _retypeset(): void }>();

  constructor() {
    onFontLoaded((isLate) => {
      if (!isLate) return;
      // The characters have other widths than those of the fallback font.
      for (const user of this.users) user._retypeset();
      this.clear();
    });
  }

  get pixelRatio(): number {
    return this.ratio;
  }
  set pixelRatio(value: number) {
    if (value === this.ratio) return;
    this.ratio = value;
    this.clear();
  }

  /** A page with its white spot, for lines. */
  whitePage(): GlyphPage {
    if (!this.pages.length) this.pages.push(new GlyphPage());
    return this.pages.at(-1)!;
  }

  /** `shift` is a fraction of a pixel by which the character is drawn further right. */
  get(face: FontFace, char: string, size: number, outline: number, shift: number): Glyph {
    let known = this.known.get(face);
    if (!known) this.known.set(face, (known = new Map()));
    const key = `${size} ${outline} ${shift} ${char}`;
    let glyph = known.get(key);
    if (!glyph) known.set(key, (glyph = this.draw(face, char, size, outline, shift)));
    return glyph;
  }

  private draw(face: FontFace, char: string, size: number, outline: number, shift: number): Glyph {
    // Move to the end of the queue, so that this runs after all labels of the frame have painted.
    frame.unpainted.delete(this);
    frame.unpainted.add(this);
    const { ratio } = this;
    // A character too large for a page is rendered smaller and scaled up.
    let scale = Math.min(ratio, (PAGE_SIZE * 0.4) / (size + outline * 2));
    const glyph = this.pages.at(-1)?.draw(face, char, size * scale, outline * scale, shift, scale);
    if (glyph) return glyph;
    if (this.pages.length >= MOST_PAGES) queueMicrotask(() => this.clear());
    const page = new GlyphPage();
    this.pages.push(page);
    // Some characters are many times wider than high, such as several emoji that the font can't join.
    for (; ; scale /= 2) {
      const fitting = page.draw(face, char, size * scale, outline * scale, shift, scale);
      if (fitting) return fitting;
    }
  }

  /** @internal */
  _paint(): void {
    for (const page of this.pages) page.upload();
    const { renderer } = uploads;
    if (renderer) for (const page of this.pages.slice(0, -1)) page.close(renderer);
  }

  /** Draws all characters anew, on other pages. */
  clear(): void {
    const old = this.pages;
    this.pages = [];
    this.known.clear();
    for (const user of this.users) user._repaint();
    // Visible labels keep using the old pages until they are repainted.
    setTimeout(() => old.forEach((page) => page.destroy()), 1000);
  }
}

export const glyphs = new Glyphs();
