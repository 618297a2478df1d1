/*
 * Drives the unlock managers with small tables, a fake clock and a fake level. `reach` changes the
 * level and notifies the point manager, which makes the managers check their links; `heard`
 * collects the events of two of them. The managers are shared by all tests and keep their state,
 * so each test first calls `init` or `setData` on the one it examines.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { tableOf } from '@/config/testing';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';
import { timerSys } from '@/core/time/timer';
import { EPointKey } from '../points/pointKeys';
import { pointMgr } from '../points/pointMgr';
import { addPointSources } from '../points/pointSources';
import { sequenceLayerMgr } from '../popUps/sequenceLayerMgr';
import { layerUnlockMgr } from './layerUnlockMgr';
import { linkTableTriggerManager } from './linkTableTriggerMgr';
import { systemOpenMgr } from './systemOpenMgr';
import { userGlobalMgr } from './userGlobalMgr';

const LEVEL = 1;
let level = 1;
addPointSources({ [EPointKey.ACTOR_LEVEL]: () => level });
/**
 * The level is set before the notification, because the managers read it back through the point
 * source while they handle the event.
 */
const reach = (next: number) => {
  level = next;
  pointMgr.notify_ext([LEVEL]);
};
const heard = vi.fn();
for (const name of ['linkTable_trigger', 'layer-unlock-open'] as const)
  eventDispatcher.addListener(name, { events: [], onEvents: (_name, data) => void heard(data) });

beforeEach(() => {
  // Keeps the real method for all other keys. Calling `gmgr.get` inside the mock would call the
  // mock again without end.
  const get = gmgr.get.bind(gmgr);
  // Months count from 0, so this is 10 May, two seconds before midnight.
  gd.sysTs = new Date(2030, 4, 10, 23, 59, 58).getTime();
  vi.spyOn(gmgr, 'get').mockImplementation(
    (key) => (key === EMgr.ACCOUNT ? { openTs: gd.sysTs - 86_400_000 } : get(key)) as ManagerOf<typeof key>,
  );
  const open = (para: number) => ({ point: LEVEL, para });
  gxls.reset();
  gxls.set(
    EXlsName.GLOBAL_POINT,
    tableOf([{ id: LEVEL, key: 'actorLevel', cycleType: 1, txtGlobalPoint: 1 } as { id: number }]),
  );
  // Link 1114 is open from level 1, 1086 and 1110 need level 10, and 2001 needs both level 5 and
  // the third server day.
  gxls.set(EXlsName.LINK_TABLE, tableOf([{ id: 1086, ...open(10) }, { id: 1110, key: 'lyMail', ...open(10), functionPrep: 1 } as { id: number }, { id: 1114, ...open(1) }, { id: 2001, key: 'lyMail', ...open(5), openDay: 3 } as { id: number }, { id: 2045, openDay: 1 } as { id: number }])); // prettier-ignore
  gxls.set(
    EXlsName.FUNCTION_OPEN,
    tableOf([{ id: 1, linkId: 1086 } as { id: number }, { id: 2, linkId: 1110 } as { id: number }, { id: 3 }]),
  );
  gxls.init();
  level = 1;
  heard.mockClear();
});
afterEach(() => void vi.restoreAllMocks());

test('watched links are reported when they unlock, except those already unlocked at login', () => {
  linkTableTriggerManager.init();
  reach(9);
  expect(heard).not.toHaveBeenCalled();
  // Both links open at level 10 and are reported in one event, in reverse order. They then leave
  // the table, so level 11 reports nothing.
  reach(10);
  reach(11);
  expect(heard.mock.calls).toEqual([[[1110, 1086]]]);
});

test('a link that waits for a level and a day opens with the later of the two', () => {
  // Server days follow the calendar: opened on 9 May at 22:00, the server reaches day 3 at
  // midnight on 11 May, after only 26 hours.
  vi.mocked(gmgr.get).mockImplementation((() => ({ openTs: new Date(2030, 4, 9, 22).getTime() })) as never);
  layerUnlockMgr.init();
  // The level is now enough, but it is still day 2, so neither this change nor the timer may
  // report the link.
  reach(5);
  timerSys.step(1);
  expect(heard).not.toHaveBeenCalled();
  gd.sysTs += 2000;
  timerSys.step(1);
  gd.sysTs += 1000;
  timerSys.step(1);
  expect(heard.mock.calls).toEqual([[{ linkID: 2001 }]]);
});

test('each function is announced once, in the order of the table', () => {
  // The mock keeps banners from being queued for real and records which feature would be shown.
  const add = vi.spyOn(sequenceLayerMgr, 'add').mockReturnValue();
  userGlobalMgr.setData({ funcOpen: [] });
  reach(10);
  // Both features are waiting, but only the first is handed over, since the banner itself leads on
  // to the second.
  expect([systemOpenMgr.needOpenIds, add.mock.calls[0]![0].parm]).toEqual([[1, 2], 1]);
  // Stands for the banner having shown feature 1. The next change of level then offers feature 2.
  systemOpenMgr.recordFuncId(1);
  reach(11);
  expect([systemOpenMgr.needOpenIds, add.mock.calls[1]![0].parm]).toEqual([[2], 2]);
  userGlobalMgr.setData({ funcOpen: [1, 2] });
  reach(12);
  expect([systemOpenMgr.needOpenIds, add.mock.calls.length]).toEqual([[], 2]);
});

test('a login without a record keeps the same player’s record, but never another’s', () => {
  userGlobalMgr.setData({ funcNotice: { receivedIds: [1110] } });
  // Only 1110 has `functionPrep`, so at level 10 the result depends on whether its reward is
  // claimed.
  reach(10);
  userGlobalMgr.setData(undefined);
  expect(userGlobalMgr.refreshFuncRedPoints()).toBe(false);
  // Clears the mark of the current player, so the next login without data empties the record and
  // 1110 becomes claimable.
  gd.reset();
  userGlobalMgr.setData(undefined);
  expect([userGlobalMgr.getFuncData(), userGlobalMgr.refreshFuncRedPoints()]).toEqual([[], true]);
});
