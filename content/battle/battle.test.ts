import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import '#content/testing';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions, randomTeam } from '@/battle/sim/randomTeams';
import type { EffectConfig } from '@/battle/sim/terms/battleInput';
import { EEffectType as E, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
import type { ReportRecord } from '@/battle/sim/terms/reportTerms';
import { getRandomNum } from '@/core/math/random';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';

describe('every skill', () => {
  let ids: number[];
  let configs: EffectConfig[];
  beforeAll(() => {
    ids = Object.values(gxls.getter.getConfigByName(EXlsName.SKILL_BASE)!).map(({ id }) => id);
    configs = ids.map((id) => gxls.getter.parseSkillConfig(id));
  });

  it('has an id of its own among skills and buffs', () => {
    expect(ids.filter((id) => gxls.getter.getByIdAndName(EXlsName.BUFF_BASE, id))).toEqual([]);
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

describe('battles of random teams', () => {
  afterEach(() => vi.restoreAllMocks());

  /** Everything that a battle leaves behind, as text. */
  const fight = (number: number) => {
    const draw = seed(number);
    const [lv, star] = [getRandomNum(1, 120, draw()), getRandomNum(2, 15, draw())];
    const teams = [0, 1].map(() => randomTeam(draw, lv, star, getRandomNum(1, 6, draw())));
    const battle = new FightManager(teams[0]!, teams[1]!, { ...battleOptions(number), isPvp: draw() < 0.5 });
    battle.autoRun();
    return { info: battle.getCurInfo(), reports: battle.getReports() };
  };
  const numbersOf = ({ targets, subDetails }: ReportRecord): unknown[] => [
    ...targets.flatMap(({ value, finalValue = 0 }) => [value, finalValue]),
    ...subDetails.flatMap(numbersOf),
  ];

  it('end in time and in numbers, without endless reactions, the same from the same seed', { timeout: 120000 }, () => {
    const error = vi.spyOn(console, 'error');
    let wins = 0;
    for (let number = 0; number < 4000; number++) {
      const { info, reports } = fight(number);
      if (info.win) wins++;
      const numbers = [...[...info.self, ...info.target].flatMap(({ hp, mp, shield }) => [hp, mp, shield]), ...reports.flat().flatMap(numbersOf)];
      if (info.rounds > 20 || reports.length !== info.rounds || !numbers.every(Number.isFinite)) throw new Error(`battle ${number} went wrong`);
      if (number % 20 === 0) expect(JSON.stringify(fight(number))).toBe(JSON.stringify({ info, reports }));
    }
    expect(error).not.toHaveBeenCalled();
    expect(wins).toBeGreaterThan(1600);
    expect(wins).toBeLessThan(2400);
  });
});
