/*
 * Checks the growth sources against small hand-made tables whose numbers are chosen so that each
 * total shows which rows were counted. A test first fills the tables, then builds a source with
 * `of` and reads its getters or calls its methods. The getters compute on each read, so one source
 * can answer several expectations. In the table cells, attribute 1 comes out as attack, 2 as hp, 3
 * as def and 4 as mDef.
 */
import { beforeEach, describe, expect, it } from 'vitest';
import type { GouYuRecord, NeiDanEntry } from '@/cards/gear/gearTypes';
import { EPassiveSkillType as Kind } from '@/config/accessors/passiveSkillAccessor';
import { gxls } from '@/config/gxls';
import { EBagType } from '@/core/constants/bagTypes';
import { tables } from './fixture';
import type { GrowthOptions } from './growthOptions';
import type { SourceClass } from './source';
import { Equipment } from './sources/equipment';
import { GouYu } from './sources/gouYu';
import { LingBao } from './sources/lingBao';
import { Magic } from './sources/magic';
import { NeiDan } from './sources/neiDan';
import { DanYao, Role } from './sources/role';
import { ShenQi } from './sources/shenQi';
import { Clothes } from './sources/skins';
import { Title } from './sources/title';
import { TrialAssistance } from './sources/trialAssistance';
import { XianShu } from './sources/xianShu';
import { XiRang } from './sources/xiRang';

/**
 * Reads `gxls.getter` at each call, so call it after `tables` has set up the rows.
 */
const of = <S>(Source: SourceClass<S>, options: GrowthOptions): S => new Source(gxls.getter, options);
/**
 * Reduces parsed skills to their ids in order, because the order is part of what the tests check.
 */
const ids = (configs: { id: number }[]) => configs.map(({ id }) => id);

