/** The positions, levels and costs of magatama. The client and the realm both use these rules. */
import { EGouYuType } from '@/battle/sim/kinds/fightTypes';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { gearReturns } from '../../rebirth/returns';
import { GOU_YU_ITEMS, type GouYuItem, type GouYuRecord } from '../gearTypes';
import '../gouYuAccessor';

/** The columns of a pair's three skills. */
export const gouYuSkillKeys = ['skill', 'yin', 'yang'] as const;

export const gouYuRowOf = (id: number | undefined) => gxls.getter.getByIdAndName(EXlsName.GOU_YU_BASE, id);

export const starOf = ({ id }: { id: number }): number => gouYuRowOf(id)?.star ?? 0;

export const mayWearGouYu = ({ star }: { star: number }): boolean =>
  star >= gxls.getter.getGouYuParam().gouYuUnlockCard;

/** The magatama level that opens a position. Slots and positions count from 1. */
export const unlockLevel = (slot: number, item: number): number =>
  gxls.getter.getGouYuParam().gouYuUnlockSlots[GOU_YU_ITEMS.length * (slot - 1) + item - 1] ?? Infinity;

export const gouYuSlotUnlock = ({ lv }: GouYuRecord, slot: number, item: number): boolean =>
  lv >= unlockLevel(slot, item);

/** The cost of the level after `lv`; undefined at the top. */
export function gouYuLevelCost(lv: number): Goods[] | undefined {
  const rowOf = (level: number) => gxls.getter.getByIdAndName(EXlsName.GOU_YU_SLOT_LEVEL, level);
  return rowOf(lv + 1) && rowOf(lv)?.levelSpend;
}

/**
 * Returns the cost of awakening, or for a yin or yang piece, of quenching towards `type`. Only the first item counts.
 */
export function quenchCost(piece: GouYuItem, type: EGouYuType): Goods[] {
  const { awakeSpend, yinSpend, yangSpend } = gouYuRowOf(piece.id) ?? {};
  const costs = !piece.type ? awakeSpend : type === EGouYuType.YIN ? yinSpend : yangSpend;
  return gxls.getter.addXlsGoods(costs ?? []).slice(0, 1);
}

/** The attributes that quenching towards `type` can give. */
export const quenchPool = (type: EGouYuType) =>
  gxls.getter.getGouYuParam()[type === EGouYuType.YIN ? 'refineYin' : 'refineYang'];

gearReturns.gouYu = ({ gouYu }) => (gouYu ? gxls.getter.getEquipGouYus(gouYu).map(({ id }): Goods => [id, 1]) : []);
gearReturns.gouYuLevel = ({ gouYu }) =>
  Array.from({ length: gouYu?.lv ?? 0 }, (_, lv) => gouYuLevelCost(lv) ?? []).flat();
