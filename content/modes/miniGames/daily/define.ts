import type { Goods } from '@/config/tables';
import { STONES } from '../../../recharge/goods';
import { TALLY } from '../tally';

/** One right answer, one box of the card flip, and the least of the catches. */
export const prize: Goods[] = [
  [TALLY, 1],
  [STONES, 10_000],
];
