import { colorStr, EXlsName, gutil_char, gxls, qualityColorHex, qualityLightColorHex, sprintf_g } from '@/game';
import { attrLook, ink } from '@/ui/kit';
import { extSkillText } from '../../cardValues';
import type { PassiveEntry, XiRangEntry } from '../gearTypes';
import { attrText, type EntryLook } from '../kit';
import { passivePlaces, xiRangRowOf } from './xiRangRules';

const passiveRowOf = (passive: PassiveEntry | undefined) =>
  gxls.getter.getByIdAndName(EXlsName.XI_RANG_PASSIVE, passive?.id);

/** Describes a soil's own effect: its attributes or its skill. */
export function xiRangDesc(id: number | undefined, color: string = ink.good): string {
  const { attr = [], skills } = xiRangRowOf(id) ?? {};
  const skill = extSkillText(skills)?._desc;
  return [...attr.map(([key, value]) => colorStr(attrText(key, value), color)), ...(skill ? [skill] : [])].join('\n');
}

/** A soil's places, each with its passive skill or empty. */
export const placesOf = (soil: XiRangEntry, skills = soil.passiveSkills): (PassiveEntry | undefined)[] =>
  Array.from({ length: passivePlaces(soil) }, (_, place) => skills?.[place]);

/** A place as a row of an `EntryList`. */
export function passiveEntry(passive: PassiveEntry | undefined): EntryLook {
  const row = passiveRowOf(passive);
  if (!row) return { title: '—', text: colorStr(gutil_char('PFITEMDETAILXIRANG_20'), ink.faint) };
  const lv = passive?.lv ?? 1;
  const [[attr, value]] = row.attr;
  const total = value + (lv - 1) * (row.growAttr.find(([key]) => key === attr)?.[1] ?? 0);
  return {
    icon: attrLook(attr).icon,
    title: `${row.name} Lv.${lv}`,
    text: colorStr(attrText(attr, total), qualityColorHex[row.quality ?? 0]),
  };
}

/** The names of a soil's passive skills in one line, for a paper dialog. */
export function passiveNames(soil: XiRangEntry): string {
  const rows = placesOf(soil).map(passiveRowOf);
  if (rows.length && !rows.some(Boolean))
    return colorStr(sprintf_g('XI_RANG_EMPTY_PLACES', rows.length), ink.darkFaint);
  return rows
    .map((row) =>
      row ? colorStr(row.name ?? '', qualityLightColorHex[row.quality ?? 0]) : colorStr('—', ink.darkFaint),
    )
    .join('  ');
}
