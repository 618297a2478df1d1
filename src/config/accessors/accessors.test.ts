/*
 * Runs the real accessor object over small hand-written tables and checks what its lookups return.
 * The rows are put into the shared `gxls` once, before any test, and the derived tables are then
 * read through the same getter as the plain ones. Expected values therefore depend on the rows at
 * the top, so changing a cell there can break several tests further down. The last test also sets
 * the server time in `gd`.
 */
import { beforeAll, describe, expect, it, vi } from 'vitest';
import { gd } from '@/core/data/gd';
import { activityPaser } from '../activityPaser';
import { gxls } from '../gxls';
import { tableOf } from '../testing';
import { EXlsName } from '../xlsName';
import { EPassiveSkillType } from './passiveSkillAccessor';

beforeAll(() => {
  gxls.reset();
  // Both rows carry the same name, so only the key and `isPercent` tell them apart. Id 99 must
  // stay absent, because a later test relies on it having no row.
  gxls.set(
    EXlsName.ID_TO_ATTR,
    tableOf([
      { id: 1, attr: 'attack', name: '攻击' },
      { id: 5, attr: 'attackPer', name: '攻击', isPercent: 1 },
    ]),
  );
  gxls.set(
    EXlsName.GLOBAL_REWARD,
    tableOf([
      {
        id: 10,
        reward: [
          [3001, 5, 20],
          [3002, 7],
        ],
      },
      { id: 20, reward: [[3003, 1]] },
    ]),
  );
  // The rows are out of `para` order on purpose: sorting 30, 10, 20 turns the ids 1, 2, 3 into 2,
  // 3, 1. Row 4 has no `point` and so must not create a group.
  gxls.set(
    EXlsName.TASK_TABLE,
    tableOf([
      { id: 1, point: 7, para: 30, type: 1, subType: 0 },
      { id: 2, point: 7, para: 10, type: 1, subType: 2 },
      { id: 3, point: 7, para: 20, type: 1, subType: 2 },
      { id: 4, para: 5, type: 2, subType: 1 },
    ]),
  );
  gxls.set(
    EXlsName.NEI_DAN_BASIC,
    tableOf([
      {
        id: 1,
        type: [
          [3001, 2],
          [3002, 5],
        ],
        itemId: [[501, 1]],
      },
    ]),
  );
  gxls.set(
    EXlsName.HEAD_ICON,
    tableOf([
      { id: 1, para: 9 },
      { id: 2, para: 9 },
    ]),
  );
  // The route 'main' is part of 'main.bag', so a longer route can match both links. Row 7 has no
  // route at all.
  gxls.set(EXlsName.LINK_TABLE, tableOf([{ id: 5, route: 'main.bag' }, { id: 6, route: 'main' }, { id: 7 }]));
  // Row 2 counts only for camp 2, and row 3 has no `effectType1`, so its key has to come from its
  // skill type.
  gxls.set(
    EXlsName.SKILL_PERKS,
    tableOf([
      { id: 1, skillType: EPassiveSkillType.CARD_ADD_ATTR, effectType1: 1, effectType2: 100 },
      { id: 2, skillType: EPassiveSkillType.CARD_ADD_ATTR, effectType1: 1, effectType2: 50, camp: 2 },
      { id: 3, skillType: EPassiveSkillType.XIU_LIAN, effectType2: 300 },
      {
        id: 4,
        skillType: EPassiveSkillType.POINT_ADD_ATTR,
        effectType1: 1,
        effectType2: 10,
        effectType3: 5,
        effectType4: 20,
      },
    ]),
  );
  const day = (n: number) => `0 0 0 ${n} 0 *`;
  gxls.set(
    'activeOpen',
    tableOf([
      { id: 1, type: 4, finishTime: day(5) },
      { id: 2, type: 4, finishTime: day(12) },
      { id: 3, type: 4, finishTime: day(19) },
    ]),
  );
  // Comes after the last `set`, so that the derived tables have their source rows.
  gxls.init();
});

