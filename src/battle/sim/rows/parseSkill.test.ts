/*
 * Feeds the skill parser small in-memory tables, so that the expectations do not depend on the
 * game's real configuration. One test follows a skill through the choice of its level, the merging
 * of cells and the parsing of its buffs. The other breaks one lookup or key at a time and checks
 * that the error says where.
 */
import { describe, expect, it } from 'vitest';
import { EHurtType } from '../terms/buffTerms';
import { EEffectType, ETargetType, ETriggerType } from '../terms/effectTerms';
import { parseSkillConfig, type SkillTables } from './parseSkill';
import type { BuffRow, SkillRow } from './skillRows';

const strike: SkillRow = {
  id: 1001,
  triggerType: ETriggerType.SKILL,
  effectType: EEffectType.ATTACK,
  targetType: ETargetType.ENEMY,
  value: 10000,
  hurtType: EHurtType.MAGIC,
  ext: [
    { key: 'attack', value: 5 },
    { key: 'criticalPer', value: 500 },
  ],
  buffs: [{ id: 3, targetType: ETargetType.PARENT, chance: 4000 }],
};
const silence: BuffRow = { id: 3, effectType: EEffectType.SILENT, chance: 10000, effectCount: 2, clearLevel: -1 };

/**
 * `more` comes last, so a test can replace a single lookup and keep the others.
 */
const tables = (more: Partial<SkillTables> = {}): SkillTables => ({
  skill: (id) => (id === strike.id ? strike : undefined),
  buff: (id) => (id === silence.id ? silence : undefined),
  levels: () => [
    { id: 1, uniqueId: 1001, level: 1, starUnlock: 1, value: 11000 },
    { id: 2, uniqueId: 1001, level: 2, starUnlock: 4, value: 12000 },
  ],
  ...more,
});

describe('parseSkillConfig', () => {
  it('puts together a skill, its level and its buffs', () => {
    // Star 3 reaches the level unlocked at 1 but not the one at 4, so 11000 replaces the base
    // row's 10000.
    const config = parseSkillConfig(tables(), 1001, { star: 3, lv: 50 });
    expect(config).toMatchObject({ id: 1001, value: 11000, extTarget: [] });
    expect(config.ext!.map(({ isPercent }) => isPercent)).toEqual([false, true]);
    // The skill's own chance of 4000 beats the 10000 of the buff's row, while the trigger and the
    // stack limit are defaults that neither of them sets.
    const placed = {
      id: 3,
      triggerType: ETriggerType.IMMEDIATELY,
      targetType: ETargetType.PARENT,
      chance: 4000,
      effectCount: 2,
      clearLevel: -1,
      duplicateCount: 1,
    };
    expect(config.buffs).toMatchObject([placed]);
    expect(parseSkillConfig(tables(), 1001, { star: 4 }).value).toBe(12000);
  });

  it('names the table and row that is wrong', () => {
    expect(() => parseSkillConfig(tables(), 7)).toThrow('SKILL_BASE 7: no such row');
    expect(() => parseSkillConfig(tables({ buff: () => undefined }), 1001)).toThrow(
      'SKILL_BASE 1001: BUFF_BASE has no row 3',
    );
    // The detour through JSON gets a misspelt key past the type check and leaves the shared
    // `silence` untouched. The row is flat, so the first closing brace is its end.
    const misspelt = JSON.parse(JSON.stringify(silence).replace('}', ',"ext":[{"key":"atack","value":1}]}')) as BuffRow;
    expect(() => parseSkillConfig(tables({ buff: () => misspelt }), 1001)).toThrow(
      'BUFF_BASE 3: "atack" is no attribute',
    );
  });
});
