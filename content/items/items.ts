import type { ItemRow } from '@/config/rows/items';
import { EXlsName } from '@/config/xlsName';
import { table, type TableSource } from '../table';

/** The bag that an item lies in. */
export enum Bag {
  NONE = 0,
  PROP = 1,
  EQUIPMENT = 2,
  MATERIAL = 3,
  JADE = 4,
  FRAGMENT = 5,
  ARTIFACT_FRAGMENT = 7,
  TREASURE_FRAGMENT = 9,
  CARD = 12,
  ACTIVITY = 16,
}

/** What using an item does. */
export enum Use {
  EXCHANGE = 1,
  RANDOM_GIFT = 2,
  SPECIAL_GIFT = 3,
  JUMP = 4,
  DAN_YAO = 5,
  RANDOM_CARD = 6,
  ITEM_FRAGMENT = 7,
  XIU_LIAN = 8,
}

export type ItemContent = Omit<ItemRow, 'txtItem'> & { name: string; desc: string };

/** Items with their texts: a row of GLOBAL_ITEM and one of TXT_ITEM each. */
export function items(list: readonly ItemContent[]): TableSource[] {
  return [
    table(
      EXlsName.GLOBAL_ITEM,
      list.map(({ name: _name, desc: _desc, ...row }) => ({ coordType: row.type === Bag.NONE ? 1 : 2, ...row, txtItem: row.id })),
      { txtItem: EXlsName.TXT_ITEM, link: EXlsName.LINK_TABLE, acquire: EXlsName.GLOBAL_ITEM },
    ),
    table(
      EXlsName.TXT_ITEM,
      list.map(({ id, name, desc }) => ({ id, name, desc })),
    ),
  ];
}