// Items 11 to 31 are plain equipment, 50 is a jade and 60 the weapon. Piece 31 has attributes but
// no `suit`, so it adds attack without counting towards a suit.
describe('equipment', () => {
  // Each piece gives attack 10, which makes the attack total a count of the pieces.
  const piece = (id: number, quality: number, star: number) => ({
    id,
    type: 1,
    quality,
    star,
    suit: 1,
    attr: [[1, 10]] as [number, number][],
  });
  // The tables are filled again before each case. The four bonuses of the two suits differ in
  // their leading digit and size, so an hp sum tells which of them were included.
  beforeEach(() =>
    tables(
      {
        globalItem: [
          ...[11, 12, 21, 22, 31].map((id) => ({ id, type: EBagType.EQUIPMENT })),
          { id: 50, type: EBagType.JADE },
          { id: 60, type: EBagType.WEAPON },
        ],
        equipBaseNew: [
          piece(11, 5, 3),
          piece(12, 5, 3),
          piece(21, 6, 1),
          piece(22, 6, 1),
          { id: 31, quality: 6, star: 1, attr: [[1, 10]] },
        ],
        equipSuit: [
          { id: 1, suitQuality: 5, suitStar: 3, suit2: [[2, 1]], suit3: [[2, 20]], suit4: [[2, 300]] },
          { id: 2, suitQuality: 6, suitStar: 1, suit2: [[2, 4000]] },
        ],
        weaponBase: [
          {
            id: 60,
            attr: [
              [1, 101],
              [3, 7],
            ],
            talentA: 901,
            talentB: 902,
          },
        ],
        weaponLv: [
          { id: 0, attr: [[1, 10000]], talentAttr: [[4, 1]] },
          { id: 1, attr: [[1, 10100]], talentAttr: [[4, 2]], talentUnlock: 'talentA' },
          { id: 2, attr: [[1, 20000]], talentAttr: [[4, 3]], talentUnlock: 'talentB' },
        ],
        skillsExt: [
          { id: 901, type: 4, priority: 1 },
          { id: 902, type: 4, priority: 2 },
          { id: 903, type: 5, priority: 1 },
          { id: 904, type: 5, priority: 1 },
        ],
        passiveSkillBase: [
          { id: 3, skillBuff: 903 },
          { id: 4, skillBuff: 904 },
        ],
        faQiBase: [{ id: 7, skills: [1, 3] }],
      },
      [901, 902, 903, 904],
    ),
  );

  // Two pieces of quality 6 star 1 also count for quality 5 star 3, which then has four. Two
  // pieces therefore activate suit 2, while three and four activate suit 1.
  it('better pieces also count towards lesser suits', () => {
    const equipment = [{ id: 11 }, { id: 12 }, null, { id: 21 }, { id: 22 }, { id: 31 }, { id: 0 }];
    // The null slot, the id 0 and piece 31 add nothing to the counts.
    expect(of(Equipment, {}).getEquipmentActiveSuit(equipment)).toEqual({ 2: 2, 3: 1, 4: 1 });
    // Attack 50 is five pieces of 10, piece 31 included. Hp 4320 is 4000 for two pieces of suit 2,
    // plus 20 and 300 for three and four pieces of suit 1.
    expect(of(Equipment, { equipment }).attrValue).toEqual({ attack: 50, hp: 4320 });
    expect(of(Equipment, {}).getEquipmentActiveSuit([{ id: 31 }])).toEqual({ 2: 0, 3: 0, 4: 0 });
  });

  // At level 1 the weapon's attack is 101 * 10100 / 10000 = 102.01, rounded up to 103. Its def has
  // no factor in that level's row and stays 7. The talents of levels 0 and 1 give mDef 1 + 2 = 3.
  // In the jade, the entry without `num` is a skill and adds no attribute.
  it.each([
    [
      'a weapon grows by its level, and has the talents of all levels',
      { id: 60, lv: 1 },
      { mDef: 3, attack: 103, def: 7 },
    ],
    ['without talents', { id: 60, lv: 1 }, { attack: 103, def: 7 }, false],
    [
      'a jade has attributes of its own, next to skills',
      { id: 50, attrSkills: [{ id: 1, num: 9 }, { id: 3 }] },
      { attack: 9 },
    ],
  ])('%s', (_, entry, attributes, withTalents = true) => {
    // Rows that leave out the fourth value get `withTalents = true` from the parameter's default.
    expect(of(Equipment, {}).calcEquipmentAttr([entry], withTalents)).toEqual(attributes);
  });

  // Skills 901 and 902 share type 4, and 902 wins by its higher priority once level 2 unlocks it.
  // Skills 903 and 904 share type 5 and priority 1: the tool's 903 stays when a jade offers 904.
  it('brings one skill of each type into battle', () => {
    const weapon = { id: 60, lv: 2 };
    const faQi = [{ id: 7, lv: 2 }];
    expect(ids(of(Equipment, { equipment: [weapon], faQi }).skills)).toEqual([903, 902]);
    expect(
      ids(of(Equipment, { equipment: [weapon, { id: 50, attrSkills: [{ id: 4 }, { id: 1, num: 5 }] }], faQi }).skills),
    ).toEqual([903, 902]);
  });
});

