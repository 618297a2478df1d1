/*
 * Checks the activity lookups against small tables whose results can be worked out by hand. Each
 * test enters the game, swaps in its own tables through `withTables` and then calls the real
 * getter, so the registered accessors are tested together with the shared lookups beneath them.
 */
import { expect, it } from 'vitest';
import { enter } from '#play';
import { gxls } from '@/game';
import type { RawTables } from '@/config/tables';
import { ETemplateActivity } from '@/core/constants/activities';
import { ERankingRewardType, ETemplateSubActivity } from './activityRows';

/** Enters the game with some tables replaced. */
async function withTables(tables: (all: RawTables) => Record<string, object>): Promise<typeof gxls.getter> {
  await enter('rich');
  // Whole tables are replaced by name, so a test that needs the other rows of a table has to
  // spread them into its own.
  Object.assign(gxls.getter.xlsConfig, tables(gxls.getter.xlsConfig));
  return gxls.getter;
}

it('charges each shake and each turntable draw by its step', async () => {
  // One list serves both costs: the first two are free, 3 to 11 cost 10 each, and from 12 on each
  // costs 20.
  const steps = [
    [1, 0, 0],
    [3, 202, 10],
    [12, 202, 20],
  ];
  const getter = await withTables(({ globalPara }) => ({
    globalPara: { ...globalPara, yuShuSpend: { content: steps } },
    activityPara: { syxsTurntableExpend: { content: steps } },
  }));
  // The calls cover shakes 1 and 2, both free; 2 and 3, where only the third costs 10; and 11 to
  // 13, which sum to 10 + 20 + 20 = 50.
  expect([getter.getYuShuSpend(0, 2), getter.getYuShuSpend(1, 2), getter.getYuShuSpend(10, 3)]).toEqual([
    [],
    [{ id: 202, num: 10 }],
    [{ id: 202, num: 50 }],
  ]);
  // The arguments are draws already made, so these are the prices of draws 2, 3 and 12. The free
  // one has no entry, hence undefined.
  expect([1, 2, 11].map((done) => getter.getTurntableSpend(done)[0]?.num)).toEqual([undefined, 10, 20]);
});

it('finds the reward of a rank among the rows of its type', async () => {
  const { SINGLE, JM } = ERankingRewardType;
  const getter = await withTables(({ globalReward }) => ({
    globalReward: { ...globalReward, 1: { reward: [[201, 5]] } },
    xkrqReward: { 1: { type: SINGLE, rankMin: 1, rankMax: 10, reward: 1 } },
  }));
  // Rank 10 is the last of the band and still wins; -1 and 11 lie outside it.
  expect([-1, 10, 11].map((rank) => getter.getRewardByTypeAndRank('xkrqReward', SINGLE, rank))).toEqual([
    [],
    [[201, 5]],
    [],
  ]);
  // No row has the type `JM`, so its last rank is the default of 100.
  expect([getter.getRankMax('xkrqReward'), getter.getRankMax('xkrqReward', JM)]).toEqual([10, 100]);
});

it("reads a template activity's packs, parts and recycled items", async () => {
  const { RECHARGE, CHAPTER, TRIAL } = ETemplateSubActivity;
  const getter = await withTables(() => ({
    templateActivity: {
      1: {
        activityType: ETemplateActivity.QING_DIAN,
        subActivity: [[11], [12]],
        recycle: [
          [7, 1],
          [8, 2],
        ],
      },
      2: { activityType: ETemplateActivity.SHEN_KA, subActivity: [11, 12], recycle: 9 },
    },
    templateSubActivity: {
      11: { id: 11, type: RECHARGE, items: [[501], [502]] },
      12: { id: 12, type: CHAPTER, preCondition: 600 },
    },
  }));
  // Pack 502 is an item of the recharge part, 600 unlocks the chapter part, and 700 belongs to
  // neither.
  const sold = (activity: number) => [502, 600, 700].filter((pack) => getter.isRechargeIdExist(activity, pack));
  // Both activities have the same parts, but only the first one's type counts the unlocking pack.
  // Activity 3 has no row.
  expect([1, 2, 3].map(sold)).toEqual([[502, 600], [502], []]);
  expect([CHAPTER, TRIAL].map((type) => getter.getSubIdByActivityId(1, type))).toEqual([12, 0]);
  // The cells are a list of goods, a bare id and a missing row.
  expect([1, 2, 3].map((id) => getter.getTemplateRecycleIds(id))).toEqual([[7, 8], [9], []]);
});

it('lends trial cards with their own weapon, where they have one', async () => {
  const getter = await withTables(() => ({
    shenKaChallengeBase: {
      cardStarLevel: { content: [[9, 120]] },
      cardEquip: { content: [[1], [2], [3], [4]] },
      cardWeaponLevel: { content: 30 },
    },
    weaponBase: { 77: { id: 77, limitCard: 5 } },
  }));
  // The 0 is skipped, so the second result is card 6.
  const [armed, plain] = getter.buildShenKaCardInfoByIds([5, 0, 6]);
  expect(armed).toMatchObject({ id: 5, star: 9, lv: 120, uniqueId: '5' });
  // Weapon 77 is limited to card 5 and brings the configured level 30.
  expect(armed!.equipment).toContainEqual({ id: 77, lv: 30 });
  // No weapon names card 6, so it keeps the four shared pieces, which carry no level.
  expect(plain!.equipment).toEqual([1, 2, 3, 4].map((id) => ({ id })));
});
