import { expect, it, vi } from 'vitest';
import { pointId } from '#content/shell/points';
import { cityTasks, taskLine } from '#content/social/tasks/define';
import { iron, stones } from '#content/social/tasks/goods';
import { mainLine } from '#content/social/tasks/mainLine';
import { table } from '#content/table';
import { arrange, enter, isOpen, layer, me, refuseNext, takeTips, wait } from '#play';
import { amountOf, give } from '#realm/server/goods';
import { count } from '#realm/server/points';
import { advanceWorldTask, offerWorldTask } from '#realm/social/tasks/worldTasks.system';
import { EStatusCode, EXlsName, gd, gxls } from '@/game';
import { EReceiveStatus } from '@/core/constants/gameCodes';
import { commonMgr } from '@/shell/common/commonMgr';
import { EPointKey } from '@/shell/points/pointKeys';
import { timeTriggerMgr } from '@/shell/time/timeTriggerMgr';
import { renWuMgr } from './renWuMgr';
import { RenWuProto } from './taskEvents';
import { EDispatchState, EGlobalTaskFinishMode, EGlobalTaskType, ETaskType } from './taskTypes';
import { useTaskTables } from './testing';

const { MAIN, BRANCH, CITY } = EGlobalTaskType;
const { ITEMS, MAINLINE, POINT, PROGRESS } = EGlobalTaskFinishMode;
const { FINISHED, RECEIVED, UNFINISHED } = EReceiveStatus;
const goods = [stones(1)];
const [IRON] = iron(0);

const mainTasks = () => renWuMgr.getWorldTaskList(MAIN).map(({ id, status }) => [id, status]);

/** Returns whether the claim showed a reward. */
async function claim(id: number, type: EGlobalTaskType): Promise<boolean> {
  renWuMgr.requestGlobalTaskReward(id, type);
  await wait(1.1);
  takeTips();
  if (!isOpen('lyShowReward')) return false;
  await layer('lyShowReward').tap('ribbon');
  return true;
}

it('walks the main line through a point, a hand-in and counted progress', async () => {
  await enter('new', { arrange: ({ data }) => (data.bag = {}) });
  const steps = [
    { mode: POINT, point: pointId('anyCard'), para: 2, goods },
    { mode: ITEMS, para: [iron(3)], goods },
    { mode: PROGRESS, para: 2, goods },
  ];
  await useTaskTables(...mainLine([{ name: 'Hill', tasks: steps }]));
  expect(await claim(1101, MAIN)).toBe(false);
  await arrange((player) => count(player, EPointKey.ANY_CARD, 2));
  expect(mainTasks()).toEqual([[1101, FINISHED]]);
  refuseNext(RenWuProto.GLOBALTASK_REWARD, EStatusCode.INVALID_PARAM);
  expect([await claim(1101, MAIN), await claim(1101, MAIN), await claim(1101, MAIN)]).toEqual([false, true, false]);

  expect(mainTasks()).toEqual([[1102, UNFINISHED]]);
  await arrange((player) => give(player, [iron(4)]));
  expect(mainTasks()).toEqual([[1102, FINISHED]]);
  expect([await claim(1102, MAIN), amountOf(me(), IRON)]).toEqual([true, 1]);

  await arrange((player) => advanceWorldTask(player, 1103));
  expect([renWuMgr.getMainTaskData(), await claim(1103, MAIN)]).toEqual([[{ id: 1103, progress: 1 }], false]);
  await arrange((player) => advanceWorldTask(player, 1103));
  expect([await claim(1103, MAIN), mainTasks()]).toEqual([true, []]);
});

it('finds a branch at its NPC, and counts a city task only once it is taken', async () => {
  await enter('new');
  await useTaskTables(
    ...taskLine([{ id: 1, type: BRANCH, mode: PROGRESS, npcId: 7, npcPos: 3, goods }]),
    ...cityTasks([{ id: 2, point: pointId('loginDay'), para: 1, goods }]),
    table(EXlsName.MAP_POS, [{ id: 3, pos: '4_5', worldId: 1 }]),
  );
  await arrange((player) => {
    offerWorldTask(player, 1);
    offerWorldTask(player, 2, CITY);
  });
  expect([renWuMgr.getNpcWorldTask(7, { x: 4, y: 5 })?.id, renWuMgr.getNpcWorldTask(7, { x: 4, y: 6 })]).toEqual([
    1,
    undefined,
  ]);

  expect(await claim(2, CITY)).toBe(false);
  renWuMgr.triggerTask(2);
  await wait(0.5);
  expect(await claim(2, CITY)).toBe(true);
  expect(renWuMgr.getCityTaskList()).toMatchObject([{ id: 2, status: RECEIVED, cur: 1 }]);
});

it('raises one notice when a change finishes several tasks', async () => {
  await enter('new');
  const notice = vi.spyOn(commonMgr, 'noticeTask');
  await arrange((player) => count(player, EPointKey.ANY_CARD, 10));
  expect(notice.mock.calls).toMatchObject([[{ type: ETaskType.ACHIEVE, detail: 'Summon 10 times' }]]);
});

it('follows a dispatch until it is back, and prices finishing it by begun hours', async () => {
  await enter('new');
  await useTaskTables(
    table(EXlsName.DISPATCH_TASK, [
      { id: 1, txtDesc: [], weight: 1, time: 1, quality: 1, taskSpend: [], cardLimit: 1 },
    ]),
    table(EXlsName.DISPATCH_PARA, [
      { id: 'speedUpInit', content: [[202, 5]] },
      { id: 'speedUpInc', content: [[202, 10]] },
    ]),
  );
  const states = [renWuMgr.dispatchState];
  for (const entry of [{}, { ts: gd.sysTs + 2000 }]) {
    renWuMgr.notify('', { dispatch: { tasks: [{ _id: 'a', id: 1, ...entry }] } });
    states.push(renWuMgr.dispatchState);
  }
  await wait(3);
  timeTriggerMgr.updateScmainSchedule();
  const { UnAvailable, Available, Doing, Reward } = EDispatchState;
  expect([...states, renWuMgr.dispatchState]).toEqual([UnAvailable, Available, Doing, Reward]);
  expect(gxls.getter.getDispatchSpeedUpSpend(gd.sysTs + 61 * 60_000, {})).toEqual([{ id: 202, num: 25 }]);
});

it('finds the skills of a building on the main line', async () => {
  await enter('new');
  const steps = [3, 5].map((building) => ({ mode: MAINLINE, point: [1, building], skills: [building * 10], goods }));
  await useTaskTables(...mainLine([{ name: 'Hill', tasks: steps }]));
  expect([2, 3, 4, 5].map((id) => gxls.getter.getMainTaskSkillsByBuildingId(id))).toEqual([[], [30], [], [50]]);
});

it.each([
  [ETaskType.DAILY, FINISHED, 12, '<color=#0f7b34>10</color>'],
  [ETaskType.DAILY, RECEIVED, 12, '<color=#644e3d>10</color>'],
  [ETaskType.ACHIEVE, UNFINISHED, 3, '<color=#cd4f4f>3</color>'],
  [ETaskType.XIN_YUAN, UNFINISHED, 3, '<color=#63e172>3</color>'],
  [ETaskType.WEEKLY, UNFINISHED, 3, '(3/10)'],
])('writes the progress of kind %s in status %s', (type, status, cur, text) => {
  expect(renWuMgr.getTaskProgress({ type, status, cur, total: 10 })).toContain(text);
});
