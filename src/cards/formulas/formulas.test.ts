import { beforeEach, describe, expect, it } from 'vitest';
import { tables } from '@/battle/attributes/fixture';
import { gxls } from '@/config/gxls';
import { EBagType } from '@/core/constants/bagTypes';
import type { DrawRow } from './cardRows';

const star = (id: number, attrRate: number) => ({
  id,
  attrRate,
  ...Object.fromEntries([1, 2, 3, 4].map((step) => [`starAttr${step}`, [[step, 10 ** id]]])),
  starClass1: [[1, 1, id]] as [[number, number, number]],
  starItem2: [[3003, id]] as [[number, number]],
  starClassSpend: [
    [201, id],
    [201, 2 * id],
  ] as [number, number][],
});

beforeEach(() =>
  tables(
    {
      cardBase: [
        {
          id: 7, cardCamp: 7, career: 2, quality: 4, initialMp: 50, normal: 900, fit: 901, skill: 902,
          attr: [[1, 101], [2, 1001]], lvTalent: [903, 904], lvTalentUnlock: [1, 20], starTalent: [905, 906], starTalentUnlock: [3], campBuff: [[3, 907]],
        },
      ],
      cardLevel: [{ id: 5, attr: [[1, 15001], [2, 0]] }],
      cardStarNew: [star(1, 10000), star(2, 11000), star(3, 12000)],
      powerCalculate: [{ id: 'attack', para: 15000, score: 20000 }, { id: 'hp', para: 0, score: 1 }],
      actorLevel: [{ id: 6, effect: [[2, 6]] }, { id: 7, effect: [[2, 7]] }],
      skillsExt: [{ id: 950, ce: 40 }],
    },
    [900, 901, 902, 903, 904, 905, 906, 907, 908],
  ),
); // prettier-ignore

describe('a card', () => {
  it('grows by level, star and the classes of its stars', () => {
    const { baseAttr, skillConfigs, camp, opts } = gxls.getter.getCard(7, {
      lv: 5,
      star: 3,
      starClass: [0, 1],
      camp: 3,
      skillIds: [908],
      position: 2,
      hpPer: 0.5,
    });
    // ⌈15001 × 101 ÷ 10000 × 1.2⌉ and, since a factor of 0 counts as 1, ⌈1001 ÷ 10000 × 1.2⌉; then two whole stars and one class.
    expect(baseAttr).toEqual({ mp: 50, attack: 182 + 1110, hp: 1 + 110, def: 110, mDef: 110 });
    expect(skillConfigs.map(({ id }) => id)).toEqual([900, 901, 903, 905, 906, 907, 908, 902]);
    expect([camp, opts]).toEqual([3, { position: 2, curHp: 56, curMp: undefined }]);
  });

  it.each([
    ['a scale of one attribute', { attrScales: { attack: 0 } }, 0],
    ['a scale of all', { rate: 20001 }, 304],
    ['a scale of 0 is none', { rate: 0 }, 152],
  ])('%s', (_, options, attack) => {
    expect(gxls.getter.getCard(7, { lv: 5, star: 1, ...options }).baseAttr.attack).toBe(attack);
  });

  it('has a sixth of the role, rounded up', () => {
    const hp = (roleLv?: number) => gxls.getter.getCard(7, { lv: 5, star: 1, roleLv }).baseAttr.hp!;
    expect([hp(6) - hp(), hp(7) - hp()]).toEqual([1, 2]);
  });

  it('names the row that is missing', () => {
    expect(() => gxls.getter.getCard(1, {})).toThrow('none card 1');
    expect(() => gxls.getter.getCard(7, { lv: 6, star: 1 })).toThrow('none level 6');
    expect(() => gxls.getter.getCard(7, { lv: 5, star: 9 })).toThrow('none star 9');
  });

  it('has the power of its attributes and skills', () => {
    expect(
      gxls.getter.calcCE({ attack: 1, hp: 500, def: 9 }, [
        900,
        { ...gxls.getter.parseSkillConfig(901), id: 950, ce: 0 },
      ]),
    ).toBe(2 + 900 + 40);
    expect(gxls.getter.calcScore({ attack: 1, hp: 500 })).toBe(3);
    expect(gxls.getter.calcCardsCE([{ id: 7, lv: 5 }, {}], { star: 1 })).toBe(
      Math.ceil(1.5 * 152) + 900 + 901 + 903 + 902,
    );
  });
});

