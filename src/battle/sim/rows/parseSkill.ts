import { EAttrName } from '../terms/attrName';
import type { EffectConfig, ExtEntry, TargetRule } from '../terms/battleInput';
import { ETriggerType } from '../terms/effectTerms';
import type { AttrCell, BuffCell, BuffRow, EntryCell, SkillLevelRow, SkillRow } from './skillRows';

/** Where the parser finds its rows. */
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

const ATTR_NAMES: ReadonlySet<string> = new Set(Object.values(EAttrName));
/** All other attributes change by percentages only. */
const FLAT_ATTRS: readonly EAttrName[] = [EAttrName.ATTACK, EAttrName.HP, EAttrName.DEF, EAttrName.M_DEF, EAttrName.MP];

/** A skill as the battle takes it: its row, with what its level changes. The result is the caller's own. */
export function parseSkillConfig(tables: SkillTables, id: number, { star, lv }: SkillRank = {}): EffectConfig {
  const where = `SKILL_BASE ${id}`;
  const row = tables.skill(id);
  if (!row) throw new Error(`${where}: no such row`);
  const { ext, extTarget, buffs, ...cells } = { ...row, ...parseSkillLvConfig(tables, id, star, lv), id };
  return {
    ...pickCells(cells),
    ext: parseEntries(ext, where),
    extTarget: (extTarget ?? []).map((entry) => ({ ...parseEntry(entry, where), ...pickTarget(entry) })),
    buffs: (buffs ?? []).map((entry) => parseBuff(tables, entry, where)),
  };
}

/** The highest level of a skill that a card of this star and level has reached. */
export function parseSkillLvConfig(tables: SkillTables, id: number, star = 1, lv = 1): SkillLevelRow | undefined {
  return tables.levels(id).findLast(({ starUnlock = 0, levelUnlock = 0 }) => star >= starUnlock && lv >= levelUnlock);
}

function parseBuff(tables: SkillTables, entry: BuffCell, where: string): EffectConfig {
  const row = tables.buff(entry.id);
  if (!row) throw new Error(`${where}: BUFF_BASE has no row ${entry.id}`);
  const { ext, ...cells } = { triggerType: ETriggerType.IMMEDIATELY, duplicateCount: 1, ...row, ...entry };
  return { ...pickCells(cells), ext: parseEntries(ext, `BUFF_BASE ${entry.id}`), extTarget: [] };
}

type Cells = Omit<EffectConfig, 'ext' | 'extTarget' | 'buffs'>;

/** Only what the battle reads; how a skill is shown stays behind. */
function pickCells(cells: Cells): Cells {
  const { id, triggerType, triggerParam, effectType, effectCount, key, chance, limit } = cells;
  const { hurtType, bloodRate, clearLevel, duplicateCount, ce } = cells;
  const value = structuredClone(cells.value);
  const rest = { key, value, chance, limit, hurtType, bloodRate, clearLevel, duplicateCount, ce };
  return { id, triggerType, triggerParam, effectType, effectCount, ...pickTarget(cells), ...rest };
}

const pickTarget = ({ targetType, targetCount, targetExt }: TargetRule): TargetRule => ({ targetType, targetCount, targetExt });

const parseEntries = (entries: readonly (AttrCell & EntryCell)[] = [], where: string) =>
  entries.map((entry) => parseEntry(entry, where));

function parseEntry({ key, value, chance }: EntryCell, where: string): ExtEntry {
  if (!ATTR_NAMES.has(key)) throw new Error(`${where}: no attribute is called "${key}"`);
  return { key, value, chance, isPercent: !FLAT_ATTRS.includes(key) };
}