describe('derived tables', () => {
  it('group rows by a cell, sorted by another, and leave out rows without it', () => {
    const ids = (rows: { id: unknown }[] = []) => rows.map(({ id }) => id);
    const { getter } = gxls;
    expect(ids(getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE, 7))).toEqual([2, 3, 1]);
    expect(Object.keys(getter.getTempConfigByName(EXlsName.TEMP_TASK_TABLE)!)).toEqual(['7']);
    expect(ids(getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_SUB_TYPE, 1)?.[2])).toEqual([2, 3]);
    // Row 1 has the sub type 0, which is left out just like a missing cell.
    expect(getter.getTempByIdAndName(EXlsName.TEMP_TASK_TABLE_SUB_TYPE, 1)?.[0]).toBeUndefined();
    expect(ids(getter.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_BASIC, '3001_2&3002_5'))).toEqual([1]);
    expect(getter.getTempConfigByName(EXlsName.TEMP_ROBOT), 'a source that is missing').toEqual({});
  });

  it('map a cell’s value back to its row, and the last row wins', () => {
    expect(gxls.getter.getTempByIdAndName(EXlsName.TEMP_HEAD_ICON, 9)).toBe(2);
    expect(gxls.getter.getTempByIdAndName(EXlsName.TEMP_NEI_DAN_BASIC_TO_ID, 501)).toBe(1);
  });

  // The first route contains both 'main.bag' and 'main', and the group that comes first decides,
  // hence 5 and not 6.
  it('find the link of a server route', () => {
    expect(gxls.getter.getInfoByRoute('main.bagHandler.use')).toBe(5);
    expect(gxls.getter.getInfoByRoute('gate.login')).toBe(0);
  });
});

describe('goods', () => {
  // A single item is unwrapped and one-field items are flattened, so a caller can't tell "3001_2"
  // from "3001&2": both give [3001, 2].
  it.each([
    [
      '3001_2&3002_5',
      [
        [3001, 2],
        [3002, 5],
      ],
    ],
    ['3001_2', [3001, 2]],
    ['201&202', [201, 202]],
    [[[201, 202]], [201, 202]],
    [
      [[201], [202]],
      [201, 202],
    ],
    [
      [
        [3001, 2],
        [3002, 5],
      ],
      [
        [3001, 2],
        [3002, 5],
      ],
    ],
    [7, [7]],
    ['lyBag', ['lyBag']],
    ['', []],
    [undefined, []],
  ])('reads the cell %j as a list', (cell, list) => {
    expect(gxls.getter.xlxItem2Array(cell)).toEqual(list);
  });

  it('are summed and multiplied', () => {
    const { getter } = gxls;
    expect(
      getter.addXlsGoods(
        [
          [2, 1],
          [1, 5],
        ],
        getter.arrayMultiplyByTimes([[1, 5]], 3),
      ),
    ).toEqual([
      [2, 1],
      [1, 20],
    ]);
    expect(
      getter.accGoodsItem(
        [
          { item: 1, count: 2 },
          { item: 1, count: 3 },
        ],
        'item',
        'count',
      ),
    ).toEqual([{ id: 1, num: 5 }]);
  });

  it('are found by the range of a rank, of damage reached and of a streak', () => {
    const { getter } = gxls;
    const ranks = [
      [10, 1],
      [20, 10],
    ] as const;
    expect(getter.getRewardByRank(ranks, 1)?.[0][0]).toBe(3001);
    expect(getter.getRewardByRank(ranks, 2)).toEqual([[3003, 1]]);
    for (const rank of [11, 0, -1]) expect(getter.getRewardByRank(ranks, rank)).toBeUndefined();
    expect(getter.getItemByRange(ranks, -1)).toBeUndefined();
    // The first bound is 0, which makes each bound the start of its range: 4999 has reached 1000
    // but not 5000, so it gets step 1.
    const damage = [
      [0, 0, 0],
      [10, 1000, 1],
      [20, 5000, 2],
    ] as const;
    expect([1, 1000, 4999, 9999].map((value) => getter.getItemByRange(damage, value)?.[2])).toEqual([0, 1, 1, 2]);
    expect(
      getter.getItemByRevRange(
        [
          [30, 10],
          [20, 5],
        ],
        7,
      )?.[0],
    ).toBe(20);
  });

  it('are drawn by weight', () => {
    // The weights are 20 and 5, so the first entry owns draws below 20 / 25 = 0.8, and 0.79 just
    // falls inside.
    const draw = vi.spyOn(Math, 'random').mockReturnValue(0.79);
    const { getter } = gxls;
    expect(
      getter.getRandomItemsByWeight(
        [
          [3001, 5, 20],
          [3002, 5],
        ],
        2,
      ),
    ).toEqual([
      [3001, 5],
      [3001, 5],
    ]);
    // In reward 10 the pair [3002, 7] holds a weight and no amount, so one piece is drawn. The
    // first entry ends at 20 / 27, about 0.74, below 0.81.
    draw.mockReturnValue(0.81);
    expect(getter.getRandomItemsByRewardId(10)).toEqual([3002, 1]);
    expect(
      getter.getRandomGoodsItemsByWeight([
        [1, 2, 0],
        [2, 3, 10, 7],
      ])[0],
    ).toEqual({ id: 2, num: 3, weight: 10, ext: 7 });
    draw.mockRestore();
  });
});

