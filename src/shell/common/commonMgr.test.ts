import { expect, test, vi } from 'vitest';
import '#content/testing';
import { EBtnShow } from '@/core/constants/showKeys';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { EPointKey } from '../points/pointKeys';
import { addPointSources } from '../points/pointSources';
import { ETaskType } from '@/social/tasks/taskTypes';
import { commonMgr } from './commonMgr';

const TASKS = 2007;
const [OPEN, CLOSED] = [2005, 2017];

test('notices are ordered by priority, replace older ones of the same kind, and are dropped when stale', () => {
  const told = vi.fn();
  eventDispatcher.addListener('top-notice-msg', { events: [], onEvents: () => void told() });
  addPointSources({ [EPointKey.ACTOR_LEVEL]: () => 1 });
  gd.statics(GDKeys.BTN_SHOW, Object.values(EBtnShow));
  commonMgr.open(true);
  commonMgr.noticeTask({ type: ETaskType.DAILY, detail: 'too early', total: 1 });
  expect(commonMgr.noticeMsgCount).toBe(0);
  eventDispatcher.dispatchEvent('point-data-set', {});

  commonMgr.noticeTask({ type: ETaskType.DAILY, detail: 'a', total: 1 });
  commonMgr.noticeTask({ type: ETaskType.ACHIEVE, detail: 'b', total: 2 });
  commonMgr.noticeTask({ type: ETaskType.DAILY, detail: 'c', total: 3 });
  commonMgr.noticeUI(OPEN);
  commonMgr.noticeXkrq(0); // opens at a higher level
  commonMgr.noticeUI(CLOSED);
  expect([commonMgr.noticeMsgCount, told.mock.calls.length]).toEqual([5, 5]);

  commonMgr.validNoticeMsg();
  expect(commonMgr.popNoticeMsg()).toMatchObject({ linkId: OPEN, title: expect.stringContaining('【背包】') });
  commonMgr.validNoticeMsg();
  expect(commonMgr.popNoticeMsg()).toMatchObject({ desc: 'b(2/2)' });
  expect(commonMgr.popNoticeMsg()).toMatchObject({ linkId: TASKS, desc: 'c(3/3)' });

  // Whoever has the task screen open needs no notice about a task, also if another notice comes before it.
  commonMgr.noticeTask({ type: ETaskType.DAILY, detail: 'd', total: 1 });
  commonMgr.noticeUI(OPEN);
  vi.spyOn(gui, 'getLayer').mockImplementation((name) => (name === 'lyRWMain' ? ({} as never) : null));
  commonMgr.validNoticeMsg();
  expect([commonMgr.popNoticeMsg()?.linkId, commonMgr.noticeMsgCount]).toEqual([OPEN, 0]);
});
