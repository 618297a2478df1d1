/*
 * Deforms a textured grid whose vertices are rewritten by each call of `shape`. The constructor
 * builds the grid's texture coordinates and triangles once, then calls `shape` with zeros for the
 * undeformed pose. Both steps must walk rows and columns in the same order, since a vertex is
 * identified only by its place in the buffer. Rows run along the cloth from left or top, whichever
 * side is held.
 */
import { Mesh, MeshGeometry } from 'pixi.js';
import type { SpriteFrame } from '../assets/spriteFrame';
import type { ClothFile } from './format';

const ALONG = 8;
const ACROSS = 2;

/** A textured mesh that is fixed on one side and bends and flutters on the other. */
export class Cloth extends Mesh<MeshGeometry> {
  private readonly upright: boolean;
  private readonly fromEnd: boolean;
  private readonly waves: number;
  private readonly pace: number;
  private readonly left: number;
  private readonly top: number;

  constructor(
    private readonly frame: SpriteFrame,
    { held, waves = 0.7, pace = 2.4 }: ClothFile,
    anchorX: number,
    anchorY: number,
  ) {
    // Kept in a local first because `this` can't be used before `super` returns.
    const upright = held === 'top' || held === 'bottom';
    super({ geometry: gridOf(upright, frame), texture: frame.texture });
    this.upright = upright;
    this.fromEnd = held === 'bottom' || held === 'right';
    this.waves = waves;
    this.pace = pace;
    const { width, height } = frame.size;
    this.left = -anchorX * width;
    // The anchor counts from the bottom but the mesh's y axis points down, so an anchorY of 1 puts
    // the top edge at 0.
    this.top = -(1 - anchorY) * height;
    this.shape(0, 0, 0, 0);
  }

  /** Positions the grid's vertices. `clock` is any steadily increasing time. */
  shape(bend: number, flutter: number, swell: number, clock: number): void {
    // Only the visible part bends; the frame's transparent margin is ignored.
    const { trim } = this.frame;
    const length = this.upright ? trim.height : trim.width;
    const breadth = this.upright ? trim.width : trim.height;
    const start = this.upright ? trim.y : trim.x;
    const edge = this.upright ? trim.x : trim.y;
    const buffer = this.geometry.getBuffer('aPosition');
    const positions = buffer.data;
    const turn = (clock / this.pace) * 2 * Math.PI;
    let at = 0;
    for (let row = 0; row <= ALONG; row++) {
      // 0 at the held side and 1 at the free one, so the terms below vanish where the cloth is
      // fixed.
      const along = this.fromEnd ? 1 - row / ALONG : row / ALONG;
      const place = start + (length * row) / ALONG;
      // The bend grows with the square of the distance: with length 100 and bend 0.5, the middle
      // moves by 12.5 and the free end by 50.
      const shift =
        length * (bend * along * along + flutter * along * Math.sin(turn - along * this.waves * 2 * Math.PI));
      const width = breadth * (1 + swell * Math.sin(Math.PI * along));
      for (let column = 0; column <= ACROSS; column++) {
        const across = edge + breadth / 2 + width * (column / ACROSS - 0.5) + shift;
        positions[at++] = this.left + (this.upright ? across : place);
        positions[at++] = this.top + (this.upright ? place : across);
      }
    }
    buffer.update();
  }
}

/** Builds a grid over the frame's visible part, ordered along the cloth first. `shape` sets the positions. */
function gridOf(upright: boolean, { size, trim }: SpriteFrame): MeshGeometry {
  const uvs: number[] = [];
  const indices: number[] = [];
  for (let row = 0; row <= ALONG; row++) {
    for (let column = 0; column <= ACROSS; column++) {
      const [right, down] = upright ? [column / ACROSS, row / ALONG] : [row / ALONG, column / ACROSS];
      // Fractions of the full frame, margin included, because `trim` is measured within `size`.
      uvs.push((trim.x + trim.width * right) / size.width, (trim.y + trim.height * down) / size.height);
      if (row === ALONG || column === ACROSS) continue;
      // Each row holds three vertices, so row 1, column 1 gives corner 4 and below 7, and the
      // triangles 4, 5, 7 and 5, 8, 7.
      const corner = row * (ACROSS + 1) + column;
      const below = corner + ACROSS + 1;
      indices.push(corner, corner + 1, below, corner + 1, below + 1, below);
    }
  }
  return new MeshGeometry({
    positions: new Float32Array(uvs.length),
    uvs: new Float32Array(uvs),
    indices: new Uint32Array(indices),
  });
}
