import { gxls } from '@/config/gxls';
import { getTxt } from '@/config/lookups/tableRows';
import { EXlsName } from '@/config/xlsName';

/** A player level as its realm and step, such as "Golden Core 3"; with "state", the realm alone. */
export const levelNameOf = (lv: number | undefined, field: 'name' | 'state' = 'name'): string =>
  getTxt(EXlsName.TXT_LEVEL, gxls.getter.getByIdAndName(EXlsName.ACTOR_LEVEL, lv)?.txtLevel, field);

/** The realm alone, for a badge: two characters of a Chinese name, or a Latin name without its step. */
export function levelBadgeOf(lv = 1): string {
  const name = levelNameOf(lv);
  return /^\p{Script=Han}/u.test(name) ? name.slice(0, 2) : name.replace(/\s*\d+$/, '');
}
