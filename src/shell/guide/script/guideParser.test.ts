import { beforeEach, expect, test } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { tableOf } from '@/config/testing';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { EGuideType, GuideLocalSaveKey } from '../guideTypes';
import { gParser, GuideXlsName } from './guideParser';
import type { GuideRow } from './guideRows';
import { localGuideCtl } from './localGuideCtl';

const row = (id: number, step: number, nextGuide?: number, more: Partial<GuideRow> = {}): GuideRow => ({
  id,
  step,
  nextGuide,
  type: 1,
  ...more,
});

// The global guide has a cycle and its steps are out of order. The story's last line refers to a missing row.
gxls.set(EXlsName.GLOBAL_GUIDE, tableOf([row(10, 2, 11), row(11, 2, 12), row(12, 1, 20), row(20, 3, 10)]));
gxls.set(EXlsName.PLOT_GUIDE, tableOf([row(1, 1, 2), row(2, 2, 3), row(3, 2, undefined), row(4, 9, 99)]));
gxls.set(
  EXlsName.TRIGGER_NODE,
  tableOf(
    [
      [1, 3],
      [2, 7],
      [3, 5],
    ].map(([id, openDay]) => ({ id: id!, openDay, type: 1, guide: 10, point: 1, para: 1 })),
  ),
);
gxls.init();
const { global } = GuideXlsName;

test('follows chains step by step without looping on a cycle', () => {
  expect(gParser.getTaskListConfig(10, global).map(({ id }) => id)).toEqual([10, 11, 12, 20]);
  expect(gParser.getSteps(10, global)).toEqual([12, 10, 20]);
  expect(
    [10, 12, 4].map((id) => gParser.getTaskListOnceStep(id, id === 4 ? undefined : global).map((task) => task.id)),
  ).toEqual([[10, 11], [12], [4]]);
  expect([gParser.getSteps(77), gParser.getTaskList(77)]).toEqual([[], []]);
});

test('knows where steps begin, and where the story ends', () => {
  const { JU_QING: story, LOCAL_GUIDE: local } = EGuideType;
  expect([gParser.getCurStarID(11, local), gParser.getNextStarID(10, local), gParser.getNextStarID(2, story)]).toEqual([
    10, 12, -1,
  ]);
  expect([-1, 3, 2, 0, undefined].map((id) => gParser.ckeckIsOverPlot({ id }))).toEqual([
    true,
    true,
    false,
    false,
    false,
  ]);
});

test.each([
  [7, [7]],
  [[[7, 8]], [7, 8]],
  [undefined, []],
])('a cell of links %j becomes %j', (atLinkIds, list) => {
  expect(gParser.xlsTranTask(row(1, 1, undefined, { atLinkIds })).command.atLinkIds).toEqual(list);
});

beforeEach(() => {
  gd.user.host = String(Math.random());
  localGuideCtl.initData();
});

test('triggered guides are kept on the device until they are done, and done only once', () => {
  localGuideCtl.addTrigger({ id: 10, curID: 10, step: 2 });
  localGuideCtl.addTrigger({ id: 10, curID: 99, step: 9 });
  localGuideCtl.addTrigger({ id: 20, curID: 20, step: 3 });
  localGuideCtl.setTriGeer({ id: 10, curID: 11, step: 2 });
  localGuideCtl.initData();
  expect(localGuideCtl.TriggerData).toEqual([
    { id: 10, curID: 11, step: 2 },
    { id: 20, curID: 20, step: 3 },
  ]);
  localGuideCtl.delTriGeer(10);
  localGuideCtl.delAllTriGeer();
  localGuideCtl.delTriGeer(10);
  expect([gd.user.get(GuideLocalSaveKey.triggerGuide, []), gd.user.get(GuideLocalSaveKey.finishGuide, [])]).toEqual([
    [],
    [10, 20],
  ]);
  for (const id of [1, 2, 3, 2]) localGuideCtl.addWaitDayTriGeer(id);
  expect(localGuideCtl.DoNotDaysYets).toEqual([2, 3, 1]);
});
