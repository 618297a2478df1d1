import { beforeEach, describe, expect, it } from 'vitest';
import { gxls } from '@/config/gxls';
import { isValidMonsterTeam } from '../sim/kinds/monsterTeams';
import { tables } from './fixture';
import type { MonsterTeam, ResolvedTeam } from './monsterAccessor';

beforeEach(() =>
  tables(
    {
      cardBase: [
        {
          id: 1,
          cardCamp: 3,
          career: 1,
          quality: 2,
          initialMp: 50,
          normal: 900,
          skill: 901,
          attr: [
            [1, 100],
            [2, 1000],
          ],
        },
      ],
      cardLevel: [1, 50].map((id) => ({
        id,
        attr: [
          [1, 10000 * id],
          [2, 10000 * id],
        ],
      })),
      cardStarNew: [{ id: 1, attrRate: 10000 }],
      globalMonster: [
        { id: 2001, card: 1 },
        { id: 2002, card: 1, lv: 1, attr: [[2, 30000]] },
      ],
      monsterTeam: [
        {
          id: 1,
          lv: 50,
          star: 1,
          rate: 10000,
          cards: [0, 2001, 0, 2002],
          bossId: 2002,
          attr: [
            [4, 5],
            [2, 404],
          ],
          skill: [[2, 6]],
        },
        { id: 2, lv: -1, star: 0, rate: 10000, cards: [2001], bossId: 2001 },
      ],
      monsterLevel: [{ id: 50, level: 50, star: 1, hard: 12000 }],
      globalAttr: [
        {
          id: 5,
          attr: [
            [2, 100],
            [6, 2000],
          ],
        },
      ],
      globalSkill: [{ id: 6, skill: [902] }],
    },
    [900, 901, 902],
  ),
);

describe('a team', () => {
  it('places its monsters with the bonuses of the team and the position', () => {
    const [first, second, ...rest] = gxls.getter.getMonsterTeam([1, 50, 1, 15000], [{ id: 2002, curHp: 0 }]);
    expect(rest).toEqual([]);
    expect(first).toMatchObject({
      id: 2001,
      cardId: 1,
      lv: 50,
      camp: 3,
      baseAttr: { mp: 50, attack: 7500, hp: 75000 },
      opts: { position: 2 },
    });
    expect(first!.skillConfigs.map(({ id }) => id)).toEqual([900, 902, 901]);
    expect(second, 'a level of its own, and a share of what the place adds').toMatchObject({
      lv: 1,
      baseAttr: { hp: 5520 },
      opts: { position: 4, curHp: 0 },
    });
  });

  it('reports its power, hit points and boss', () => {
    const { getter } = gxls;
    expect([getter.getMonsterTeamHp(1), getter.getBossId(1)]).toEqual([50000 + 3720, 2002]);
    expect(getter.calcMonsterTeamCE(1)).toBe(900 + 901 + 902 + 900 + 901);
  });

  it.each<[told: string, team: MonsterTeam, opts: { roleLv?: number; rate?: number }, resolved: ResolvedTeam]>([
    ['keeps its own strength', 1, { roleLv: 50 }, [1, 50, 1, 10000]],
    ['is made stronger by the mode', [1, 50, 1, 10001], { rate: 15000 }, [1, 50, 1, 15002]],
    ['follows the player', 2, { roleLv: 50 }, [2, 50, 1, 12000]],
    [
      'follows the player only where it has nothing of its own',
      [2, -1, 3],
      { roleLv: 50, rate: 20000 },
      [2, 50, 3, 24000],
    ],
  ])('%s', (_, team, opts, resolved) => {
    expect(gxls.getter.transformMonsterTeam(team, opts)).toEqual(resolved);
  });

  it('that is invalid is named in the error', () => {
    const { getter } = gxls;
    expect(() => getter.getMonsterTeam(2)).toThrow('monsterTeam lv error: 2');
    expect(() => getter.getMonsterTeam(3)).toThrow('monsterTeam id not exist: 3');
    expect(() => getter.transformMonsterTeam(2, {})).toThrow('opts.roleLv not exist');
    expect(() => getter.getMonster(9)).toThrow('none monsterTeam 9');
    expect([isValidMonsterTeam(1), isValidMonsterTeam(2), isValidMonsterTeam([5, 10, -1])]).toEqual([
      true,
      false,
      false,
    ]);
  });
});
