// The rules of the normal activities, on sample rows and pushed records.
import { describe, expect, it, onTestFinished, vi } from 'vitest';
import { closeAll, enter, hasDot, screen, startAtLevel, until, wait } from '#play';
import { DAY_MS, EMgr, gd, gmgr, gxls } from '@/game';
import { commonMgr } from '@/shell/common/commonMgr';
import { EPointCycleType, EPointKey } from '@/shell/points/pointKeys';
import { sequenceLayerMgr } from '@/shell/popUps/sequenceLayerMgr';
import { redPointMgr } from '@/shell/redPoints/redPointMgr';
import type { RedPointName } from '@/shell/redPoints/redPointTreePlan';
import { ETaskType } from '@/social/tasks/taskTypes';
import { activityMgr } from '../activityMgr';
import { activityNormal } from './activityNormal';
import { refreshMiddleBlessingRedPoint, refreshNewGift } from './claimRules';
import { EKFCBType, type NormalActivityData } from './normalData';
import { normalPopUps } from './normalPopUps';

const LATER = +new Date(2099, 0);
const ROTATION = { id: 1, startTs: 1, endTs: LATER };
const FU_YUAN = 'lyDFMain_lyActivities_pfActivitiesFuYuan';

const push = (normalActivity: NormalActivityData) => activityMgr.notify('', { normalActivity });

/** A condition on the level, and an activity's own count of that point. */
const atLevel = (para: number) => ({
  point: gxls.getter.getPointType(EPointKey.ACTOR_LEVEL, EPointCycleType.FOREVER),
  para,
});
const counted = (value: number) => ({ point: { forever: { keyValue: { [EPointKey.ACTOR_LEVEL]: value } } } });

function addSampleRows(): void {
  const { xlsConfig } = gxls.getter;
  const parameters = (values: object) =>
    Object.fromEntries(Object.entries(values).map(([id, content]) => [id, { content }]));
  const rows = (...list: object[]) =>
    Object.fromEntries(list.map((row, index) => [index + 1, { id: index + 1, ...row }]));
  Object.assign(xlsConfig, {
    activityPara: { ...xlsConfig.activityPara, ...parameters({ serverGiftContinue: 3, limitDrawContinue: 3 }) },
    sxslPara: parameters({ sxslLevelNum: 100 }),
    linkTable: { ...xlsConfig.linkTable, 3067: { id: 3067, key: 'lyActivitySXSL' } },
    crazyDraw: rows(atLevel(1), atLevel(999)),
    limitDraw: rows(atLevel(999), atLevel(1)),
    quanMinShenYou: rows(atLevel(1), atLevel(999)),
    syxsTask: rows({ type: 1, para: 50 }),
    syxsClaim: {},
    sxslReward: rows({ para: 299 }),
    rankTask: rows({ rankId: EKFCBType.WEAPON, para: 10, limit: 2 }),
    starGift: rows({ star: 6 }),
    serverGift: rows({}),
    starPray: rows({ activeLevel: [[0, 5]], spend: [] }),
    miniActPointTask: rows(...[10, 20].map((para) => ({ type: ROTATION.id, ...atLevel(para), itemReward: 1301 }))),
  });
  activityMgr.notify('', { rotateInfo: { lunHuiDian: ROTATION, yunShi: ROTATION } });
}

describe('a red dot', () => {
  // Each step is a push and whether the dot is lit after it. The last cell is the activity that runs.
  const cases: [RedPointName, () => [NormalActivityData, boolean][], during?: string][] = [
    ['lyXSSevenLogin', () => [
      [{ sevenLogin: { day: 2, receivedIds: [1] } }, true],
      [{ sevenLogin: { receivedIds: [1, 2] } }, false],
    ]],
    [`${FU_YUAN}_lyXSCrazyDraw`, () => [
      [{ crazyDraw: { round: 1 } }, true],
      [{ crazyDraw: { round: 2 } }, false],
    ]],
    [`${FU_YUAN}_lyActivitySXSL`, () => [
      [{ sxsl: { jf: 199 } }, false],
      [{ sxsl: { jf: 250 } }, true],
      [{ sxsl: { freeIds: [1] } }, false],
      [{ sxsl: { payed: true } }, true],
    ]],
    ['lyWJMain_lyActivityQMSY', () => [
      [{ qmsy: { endTs: LATER } }, true],
      [{ qmsy: { freeIds: [1] } }, false],
      [{ qmsy: { payed: true } }, true],
      [{ qmsy: { endTs: 1 } }, false],
    ]],
    ['lyActivitySYXSEnter', () => [
      [{ syxs: { dailyMaxHarm: 50, maxHarm: 50, fightTs: gd.sysTs - DAY_MS }, turntable: { endTs: 1 } }, false],
      [{ syxs: { fightTs: gd.sysTs } }, true],
      [{ syxs: { receivedIds: [1] } }, false],
      [{ turntable: { endTs: LATER } }, true],
    ], 'syxs'],
    ['lyDFMain_lyYunShiMain_task', () => [
      [{ yunShi: counted(9) }, false],
      [{ yunShi: counted(10) }, true],
      [{ yunShi: { task: { receivedIds: [1] } } }, false],
    ]],
    ['lyActivityXFCB_pfXianLiangFuLi', () => [
      [{ kfcb: { card: { num: 10 } } }, false],
      [{ kfcb: { weapon: { num: 10 } } }, true],
      [{ kfcb: { weapon: { receivedIds: [1] } } }, false],
    ], 'kfcb'],
    ['lyActivityXFCB_pfXianShiShengXing', () => [
      [{ kfcb: { star: { star: 5 } } }, false],
      [{ kfcb: { star: { star: 6 } } }, true],
    ], 'kfcb'],
  ]; // prettier-ignore

  it.each(cases)('%s follows its pushes', async (dot, stepsOf, during = 'qmsy') => {
    const isRace = during === 'kfcb';
    await enter(isRace ? 'new' : 'rich', { during, arrange: (player) => isRace && startAtLevel(player, 30) });
    addSampleRows();
    activityMgr.notify('', { rotateInfo: { kfcb: { id: EKFCBType.WEAPON, endTs: LATER, starEndTs: LATER } } });
    for (const [record, isLit] of stepsOf()) {
      push(record);
      expect(hasDot(dot), JSON.stringify(record)).toBe(isLit);
    }
  });

  it("of the new-server gift's weeks follows the server day", async () => {
    await enter('new', { arrange: (player) => startAtLevel(player, 30) });
    const chests = { content: [[0, 1301]] };
    Object.assign(gxls.getter.xlsConfig.activityPara!, {
      sevenDayCloseTime: { content: 7 },
      sevenDayProgressReward: chests,
      fourteenDayProgressReward: chests,
    });
    const litAfter = (days: number) => {
      const now = gd.sysTs + days * DAY_MS;
      const clock = vi.spyOn(gd, 'sysTs', 'get').mockReturnValue(now);
      redPointMgr.refreshIterChild('lyNewSeverGift');
      const lit = [hasDot('lyNewSeverGift_seven'), hasDot('lyNewSeverGift_fourteen')];
      clock.mockRestore();
      return lit;
    };
    expect([6, 7, 13, 14].map(litAfter)).toEqual([[true, false], [false, true], [false, true], [false, false]]); // prettier-ignore
  });
});

