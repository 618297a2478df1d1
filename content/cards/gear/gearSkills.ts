/** Builds the passive skills that gear grants. Every kind of gear describes its skills with these effects. */
import type { BattleAttr } from '@/battle/sim/terms/attrName';
import { EEffectType as E, ETargetType as T, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { COUNTED, type SkillContent, skills } from '../../battle/define';
import { table, type TableSource } from '../../table';

type Cells<Skill> = Skill extends unknown ? Omit<Skill, 'id' | 'name' | 'desc' | 'icon'> : never;

/** The battle cells of a skill for a value, which as a rule is in parts of 10000. */
export type Effect = (value: number) => Cells<SkillContent>;

export const raises = (...keys: BattleAttr[]): Effect => (value) => ({
  triggerType: G.INITIALIZATION, effectType: E.ATTR, targetType: T.SELF, ext: keys.map((key) => ({ key, value })),
}); // prettier-ignore

/** After each attack, a chance to place a buff on its target. */
export const inflicts = (buff: number): Effect => (chance) => ({
  triggerType: G.ATTACK, effectType: E.ATTR, targetType: T.SELF, effectCount: COUNTED, buffs: [{ id: buff, targetType: T.LAST_ATTACK, chance }],
}); // prettier-ignore

export const mends = (targetType: T.SELF | T.HP_LOWEST): Effect => (value) => ({
  triggerType: G.ROUND_END, effectType: E.TREAT, targetType, value,
}); // prettier-ignore

export interface GearSkill extends Pick<SkillContent, 'id' | 'name' | 'icon' | 'features' | 'ce'> {
  /** `{v}` stands for the value as a percentage, and `{n}` for the value itself. */
  desc: string;
  effect: Effect;
  value: number;
  /** Of the skills of one type, a card keeps the one with the highest `priority`. */
  type?: number;
  priority?: number;
}

/** The battle rows, texts and SKILLS_EXT rows of these skills. */
export function gearSkills(list: readonly GearSkill[]): TableSource[] {
  const rows = list.map(({ id, name, icon, features, ce, desc, effect, value }) => ({
    ...effect(value),
    id,
    name,
    icon,
    features,
    ce,
    desc: desc.replaceAll('{v}', `${value / 100}%`).replaceAll('{n}', String(value)),
  }));
  const extensions = list.map(({ id, ce, type, priority }) => ({
    id,
    txtSkill: id,
    ce,
    ...(type && { type }),
    ...(priority && { priority }),
  }));
  return [...skills(rows), table(EXlsName.SKILLS_EXT, extensions)];
}
