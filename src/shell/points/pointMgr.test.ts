import { beforeEach, expect, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { EXlsName } from '@/config/xlsName';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EPointKey, EPointRecordType, EPointShowType, POINT_KEY } from './pointKeys';
import { pointMgr } from './pointMgr';
import { addPointSources } from './pointSources';

const heard = vi.fn();
/** `isChanged` stays valid while the change event is being dispatched. */
const ear = { events: [], onEvents: () => void heard([1, 2, 12].filter((id) => pointMgr.isChanged(id))) };
eventDispatcher.addListener('point-data-change', ear);

beforeEach(() => {
  gxls.reset();
  const row = (id: number, key: string, cycleType: number, more = {}) => [
    id,
    { id, key, cycleType, txtGlobalPoint: id, ...more },
  ];
  gxls.set(EXlsName.GLOBAL_POINT, Object.fromEntries([
    row(1, 'xiuWeiDan', 1), row(2, 'xiuWeiDan', 2), row(3, 'npcPass', 1),
    row(4, 'lunJianNum', 1, { recordType: EPointRecordType.MIN }), row(5, 'eventId', 1, { showType: EPointShowType.STATUS }), row(12, 'anyCard', 2),
  ])); // prettier-ignore
  gxls.init();
  pointMgr.open(true);
  heard.mockClear();
});

const send = (data: object) => eventDispatcher.dispatchEvent('point-data-set', data as never);

test('all points arrive after the login, by id or key; later only changes are reported', () => {
  expect(pointMgr.inited).toBe(false);
  send({ forever: { keyValue: { 1: 40, unheardOf: 3 } }, daily: { keyValue: { xiuWeiDan: 2 } } });
  expect([pointMgr.inited, pointMgr.get(1), pointMgr.get(2), heard.mock.calls.length]).toEqual([true, 40, 2, 0]);
  pointMgr.notify('', { daily: { keyValue: { 12: 5, 2: 2 } } });
  expect([pointMgr.get(2), pointMgr.get(12), heard.mock.calls]).toEqual([2, 5, [[[12]]]]);
  pointMgr.notify('', { daily: { keyValue: { 12: 5 } } });
  expect(heard).toHaveBeenCalledOnce();
});

test('of several changes that are announced together, each names its own points', () => {
  eventDispatcher.changeAtOnce(() => [2, 12].forEach((id) => pointMgr.notify_ext([id])));
  expect(heard.mock.calls).toEqual([[[2]], [[12]]]);
});

test('a new day empties its cycle and leaves the others', () => {
  send({ forever: { keyValue: { 1: 40 } }, daily: { keyValue: { 2: 2, 12: 5 } } });
  pointMgr.notify('', { daily: { keyValue: { 12: 1 } } }, true);
  expect([pointMgr.get(1), pointMgr.get(2), pointMgr.get(12), heard.mock.calls]).toEqual([40, 0, 1, [[[2, 12]]]]);
});

test('conditions', () => {
  send({ forever: { keyValue: { 1: 40, 4: 3, 5: 1030 } } });
  addPointSources({ [EPointKey.NPC_PASS]: (npc) => Number(npc === 7) });
  const cases: [unknown, number | undefined, boolean][] = [
    [0, 5, true], [1, 40, true], [1, 41, false], [[1, 40], undefined, true], ['1_41', undefined, false],
    [[3, 7], 1, true], [[3, 8], 1, false], ['3_7', 1, true],
    [4, 3, true], [4, 2, false], // the lower the better
  ]; // prettier-ignore
  expect(cases.filter(([cell, target, result]) => pointMgr.check(cell as number, target) !== result)).toEqual([]);
  expect([pointMgr.progress(1, 50), pointMgr.progress(5, 1030), pointMgr.progress(5, 1031)]).toEqual([
    [40, 50],
    [1, 1],
    [0, 1],
  ]);
  expect([pointMgr.progress(4, 3), pointMgr.progress(4, 2)]).toEqual([[1, 1], [0, 1]]); // prettier-ignore
  pointMgr.notify_structure([[3, 7]]);
  expect(heard).toHaveBeenCalledOnce();
});

test('an activity has its own points', () => {
  pointMgr.initInfo({ monthly: { keyValue: { 1: 7 } } }, POINT_KEY.XIN_YUAN);
  expect([pointMgr.get(1), pointMgr.getPointValueByPointType(1, POINT_KEY.XIN_YUAN)]).toEqual([0, 7]);
  pointMgr.setInfo({ monthly: { keyValue: { 1: 9 } } }, POINT_KEY.XIN_YUAN);
  expect([
    pointMgr.progress(1, 10, POINT_KEY.XIN_YUAN),
    pointMgr.isChangedByKey(POINT_KEY.XIN_YUAN),
    heard.mock.calls,
  ]).toEqual([[9, 10], true, [[[]]]]);
});
