/*
 * Feeds login data, point values and server pushes to the guide manager, then checks which guides
 * start and where the story stands. The small tables are set before gxls.init and shared by both
 * tests, while beforeEach resets the player's data and the list of started guides.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gnet } from '@/net/gnet';
import { PointEvent, pointMgr } from '../points/pointMgr';
import { guideMgr } from './guideMgr';
import { EGuideType, GuideEvent, GuideProto } from './guideTypes';

/**
 * An opening day that isn't reached here, so guide 700 is left waiting and hasWaitGuides doesn't
 * count it.
 */
const NEVER = 1e9;
const node = (id: number, guide: number, para: number, openDay = 1) => ({
  id,
  type: 1,
  guide,
  point: 5,
  para,
  openDay,
});
gxls.set(EXlsName.TRIGGER_NODE, { 1: node(1, 500, 3), 2: node(2, 600, 3), 3: node(3, 700, 3, NEVER) });
gxls.set(EXlsName.GLOBAL_GUIDE, Object.fromEntries([500, 600, 700].map((id) => [id, { id, step: id, type: 1 }])));
gxls.init();

const begun: unknown[] = [];
eventDispatcher.addListener(GuideEvent.start, { events: [], onEvents: (_name, id) => void begun.push(id) });
const reach = (value: number) => pointMgr.notify('', { 1: { 5: value } } as never);

beforeEach(() => {
  vi.restoreAllMocks();
  vi.spyOn(console, 'error').mockImplementation(() => {});
  begun.length = 0;
  gd.reset();
  gd.user.host = String(Math.random());
  eventDispatcher.dispatchEvent(PointEvent.DATA, {});
});

test('progress triggers guides one at a time, each only once across devices', () => {
  // Guide 600 counts as started on another device, so of the three nodes that need a value of 3,
  // only the one for guide 500 sets it off.
  guideMgr.setData({ juQing: { id: -1 }, trigger: [600] }, true);
  reach(2);
  expect(guideMgr.hasWaitGuides()).toBe(false);
  reach(3);
  expect(guideMgr.hasWaitGuides()).toBe(true);
  guideMgr.check(EGuideType.LOCAL_GUIDE);
  // Only one at a time.
  guideMgr.check(EGuideType.LOCAL_GUIDE);
  expect(begun).toEqual([500]);
  guideMgr.finishOneLocalGuide(500);
  // check returns at once while this value is true, so the last check would prove nothing without
  // clearing it.
  gd.val('isGuiding', false);
  guideMgr.setData({ juQing: { id: -1 }, trigger: [600, 500] }, true);
  reach(4);
  guideMgr.check(EGuideType.LOCAL_GUIDE);
  expect([begun, guideMgr.hasWaitGuides()]).toEqual([[500], false]);
});

test('a late update from the server never moves the story back', () => {
  const send = vi.spyOn(gnet, 'send').mockReturnValue(true);
  guideMgr.setData({ juQing: { id: 2 } }, true);
  for (const id of [11, 12, 21, 22]) guideMgr.recordOnceID(1, id, EGuideType.JU_QING);
  // The step ended with a text line, which the server hasn't been told about.
  expect(send.mock.calls.map(([route, request]) => [route, request])).toEqual([
    [GuideProto.GUIDENEXT, { id: 12, type: EGuideType.JU_QING }],
  ]);
  guideMgr.notify('', { juQing: { id: 12 } });
  guideMgr.setData({ juQing: { id: 12 } }, false);
  expect(guideMgr.juQing.id).toBe(22);
  // An id of -1 ends the story, and the 12 that arrives afterwards doesn't reopen it.
  guideMgr.notify('', { juQing: { id: -1 } });
  guideMgr.notify('', { juQing: { id: 12 } });
  expect(guideMgr.isOverJuQing()).toBe(true);
});