describe('other gear', () => {
  // Item 1 carries attributes and item 2 only a skill.
  it('living earth: attributes or a skill, and passives by level', () => {
    tables(
      {
        xiRangBase: [
          { id: 1, attr: [[1, 5]] },
          { id: 2, skills: 900 },
        ],
        xiRangPassive: [
          {
            id: 8,
            attr: [
              [2, 100],
              [1, 1],
            ],
            growAttr: [
              [2, 10],
              [1, 2],
            ],
          },
        ],
      },
      [900],
    );
    // Passive 8 appears once with a level and once without. Hp comes from it alone: twice the base
    // of 100, and 20 more through growth. The entry with id 0 stands for an empty slot and adds
    // nothing.
    const xiRang = [{ id: 1, passiveSkills: [{ id: 8, lv: 3 }, { id: 8 }] }, { id: 0 }, { id: 2 }];
    expect(of(XiRang, { xiRang }).attrValue).toEqual({ attack: 9, hp: 220 });
    expect(ids(of(XiRang, { xiRang }).skills)).toEqual([900]);
  });

  // A slot needs both of its jades for a skill, so slot 3 gives none.
  it('curved jades: pairs of kinds have skills, by their lower star and by yin and yang', () => {
    // Derives the three skills of a pair from one number: 920 is the mixed skill, 921 the yin one
    // and 922 the yang one.
    const pair = (id: number, star: number, skill: number) => ({
      id,
      star,
      type: 1,
      active: [[3, 1]] as [[number, number]],
      skill,
      yin: skill + 1,
      yang: skill + 2,
    });
    tables(
      {
        gouYuBase: [
          { id: 1, star: 5, type: 1, attr: [[1, 1.2]] },
          { id: 3, star: 4, type: 3, attr: [[1, 2]] },
        ],
        gouYuSkill: [pair(1, 5, 910), pair(2, 4, 920)],
        gouYuSlotLevel: [{ id: 2, attr: [[2, 50]] }],
      },
      [920, 921, 922],
    );
    // The second argument is the jade's yin or yang side, not the `type` of its table row, which
    // is its kind.
    const jade = (id: number, type = 0) => ({ id, type });
    const gouYu: GouYuRecord = {
      lv: 2,
      slot1: { item1: { id: 1, type: 1, attr: { id: 3, num: 7 } }, item2: jade(3, 1) },
      slot2: { item1: jade(3, 1), item2: jade(1, 2) },
      slot3: { item1: jade(1, 2) },
    };
    // Both slots join a star 5 and a star 4 jade, so the star 4 pair with its 920 skills applies.
    // In slot 1 both sides are 1, which gives 921; slot 2 mixes 1 and 2 and gives 920.
    expect(ids(of(GouYu, { gouYu }).skills)).toEqual([921, 920]);
    // The jade with 1.2 attack is worn three times and counts 2 each time, and the one with 2 is
    // worn twice: 6 + 4 = 10. Rounding only the sum of 7.6 would give 8. Def 7 is the rolled
    // attribute of one jade, and hp 50 comes from slot level 2.
    expect(of(GouYu, { gouYu }).attrValue, 'each value is rounded up by itself').toEqual({
      def: 7,
      hp: 50,
      attack: 10,
    });
  });

  // The rows for levels 1 to 3 form the ladder, and the second is a milestone with `randomAttr`
  // values.
  it('inner pills: the ladder, what milestones raised, and suits', () => {
    // The hp of 99 in each step is there to be left out: the pill's own base lists only attributes
    // 1 and 3.
    const step = (id: number, level: number, more = {}) => ({
      id,
      quality: 5,
      neiDanType: 1,
      level,
      baseAttr: [
        [1, 10],
        [2, 99],
      ] as [number, number][],
      ...more,
    });
    tables(
      {
        neiDanBasic: [
          {
            id: 1,
            itemId: 100,
            baseAttr: [
              [1, 50],
              [3, 5],
            ],
          },
        ],
        neiDanAttr: [
          step(1, 1),
          step(2, 2, {
            isStrengthen: 1,
            randomAttr: [
              [2, 40],
              [4, 4],
            ],
          }),
          step(3, 3),
        ],
        neiDanSuit: [
          {
            id: 1,
            type: 7,
            suitAttr: [
              [2, 2, 1000],
              [4, 2, 9000],
            ],
            starSkill: [
              [4, 930],
              [5, 931],
            ],
          },
        ],
        neiDanPara: [{ id: 'neiDanNum', content: 2 }],
      },
      [930, 931, 940],
    );
    // By default a star 5 pill at level 2 of suit 7; each case overrides just what it is about.
    const pill = (more: Partial<NeiDanEntry> = {}): NeiDanEntry => ({
      id: 100,
      star: 5,
      lv: 2,
      type: 1,
      suitType: 7,
      ...more,
    });
    const first = pill({
      attrs: [
        { id: 4, num: 3 },
        { id: 2, num: 100 },
      ],
      record: [1],
      skill: 940,
    });
    // Attack 70 is the base of 50 plus 10 for each of the two levels reached. Def 5 is from the
    // base and mDef 3 from `attrs`. Hp 140 is the rolled 100 plus the milestone's 40, which fits
    // `record` naming position 1 of `attrs`, counted from zero.
    expect(of(NeiDan, { neiDan: [first] }).attrValue).toEqual({ attack: 70, def: 5, mDef: 3, hp: 140 });
    // The cells of `suitAttr` read pieces, attribute, value. Two pieces add 1000 hp, and the 9000
    // for four is out of reach.
    expect(of(NeiDan, { neiDan: [first, pill({ star: 4, lv: 0 })] }).attrValue.hp, 'two pieces of a suit').toBe(1140);
    const skills = (...neiDan: NeiDanEntry[]) => ids(of(NeiDan, { neiDan }).skills);
    // The suit's skill follows the lower star of the two pills, here 4, so it is 930 and not 931.
    // The pill's own skill comes first.
    expect(skills(first, pill({ star: 4 }))).toEqual([940, 930]);
    // One pill, or two of different suits, brings only the pill's own skill.
    expect([skills(first), skills(first, pill({ suitType: 8 }))]).toEqual([[940], [940]]);
  });
});

