// The monthly trial: its points, tasks, levels and paid track.
import { LEVEL_BANDS, TRIAL_POINT } from '@/activities/trial/trialRules';
import { ESXSLTaskType } from '@/activities/normal/normalData';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { range } from '../../numbers';
import { CASKET, CHOICE, CORE, JADE, LAMP, LANTERN, STAR_SOUL, STONES, THRESHOLD } from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { conditionOf, pointId } from '../../shell/points';
import { t, table, texts, type LinkId } from '../../table';
import { hubCards, parametersIn } from '../define';

const id = idsOf('activities');
const LINK = 3067;
const GIFT = id(2000);
const PER_LEVEL = 100;
const LEVELS = 30;

export const point = items([
  {
    id: TRIAL_POINT,
    type: EBagType.ACTIVITY,
    icon: 'moon',
    quality: 5,
    link: [LINK],
    name: t('月华', 'Moonlight'),
    desc: t(
      '试炼所积的一缕月华。积满百缕，便可登上一阶。',
      'A thread of light from the monthly trial. A hundred of them raise you by a level.',
    ),
  },
]);

export const terms = parametersIn(EXlsName.SXSL_PARA, {
  sxslLevelNum: PER_LEVEL,
  sxslLevelType: LEVEL_BANDS,
  sxslBuyItem: [[JADE, 4]],
  sxslBuyItemLimit: 600,
  sxslPay: GIFT,
});

/** Tasks are numbered within their list. The targets are those for players up to level 69, and above. */
type Task = [number: number, point: EPointKey, targets: [low: number, high: number], points: number, link: LinkId];

const daily: Task[] = [
  [0, 'loginDay', [1, 1], 10, 'lyDFMain'],
  [1, 'resource', [2, 3], 10, 'lyLLZiYuanFuBen'],
  [2, 'campTowerNum', [2, 3], 10, 'lyLLClimbingTower'],
  [3, 'dispatchTaskNum', [2, 3], 10, 'lyMissionsMain'],
  [4, 'compassNum', [3, 5], 10, 'lyLPMain'],
  [5, 'xinMoNum', [1, 2], 10, 'lyXinMoChallenge'],
];
const weekly: Task[] = [
  [0, 'dailyTaskActivity', [500, 600], 50, 'lyRWMain'],
  [1, 'anyCard', [20, 40], 50, 'lyDFRecruit'],
  [2, 'buZhouNum', [10, 20], 50, 'lyBZSMain'],
  [3, 'cardUpgrade', [30, 60], 50, 'lySMMain'],
  [4, 'shopBuy', [15, 30], 50, 'lyShangHuiMain'],
  [5, 'lianDan', [6, 12], 50, 'lyMakeMain'],
];
const monthly: Task[] = [
  [0, 'loginDay', [20, 20], 100, 'lyDFMain'],
  [1, 'campTowerNum', [60, 100], 100, 'lyLLClimbingTower'],
  [2, 'dispatchTaskNum', [50, 70], 100, 'lyMissionsMain'],
  [3, 'xinMoNum', [30, 50], 100, 'lyXinMoChallenge'],
  [4, 'anyCard', [100, 200], 100, 'lyDFRecruit'],
  [5, 'weeklyTaskActivity', [300, 400], 100, 'lyRWMain'],
];

const rowsOf = (list: Task[], taskType: ESXSLTaskType, cycle: EPointCycleType) =>
  list.flatMap(([number, key, targets, expNum, linkId]) =>
    targets.map((para, band) => ({
      id: id(2100 + 100 * taskType + 10 * number + band),
      type: ETaskType.SXSL,
      taskType,
      levelType: LEVEL_BANDS[band]![0],
      expNum,
      point: pointId(key, cycle),
      para,
      linkId,
      txtDesc: id(2100 + 100 * taskType + 10 * number),
      text: cycle === EPointCycleType.DAILY && key === 'loginDay' ? t('今日登录', 'Log in today') : conditionOf(key),
    })),
  );

const tasks = [
  ...rowsOf(daily, ESXSLTaskType.DAILY, EPointCycleType.DAILY),
  ...rowsOf(weekly, ESXSLTaskType.WEEKLY, EPointCycleType.WEEKLY),
  ...rowsOf(monthly, ESXSLTaskType.MONTHLY, EPointCycleType.MONTHLY),
];

export const taskRows = [
  table(
    EXlsName.SXSL_TASK,
    tasks.map(({ text: _text, ...row }) => row),
    { txtDesc: EXlsName.TXT_DESC, linkId: EXlsName.LINK_TABLE, point: EXlsName.GLOBAL_POINT },
  ),
  table(
    EXlsName.TXT_DESC,
    tasks.filter(({ id, txtDesc }) => id === txtDesc).map(({ id, text }) => ({ id, desc: text })),
  ),
];

