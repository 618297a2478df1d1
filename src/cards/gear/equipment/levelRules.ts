/** Strengthening and refining a piece of equipment. Client and realm share these rules. */
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { BASE_VALUE } from '@/core/constants/numbers';
import type { EquipmentEntry } from '../gearTypes';

export enum CARDEQUIPUP {
  QIANGHUA = 0,
  JINGLIAN = 1,
}

export const levelKinds = {
  [CARDEQUIPUP.QIANGHUA]: { field: 'strongLv', table: EXlsName.EQUIP_STRONG, top: 'maxStrong', factor: 'spendStrong' },
  [CARDEQUIPUP.JINGLIAN]: { field: 'refineLv', table: EXlsName.EQUIP_REFINE, top: 'maxRefine', factor: 'spendRefine' },
} as const;

/** Where a piece stands in one of the two operations. `cost` is that of the next level. */
export function levelStateOf(piece: EquipmentEntry, operation: CARDEQUIPUP) {
  const { field, table, top, factor } = levelKinds[operation];
  const item = gxls.getter.getByIdAndName(EXlsName.EQUIP_BASE_NEW, piece.id);
  const level = piece[field] ?? 0;
  const row = item && gxls.getter.getByIdAndName(table, level);
  const scaled = (goods: readonly Goods[] = []): Goods[] =>
    goods.map(([id, num]) => [id, Math.round((num * (item?.[factor] || BASE_VALUE)) / BASE_VALUE)]);
  return { level, isTop: level >= (item?.[top] ?? 0), cost: scaled(row?.levelSpend), refund: scaled(row?.levelReturn) };
}

/** Returns the refund for a piece's levels when it goes back to the bag. Jades and weapons keep their levels. */
export const levelRefundOf = (piece: EquipmentEntry): Goods[] =>
  [CARDEQUIPUP.QIANGHUA, CARDEQUIPUP.JINGLIAN].flatMap((operation) => levelStateOf(piece, operation).refund);
