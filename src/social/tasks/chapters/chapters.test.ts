import { expect, it } from 'vitest';
import { chests, explorations } from '#content/social/tasks/define';
import { stones } from '#content/social/tasks/goods';
import { mainLine } from '#content/social/tasks/mainLine';
import { arrange, enter, isOpen, layer, open, takeTips, wait } from '#play';
import { gui } from '@/game';
import { count } from '#realm/server/points';
import { explore } from '#realm/social/tasks/exploration.system';
import { EPointKey } from '@/shell/points/pointKeys';
import { renWuMgr } from '../renWuMgr';
import { eventsOf } from '../taskRules';
import { EGlobalTaskFinishMode, ETaskType } from '../taskTypes';
import { useTaskTables } from '../testing';

const { EVENT, POINT, PROGRESS } = EGlobalTaskFinishMode;
const goods = [stones(1)];
const step = { mode: PROGRESS, goods };

async function biographyAfter(lastClaimed: number) {
  await enter('new', { arrange: (player) => count(player, EPointKey.MAIN_TASK, lastClaimed) });
  await useTaskTables(...mainLine(['Hill', 'Sea'].map((name) => ({ name, tasks: [step, step, step] }))));
  return open('lyBiography');
}

it('unfolds the current chapter, pays its finished tasks together and keeps later chapters locked', async () => {
  const book = await biographyAfter(1102);
  expect([book.textOf('ProgressBar'), book.parts('line').length]).toEqual(['2/3', 3]);
  await book.tap('btnClaim');
  await layer('lyShowReward').tap('ribbon');
  expect([book.has('btnClaim'), book.textOf('decs')]).toEqual([false, 'Complete main task 1-3']);

  await book.tapText('2. Sea');
  expect(takeTips()).toEqual(['Follow the main story to open this chapter']);
  await book.tapText('1. Hill');
  expect(book.has('line')).toBe(false);
});

it('still offers the rewards when the main line has ended', async () => {
  const book = await biographyAfter(1203);
  await book.tap('btnShow', 1);
  expect([book.has('lock'), book.textOf('decs'), book.parts('btnClaim').length]).toEqual([
    false,
    'Complete main task 2-1',
    3,
  ]);
});

it('unfolds a chapter that lies far down the list, and makes room for it', async () => {
  await enter('new', { arrange: (player) => count(player, EPointKey.MAIN_TASK, 1802) });
  await useTaskTables(...mainLine(Array.from({ length: 12 }, () => ({ name: 'Hill', tasks: [step, step] }))));
  for (let chapter = 1; chapter <= 8; chapter++) {
    renWuMgr.claimTasks({ type: ETaskType.BIOGRAPHY, subType: chapter });
    await wait();
  }
  const book = await open('lyBiography');
  await wait(1);
  const heightOf = (name: string) => book.part(name, -1).node.worldBounds().y;
  expect(heightOf('line')).toBeGreaterThan(heightOf('lock'));
});

it('counts exploration on the map, and opens a box at exactly its threshold', async () => {
  await enter('new');
  const task = { worldId: 1, subType: 1, explore: 10, goods };
  await useTaskTables(
    ...explorations([
      { ...task, id: 1, mode: POINT, position: 5, text: { name: 'Hills', desc: 'Visit' } },
      { ...task, id: 2, mode: EVENT, events: [[7, 8]], linkId: 2005, text: { name: 'Hills', desc: 'Meet' } },
    ]),
    ...chests([10, 20].map((activity) => ({ id: activity, type: ETaskType.EXPLORE, subType: 1, activity, goods }))),
  );
  await arrange((player) => void explore(player, (row) => row.position === 5 || eventsOf(row).includes(7)));
  const map = await open('lyExploreTask', { id: 1 });
  expect(map.texts).toEqual(expect.arrayContaining(['Hills (1/2)', 'Meet (1/2)']));
  expect([renWuMgr.getExploreByWorldId(1), renWuMgr.getExploreRedPoint(1)]).toEqual([{ cur: 10, max: 20 }, true]);

  await map.tap('rewardItemP');
  await layer('lyShowReward').tap('ribbon');
  expect([renWuMgr.getRankIds(ETaskType.EXPLORE), map.has('dot')]).toEqual([[10], false]);

  await map.tap('btnGo');
  await wait(0.5);
  expect(isOpen('lyBag')).toBe(true);
});

it.each([
  ['lyExploreTask', { id: 1 }],
  ['lyBiography', undefined],
] as const)('%s fills when it was opened before the task data', async (name, params) => {
  await enter('rich');
  const before = (await open(name, params as never)).texts;
  gui.closeLayer(name);
  renWuMgr.open(true);
  const page = await open(name, params as never);
  expect(page.texts.length).toBeLessThan(before.length);
  renWuMgr.refreshTasks();
  await wait(1);
  expect(page.texts).toEqual(before);
});
