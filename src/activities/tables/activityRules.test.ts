import { expect, it } from 'vitest';
import { enter } from '#play';
import { DAY_MS, gd, gxls } from '@/game';
import type { RawTables } from '@/config/tables';
import { activityMgr } from '../activityMgr';
import { refreshSYXSRedPointChallengeTask } from '../normal/claimRules';
import { ERankingRewardType } from './activityRows';

/** Enters the game with some tables replaced. */
async function withTables(tables: (all: RawTables) => Record<string, object>): Promise<typeof gxls.getter> {
  await enter('rich');
  Object.assign(gxls.getter.xlsConfig, tables(gxls.getter.xlsConfig));
  return gxls.getter;
}

it('charges each shake and each turntable draw by its step', async () => {
  const steps = [
    [1, 0, 0],
    [3, 202, 10],
    [12, 202, 20],
  ];
  const getter = await withTables(({ globalPara }) => ({
    globalPara: { ...globalPara, yuShuSpend: { content: steps } },
    activityPara: { syxsTurntableExpend: { content: steps } },
  }));
  expect([getter.getYuShuSpend(0, 2), getter.getYuShuSpend(1, 2), getter.getYuShuSpend(10, 3)]).toEqual([
    [],
    [{ id: 202, num: 10 }],
    [{ id: 202, num: 50 }],
  ]);
  expect([1, 2, 11].map((done) => getter.getTurntableSpend(done)[0]?.num)).toEqual([undefined, 10, 20]);
});

it('finds the reward of a rank among the rows of its type', async () => {
  const { SINGLE, JM } = ERankingRewardType;
  const getter = await withTables(({ globalReward }) => ({
    globalReward: { ...globalReward, 1: { reward: [[201, 5]] } },
    xkrqReward: { 1: { type: SINGLE, rankMin: 1, rankMax: 10, reward: 1 } },
  }));
  expect([-1, 10, 11].map((rank) => getter.getRewardByTypeAndRank('xkrqReward', SINGLE, rank))).toEqual([
    [],
    [[201, 5]],
    [],
  ]);
  expect([getter.getRankMax('xkrqReward'), getter.getRankMax('xkrqReward', JM)]).toEqual([10, 100]);
});

it("counts yesterday's best damage for no daily task", async () => {
  await withTables(() => ({ syxsTask: { 1: { id: 1, type: 1, para: 50 } } }));
  const claimableAfter = (fightTs: number) => {
    activityMgr.notify('', { normalActivity: { syxs: { dailyMaxHarm: 50, maxHarm: 50, fightTs } } });
    return refreshSYXSRedPointChallengeTask();
  };
  expect([claimableAfter(gd.sysTs - DAY_MS), claimableAfter(gd.sysTs)]).toEqual([false, true]);
});
