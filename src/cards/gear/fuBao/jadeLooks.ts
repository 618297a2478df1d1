import { EXlsName, gxls } from '@/game';
import { env } from '@/core/start/env';
import { EQualityType } from '@/core/constants/quality';
import type { EquipmentEntry, RolledEntry } from '../gearTypes';
import { attrEntry, type EntryLook, qualityOf, type SkillLook, skillLook } from '../kit';
import { MAX_QUENCH } from './fuBaoRules';

export function jadeSkillLook(id: number): SkillLook & { priority: number } {
  const { getter } = gxls;
  const priority = getter.getByIdAndName(EXlsName.SKILLS_EXT, id)?.priority ?? 1;
  return { ...skillLook(getter.getByIdAndName(EXlsName.PASSIVE_SKILL_BASE, id)?.txtSkill), priority };
}

/** The beginning of a description, without its colours. Latin text needs about three times as many characters. */
function shortened(desc: string): string {
  const plain = desc.replaceAll(/<[^>]*>/g, '');
  const most = env.gutil_code.startsWith('zh') ? 15 : 45;
  return plain.length > most ? `${plain.slice(0, most)}...` : plain;
}

export function jadeEntry({ id, num }: RolledEntry): EntryLook {
  if (num) return attrEntry(id, num);
  const { icon, name, desc, explain } = jadeSkillLook(id);
  return { icon, title: name, text: shortened(desc), onTap: explain };
}

/** The quench level for the corner of a cell. A fully quenched jade shows it by its quality instead. */
export const quenchMark = ({ id, quenchingNum = 0 }: EquipmentEntry): string =>
  quenchingNum > 0 && quenchingNum < MAX_QUENCH && qualityOf(id) < EQualityType.COLOR ? `+${quenchingNum}` : '';
