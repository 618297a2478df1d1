import { afterEach, expect, test, vi } from 'vitest';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { game } from '@/engine/game';
import { Node } from '@/engine/node';
import dot from '@/ui/frame/helpers/pfRedPoint.prefab';
import { RedPointEvent, RedPointNames, redPointMgr } from './redPointMgr';
import { addRedPointRules } from './redPointRules';

declare module './redPointTreePlan' {
  interface MoreRedPoints {
    lyTest_shelf_box: true;
  }
}

const { lyRWMain_riChang: daily, lyRWMain_zhouChang: weekly, lyRWMain: tasks } = RedPointNames;
const counts = { daily: 0, weekly: false };
addRedPointRules({ [daily]: () => counts.daily, [weekly]: () => counts.weekly });
const count = (...names: string[]) => {
  redPointMgr.refresh(names);
  redPointMgr.refreshOnce();
};

afterEach(() => {
  Object.assign(counts, { daily: 0, weekly: false });
  redPointMgr.setEnable(daily, true);
  count(daily, weekly);
});

test('parents show the sum of their children, and only changes raise events', () => {
  const heard = vi.fn();
  const listener = { events: [], onEvents: heard };
  eventDispatcher.addListener(RedPointEvent.lyRWMain, listener);
  Object.assign(counts, { daily: 3, weekly: true });
  count(daily, weekly, daily);
  expect([redPointMgr.getShowNum(tasks), redPointMgr.getIsShow(weekly)]).toEqual([4, true]);
  expect(heard.mock.calls.map(([, data]) => data)).toEqual([
    { is: true, num: 3 },
    { is: true, num: 4 },
  ]);
  count(daily, weekly);
  expect(heard).toHaveBeenCalledTimes(2);
  redPointMgr.setEnable(daily, false);
  redPointMgr.refreshOnce();
  expect(redPointMgr.getShowNum(tasks)).toBe(1);
  eventDispatcher.remove(listener, RedPointEvent.lyRWMain);
});

test('six names are counted in a tick', () => {
  counts.daily = 1;
  redPointMgr.refresh(['a', 'b', 'c', 'd', 'e', 'f', daily]);
  redPointMgr.refreshOnce();
  expect([redPointMgr.isRefresh, redPointMgr.getIsShow(daily)]).toEqual([true, false]);
  redPointMgr.refreshOnce();
  expect([redPointMgr.isRefresh, redPointMgr.getIsShow(daily)]).toEqual([false, true]);
});

test("the dot of the player's action doesn't wait for all that depend on what he holds", () => {
  counts.daily = 1;
  redPointMgr.refreshAfterwards(['a', 'b', 'c', 'd', 'e', 'f']);
  count(daily);
  expect([redPointMgr.isRefresh, redPointMgr.getIsShow(daily)]).toEqual([true, true]);
  redPointMgr.refreshOnce();
});

test('a dot that nobody has queued is recounted within seconds', () => {
  counts.daily = 1;
  for (let tenths = 0; tenths < 50; tenths++) redPointMgr.refreshOnce();
  expect(redPointMgr.getIsShow(daily)).toBe(true);
});

test('a system adds names together with their rules', () => {
  addRedPointRules({ lyTest_shelf_box: () => 2 });
  count(RedPointNames.lyTest_shelf_box);
  expect([redPointMgr.getShowNum('lyTest_shelf'), redPointMgr.getShowNum('lyTest')]).toEqual([2, 2]);
});

test('a dot follows the name that it was bound to last', () => {
  gui.builderInfo({ pfRedPoint: dot });
  const cell = new Node('cell');
  cell.setSize(100, 60);
  game.root.addChild(cell);
  redPointMgr.setRedPointNode(daily, cell);
  const mark = cell.childByName('pfRedPoint')!;
  expect([mark.active, mark.x, mark.y]).toEqual([false, 40, 24]);
  redPointMgr.setRedPointNode(weekly, cell);
  counts.daily = 1;
  count(daily);
  expect(mark.active).toBe(false);
  counts.weekly = true;
  count(weekly);
  expect(mark.active).toBe(true);
  cell.destroy();
});
