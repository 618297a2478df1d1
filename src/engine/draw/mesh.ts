import { Bounds, Texture } from 'pixi.js';
import type { SpriteFrame } from '../assets/spriteFrame';
import type { Point, Rect } from '../math';

/** The shared index buffer, with two triangles for each quad. */
let corners = new Uint16Array(0);

function cornersFor(quads: number): Uint16Array {
  if (corners.length >= quads * 6) return corners;
  const list = new Uint16Array(quads * 12);
  for (let quad = 0; quad < quads * 2; quad++)
    list.set(
      [0, 1, 2, 0, 2, 3].map((corner) => quad * 4 + corner),
      quad * 6,
    );
  corners = list;
  return list;
}

/**
 * A textured mesh of quads with four vertices each. Positions are units from the node's anchor point with y downwards;
 * texture coordinates run from 0 to 1 from the top left corner.
 */
export class Mesh {
  positions = new Float32Array(8);
  uvs = new Float32Array(8);
  quads = 0;
  texture = Texture.EMPTY;
  /** Whether the mesh is one quad that fills `bounds` with the whole frame, for which the renderer has a fast path. */
  isPlain = false;
  /** The bounding box of all quads. */
  readonly bounds = new Bounds(0, 0, 0, 0);

  /** The frame's rectangle in texture coordinates. */
  private u = 0;
  private v = 0;
  private uWidth = 1;
  private vHeight = 1;

  get indices(): Uint16Array {
    return cornersFor(this.quads);
  }

  start({ texture }: SpriteFrame, { x, y, width, height }: Rect): void {
    this.texture = texture;
    const { uvs } = texture;
    this.u = uvs.x0;
    this.v = uvs.y0;
    this.uWidth = uvs.x2 - uvs.x0;
    this.vHeight = uvs.y2 - uvs.y0;
    this.quads = 0;
    this.isPlain = false;
    this.bounds.set(x, y, x + width, y + height);
  }

  /** Adds an axis-aligned quad with its texture coordinates. */
  rect(left: number, top: number, right: number, bottom: number, u0: number, v0: number, u1: number, v1: number): void {
    this.reserve(1);
    this.point(0, left, top, u0, v0);
    this.point(1, right, top, u1, v0);
    this.point(2, right, bottom, u1, v1);
    this.point(3, left, bottom, u0, v1);
    this.quads++;
  }

  /** Adds a quad from four points in the unit square, mapped onto `area` and the frame. */
  piece(area: Rect, points: readonly [Point, Point, Point, Point]): void {
    this.reserve(1);
    points.forEach(({ x, y }, index) => this.point(index, area.x + x * area.width, area.y + y * area.height, x, y));
    this.quads++;
  }

  private point(corner: number, x: number, y: number, u: number, v: number): void {
    const at = (this.quads * 4 + corner) * 2;
    this.positions[at] = x;
    this.positions[at + 1] = y;
    this.uvs[at] = this.u + u * this.uWidth;
    this.uvs[at + 1] = this.v + v * this.vHeight;
  }

  /** Makes room for this many more quads. */
  reserve(quads: number): void {
    const needed = (this.quads + quads) * 8;
    if (needed <= this.positions.length) return;
    this.positions = grown(this.positions, needed);
    this.uvs = grown(this.uvs, needed);
  }
}

function grown(from: Float32Array, needed: number): Float32Array<ArrayBuffer> {
  const to = new Float32Array(Math.max(needed, from.length * 2));
  to.set(from);
  return to;
}

/** The whole frame, stretched over the area. */
export function plain(mesh: Mesh, { x, y, width, height }: Rect): void {
  mesh.rect(x, y, x + width, y + height, 0, 0, 1, 1);
}

/** Nine-slice scaling: the corners keep their size, and the edges and middle stretch. */
export function sliced(mesh: Mesh, { x, y, width, height }: Rect, frame: SpriteFrame): void {
  const [top, right, bottom, left] = frame.border!;
  const { size } = frame;
  // Where there is no room for the corners, they shrink together.
  const tight = Math.min(1, width / (left + right || 1), height / (top + bottom || 1));
  const xs = [x, x + left * tight, x + width - right * tight, x + width];
  const ys = [y, y + top * tight, y + height - bottom * tight, y + height];
  mesh.reserve(9);
  const us = [0, left / size.width, 1 - right / size.width, 1];
  const vs = [0, top / size.height, 1 - bottom / size.height, 1];
  for (let row = 0; row < 3; row++) {
    for (let column = 0; column < 3; column++) {
      if (us[column + 1]! <= us[column]! || vs[row + 1]! <= vs[row]!) continue;
      mesh.rect(
        xs[column]!,
        ys[row]!,
        xs[column + 1]!,
        ys[row + 1]!,
        us[column]!,
        vs[row]!,
        us[column + 1]!,
        vs[row + 1]!,
      );
    }
  }
}

