import { registerAccessor, TableAccessor } from '@/config/accessor';
import { EXlsName } from '@/config/xlsName';
import type { EffectConfig } from '../terms/battleInput';
import { parseSkillConfig, parseSkillLvConfig, type SkillRank, type SkillTables } from './parseSkill';
import type { SkillLevelRow, SkillRow } from './skillRows';

/** Skills from the configuration tables. */
export class Effect extends TableAccessor {
  /** Returns a skill's battle config. Its level depends on the star and level of the card that owns it. */
  parseSkillConfig(id: number, rank?: SkillRank): EffectConfig {
    return parseSkillConfig(tablesOf(this), id, rank);
  }

  /** Returns the skill level row for a card's star and level, or undefined if the skill has no levels. */
  parseSkillLvConfig(id: number, star?: number, lv?: number): SkillLevelRow | undefined {
    return parseSkillLvConfig(tablesOf(this), id, star, lv);
  }

  parseSkillBase(id: number): SkillRow | undefined {
    return this.xlsMethod.getByIdAndName(EXlsName.SKILL_BASE, id);
  }
}

function tablesOf({ xlsMethod: xls }: TableAccessor): SkillTables {
  return {
    skill: (id) => xls.getByIdAndName(EXlsName.SKILL_BASE, id),
    buff: (id) => xls.getByIdAndName(EXlsName.BUFF_BASE, id),
    // The skills of artifacts have their levels in a table of their own.
    levels: (id) =>
      xls.getTempByIdAndName(EXlsName.TEMP_SKILL_LV, id) ??
      xls.getTempByIdAndName(EXlsName.TEMP_SHEN_QI_SKILL_LV, id) ??
      [],
  };
}

registerAccessor('Effect', Effect);

declare module '@/config/accessor' {
  interface Accessors extends Effect {}
}
