import type { ItemMonitorRow } from '@/config/rows/items';
import { EXlsName } from '@/config/xlsName';
import { table } from '../table';

const bar = (id: number, ...items: number[]): ItemMonitorRow => ({ id, items, pos: [[0, 0]] });

/** Which currencies and items a screen shows on top. */
export default table(
  EXlsName.ITEM_MONITOR,
  [
    bar(1, 201, 202),
    bar(2, 203, 201, 202),
    bar(3, 201, 3001, 3002),
    bar(10, 1101, 201),
    bar(11, 1102, 202),
    bar(22, 1103, 207),
  ],
  { items: EXlsName.GLOBAL_ITEM },
);
