import { afterEach, beforeEach, describe, expect, test, vi } from 'vitest';
import { gxls } from '@/config/gxls';
import { tableOf } from '@/config/testing';
import { EXlsName } from '@/config/xlsName';
import { GDKeys } from '@/core/constants/storageKeys';
import { gd } from '@/core/data/gd';
import { eventDispatcher } from '@/core/events/eventDispatcher';
import { EMgr, gmgr, type ManagerOf } from '@/core/registry';
import { DAY_MS, getDayStartTime } from '@/core/time/days';
import { gui } from '@/ui/frame/gui';
import { pointMgr } from '../points/pointMgr';
import { uiLink } from './uiLink';

vi.mock('@/engine/assets/prefabs', async (original) => ({
  ...(await original<object>()),
  hasPrefab: (name: string) => name !== 'lyToCome',
}));

const others: Record<string, object> = {};
const opened = vi.fn();
const tips = vi.fn();
const closed = vi.fn();
const tabs = vi.fn();

/** Completes loads asynchronously, like the real stack. */
let finish: (() => void)[] = [];
const finishLoading = () => finish.splice(0).forEach((call) => call());

beforeEach(() => {
  const get = gmgr.get.bind(gmgr);
  vi.spyOn(gmgr, 'get').mockImplementation((key) => (others[key] ?? get(key)) as ManagerOf<typeof key>);
  vi.spyOn(gui, 'showTips').mockImplementation(tips);
  vi.spyOn(gui, 'tidTip').mockImplementation((...args) => tips(...args));
  vi.spyOn(gui, 'closeLayer').mockImplementation(closed);
  vi.spyOn(gui, 'openLayer').mockImplementation((name: string, ...[param, done]: unknown[]) => {
    opened(name, param);
    if (done) finish.push(done as () => void);
  });
  eventDispatcher.addListener('scMain-bottomBtn', { events: [], onEvents: (_name, data) => void tabs(data) });

  gxls.reset();
  gxls.set(EXlsName.GLOBAL_POINT, tableOf([{ id: 7, key: 'cardNum', cycleType: 1, txtGlobalPoint: 7 }]));
  gxls.set(EXlsName.TXT_GLOBAL_POINT, tableOf([{ id: 7, txtPoint: 'own %s cards' }]));
  gxls.set(
    EXlsName.MAP_POS,
    tableOf([
      { id: 1, pos: '5_0', worldId: 2 },
      { id: 2, pos: '3_0', worldId: 2 },
      { id: 3, pos: '0_4', worldId: 2 },
      { id: 4, pos: '0_1', worldId: 3 },
    ]),
  );
  gxls.set(EXlsName.GLOBAL_LAYER, tableOf([{ id: 'lyShop', linkId: 11, lowestLinkId: 10, linkIds: [10, 11] }]));
  gxls.set(
    EXlsName.LINK_TABLE,
    tableOf([
      { id: 3, key: 'lyWJMain', depend: -1 },
      { id: 10, key: 'lyShop', depend: -1, param: '{"idx":2}' },
      { id: 11, key: 'lyShop', depend: -1, point: 7, para: 5 },
      { id: 12, key: 'lyDay', depend: -1, openDay: 3 },
      { id: 13, key: 'lyCave', depend: 3, param: '?' },
      { id: 14, key: 'lyFar', depend: 3, guidePos: [[1, 2, 3, 4]] },
      { id: 15, key: 'lyDeep', depend: 11, openDay: 9 },
      { id: 16, key: 'lyToCome', depend: -1 },
    ]),
  );
  gxls.init();
  gd.sysTs = new Date(2030, 4, 10, 12).getTime();
  others[EMgr.ACCOUNT] = { openTs: new Date(2030, 4, 9, 23).getTime() };
});
afterEach(() => {
  vi.restoreAllMocks();
  for (const mock of [opened, tips, closed, tabs]) mock.mockClear();
  for (const key of Object.keys(others)) delete others[key];
  eventDispatcher.clear();
  uiLink.clear();
  finish = [];
  gd.statics(GDKeys.ISWHITE, false);
});

describe('a link is closed', () => {
  test('before its day, which begins at midnight', () => {
    expect(uiLink.checkLink(12, true)).toBe(false);
    expect(tips).toHaveBeenLastCalledWith('sameless_132', 3);
    gd.sysTs = getDayStartTime(gd.sysTs) + DAY_MS;
    expect(uiLink.checkLink(12, true)).toBe(true);
  });

  test('until its point is reached, and says what to do', () => {
    expect(uiLink.checkLink(11, true)).toBe(false);
    expect(tips.mock.calls[0]![0]).toMatch(/^own 5 cards/);
    pointMgr.notify('', { forever: { keyValue: { cardNum: 5 } } });
    expect(uiLink.checkLink(11)).toBe(true);
    pointMgr.open(true);
    gd.statics(GDKeys.ISWHITE, true);
    expect([uiLink.checkLink(11), uiLink.checkLink(12)]).toEqual([true, true]);
  });

  test('silently while the server has switched it off', () => {
    gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, 10)!.key = 'DEBUG-FPS';
    expect([uiLink.checkLink(10, true), tips.mock.calls]).toEqual([false, []]);
  });

  test('not while nobody has built the screen', () => {
    expect([uiLink.checkLink(16), tips.mock.calls.length]).toEqual([false, 0]);
    expect([16, 'lyToCome', 15].map((target) => uiLink.isOffered(target))).toEqual([false, false, true]);
    expect([uiLink.open(16), uiLink.goto(16), uiLink.open('lyToCome')]).toEqual([false, false, false]);
    expect([tips.mock.calls.length, opened.mock.calls.length]).toEqual([3, 0]);
  });
});

