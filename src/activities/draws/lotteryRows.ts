import type { Goods } from '@/config/tables';

/** A pool of prizes with its prices. */
export interface TemplateLotteryRow {
  id: number;
  /** Item, number and weight. */
  rewards: Goods[];
  /** The item costs of one draw and of ten. */
  singleItem: Goods[];
  multiItem: Goods[];
  /** The currency costs of one draw and of ten, and how many draws of a turn can be paid so. */
  singleYu?: Goods[];
  multiYu?: Goods[];
  currencyMax?: number;
  freeCount?: number;
  /** At the latest this draw since the last one gives the first prize of `limit`. */
  guarantees?: number;
  /** Prizes of the pool that a player gets only so often: item, number and how often. */
  limit?: [item: number, num: number, cap: number][];
  /** The cost of a step on a board, by the highest floor that it applies to. */
  spend?: [item: number, num: number, floor: number][];
}

declare module '@/config/tables' {
  interface Tables {
    templateLottery: TemplateLotteryRow;
  }
}
