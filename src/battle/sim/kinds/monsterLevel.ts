import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

/** The player's level at which enemies reach a card level; the highest one for levels that none reaches. */
export function getRoleLvByCardLv(cardLv: number): number {
  if (!cardLv) return 0;
  const rows = Object.values(gxls.getter.getConfigByName(EXlsName.MONSTER_LEVEL) ?? {});
  return (rows.find(({ level }) => level >= cardLv) ?? rows.at(-1))?.id ?? 0;
}
