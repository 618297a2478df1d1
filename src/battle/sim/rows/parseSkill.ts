import { type BattleAttr, battleAttrs, EAttrName } from '../terms/attrName';
import type { EffectConfig, ExtEntry, TargetRule } from '../terms/battleInput';
import { ETriggerType } from '../terms/effectTerms';
import type { BuffCell, BuffRow, EntryCell, SkillLevelRow, SkillRow } from './skillRows';

/** The table lookups that the parser needs. */
export interface SkillTables {
  skill(id: number): SkillRow | undefined;
  buff(id: number): BuffRow | undefined;
  /** A skill's levels, lowest first. */
  levels(skillId: number): readonly SkillLevelRow[];
}

/** The star and level of a card, which decide the level of its skills. */
export interface SkillRank {
  star?: number;
  lv?: number;
}

/** All other attributes change by percentages only. */
const FLAT_ATTRS: readonly BattleAttr[] = [
  EAttrName.ATTACK,
  EAttrName.HP,
  EAttrName.DEF,
  EAttrName.M_DEF,
  EAttrName.MP,
];

/** Builds a skill's battle config from its row and its level's overrides. The caller may modify the result. */
export function parseSkillConfig(tables: SkillTables, id: number, { star, lv }: SkillRank = {}): EffectConfig {
  const where = `SKILL_BASE ${id}`;
  const row = tables.skill(id);
  if (!row) throw new Error(`${where}: no such row`);
  const cells = { ...row, ...parseSkillLvConfig(tables, id, star, lv), id };
  const config = parseCells(cells, where);
  config.extTarget = (cells.extTarget ?? []).map((entry) => ({ ...parseEntry(entry, where), ...targetOf(entry) }));
  config.buffs = (cells.buffs ?? []).map((entry) => parseBuff(tables, entry, where));
  return config;
}

/** The highest level of a skill that a card of this star and level has reached. */
export function parseSkillLvConfig(tables: SkillTables, id: number, star = 1, lv = 1): SkillLevelRow | undefined {
  return tables.levels(id).findLast(({ starUnlock = 0, levelUnlock = 0 }) => star >= starUnlock && lv >= levelUnlock);
}

function parseBuff(tables: SkillTables, entry: BuffCell, where: string): EffectConfig {
  const row = tables.buff(entry.id);
  if (!row) throw new Error(`${where}: BUFF_BASE has no row ${entry.id}`);
  const cells = { triggerType: ETriggerType.IMMEDIATELY, duplicateCount: 1, ...row, ...entry };
  return parseCells(cells, `BUFF_BASE ${entry.id}`);
}

type Cells = Omit<EffectConfig, 'ext' | 'extTarget' | 'buffs'> & { ext?: readonly EntryCell[] };

/**
 * Copies only the fields that the battle reads. A single object literal gives every config the same shape, which keeps
 * reads fast.
 */
function parseCells(cells: Cells, where: string): EffectConfig {
  return {
    id: cells.id,
    triggerType: cells.triggerType,
    triggerParam: cells.triggerParam,
    effectType: cells.effectType,
    effectCount: cells.effectCount,
    targetType: cells.targetType,
    targetCount: cells.targetCount,
    targetExt: cells.targetExt,
    key: cells.key,
    value: cells.value,
    chance: cells.chance,
    limit: cells.limit,
    ext: (cells.ext ?? []).map((entry) => parseEntry(entry, where)),
    extTarget: [],
    buffs: [],
    hurtType: cells.hurtType,
    bloodRate: cells.bloodRate,
    clearLevel: cells.clearLevel,
    duplicateCount: cells.duplicateCount,
    ce: cells.ce,
  };
}

const targetOf = ({ targetType, targetCount, targetExt }: TargetRule): TargetRule => ({
  targetType,
  targetCount,
  targetExt,
});

/** Parses one attribute change. */
export function parseEntry({ key, value, chance }: EntryCell, where: string): ExtEntry {
  if (!battleAttrs.includes(key)) throw new Error(`${where}: "${key}" is no attribute that counts in battle`);
  return { key, value, chance, isPercent: !FLAT_ATTRS.includes(key) };
}