/** Five levels' rewards, which repeat. */
const free: Goods[][] = [[[STONES, 100_000]], [[LANTERN, 2]], [[CORE, 2000]], [[JADE, 50]], [[LAMP, 1]]];
const paid: Goods[][] = [
  [[JADE, 60], [STONES, 200_000]],
  [[JADE, 60], [LAMP, 1]],
  [[JADE, 60], [CORE, 4000]],
  [[JADE, 60], [THRESHOLD, 40]],
  [[JADE, 60], [LAMP, 2], [CASKET, 1]],
]; // prettier-ignore
const freeEnd: Goods[] = [[CHOICE, 1], [JADE, 150]]; // prettier-ignore
const paidEnd: Goods[] = [[CHOICE, 2], [STAR_SOUL, 60], [JADE, 300]]; // prettier-ignore

const levels = range(1, LEVELS).map((level) => ({
  level,
  free: level === LEVELS ? freeEnd : free[(level - 1) % free.length]!,
  paid: level === LEVELS ? paidEnd : paid[(level - 1) % paid.length]!,
}));

export const track = [
  table(
    EXlsName.SXSL_REWARD,
    levels.map(({ level }) => ({
      id: level,
      para: level * PER_LEVEL,
      commonReward: id(2500 + level),
      payReward: id(2600 + level),
    })),
    { commonReward: EXlsName.GLOBAL_REWARD, payReward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(
    levels.flatMap((row) => [
      { id: id(2500 + row.level), goods: row.free },
      { id: id(2600 + row.level), goods: row.paid },
    ]),
  ),
];

export const gift = sales([
  {
    id: GIFT,
    name: t('满月之契', 'Full-moon pact'),
    type: ERechargeType.SXSL,
    money: 98,
    limit: 1,
    limitType: ELimitTimeType.ACTIVITY,
    goods: [[JADE, 980]],
  },
]);

export const way = links([
  {
    id: LINK,
    key: 'lyActivitySXSL',
    level: 39,
    openDay: 15,
    name: t('上弦试炼', 'Trial of the moon'),
    rule: t(
      '每期二十八日。完成每日、每周与本月试炼可得月华，每满100月华升一阶，领取该阶奖励。\n每周自本期首日起，每七日重置。\n未领的试炼奖励到期自动入账。最后两日试炼停止，仍可领取升阶奖励；未领取的随信寄出。',
      'The trial lasts 28 days. Its daily, weekly and monthly tasks earn moonlight. Every 100 moonlight raises you by a level with rewards.\nWeeks begin on the first day of the trial and last seven days.\nWhat a finished task pays is added by itself when its time is over. On the last two days the tasks are closed, and the rewards of your levels can still be claimed. Those that are left come by mail.',
    ),
    source: t('完成上弦试炼的任务', 'Tasks of the monthly trial'),
  },
]);
export const frame = layers([layer('lyActivitySXSL', LINK)]);
export const card = hubCards([
  {
    id: 105,
    page: 'fuYuan',
    link: LINK,
    icon: 'moon',
    desc: t('剩余%s', '%s left'),
    reward: [JADE, LAMP, CHOICE],
  },
]);

export default texts({
  PFACTIVITYSXSLREWARD_1: t('月渐圆，阶渐高。', 'Each level rounds the moon.'),
  PFACTIVITYSXSLMAIN_1: t('%s月%s日', '%s/%s'),
  SXSL_REWARDS: t('奖励', 'Rewards'),
  SXSL_TASKS: t('试炼', 'Tasks'),
  SXSL_LEVEL: t('第%s阶', 'Level %s'),
  SXSL_STEP: t('阶', 'Level'),
  SXSL_GET: t('获取月华', 'Get more'),
  SXSL_CYCLES: ['', t('每日', 'Daily'), t('每周', 'Weekly'), t('本月', 'Monthly')],
  SXSL_RESET: t('%s后重置', 'Resets in %s'),
  SXSL_CLOSES: t('%s后结束', 'Ends in %s'),
  SXSL_TASKS_OVER: t('试炼已结束，请领取奖励', 'The tasks are over. Claim your rewards'),
  SXSL_UNLOCK: t('解锁满月奖励', 'Unlock premium'),
  LYACTIVITYSXSLBUY_0: t('获取月华', 'Buy moonlight'),
  LYACTIVITYSXSLBUY_1: t('本期购买次数已用完', 'You have bought all you can in this trial'),
  SXSL_PRICE: t('单价', 'Each'),
  SXSL_LEFT: t('剩余', 'Left'),
  SXSL_TOTAL: t('总价', 'Total'),
  LYACTIVITYSXSLGIFT_0: t('满月之契', 'Full-moon pact'),
  SXSL_GIFT_PAID: t('契约另得（当前第%s阶）', 'What the pact adds (now level %s)'),
  SXSL_GIFT_FREE: t('无需购买（当前第%s阶）', 'What is free (now level %s)'),
});
