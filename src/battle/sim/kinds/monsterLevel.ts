import { rowsOf } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** The player level at which enemies reach a card level, or the highest player level if they never do. */
export function getRoleLvByCardLv(cardLv: number): number {
  if (!cardLv) return 0;
  const rows = rowsOf(EXlsName.MONSTER_LEVEL);
  return (rows.find(({ level }) => level >= cardLv) ?? rows.at(-1))?.id ?? 0;
}
