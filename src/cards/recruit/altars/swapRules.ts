import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { cardRowOf } from '../../cardValues';

declare module '@/config/tables' {
  interface Tables {
    cardChange: SwapRow;
  }
}

/** The price of swapping a card of one camp and star. */
export interface SwapRow {
  id: number;
  camp: number;
  star: number;
  itemSpend: Goods[];
}

/** Returns nothing for a card that can't be swapped. */
export function swapRowOf(card: { id: number; star: number }): SwapRow | undefined {
  const rows = rowsOf(EXlsName.CARD_CHANGE);
  return rows.find(({ camp, star }) => camp === cardRowOf(card.id)?.cardCamp && star === card.star);
}
