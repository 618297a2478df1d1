import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '#content/testing';
import { gxls } from '@/config/gxls';
import { EGender } from '@/core/constants/gameCodes';
import { getNumById } from '@/ui/frame/helpers/holdings';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { gui } from '@/ui/frame/gui';
import { gnet } from '@/net/gnet';
import { bagMgr } from '@/items/bag/bagMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import { redPointFunction } from '@/shell/redPoints/redPointRules';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { pointMgr } from '@/shell/points/pointMgr';
import type { EventName } from '@/core/events/gameEvents';
import { ceMgr } from './ceMgr';
import { UserProto } from './userEvents';
import { userMgr } from './userMgr';
import type { UserInfo } from './userRecord';

const send = vi.fn();
const heard = vi.fn();
const ear = { events: [], onEvents: (name: string, data: unknown) => void heard(name, data) };

beforeEach(() => {
  vi.spyOn(gnet, 'send').mockImplementation((...args) => !send(...args));
  userMgr.setUserData(
    {
      uid: 'u1',
      name: 'Bo',
      lv: 20,
      gender: EGender.MALE,
      icon: 1001,
      xianShi: 500,
      ce: 1000.4,
      loginTs: 1,
    } as UserInfo,
    true,
  );
  ceMgr.setCeData(userMgr.getUserData()!, true);
  for (const name of ['userInfo-change', 'point-data-change', 'fight-change', 'main-userHandler-rename'])
    eventDispatcher.addListener(name as EventName, ear);
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const mock of [send, heard]) mock.mockClear();
  for (const name of ear.events) eventDispatcher.remove(ear, name);
  ear.events.length = 0;
});

test('a new level is told, reaches conditions and red dots, and raises what cards may reach', () => {
  const level = gxls.getter.getPointType(EPointKey.ACTOR_LEVEL, EPointCycleType.FOREVER);
  const refresh = vi.spyOn(redPointMgr, 'refreshAfterwards');
  expect([userMgr.bigLv, pointMgr.check(level, 21)]).toEqual([20, false]);
  const before = userMgr.cardLimitLv;
  userMgr.notify('', { lv: 21 });
  expect([userMgr.lv, userMgr.lastLv, userMgr.bigLv, pointMgr.check(level, 21), userMgr.cardLimitLv > before]).toEqual([
    21,
    20,
    30,
    true,
    true,
  ]);
  expect(heard.mock.calls.map(([name]) => name)).toEqual(['userInfo-change', 'point-data-change']);
  expect(refresh.mock.calls.flat(2)).toContain('lyXLMain_lySQMain_upLv');
});

test('currencies of the record are what the player owns', () => {
  userMgr.notify('', { xianShi: 700 });
  expect([getNumById(201), getNumById('xianShi')]).toEqual([700, 700]);
});

test('a name changes only when the server pushes it', () => {
  userMgr.reName('Bo');
  expect(send).not.toHaveBeenCalled();
  userMgr.reName('Li');
  expect(send.mock.calls).toEqual([[UserProto.RENAME, { name: 'Li' }]]);
  userMgr.onRecv(UserProto.RENAME, { route: UserProto.RENAME, rc: 0, data: {}, body: { name: 'Li' } });
  expect(userMgr.name).toBe('Bo');
});

test('another player is shown, handed on, or missing', () => {
  const open = vi.spyOn(gui, 'openLayer').mockReturnValue();
  const tip = vi.spyOn(gui, 'tidTip').mockReturnValue();
  const reply = (data: object, body: object) =>
    userMgr.onRecv(UserProto.GET_USER_INFO, { route: UserProto.GET_USER_INFO, rc: 0, data, body });
  reply({}, { isShow: true });
  reply({ userInfo: { uid: 'u2' } }, { isShow: true, type: 2 });
  reply({ userInfo: { uid: 'u2' }, ce: 7 }, { showMonster: true });
  expect(tip).toHaveBeenCalledWith('sameless_44');
  expect(open.mock.calls).toEqual([
    ['lyOtherUserInfoNew', { userInfo: { uid: 'u2' }, type: 2 }],
    ['lyMonsterInfo', expect.objectContaining({ monsterCe: 7, cardItems: [] })],
  ]);
});

test('a change of combat power is told with the difference; the login itself is none', () => {
  expect([ceMgr.fightNum, ceMgr.oldCeNum]).toEqual([1001, 1001]);
  ceMgr.notify('', { ce: 1100 });
  expect([ceMgr.fightNum, ceMgr.oldCeNum, heard.mock.calls]).toEqual([
    1100,
    1001,
    [
      ['fight-change', 99],
      ['point-data-change', { common: [gxls.getter.getPointType(EPointKey.CE, EPointCycleType.FOREVER)] }],
    ],
  ]);
  // A level-up result that is shown after a reconnection still tells the gain.
  ceMgr.setCeData({ ce: 1100 }, false);
  expect(ceMgr.oldCeNum).toBe(1001);
});

test('the pill dot shows for a good pill that may still be taken, but not at the top level', () => {
  const rule = (name: string) => redPointFunction[`lyWJMain_lyDZXLMain_${name}`]!();
  const [GOOD_PILL, POOR_PILL] = [1002, 1001];
  const pills = (id: number) => vi.spyOn(bagMgr, 'getBagList').mockReturnValue([{ id, num: 1 }]);
  pills(POOR_PILL);
  expect(rule('danYao')).toBe(false);
  pills(GOOD_PILL);
  expect(rule('danYao')).toBe(true);
  userMgr.notify('', { lv: 150 });
  expect(rule('danYao')).toBe(false);
  userMgr.notify('', { lv: 149 });
  expect(rule('danYao')).toBe(true);
  pointMgr.notify('', { daily: { keyValue: { xiuWeiDan: userMgr.getXiuWeiDanLimit() } } });
  expect(rule('danYao')).toBe(false);
});
