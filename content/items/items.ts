import type { ItemRow } from '@/config/rows/items';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource } from '../table';

export type ItemContent = Omit<ItemRow, 'txtItem'> & { name: string; desc: string };

/** Items with their texts: a row of GLOBAL_ITEM and one of TXT_ITEM each. */
export function items(list: readonly ItemContent[]): TableSource[] {
  return [
    table(
      EXlsName.GLOBAL_ITEM,
      list.map(({ name: _name, desc: _desc, ...row }) => ({ coordType: row.type ? 2 : 1, ...row, txtItem: row.id })),
      { txtItem: EXlsName.TXT_ITEM, link: EXlsName.LINK_TABLE, acquire: EXlsName.GLOBAL_ITEM },
    ),
    table(
      EXlsName.TXT_ITEM,
      list.map(({ id, name, desc }) => ({ id, name, desc })),
    ),
  ];
}
