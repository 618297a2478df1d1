import type { PointCell } from '@/config/lookups/pointText';
import type { Goods } from '@/config/tables';

/** A treasure of the pavilion. */
export interface TreasureRow {
  id: number;
  /** The first entry is the cost of one exchange. */
  spend1: Goods[];
  /** The condition that unlocks it. */
  point?: PointCell;
  para?: number;
  /** Its name, the text while it is locked, and the format of its description. */
  txtDesc: number;
  /** Frames of the atlas "treasures": the treasure, its shelf and the plaque for its name. */
  icon: number;
  background: string;
  titleAct: string;
  /** The GLOBAL_REWARD row with the pool. */
  reward: number;
  /** The most exchanges in one request. */
  max: number;
}

declare module '@/config/tables' {
  interface Tables {
    treasurePara: TreasureRow;
  }
}

/** How many exchanges the second button makes; below 2 it is hidden. */
export const exchangesAtOnce = (held: number, cost: number, max: number): number =>
  Math.min(Math.floor(held / (cost || 1)), max);
