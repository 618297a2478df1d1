import { type Cell, type Patch, WORLD_CELLS, type WorldDescription } from './description';
import { band, curve, distanceTo, type Field, noise, patch, union } from './geometry';

/** The shapes of a world. The ground image, the scenery and the walkable cells all come from these, so they agree. */
export interface Terrain {
  water: Field;
  rock: Field;
  wood: Field;
  /** The room around sites and spots. */
  clearing: Field;
  roads: Cell[][];
  /** The distance to the middle of the nearest road. */
  toRoad: Field;
  /** The area that a point belongs to, counted from 1. */
  areaAt: Field;
  isPassable(x: number, y: number): boolean;
}

/** The lowest column and row. */
export const FIRST_CELL = -WORLD_CELLS / 2;
/** Mountains frame a world that has no sea, this many cells deep. */
const FRAME = 2.4;
/** Cells this close to the middle of a road are walkable. That keeps a diagonal bridge connected. */
const ROAD_REACH = 0.95;

function clearingsOf({ sites, spots }: WorldDescription['areas'][number]): Patch[] {
  return [
    ...Object.entries(sites).map(([name, [x, y]]): Patch => [x, y + 0.9, name === 'city' ? 3.7 : 2.8, 2.9]),
    ...spots.map(([x, y]): Patch => [x, y + 0.5, 1.7, 1.9]),
  ];
}

export function terrainOf(world: WorldDescription): Terrain {
  const [coarse, fine] = [noise(world.id, 3.4), noise(world.id + 9, 1.3)];
  const uneven =
    (shape: Field): Field =>
    (x, y) =>
      shape(x, y) + 0.45 * coarse(x, y) + 0.16 * fine(x, y);

  const sites: Record<string, Cell> = Object.assign({}, ...world.areas.map((area) => area.sites));
  const cellOf = (stop: string | Cell) => (typeof stop === 'string' ? sites[stop]! : stop);
  const roads = world.roads.map((stops) => curve(stops.map(cellOf), 0.25));
  const toRoad = distanceTo(roads.flat());
  const areas = world.areas.map((area) => union(clearingsOf(area).map(patch)));
  const clearing = union(areas);

  const land = world.islands && union(world.islands.map(patch));
  const sea: Field[] = land ? [(x, y) => -land(x, y)] : [];
  const wet = uneven(union([...world.rivers.map(band), ...world.lakes.map(patch), ...sea]));
  const water: Field = (x, y) => Math.min(wet(x, y), 0.2 * fine(x, y) - 0.3 - clearing(x, y));
  /** Mountains and woods give way to water, roads and clearings. */
  const onFreeLand =
    (shape: Field): Field =>
    (x, y) => {
      const depth = shape(x, y);
      return depth < -2 ? depth : Math.min(depth, -water(x, y) - 0.1, toRoad(x, y) - 1.2, -clearing(x, y));
    };
  const frame: Field[] = land ? [] : [(x, y) => Math.max(Math.abs(x + 0.5), Math.abs(y + 0.5)) + FIRST_CELL + FRAME];
  const rock = onFreeLand(uneven(union([...world.ranges.map(band), ...frame])));
  const wood = onFreeLand(uneven(union(world.woods.map(patch))));

  return {
    water,
    rock,
    wood,
    clearing,
    roads,
    toRoad,
    areaAt(x, y) {
      const depths = areas.map((area) => area(x, y));
      return depths.indexOf(Math.max(...depths)) + 1;
    },
    isPassable: (x, y) => (water(x, y) < -0.1 && rock(x, y) < 0 && wood(x, y) < 0) || toRoad(x, y) <= ROAD_REACH,
  };
}
