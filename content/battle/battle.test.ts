import { afterEach, beforeAll, describe, expect, it, vi } from 'vitest';
import '#content/testing';
import { FightManager } from '@/battle/sim/fightManager';
import { seed } from '@/battle/sim/random';
import { battleOptions, randomTeam } from '@/battle/sim/randomTeams';
import type { EffectConfig, TeamRecord } from '@/battle/sim/terms/battleInput';
import { EEffectType as E, ETriggerType as G } from '@/battle/sim/terms/effectTerms';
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

  it('never heals in reaction to healing, which would recurse endlessly', () => {
    const answers = [G.TREAT, G.CAMP_TREAT, G.TREATED, G.ENEMY_CAMP_TREAT];
    expect(
      configs.filter(({ effectType, triggerType }) => effectType === E.TREAT && answers.includes(triggerType)),
    ).toEqual([]);
  });

  // A skill's consequences are reported under its own record, and are lost if it writes none.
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

  const PAIRS = 400;
  const BATTLES = 50;

  it('end with finite values and no endless reactions, and repeat from the same seed', { timeout: 600_000 }, () => {
    const error = vi.spyOn(console, 'error');
    let wins = 0;
    for (let pair = 0; pair < PAIRS; pair++) {
      const draw = seed(pair);
      const [lv, star] = [getRandomNum(1, 120, draw()), getRandomNum(2, 15, draw())];
      const [self, target] = [0, 1].map(() => randomTeam(draw, lv, star, getRandomNum(1, 6, draw()))) as [
        TeamRecord,
        TeamRecord,
      ];
      const fight = (number: number) => {
        const battle = new FightManager(self, target, { ...battleOptions(number), isPvp: number % 2 === 1 });
        battle.autoRun();
        return { info: battle.getCurInfo(), reports: battle.getReports() };
      };
      for (let number = 0; number < BATTLES; number++) {
        const { info, reports } = fight(number);
        if (info.win) wins++;
        const numbers = [...info.self, ...info.target].flatMap(({ hp, mp, shield, treat }) => [hp, mp, shield, treat]);
        if (info.rounds > 20 || reports.length !== info.rounds || !numbers.every(Number.isFinite))
          throw new Error(`battle ${number} of pair ${pair} went wrong`);
        if (number === 0) expect(JSON.stringify(fight(number))).toBe(JSON.stringify({ info, reports }));
      }
    }
    expect(error).not.toHaveBeenCalled();
    // The side that moves first has a small advantage, and between equal teams that is the player's.
    expect(Math.abs(wins / (PAIRS * BATTLES) - 0.5)).toBeLessThan(0.1);
  });
});
