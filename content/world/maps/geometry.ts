import type { Band, Cell, Patch } from './description';

/** A value for each point of a world, in cells. Shapes are positive inside and tell the distance to their edge. */
export type Field = (x: number, y: number) => number;

/** Smooth noise from -1 to 1 whose features are about `size` cells wide. */
export function noise(seed: number, size: number): Field {
  const corner = (x: number, y: number) => {
    const mixed = Math.imul(x + seed * 101, 374761393) ^ Math.imul(y - seed * 37, 668265263);
    return (Math.imul(mixed ^ (mixed >>> 13), 1274126177) >>> 8) / 0x800000 - 1;
  };
  const blend = (from: number, to: number, share: number) => from + (to - from) * share * share * (3 - 2 * share);
  return (x, y) => {
    // The lattice is turned, so that its rows don't show.
    const u = (0.8 * x + 0.6 * y) / size;
    const v = (0.8 * y - 0.6 * x) / size;
    const column = Math.floor(u);
    const row = Math.floor(v);
    const low = blend(corner(column, row), corner(column + 1, row), u - column);
    return blend(low, blend(corner(column, row + 1), corner(column + 1, row + 1), u - column), v - row);
  };
}

/** Points along a smooth curve through the cells, about `step` cells apart. */
export function curve(cells: readonly Cell[], step: number): Cell[] {
  const points = cells.slice(1).flatMap((to, index) => {
    const from = cells[index]!;
    const before = cells[index - 1] ?? from;
    const after = cells[index + 2] ?? to;
    const count = Math.ceil(Math.hypot(to[0] - from[0], to[1] - from[1]) / step);
    const at = (axis: 0 | 1, t: number) => {
      const [a, b, c, d] = [before[axis], from[axis], to[axis], after[axis]];
      return b + 0.5 * t * (c - a + t * (2 * a - 5 * b + 4 * c - d + t * (3 * (b - c) + d - a)));
    };
    return Array.from({ length: count }, (_, part): Cell => [at(0, part / count), at(1, part / count)]);
  });
  return [...points, cells.at(-1)!];
}

export const distanceTo =
  (points: readonly Cell[]): Field =>
  (x, y) => {
    let least = Infinity;
    for (const point of points) least = Math.min(least, (point[0] - x) ** 2 + (point[1] - y) ** 2);
    return Math.sqrt(least);
  };

export function band({ through, width }: Band): Field {
  const distance = distanceTo(curve(through, 0.4));
  return (x, y) => width / 2 - distance(x, y);
}

export const patch =
  ([centreX, centreY, radiusX, radiusY]: Patch): Field =>
  (x, y) =>
    (1 - Math.sqrt(((x - centreX) / radiusX) ** 2 + ((y - centreY) / radiusY) ** 2)) * Math.min(radiusX, radiusY);

export const union =
  (shapes: readonly Field[]): Field =>
  (x, y) => {
    let most = -99;
    for (const shape of shapes) most = Math.max(most, shape(x, y));
    return most;
  };