it('tells whether a blessing or the opening gift can be claimed', async () => {
  await enter('new');
  addSampleRows();
  const blessingAfter = (record: object) => (push({ starPray: { 1: record } }), refreshMiddleBlessingRedPoint());
  expect([{ active: 4 }, { active: 5 }, { receivedIds: [5] }].map(blessingAfter)).toEqual([false, true, false]);

  push({ serverGift: { id: 1, rewards: [true, false] } });
  const activeValue = vi.spyOn(gmgr.get(EMgr.REN_WU), 'getHuoYueVal');
  onTestFinished(() => activeValue.mockRestore());
  const giftAt = (value: number) => (activeValue.mockReturnValue(value), refreshNewGift());
  expect([99, 100].map(giftAt)).toEqual([false, true]);
  expect(activeValue).toHaveBeenLastCalledWith(ETaskType.DAILY);
});

it('announces each reached task of the hall of return once, and a claim puts out its dot', async () => {
  await enter('rich');
  addSampleRows();
  const notice = vi.spyOn(commonMgr, 'noticeLunHui');
  onTestFinished(() => notice.mockRestore());
  for (const value of [5, 10, 10, 25]) push({ lunHuiDian: counted(value) });
  expect(notice.mock.calls.map(([task]) => task)).toMatchObject([
    { id: 1, cur: 10 },
    { id: 2, cur: 25 },
  ]);
  expect(hasDot('lyLunHuiDianMain_gift')).toBe(true);
  push({ lunHuiDian: { ...counted(25), task: { receivedIds: [1, 2] } } });
  expect(hasDot('lyLunHuiDianMain_gift')).toBe(false);
});

it('queues each login pop-up once, and the limited draw as soon as its round is met', async () => {
  await enter('new', { arrange: (player) => startAtLevel(player, 30) });
  addSampleRows();
  normalPopUps.clear();
  const allowed = vi.spyOn(sequenceLayerMgr, 'loginCheckValid').mockReturnValue(true);
  const add = vi.spyOn(sequenceLayerMgr, 'add').mockReturnValue();
  onTestFinished(() => [allowed, add].forEach((spy) => spy.mockRestore()));
  const queuedAt = (round: number) => {
    activityNormal.setData({ sevenLogin: { day: 1, receivedIds: [] }, limitDraw: { round } });
    return add.mock.calls.splice(0).map(([{ layerName }]) => layerName);
  };
  expect([1, 2, 2].map(queuedAt)).toEqual([['lyXSSevenLogin', 'lyActivityNewServerGift'], ['lyXSCrazyDraw'], []]);
});

it("shows an activity's button on the main screen while it runs", async () => {
  await enter('rich', { home: true, during: 'syxs' });
  closeAll();
  addSampleRows();
  const activities = ['lyXSSevenLogin', 'lyXSCrazyDraw', 'lyActivitySYXSEnter', 'lyActivityXSDH'];
  const shown = () => activities.filter((name) => screen.node.search(name)!.active);
  const run = (endTs: number, round: number, receivedIds: number[]) => {
    push({ sevenLogin: { day: 7, receivedIds }, crazyDraw: { round }, syxs: { endTs }, turntable: { endTs } });
    const market = { endTs, shopEndTs: endTs, taskEndTs: endTs };
    activityMgr.notify('', { rotateInfo: { xshd: { cur: market, pre: { taskEndTs: 0 } } } });
  };
  run(1, 3, [1, 2, 3, 4, 5, 6, 7]);
  expect(shown()).toEqual([]);
  run(LATER, 1, []);
  expect(shown()).toEqual(['lyActivitySYXSEnter']);
  await screen.tap('panel_bottom lyWJMain');
  await until(() => shown().length > 1, 5);
  expect(shown()).toEqual(['lyXSSevenLogin', 'lyXSCrazyDraw', 'lyActivityXSDH']);
  run(1, 3, [1, 2, 3, 4, 5, 6, 7]);
  await wait(1);
  expect(shown()).toEqual([]);
});
