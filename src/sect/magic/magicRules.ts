import type { MagicEntry } from '@/battle/attributes/growthOptions';
import { Magic } from '@/battle/attributes/sources/magic';
import { gxls } from '@/config/gxls';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';

const magicRow = (id: number) => gxls.getter.getByIdAndName(EXlsName.JIE_MENG_MAGIC, id);

/** A level has one step for each attribute of the magic. */
export const stepsOf = (id: number): number => magicRow(id)?.attribute[0].length ?? 0;

export const isAtTop = ({ id, lv = 1 }: MagicEntry): boolean => lv >= (magicRow(id)?.level ?? 0);

/** The costs of the next step; none at the top level. */
export function stepCosts(entry: MagicEntry): Goods[] {
  const { lv = 1, subLv = 0 } = entry;
  if (isAtTop(entry)) return [];
  const { spend1, spend2 } = gxls.getter.getByIdAndName(EXlsName.JIE_MENG_MAGIC_LV, lv) ?? {};
  return [spend1?.[subLv], spend2?.[subLv]].filter((cost) => !!cost);
}

/** The magic after one more step. The last step of a level begins the next one. */
export function afterStep<Entry extends MagicEntry>(entry: Entry): Entry {
  const { lv = 1, subLv = 0 } = entry;
  return subLv + 1 < stepsOf(entry.id) ? { ...entry, subLv: subLv + 1 } : { ...entry, lv: lv + 1, subLv: 0 };
}

/** What each step of the present level adds to its attribute. */
export function gainsOf({ id, lv = 1 }: MagicEntry): { attr: number; gain: number }[] {
  const { cur, prev, attrs } = new Magic(gxls.getter, {}).getAddAttrs(id, lv);
  return attrs.map((attr, step) => ({ attr, gain: (cur[step] ?? 0) - (prev[step] ?? 0) }));
}
