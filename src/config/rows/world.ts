import type { Goods } from '../tables';

/** Places and buildings of the world. */
declare module '../tables' {
  interface Tables {
    mapPos: MapPositionRow;
    buildJump: BuildingButtonRow;
  }
}

export interface MapPositionRow {
  id: number;
  /** The cell. */
  pos: string | readonly [x: number, y: number] | readonly [readonly [x: number, y: number]];
  worldId: number;
  /** The area that it lies in, from 1. */
  area?: number;
  /** The NPC that stands here as a test placement. */
  type?: number;
}

/** A button on a building. */
export interface BuildingButtonRow {
  id: number;
  buildId: number;
  /** What unlocks it. */
  para?: Goods[];
  /** Lists of child buttons. */
  showButton?: number[][];
}
