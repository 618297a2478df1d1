import { getConfigByFilter } from '@/config/lookups/tableRows';
import { EXlsName, gxls, sprintf_g } from '@/game';

export interface VipLine {
  text: string;
  isNew: boolean;
}

const PERCENTAGE = 1;
const DURATION = 2;

/** A bonus as its line shows it: parts of 10000 as a percentage, seconds as hours. */
export function formatBonus(value: number | undefined, type: number | undefined): string {
  if (!value) return '';
  if (type === PERCENTAGE) return `${value / 100}%`;
  return String(type === DURATION ? Math.floor(value / 36) / 100 : value);
}

/** The privileges of a VIP level. */
export function vipLinesOf(level: number): VipLine[] {
  const bonuses = gxls.getter.getByIdAndName(EXlsName.VIP_BASE, level);
  return getConfigByFilter(EXlsName.VIP_TXT, (row) => row.level === level).map(({ txt, vipBase, type, isNew }) => ({
    text: sprintf_g(txt, formatBonus(vipBase && bonuses?.[vipBase], type)),
    isNew: isNew === 1,
  }));
}