test('layers are checked by their lowest link, tabs by their own; names without a link are open', () => {
  expect(['lyShop', 'free', '12', 'constructor'].map((name) => uiLink.check(name))).toEqual([true, true, true, true]);
  expect([uiLink.check('lyShop', false, 0), uiLink.check('lyShop', false, 1)]).toEqual([true, false]);
  expect([uiLink.check('lyShop:0'), uiLink.check('lyShop:1'), uiLink.check(12)]).toEqual([true, false, false]);
  expect([uiLink.checkLink_strict(14), uiLink.checkLink_strict(15)]).toEqual([true, false]);
});

test('opening: the row chooses the parameter; the main screen shows its tabs itself', () => {
  uiLink.open('lyShop');
  uiLink.open('10', undefined, { idx: 9 });
  uiLink.open('lyShop:0');
  uiLink.open(13, undefined, { own: 1 });
  expect(opened.mock.calls).toEqual([
    ['lyShop', undefined],
    ['lyShop', { idx: 2 }],
    ['lyShop', { idx: 2 }],
    ['lyCave', { own: 1 }],
  ]);
  const done = vi.fn();
  uiLink.open(3, done);
  expect([tabs.mock.calls, done.mock.calls]).toEqual([[[{ layerName: 'lyWJMain', param: undefined }]], [[]]]);
});

describe('navigation with goto', () => {
  test('opens the parent screens in order, each after the previous one shows', () => {
    const done = vi.fn();
    expect(uiLink.goto(13, done, { own: 1 })).toBe(true);
    expect(closed).toHaveBeenCalledWith('all', expect.arrayContaining(['lyWJMain', 'lyCave']));
    expect([tabs.mock.calls.length, opened.mock.calls.length]).toEqual([1, 0]);
    uiLink.next('lyDFMain');
    expect(opened).not.toHaveBeenCalled();
    uiLink.next('lyWJMain');
    expect([opened.mock.calls, done.mock.calls.length]).toEqual([[['lyCave', { own: 1 }]], 0]);
    finishLoading();
    expect(done).toHaveBeenCalledOnce();
  });

  test('is cancelled when another one begins, even while its layer loads', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    uiLink.goto(10, first);
    uiLink.goto(13, second);
    finishLoading();
    expect([first.mock.calls, second.mock.calls]).toEqual([[], []]);
    uiLink.next('lyWJMain');
    finishLoading();
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  test('does not start when a screen on the way is locked, and reports the target’s lock first', () => {
    expect(uiLink.goto(15)).toBe(false);
    expect([tips.mock.calls, closed.mock.calls]).toEqual([[['sameless_132', 9]], []]);
  });

  test('walks to the nearest place in a world within reach, and goes on when the player arrives', () => {
    const guided = vi.fn();
    eventDispatcher.addListener('world-world-guide', { events: [], onEvents: (_name, pos) => void guided(pos) });
    others[EMgr.WAN_JIE] = { worldIdMax: 2, worldMap: { worldId: 2, actorRawPos: { x: 0, y: 0 } } };
    uiLink.goto(14);
    uiLink.next('lyWJMain');
    expect(guided).toHaveBeenCalledWith({ x: 3, y: 0, worldId: 2 });
    expect([uiLink.checkPos({ x: 1, y: 1 }), opened.mock.calls.length]).toEqual([false, 0]);
    expect([uiLink.checkPos({ x: 3, y: 0 }), opened.mock.calls]).toEqual([true, [['lyFar', undefined]]]);
    uiLink.goto(14);
    uiLink.next('lyWJMain');
    uiLink.checkPos();
    expect(uiLink.checkPos({ x: 3, y: 0 })).toBe(false);
  });

  test('ends where a battle of that screen is still going on', () => {
    others[EMgr.FIGHT_DATA] = { checkHangUpFight: () => true };
    gd.statics(GDKeys.BTN_SHOW, ['lyXinMoChallenge']);
    gxls.getter.getByIdAndName(EXlsName.LINK_TABLE, 13)!.key = 'lyXinMoChallenge';
    const done = vi.fn();
    uiLink.goto(13, done);
    uiLink.next('lyWJMain');
    expect([opened.mock.calls.length, done.mock.calls.length]).toEqual([0, 1]);
  });
});
