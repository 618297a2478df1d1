import { EXlsName } from '@/config/xlsName';
import type { SkillContent } from '../../battle/define';
import { t, table } from '../../table';
import { joined } from './names';

type Effect<Skill> = Skill extends unknown ? Omit<Skill, 'id' | 'name' | 'desc' | 'icon'> : never;

/** A skill that comes in several grades. Its value is `first` percent, and `step` more with each grade. */
export interface SkillKind {
  name: string;
  /** `{v}` stands for the value. */
  desc: string;
  icon: string;
  first: number;
  step: number;
  /** The skill's cells for a value in parts of 10000. */
  effect(value: number): Effect<SkillContent>;
}

/** Of the skills with the same `type`, a card keeps the highest grade. */
interface Grade {
  id: number;
  type: number;
  grade: number;
}

const numerals = [t('·壹', ' I'), t('·贰', ' II'), t('·叁', ' III'), t('·肆', ' IV'), t('·伍', ' V')];
const powerOf = (grade: number) => 200 + 200 * grade;

export function graded(
  { name, desc, icon, first, step, effect }: SkillKind,
  place: Grade,
): Grade & { skill: SkillContent } {
  const { id, grade } = place;
  const percent = first + step * (grade - 1);
  const texts = { name: joined(name, numerals[grade - 1]), desc: desc.replaceAll('{v}', `${percent}%`) };
  return {
    ...place,
    skill: { ...effect(100 * percent), ...texts, id, icon, features: t('被动', 'Passive'), ce: powerOf(grade) },
  };
}

export const extensions = (list: readonly Grade[]) =>
  table(
    EXlsName.SKILLS_EXT,
    list.map(({ id, type, grade }) => ({ id, type, priority: grade, txtSkill: id, ce: powerOf(grade) })),
  );