describe('bonuses for all cards', () => {
  // `subLv` counts how many attributes have already moved to level `lv`; the rest still have the
  // values of the level before.
  it('sect magic moves to the next level attribute by attribute', () => {
    tables({
      jieMengMagic: [
        { id: 2, career: 1, attribute: [[1, 2, 3]] },
        ...[2, 3, 4].map((career) => ({ id: career === 2 ? 1 : career, career, attribute: [[1]] as [number[]] })),
      ],
      jieMengMagicLv: [
        { id: 1, magic2: [[10, 20, 30]] },
        { id: 2, magic2: [[15, 26, 37]] },
      ],
    });
    const values = (lv: number, subLv: number) =>
      of(Magic, { career: 1, magic: { wuLing: { id: 2, lv, subLv } } }).attrValue;
    // At level 1 with no step taken there is no earlier level, so the attributes are listed with
    // 0.
    expect(values(1, 0)).toEqual({ attack: 0, hp: 0, def: 0 });
    expect(values(1, 2)).toEqual({ attack: 10, hp: 20, def: 0 });
    // One step into level 2 gives attack 15 from that level, while hp 20 and def 30 are still
    // those of level 1.
    expect(values(2, 1)).toEqual({ attack: 15, hp: 20, def: 30 });
    // The next step raises hp from 20 to 26, a gain of 6. After three steps in level 2 the next
    // one would need level 3, which has no row, so the gain is empty.
    expect(of(Magic, {}).getNextAttr({ id: 2, lv: 2, subLv: 1 })).toEqual({ hp: 6 });
    expect(of(Magic, {}).getNextAttr({ id: 2, lv: 2, subLv: 3 })).toEqual({});
    expect(of(Magic, { magic: { wuLing: { id: 2 } } }).careerAttrValue).toEqual({ 1: { attack: 0, hp: 0, def: 0 } });
  });

  it('titles, and the help that a trial gives', () => {
    tables({
      actorTitle: [{ id: 1, attr: [[1, 5]] }],
      fightAssistance: [
        { id: 1, shenKaChallengeId: 3, level: 2, allCardAttr: [[1, 8]], appointCardAttr1: [[1401], [1, 9], [2, 90]] },
      ],
    });
    // A title listed twice counts twice, and 404, which has no row, is passed over.
    expect(of(Title, { title: [1, 404, 1] }).attrValue).toEqual({ attack: 10 });
    // The row is found by challenge and level together. Its first cell names the cards that get
    // the remaining pairs, so card 1401 has values of its own beside the 8 attack for all cards.
    const trial = of(TrialAssistance, { activityId: 3, lv: 2 });
    expect([trial.attrValue, trial.cardIdAttrValue]).toEqual([{ attack: 8 }, { 1401: { attack: 9, hp: 90 } }]);
    expect(of(TrialAssistance, { activityId: 3, lv: 9 }).attrValue).toEqual({});
  });
});

