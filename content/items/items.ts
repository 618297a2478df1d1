import type { ItemRow } from '@/config/rows/items';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { t, table, type TableSource } from '../table';

/** The category name of an item, by bag type. */
const kinds: Partial<Record<number, string>> = {
  0: t('货币', 'Currency'),
  [EBagType.PROP]: t('道具', 'Item'),
  [EBagType.EQUIPMENT]: t('装备', 'Gear'),
  [EBagType.MATERIAL]: t('材料', 'Material'),
  [EBagType.JADE]: t('玉符', 'Jade'),
  [EBagType.FRAGMENT]: t('神魔碎片', 'Fragment of a card'),
  [EBagType.GONG_FA]: t('功法', 'Manual'),
  [EBagType.SQ_FRAGMENT]: t('神器碎片', 'Fragment of an artifact'),
  [EBagType.TD_CARD]: t('对弈牌', 'Duel card'),
  [EBagType.LB_FRAGMENT]: t('灵宝碎片', 'Fragment of a treasure'),
  [EBagType.WEAPON]: t('魂器', 'Weapon'),
  [EBagType.OTHER]: t('杂物', 'Sundry'),
  [EBagType.CARD]: t('神魔', 'Card'),
  [EBagType.FA_QI]: t('法器', 'Tool'),
  [EBagType.XI_RANG]: t('息壤', 'Living soil'),
  [EBagType.GOU_YU]: t('勾玉', 'Magatama'),
  [EBagType.ACTIVITY]: t('活动道具', 'Event item'),
  [EBagType.NEI_DAN]: t('内丹', 'Inner pill'),
};

export type ItemContent = Omit<ItemRow, 'txtItem'> & { name: string; desc: string };

/** Items with their texts: a row of GLOBAL_ITEM and one of TXT_ITEM each. */
export function items(list: readonly ItemContent[]): TableSource[] {
  return [
    table(
      EXlsName.GLOBAL_ITEM,
      list.map(({ name: _name, desc: _desc, ...row }) => ({
        coordType: row.type ? 2 : 1,
        isLink: 1,
        ...row,
        txtItem: row.id,
      })),
      { txtItem: EXlsName.TXT_ITEM, link: EXlsName.LINK_TABLE, acquire: EXlsName.GLOBAL_ITEM },
    ),
    table(
      EXlsName.TXT_ITEM,
      list.map(({ id, name, desc, type }) => ({ id, name, desc, typeName: kinds[type] ?? kinds[0]! })),
    ),
  ];
}
