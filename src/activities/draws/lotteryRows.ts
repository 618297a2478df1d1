import type { Goods } from '@/config/tables';

/** A pool of prizes with its prices, two rare prizes and a guarantee. */
export interface TemplateLotteryRow {
  id: number;
  /** Item, number and weight. */
  rewards: Goods[];
  singleItem: Goods[];
  multiItem: Goods[];
  /** At the latest this draw since the last one gives the first prize of `limit`. */
  guarantees: number;
  /** Prizes of the pool that a player gets only so often: item, number and how often. */
  limit: [item: number, num: number, cap: number][];
}

declare module '@/config/tables' {
  interface Tables {
    templateLottery: TemplateLotteryRow;
  }
}
