import { EXlsName, gxls } from '@/game';

export interface EffectEntry {
  id: number;
  txtSkill: number;
  name: string;
  desc: string;
  icon: string;
}

/** A TRICKS_SKILLS row as it is shown; nothing for one without texts. */
export function effectEntry(id: number): EffectEntry | undefined {
  const txtSkill = gxls.getter.getByIdAndName(EXlsName.TRICKS_SKILLS, id)?.txtSkill;
  const text = gxls.getter.getByIdAndName(EXlsName.TXT_SKILL, txtSkill);
  return text && { id, txtSkill: text.id, name: text.name, desc: text._desc, icon: `skill:${text.icon}` };
}