/** More tiles than this would mean that the texture is far too small for its node. */
const MOST_TILES = 4096;

/**
 * Tiles the frame at its natural size from the lower left corner, clipping the last tiles. `area` is the whole node;
 * the frame's transparent margin separates the tiles.
 */
export function tiled(mesh: Mesh, area: Rect, { size, trim }: SpriteFrame): void {
  const columns = Math.ceil(area.width / size.width - 1e-6);
  const rows = Math.ceil(area.height / size.height - 1e-6);
  // The negation also catches NaN from a frame without a size.
  if (!(columns * rows <= MOST_TILES)) {
    plain(mesh, area);
    return;
  }
  const ground = area.y + area.height;
  const end = area.x + area.width;
  for (let row = 0; row < rows; row++) {
    const top = ground - (row + 1) * size.height + trim.y;
    const cut = Math.max(0, area.y - top);
    if (cut >= trim.height) continue;
    for (let column = 0; column < columns; column++) {
      const left = area.x + column * size.width + trim.x;
      const right = Math.min(end, left + trim.width);
      if (right > left)
        mesh.rect(left, top + cut, right, top + trim.height, 0, cut / trim.height, (right - left) / trim.width, 1);
    }
  }
}

/** A part of the frame between two points of one axis, which runs to the right or upwards. */
export function bar(mesh: Mesh, { x, y, width, height }: Rect, upright: boolean, start: number, range: number): void {
  const from = Math.max(0, Math.min(start, start + range));
  const to = Math.max(from, Math.min(1, Math.max(start, start + range)));
  if (upright) mesh.rect(x, y + height * (1 - to), x + width, y + height * (1 - from), 0, 1 - to, 1, 1 - from);
  else mesh.rect(x + width * from, y, x + width * to, y + height, from, 0, to, 1);
}

/** The most pieces a sweep needs: one for each side of the frame, plus one if it ends on the side where it began. */
const PIECES = 5;

/**
 * The sector swept by a ray from the centre. It begins at `start` turns, anticlockwise from the right, and covers `range`
 * turns; a negative range runs clockwise.
 */
export function radial(mesh: Mesh, area: Rect, start: number, range: number): void {
  const middle = { x: 0.5, y: 0.5 };
  const from = range < 0 ? start + Math.max(-1, range) : start;
  const to = from + Math.min(1, Math.abs(range));
  const edge = (turn: number) => rim(middle, turn, area);
  // Where the sweep passes a corner of the frame, a new piece begins.
  const stops = [from];
  const corners = [0, 1, 2, 3].map((corner) => turnOf(middle, corner, area));
  for (let round = Math.floor(from) - 1; round <= to; round++) {
    for (const corner of corners)
      if (corner + round > from + 1e-6 && corner + round < to - 1e-6) stops.push(corner + round);
  }
  stops.sort((a, b) => a - b);
  stops.push(to);
  for (let i = 0; i < PIECES; i++) {
    const begin = edge(stops[Math.min(i, stops.length - 1)]!);
    const end = edge(stops[Math.min(i + 1, stops.length - 1)]!);
    // The number of pieces is constant, so animating the range is cheap.
    mesh.piece(area, [middle, begin, end, end]);
  }
}

/** The direction of a corner of the unit square, as it looks on the area. */
function turnOf(middle: Point, corner: number, { width, height }: Rect): number {
  const x = corner === 0 || corner === 3 ? 1 : 0;
  const y = corner < 2 ? 0 : 1;
  const turn = Math.atan2((middle.y - y) * height, (x - middle.x) * width) / (2 * Math.PI);
  return turn < 0 ? turn + 1 : turn;
}

/** Where a ray from the middle leaves the unit square. */
function rim(middle: Point, turn: number, { width, height }: Rect): Point {
  const dx = Math.cos(turn * 2 * Math.PI) / width;
  const dy = -Math.sin(turn * 2 * Math.PI) / height;
  const along = (place: number, step: number) =>
    Math.abs(step) < 1e-12 ? Infinity : ((step > 0 ? 1 : 0) - place) / step;
  const reach = Math.max(0, Math.min(along(middle.x, dx), along(middle.y, dy)));
  return { x: middle.x + dx * reach, y: middle.y + dy * reach };
}
