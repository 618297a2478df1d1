/** The skills of jades, tools and weapons, which come in up to five grades. */
import { t } from '../../table';
import type { GearSkill } from './gearSkills';
import { joined } from './names';

/** A skill whose value is `first` percent, plus `step` for each further grade. */
export interface SkillKind extends Pick<GearSkill, 'name' | 'desc' | 'icon' | 'effect'> {
  first: number;
  step: number;
}

const numerals = [t('·壹', ' I'), t('·贰', ' II'), t('·叁', ' III'), t('·肆', ' IV'), t('·伍', ' V')];

export const graded = (
  { name, desc, icon, first, step, effect }: SkillKind,
  { id, type, grade }: { id: number; type: number; grade: number },
): Required<GearSkill> => ({
  id, type, icon, desc, effect,
  name: joined(name, numerals[grade - 1]),
  value: 100 * (first + step * (grade - 1)),
  priority: grade,
  features: t('被动', 'Passive'),
  ce: 200 + 200 * grade,
}); // prettier-ignore
