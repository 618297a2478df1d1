/** A cell as column and row. A world is 48 cells wide and high, from -24 to 23; y grows northwards. */
export type Cell = readonly [x: number, y: number];

export const WORLD_CELLS = 48;

/** A band along a smooth curve: a river or a mountain range. */
export interface Band {
  through: Cell[];
  width: number;
}

/** An ellipse with an uneven edge: a lake, a wood or an island. */
export type Patch = readonly [x: number, y: number, radiusX: number, radiusY: number];

export interface Area {
  name: string;
  /** Named places. Scenery keeps clear of them, and a cell belongs to the area of the nearest one. */
  sites: Record<string, Cell>;
  /** Small clearings for people, monsters and events, in the order in which the road passes them. */
  spots: Cell[];
}

export type Climate = 'meadow' | 'desert' | 'snow';

/** Everything that a world's ground image, scenery, fog and walkable cells are derived from. */
export interface WorldDescription {
  /** The id of the world, which is also the id of its only sub-map. */
  id: number;
  name: string;
  climate: Climate;
  /** In the order in which they open. */
  areas: Area[];
  /** Each leads through sites and cells. A road cuts through woods and mountains and gets a bridge over water. */
  roads: (string | Cell)[][];
  rivers: Band[];
  lakes: Patch[];
  /** If there are any, everything outside them is sea. */
  islands?: Patch[];
  ranges: Band[];
  woods: Patch[];
}
