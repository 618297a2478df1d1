import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

/** The weapon that is made for a card, if there is one. */
export function getHunQiIDByCardID(card: number): number | undefined {
  const weapons = Object.values(gxls.getter.getConfigByName(EXlsName.WEAPON_BASE) ?? {});
  return weapons.find(({ limitCard }) => gxls.getter.xlxItem2Array(limitCard).includes(card))?.id;
}

/** How often a weapon has been forged, which begins above level 50. */
export const getShenBinForgeTimeByLv = (level: number): number => Math.floor((level - 51) / 5) + 1;

/** The weapon that is made for a card, at its highest level. */
export function getMaxHunQiByCardID(card: number): { id: number; lv: number } | undefined {
  const id = getHunQiIDByCardID(card);
  const levels = Object.keys(gxls.getter.getConfigByName(EXlsName.WEAPON_LV) ?? {}).map(Number);
  return id ? { id, lv: Math.max(0, ...levels) } : undefined;
}