describe('what cards cost', () => {
  it('a class of a star, and whole stars', () => {
    const { getter } = gxls;
    expect(getter.getStarInfoByStarAndClass(2, 2)).toMatchObject({
      cardSpends: [],
      itemSpends: [[3003, 2]],
      spends: [[201, 4]],
      attrs: [[2, 100]],
      conditions: [],
    });
    expect(getter.getStarUpCardsSpend(1, 1, 2)).toEqual({
      cardSpends: [
        [1, 1, 1],
        [1, 1, 2],
      ],
      itemSpends: [
        [3003, 1],
        [3003, 2],
      ],
      spends: [
        [201, 1],
        [201, 2],
        [201, 2],
        [201, 4],
      ],
    });
  });

  const pool: DrawRow = {
    id: 3,
    singleItem: [[1102, 1]],
    multiItem: [[1102, 10]],
    singleYu: [[202, 120]],
    multiYu: [[202, 1000]],
    rewards: [],
  };
  it.each([
    [1, 0, [[202, 120]], 1],
    [1, 5, [[1102, 1]], 0],
    [
      10,
      3,
      [
        [1102, 3],
        [202, 700],
      ],
      7,
    ],
    [10, 0, [[202, 1000]], 10],
    [10, 10, [[1102, 10]], 0],
  ])('%d draws by a player with %d lanterns', (count, owned, goods, transformNum) => {
    expect(gxls.getter.getExtractSpend(pool, count, owned)).toEqual({
      spend: goods.map(([id, num]) => ({ id, num })),
      transformNum,
    });
    expect(gxls.getter.getExtractSpend({ ...pool, multiYu: '' }, count, 0).spend).toEqual([{ id: 1102, num: count }]);
  });

  it('a universal card from the bag', () => {
    tables({
      globalPara: [{ id: 'universalCard', content: [[5, 52005]] }],
      globalItem: [{ id: 52005, type: EBagType.NEI_DAN }],
    });
    const held = { id: 52005, num: 3, _id: 'a' };
    const { getter } = gxls;
    expect([
      getter.getUniversalCardFromBag({ neiDan: [held] }, 5),
      getter.getUniversalCardFromBag({}, 5),
      getter.getUniversalCardFromBag({}, 6),
    ]).toEqual([held, { id: 52005, num: 0 }, { id: 0, num: 0 }]);
  });
});

it('a team has the best effect of each type', () => {
  const row = (id: number, type: number, campCount: number, cardCount: number, more = {}) => ({
    id,
    type,
    campCount,
    cardCount,
    skillBuff: 100 + id,
    ...more,
  });
  tables({
    cardArray: [
      row(1, 3, 1, 2),
      row(2, 3, 1, 4),
      row(3, 8, 3, 1),
      row(4, 8, 2, 1),
      row(5, 7, 0, 2, { quality: [3, 4] }),
      row(6, 7, 0, 2, { quality: [2, 3] }),
    ],
  });
  const team = (...camps: number[]) => camps.map((camp, index) => ({ camp, quality: index }));
  const { getter } = gxls;
  expect(getter.getCampEffectIds(team(3, 3, 3))).toEqual([1]);
  expect(getter.getCampEffectIds(team(3, 3, 3, 3))).toEqual([2, 6]);
  expect(getter.getCampEffects(team(1, 2, 3))).toEqual([103]);
  expect(getter.getCampEffectIds(team(1, 2, 1, 1, 1))).toEqual([4, 5]);
});