describe('attributes and passive skills', () => {
  it('turn ids into keys and back', () => {
    const { getter } = gxls;
    expect(
      getter.addAttrsByXlsGoods(
        [
          [1, 5],
          [5, 200],
          [99, 1],
        ],
        { attack: 2 },
      ),
    ).toEqual({ attack: 7, attackPer: 200 });
    expect([getter.getIdByAttr('attackPer'), getter.isPercentKey('attackPer'), getter.isPercentKey('attack')]).toEqual([
      5,
      true,
      false,
    ]);
    // The split goes by the ending "Per" of the key, not by the `isPercent` cell.
    expect(getter.splitBaseAttr({ attack: 7, attackPer: 200 })).toEqual({
      attrValue: { attack: 7 },
      attrPer: { attackPer: 200 },
    });
  });

  // Without a filter the camp is undefined, which differs from 2, so row 2 is skipped and attack
  // stays at 100. With camp 2 it becomes 100 + 50.
  it('sum what applies to a card', () => {
    const { getter } = gxls;
    expect(getter.accPassiveSkillBaseAttr([1, 2, 3])).toEqual({ attack: 100, xiuLian: 300 });
    expect(getter.accPassiveSkillBaseAttr([1, 2], { camp: 2 })).toEqual({ attack: 150 });
    expect(getter.accPassiveSkillNum([1, 2, 3], EPassiveSkillType.XIU_LIAN)).toBe(300);
  });

  // The bonus is 10 * 1.5 = 15 and the limit 20 * 0.5 = 10 steps. A value of 23 fills four steps
  // of 5, so the attribute is 15 * 4 = 60.
  it('grow with a point, up to a limit', () => {
    const row = gxls.getter.getByIdAndName(EXlsName.SKILL_PERKS, 4)!;
    expect(gxls.getter.getPassivePointInfo(row, 23, { efRate2: 15000, efRate4: 5000 })).toEqual({
      baseAttr: { attack: 60 },
      pointIncAttr: { attack: 15 },
      activePointValue: 4,
      maxPointValue: 10,
    });
  });
});

it('the current turn of an activity is the first that has not finished, else the last', () => {
  const now = new Date();
  // Moves the server time to a day of the current month, to be compared with the finish days 5, 12
  // and 19.
  const on = (day: number) => (gd.sysTs = new Date(now.getFullYear(), now.getMonth(), day).getTime());
  on(13);
  expect(activityPaser.curXls(4)?.id).toBe(3);
  on(25);
  expect(activityPaser.curXls(4)?.id).toBe(3);
  on(2);
  expect(activityPaser.curXls(4)?.id).toBe(1);
  // The type is compared strictly, so the text '4' finds no turn.
  expect(activityPaser.curXls('4' as unknown as number)).toBeUndefined();
});
