/** The levels, forging rounds and costs of weapons. Client and realm share these rules. */
import { gxls } from '@/config/gxls';
import { rowsOf } from '@/config/lookups/tableRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import type { WeaponLevelRow } from '../gearRows';
import { type EquipmentEntry, EWeaponSpendType } from '../gearTypes';

/** Every level above this one is a step of forging. */
export const minForgeLv = 50;
export const FORGE_STEPS = 5;

export const weaponLevels = (): WeaponLevelRow[] => rowsOf(EXlsName.WEAPON_LV);
const weaponLevelOf = (level: number): WeaponLevelRow | undefined =>
  gxls.getter.getByIdAndName(EXlsName.WEAPON_LV, level);
export const maxWeaponLv = (): number => weaponLevels().at(-1)?.id ?? -1;
export const weaponFragmentId = (): number => gxls.getter.getGlobalParamById('shenBingFragmentId') ?? 0;

/** The weapon that is made for a card, if there is one. */
export function getHunQiIDByCardID(card: number): number | undefined {
  const weapons = rowsOf(EXlsName.WEAPON_BASE);
  return weapons.find(({ limitCard }) => gxls.getter.xlxItem2Array(limitCard).includes(card))?.id;
}

/** The weapon that is made for a card, at its highest level. */
export function getMaxHunQiByCardID(card: number): { id: number; lv: number } | undefined {
  const id = getHunQiIDByCardID(card);
  return id ? { id, lv: Math.max(0, maxWeaponLv()) } : undefined;
}

/** The round of forging that a level is in, and its step within that round, both from 1. */
export function getForgeInfo(level: number): { forgeNum: number; forgeCount: number } {
  const step = level - minForgeLv - 1;
  if (step < 0) return { forgeNum: 0, forgeCount: 0 };
  return { forgeNum: (step % FORGE_STEPS) + 1, forgeCount: Math.floor(step / FORGE_STEPS) + 1 };
}

export const getShenBinForgeTimeByLv = (level: number): number => getForgeInfo(level).forgeCount;

/** The skill that a level unlocks for a weapon. */
export function talentAt(id: number, level: number): number | undefined {
  const column = weaponLevelOf(level)?.talentUnlock;
  return column && gxls.getter.getByIdAndName(EXlsName.WEAPON_BASE, id)?.[column];
}

/** Only a copy that nothing was spent on is used up by another weapon's level. */
export const isSpareCopy = (piece: EquipmentEntry, id: number): boolean =>
  piece.id === id && !piece.lv && !piece.strongLv;

/** The cost of the step from a level, or from a smelting level. Copies are listed under the weapon's own id. */
export const weaponCost = (id: number, level: number): Goods[] =>
  (weaponLevelOf(level)?.levelSpend ?? []).map((cost) =>
    cost[0] === EWeaponSpendType.SELF ? [id, cost[1]] : [cost[1], cost[2]],
  );

export const recycleFee = ({ lv, strongLv }: EquipmentEntry): Goods[] =>
  lv || strongLv ? (gxls.getter.getGlobalParamById('weaponRecycleSpend') ?? []) : [];

/**
 * Returns the refund for recycling. Smelting costs the same as levels, so it refunds the same, except for the weapon's
 * own worth. The lesser the weapon, the fewer universal fragments its copies bring, as these cost more than the copies.
 */
export function recycleReturn({ id, lv = 0, strongLv = 0 }: EquipmentEntry): Goods[] {
  const returnOf = (level: number) => weaponLevelOf(level)?.return ?? [];
  const worth = new Map(returnOf(0).map(([item, num]) => [item, num]));
  const smelting = returnOf(strongLv).map(([item, num]): Goods => [item, num - (worth.get(item) ?? 0)]);
  const { copyReturn = 100 } = gxls.getter.getByIdAndName(EXlsName.WEAPON_BASE, id) ?? {};
  return gxls.getter
    .addXlsGoods([...returnOf(lv), ...smelting])
    .map(([item, num]): Goods => [item, item === weaponFragmentId() ? Math.round((num * copyReturn) / 100) : num])
    .filter(([, num]) => num > 0);
}
