import type { SkillLevelRow, SkillRow, SkillTextRow } from '@/battle/sim/rows/skillRows';
import { EEffectType, ETriggerType } from '@/battle/sim/terms/effectTerms';
import { EXlsName } from '@/config/xlsName';
import { t, table, type TableSource } from '../table';
import { buffNotes } from './buffs';
import { colourNumbers } from './describe';
import { performsOf } from './performs';

type Without<Row, Cells extends PropertyKey> = Row extends unknown ? Omit<Row, Cells> : never;

/** How a skill's levels are reached, and how much of its value each has. */
export interface Growth {
  table: typeof EXlsName.SKILL_LV | typeof EXlsName.SHEN_QI_SKILL_LV;
  by: 'starUnlock' | 'levelUnlock';
  steps: readonly [need: number, factor: number][];
}

/** A skill as content writes it: its row and its texts in one. */
export type SkillContent = Without<SkillRow, 'txtSkill'> & {
  name: string;
  /** `{v}` is replaced with the skill's value in per cent at each level. */
  desc: string;
  icon: string;
  features?: string;
  tags?: string[];
  growth?: Growth;
};

/**
 * A use count for passives that only place buffs or change rage. Their consequences are reported under the skill's own
 * record, and a passive writes one only if it counts its uses.
 */
export const COUNTED = 99;

/** How the caster moves. */
export enum Move {
  MELEE = 1,
  REMOTE = 2,
  SKILL = 3,
}

const bigSkill = {
  triggerType: ETriggerType.SKILL as const,
  features: t('神通', 'Skill'),
  isSkill: true,
  actionType: Move.SKILL,
  ce: 800,
  growth: {
    table: EXlsName.SKILL_LV,
    by: 'starUnlock' as const,
    steps: [
      [1, 1],
      [4, 1.1],
      [7, 1.2],
      [10, 1.3],
      [13, 1.45],
    ] as [number, number][],
  },
};

/** A card's big skill that strikes, and one that heals. */
export const attackSkill = {
  ...bigSkill,
  effectType: EEffectType.ATTACK as const,
};
export const healingSkill = {
  ...bigSkill,
  effectType: EEffectType.TREAT as const,
};

/** A passive that star or level unlocks. */
export const talent = { features: t('天赋', 'Talent'), ce: 200 };

/** Skills with their texts and levels. */
export function skills(list: readonly SkillContent[]): TableSource[] {
  const levels = list.flatMap(levelsOf);
  const levelRows = (name: Growth['table']) =>
    levels.filter(({ skill }) => skill.growth!.table === name).map(({ row }) => row);
  const text = { txtSkill: EXlsName.TXT_SKILL };
  return [
    table(EXlsName.SKILL_BASE, list.map(rowOf), { ...text, performs: EXlsName.SKILL_PERFORM }),
    table(EXlsName.TXT_SKILL, [
      ...list.map((skill) => textOf(skill, skill.id, skill.value)),
      ...levels.map(({ skill, row }) => textOf(skill, row.id, row.value)),
    ]),
    table(EXlsName.SKILL_LV, levelRows(EXlsName.SKILL_LV), text),
    table(EXlsName.SHEN_QI_SKILL_LV, levelRows(EXlsName.SHEN_QI_SKILL_LV), text),
  ];
}

function rowOf({
  name: _name,
  desc: _desc,
  icon,
  features: _features,
  tags: _tags,
  growth,
  ...row
}: SkillContent): SkillRow {
  const performs = row.performs ?? performsOf({ ...row, icon }, growth?.table === EXlsName.SHEN_QI_SKILL_LV);
  return { ...row, txtSkill: row.id, floatIcon: icon, ...(performs && { performs }) } as SkillRow;
}

function levelsOf(skill: SkillContent): { skill: SkillContent; row: SkillLevelRow }[] {
  const { growth, value, ce = 0 } = skill;
  return (growth?.steps ?? []).map(([need, factor], index) => {
    const id = skill.id * 100 + index + 1;
    // A cleansing skill's value is a level, so it doesn't scale.
    const grown = {
      ...(typeof value === 'number' && { value: Math.round(value * factor) }),
      ce: Math.round(ce * factor),
    };
    return { skill, row: { id, uniqueId: skill.id, level: index + 1, [growth!.by]: need, txtSkill: id, ...grown } };
  });
}

function textOf(
  { name, desc, icon, features, tags, buffs, actionType }: SkillContent,
  id: number,
  value: SkillContent['value'],
): SkillTextRow {
  const percent = typeof value === 'number' ? `${Math.round(value / 100)}%` : '';
  const row: SkillTextRow = { id, name, icon, features, _desc: colourNumbers(desc.replaceAll('{v}', percent)) };
  // A skill that its caster doesn't act out is named by a label.
  if (!actionType) row.show = name;
  [row.the1, row.the2, row.the3] = tags ?? [];
  [row.buffdesc1, row.buffdesc2, row.buffdesc3] = (buffs ?? []).map((buff) => buffNotes.get(buff.id));
  return row;
}
