import { WORLD_CELLS } from '../../world/maps/description';
import type { Field } from '../../world/maps/geometry';
import { FIRST_CELL } from '../../world/maps/terrain';
import { BOARD_SIZE } from '@/world/map/worldConstants';

/** The place of a point of the world in the ground image, whose y grows downwards. */
export const imageX = (x: number) => Math.round((x - FIRST_CELL + 0.5) * BOARD_SIZE);
export const imageY = (y: number) => Math.round((FIRST_CELL + WORLD_CELLS - 0.5 - y) * BOARD_SIZE);

/**
 * Samples a field `step` cells apart. The result gives the outline of everything above a level, as path data for the
 * even-odd rule. It is found by marching squares; the outermost samples count as low, so every outline closes.
 */
export function contoursOf(field: Field, step: number): (level: number) => string {
  const count = Math.ceil((WORLD_CELLS + 4) / step) + 1;
  const at = (index: number) => FIRST_CELL - 2.5 + index * step;
  const values = Float32Array.from({ length: count * count }, (_, index) => {
    const [column, row] = [index % count, Math.floor(index / count)];
    return column % (count - 1) && row % (count - 1) ? field(at(column), at(row)) : -99;
  });

  return (level) => {
    // An edge is twice the index of its first sample, plus 1 if it runs upwards.
    const next = new Map<number, number>();
    for (let index = 0; index < count * (count - 1) - 1; index++) {
      const above = values[index]! > level;
      const corners = [index, index + 1, index + 1 + count, index + count];
      if (corners.every((corner) => values[corner]! > level === above)) continue;
      const inside = corners.map((corner) => values[corner]! > level);
      const edges = [2 * index, 2 * index + 3, 2 * (index + count), 2 * index + 1];
      for (let side = 0; side < 4; side++) {
        if (!inside[side] || inside[(side + 1) % 4]) continue;
        let exit = side + 1;
        while (!inside[(exit + 1) % 4]) exit++;
        next.set(edges[side]!, edges[exit % 4]!);
      }
    }

    const crossing = (edge: number) => {
      const [index, isUpwards] = [edge >> 1, edge & 1];
      const share = (level - values[index]!) / (values[index + (isUpwards ? count : 1)]! - values[index]!);
      const x = at((index % count) + (isUpwards ? 0 : share));
      return [imageX(x), imageY(at(Math.floor(index / count) + (isUpwards ? share : 0)))] as const;
    };
    let data = '';
    for (const start of next.keys()) {
      const points = [];
      for (let edge: number | undefined = start; edge !== undefined && next.has(edge);) {
        points.push(crossing(edge));
        const following: number | undefined = next.get(edge);
        next.delete(edge);
        edge = following;
      }
      data += smoothLoop(points);
    }
    return data;
  };
}

/** A closed curve through the midpoints of a polygon's sides. */
function smoothLoop(points: readonly (readonly [number, number])[]): string {
  const middle = (index: number) => {
    const [from, to] = [points.at(index)!, points[(index + 1) % points.length]!];
    return `${(from[0] + to[0]) / 2} ${(from[1] + to[1]) / 2}`;
  };
  return `M${middle(-1)}${points.map(([x, y], index) => `Q${x} ${y} ${middle(index)}`).join('')}Z`;
}
