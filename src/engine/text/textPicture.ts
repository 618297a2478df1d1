import type { SpriteFrame } from '../assets/spriteFrame';
import { bgrOf } from '../draw/color';
import { GREY } from '../draw/grey';
import { Mesh, plain } from '../draw/mesh';
import { NodeView, ROUND, Shape } from '../draw/nodeView';
import type { Rect } from '../math';
import { isWide } from './characters';
import type { FontFace } from './fonts';
import { glyphs } from './glyphs';

const NOWHERE: Rect = { x: 0, y: 0, width: 0, height: 0 };

class Layer {
  readonly mesh = new Mesh();
  readonly shape = new Shape();
  color = '';

  constructor(readonly view: NodeView) {
    this.shape.mesh = this.mesh;
  }
}

/**
 * Letters below this size, in pixels, are drawn at quarters of a pixel. At whole ones, the gaps between them would differ so
 * much that words run together.
 */
const FINE_SIZE = 24;

/**
 * The display object of a text, with one list of quads per colour on the shared glyph pages. Add characters back to
 * front between `begin` and `end`; `nextLayer` draws what follows above everything before it.
 */
export class TextPicture extends NodeView {
  private readonly layers: Layer[] = [];
  private count = 0;
  private layerStart = 0;

  begin(): void {
    this.count = this.layerStart = 0;
  }

  nextLayer(): void {
    this.layerStart = this.count;
  }

  /** `x` and `y` are the character's position on its baseline, y downwards. */
  char(face: FontFace, char: string, size: number, x: number, y: number, color: string, outline = 0): void {
    const ratio = glyphs.pixelRatio;
    const steps = size * ratio < FINE_SIZE && !isWide(char) ? 4 : 1;
    const place = Math.round(x * ratio * steps) / steps;
    const pixel = Math.floor(place);
    const glyph = glyphs.get(face, char, size, outline, place - pixel);
    const left = Math.round(pixel + glyph.left * ratio) / ratio;
    const top = Math.round((y + glyph.top) * ratio) / ratio;
    this.meshFor(glyph.page.frame, color).rect(
      left,
      top,
      left + glyph.width,
      top + glyph.height,
      glyph.u0,
      glyph.v0,
      glyph.u1,
      glyph.v1,
    );
  }

  /** Adds an underline or strike-through line. */
  line(x: number, y: number, width: number, thickness: number, color: string): void {
    const page = glyphs.whitePage();
    const { white } = page;
    this.meshFor(page.frame, color).rect(
      x,
      y - thickness / 2,
      x + width,
      y + thickness / 2,
      white,
      white,
      white,
      white,
    );
  }

  /** The rectangle is that of the whole frame, including its transparent margin. */
  picture(frame: SpriteFrame, { x, y, width, height }: Rect): void {
    const wide = width / frame.size.width;
    const tall = height / frame.size.height;
    const { trim } = frame;
    plain(this.meshFor(frame, '#ffffff'), {
      x: x + trim.x * wide,
      y: y + trim.y * tall,
      width: trim.width * wide,
      height: trim.height * tall,
    });
    // Start a new layer, because another frame of the same atlas has different texture coordinates.
    this.nextLayer();
  }

  private meshFor(frame: SpriteFrame, color: string): Mesh {
    for (let i = this.layerStart; i < this.count; i++) {
      const { mesh, color: own } = this.layers[i]!;
      if (mesh.texture === frame.texture && own === color) return mesh;
    }
    const layer = (this.layers[this.count] ??= new Layer(this.count ? this.addChild(new NodeView()) : this));
    this.count++;
    layer.color = color;
    layer.shape.tint = bgrOf(color);
    layer.shape.alpha = color.length === 9 ? Number.parseInt(color.slice(7), 16) / 255 : 1;
    layer.mesh.start(frame, NOWHERE);
    return layer.mesh;
  }

  /** The size is that of the node, for effects that work on the whole text. */
  end(left: number, top: number, width: number, height: number, grey: boolean): void {
    this.layers.forEach(({ view, mesh, shape }, index) => {
      shape.flag = grey ? GREY : ROUND;
      mesh.bounds.set(left, top, left + width, top + height);
      view.shape = index < this.count ? shape : null;
    });
  }
}
