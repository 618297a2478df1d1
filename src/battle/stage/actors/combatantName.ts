import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** The name of a card, or of the monster that is based on it. A monster's battle id differs from the id of its card. */
export function combatantName(id: number, cardId: number): string {
  const { getter } = gxls;
  const monster = id === cardId ? undefined : getter.getByIdAndName(EXlsName.GLOBAL_MONSTER, id);
  if (monster) return getTxt(EXlsName.TXT_MONSTER, monster.txtmonster);
  return getTxt(EXlsName.TXT_CARD, getter.getByIdAndName(EXlsName.CARD_BASE, cardId)?.txtCard);
}