describe('the role', () => {
  it('level, pills and looks', () => {
    tables({
      actorLevel: [
        {
          id: 10,
          effect: [
            [1, 100],
            [2, 1000],
          ],
        },
      ],
      globalItem: [
        {
          id: 77,
          effectPara: [
            [1, 2],
            [99, 5],
          ],
        },
      ],
      clothesLv: [{ id: 1, clothesId: 5, level: 2, attr: [[3, 4]] }],
    });
    // No level at all gives no attributes, but a level without a row is an error and throws.
    expect(of(Role, { roleLv: 10 }).attrValue).toEqual({ attack: 100, hp: 1000 });
    expect(of(Role, {}).attrValue).toEqual({});
    expect(() => of(Role, { roleLv: 11 }).attrValue).toThrow('lv no exist: 11');
    // Three pills of 2 attack make 6. The pair with attribute 99 leaves no trace in the result.
    expect(of(DanYao, { danYao: { list: [{ id: 77, num: 3 }] } }).roleAttrValue).toEqual({ attack: 6 });
    expect(
      of(Clothes, {
        clothes: [
          { id: 5, lv: 2 },
          { id: 5, lv: 9 },
        ],
      }).roleAttrValue,
    ).toEqual({ def: 4 });
  });

  // Artifact 1 has star 2 and artifact 2 star 1, both of quality 4, which is the `type` of the
  // star rows.
  it('artifacts: all owned ones give attributes, worn ones their skills in order', () => {
    const star = (id: number, level: number, elevateSkill: number) => ({
      id,
      type: 4,
      star: level,
      elevateAttribute: 12000,
      elevateSkill,
    });
    tables(
      {
        shenQi: [
          {
            id: 1,
            quality: 4,
            equipSkill: 951,
            attr: [
              [1, 1001],
              [2, 5],
            ],
          },
          { id: 2, quality: 4, equipSkill: 952, attr: [] },
        ],
        shenQiLv: [{ id: 3, attr: [[1, 15000]] }],
        shenQiStar: [star(1, 1, 10000), star(2, 2, 12500)],
      },
      [951, 952],
    );
    const actList = [
      { id: 1, lv: 3, star: 2 },
      { id: 2, lv: 3, star: 1 },
    ];
    // Slot order, not list order, decides the order of the skills, so 952 comes first. The 0 and
    // the unknown 404 give no skill.
    const source = of(ShenQi, { shenQi: { slots: [2, 0, 1, 404], actList } });
    expect(source.roleSkills.map(({ id, value }) => [id, value])).toEqual([
      [952, 10000],
      [951, 12500],
    ]);
    // Attack is 1001 * 1.5 for the level * 1.2 for the star = 1801.8, rounded up to 1802. The
    // level row has no hp, and the factor 1 used instead is one part in 10000, not 100 percent, so
    // 5 hp shrinks to a fraction that rounds up to 1.
    expect(source.roleAttrValue, 'a level without the attribute counts as factor 1').toEqual({ attack: 1802, hp: 1 });
    expect(() => source.getFixedRoleAttr({ id: 1, lv: 3, star: 9 }, {})).toThrow('sq star no exist: 9');
  });

  it('treasures: their own attributes, and a passive that grows with a point', () => {
    tables({
      lingBao: [
        { id: 1, quality: 3, equipSkill: 1, attr: [[1, 101]] },
        { id: 2, quality: 3, equipSkill: 2, attr: [] },
        { id: 3, quality: 3, equipSkill: 3, attr: [] },
      ],
      lingBaoLv: [{ id: 1, lvAttribute: 20000, takeEffect: 5000 }],
      lingBaoStar: [{ id: 1, type: 3, star: 1, elevateAttribute: 15000, elevateSkill: 15000 }],
      skillPerks: [
        { id: 1, skillType: Kind.POINT_ADD_ATTR, effectType1: 1, effectType2: 10, effectType3: 5, effectType4: 8 },
        { id: 2, skillType: Kind.CARD_ADD_ATTR, effectType1: 5, effectType2: 100 },
        { id: 3, skillType: Kind.XIU_LIAN, effectType2: 200 },
      ],
    });
    const actList = [
      { id: 1, lv: 1, star: 1, pointParaValue: { value: 100 } },
      { id: 2, lv: 1, star: 1 },
      { id: 3, lv: 1, star: 7 },
    ];
    const source = of(LingBao, { lingBao: { actList } });
    // The first term is 101 * 1.5 for the star, rounded up. In the second, 30 is the passive's 10
    // doubled by the level and raised by 1.5 for the star, and it counts four times.
    expect(source.roleAttrValue).toEqual({ attack: 152 + 4 * 30 });
    // Attack percent is 100 * 2 * 1.5 = 300. Treasure 3 has star 7, which has no row, so its 200
    // is only doubled by the level.
    expect([source.attrValue, source.xiuLian, source.xiuLianValue]).toEqual([{ attackPer: 300 }, 400, 0]);
  });

  it('spells: the highest total reached, raised by their talents', () => {
    // Gives each row the id 10 * star + level, such as 23 for star 2 level 3, so ids do not
    // collide here.
    const step = (star: number, lv: number, value: number, talentUnlock?: 'talent1') => ({
      id: 10 * star + lv,
      quality: 4,
      star,
      lv,
      attr: [[1, value]] as [number, number][],
      talentUnlock,
    });
    tables({
      xianShu: [{ id: 1, quality: 4, unlockTalent: 1, talent1: 2 }],
      xianShuLv: [
        step(1, 1, 3),
        step(1, 2, 8),
        step(2, 1, 5),
        step(2, 2, 10),
        step(2, 3, 20, 'talent1'),
        step(2, 4, 40),
      ],
      skillPerks: [
        { id: 1, skillType: Kind.CARD_ADD_ATTR, effectType1: 2, effectType2: 70, camp: 3 },
        { id: 2, skillType: Kind.SELF_ALL_BASE_ATTR, effectType2: 1500 },
      ],
    });
    const spell = (lv: number, star: number) => of(XianShu, { xianShu: { actList: [{ id: 1, lv, star }] }, camp: 3 });
    const attack = (lv: number, star: number) => spell(lv, star).roleAttrValue.attack;
    // The spell's `lv` is one ahead of the row it has reached. At level 1 of star 2 the best total
    // is still the 8 from star 1. Level 4 reaches 20 and unlocks the talent of 15 percent, which
    // makes 23; level 5 gives 40 * 1.15 = 46.
    expect([attack(1, 1), attack(1, 2), attack(3, 2), attack(4, 2), attack(5, 2)]).toEqual([undefined, 8, 10, 23, 46]);
    expect(spell(0, 1).getXianShuBaseAttr({ id: 1, lv: 0, star: 1 })).toEqual({});
    // The first talent works from the start. Its 70 hp is tied to camp 3, so it shows both in the
    // total for a camp 3 card and in the list by camp.
    expect(spell(1, 1).attrValue).toEqual({ hp: 70 });
    expect(spell(1, 1).campAttrValue).toEqual({ 3: { hp: 70 } });
  });
});
