import { beforeAll, describe, expect, it, vi } from 'vitest';
import '#content/testing';
import '@/battle/sim/rows/skillAccessor';
import { type FightInfo, FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import type { BattleOptions, CardRecord, EffectConfig, TeamRecord } from '@/battle/sim/terms/battleInput';
import { EEffectType as E, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import type { AttrMap } from '@/battle/sim/terms/attrName';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

const rowsOf = <N extends Parameters<typeof gxls.getter.getConfigByName>[0]>(name: N) => Object.values(gxls.getter.getConfigByName(name) ?? {});

describe('every skill', () => {
  const skillRows = () => rowsOf(EXlsName.SKILL_BASE) as { id: number }[];
  let configs: EffectConfig[];
  beforeAll(() => {
    configs = skillRows().map(({ id }) => gxls.getter.parseSkillConfig(id));
  });

  it('has an id of its own among skills and buffs', () => {
    expect(skillRows().filter(({ id }) => gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id))).toEqual([]);
  });

  it('never heals because of healing, which would go on for ever', () => {
    const answers = [G.TREAT, G.CAMP_TREAT, G.TREATED, G.ENEMY_CAMP_TREAT];
    expect(configs.filter(({ effectType, triggerType }) => effectType === E.TREAT && answers.includes(triggerType))).toEqual([]);
  });

  // What follows from a skill hangs under a record of its own, and is lost when it writes none.
  it('shows the buffs that it places and the rage that it changes', () => {
    const told = [E.ATTACK, E.TREAT, E.CLEAR_BUFF, E.REVIVAL, E.KILL_MARK, E.EXT_ATTACK];
    const hidden = configs.filter(({ effectType, triggerType, effectCount, ext, extTarget, buffs }) => {
      const follows = buffs!.length > 0 || [...ext!, ...extTarget].some(({ key }) => key === 'mp' || key === 'hp');
      return follows && !told.includes(effectType) && !effectCount && triggerType !== G.INITIALIZATION;
    });
    expect(hidden.map(({ id }) => id)).toEqual([]);
  });
});
