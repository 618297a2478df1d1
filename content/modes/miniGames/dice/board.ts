// The dice board: its floors, prizes, tasks and packs, and the ways to it.
import { ETemplateSubActivity as Kind } from '@/activities/tables/activityRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { foundAt } from '../../../items/sources';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../../recharge/goods';
import { rewards, sales } from '../../../recharge/sale';
import { layer, layers, links, tab } from '../../../shell/link';
import { pointId } from '../../../shell/points';
import { t, table, type LinkId } from '../../../table';

const id = idsOf('miniGames');
const LINK = 8902;

/** Opens a grid. */
const DIE = id(30001);
const BAR = DIE;

export const dice = [
  ...items([
    {
      id: DIE, type: EBagType.PROP, quality: 4, icon: 'dice-six-faces-five.jade',
      name: t('行运骰', 'Lucky die'),
      desc: t('云上浮石，一掷一开。没用完的，留到下次云开时再掷。', 'Opens a stone on the board in the clouds. What is left keeps until the clouds part again.'),
    },
  ]),
  table(EXlsName.ITEM_MONITOR, [{ id: BAR, items: [DIE, JADE], pos: [[0, 0]] }]),
]; // prettier-ignore

// --- The floors

const floors: [num: number, prize: Goods[]][] = [
  [4, [[STONES, 100_000]]],
  [16, [[LANTERN, 5]]],
  [16, [[CORE, 10_000]]],
  [16, [[LAMP, 3]]],
  [36, [[CASKET, 2]]],
  [36, [[CHOICE, 1]]],
  [36, [[STAR_SOUL, 40]]],
]; // prettier-ignore

const rewardId = (floor: number) => id(30100 + floor);

const prizes: Goods[] = [
  [STONES, 15_000, 30], [STONES, 50_000, 12], [CORE, 500, 22], [CORE, 1500, 9], [THRESHOLD, 5, 12], [SAND, 1, 5],
  [LANTERN, 1, 5], [LAMP, 1, 2], [JADE, 20, 2], [DIE, 1, 1],
]; // prettier-ignore

export const board = [
  table(
    EXlsName.MINI_FESTI_MAP,
    floors.map(([num], index) => ({ id: index + 1, num, reward: rewardId(index + 1) })),
    { reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(floors.map(([, goods], index) => ({ id: rewardId(index + 1), goods }))),
  table(EXlsName.TEMPLATE_LOTTERY, [
    {
      id: ETemplateActivityId.XJRHD,
      rewards: prizes,
      singleItem: [[DIE, 1]],
      multiItem: [[DIE, 10]],
      spend: [[DIE, 1, floors.length]],
    },
  ]),
  table(EXlsName.MINI_FESTI_BASE, [
    { id: 'floor', content: [[1, floors.length]] },
    { id: 'skip', content: 2 },
    { id: 'reset', content: [[DIE, 5]] },
    { id: 'click', content: id(30010) },
    { id: 'roleClothes', content: 0 },
    { id: 'roleName1', content: id(30011) },
    { id: 'roleName2', content: id(30012) },
    { id: 'storeShow', content: 'fox' },
    { id: 'taskShow', content: 'deer-head' },
  ]),
  table(EXlsName.TXT_DESC, [
    { id: id(30010), name: t('掷骰', 'Roll') },
    { id: id(30011), name: '', desc: t('阿照', 'Azhao') },
    { id: id(30012), name: '', desc: t('云鹿', 'Cloud stag') },
    { id: id(30013), name: '', desc: t('点亮%s块浮石', 'Light %s stone{s}') },
  ]),
];

// --- Tasks

interface Task {
  number: number;
  point?: EPointKey;
  para: number;
  goods: Goods[];
  link?: LinkId;
}

/** Without a point, a task counts the stones that are lit. */
const lit: Task[] = [
  [30200, 5, [[DIE, 1]]],
  [30201, 20, [[DIE, 3]]],
  [30202, 40, [[DIE, 4], [JADE, 30]]],
  [30203, 70, [[DIE, 5], [JADE, 50]]],
  [30204, 110, [[ELIXIR, 2], [JADE, 80]]],
  [30205, 150, [[CHOICE, 1], [JADE, 100]]],
].map(([number, para, goods]) => ({ number, para, goods }) as Task); // prettier-ignore

const daily: Task[] = [
  { number: 30220, point: 'dailyTaskActivity', para: 30, goods: [[DIE, 3]], link: 'lyRWMain' },
  { number: 30221, point: 'dailyTaskActivity', para: 80, goods: [[DIE, 4]], link: 'lyRWMain' },
  { number: 30222, point: 'resourceNum', para: 3, goods: [[DIE, 2]], link: 'lyLLZiYuanFuBen' },
  { number: 30223, point: 'shenYouNum', para: 1, goods: [[DIE, 2]], link: 'lySYRewards' },
  { number: 30224, point: 'anyCard', para: 1, goods: [[DIE, 2]], link: 'lyDFRecruit' },
  { number: 30225, point: 'shopBuy', para: 2, goods: [[DIE, 2]], link: 'lyShangHuiMain' },
];

const taskRows = (list: readonly Task[]) =>
  list.map(({ number, point, ...task }) => ({
    ...task,
    id: id(number),
    ...(point ? { point: pointId(point, EPointCycleType.DAILY) } : { point: 0, txtDesc: id(30013) }),
  }));
const boardTasks = taskRows(lit);
const dailyTasks = taskRows(daily);
const allTasks = [...boardTasks, ...dailyTasks];

export const tasks = [
  table(
    EXlsName.TEMPLATE_POINT_TASK,
    allTasks.map(({ goods: _goods, ...row }) => ({ ...row, itemReward: row.id })),
    { point: EXlsName.GLOBAL_POINT, itemReward: EXlsName.GLOBAL_REWARD, link: EXlsName.LINK_TABLE },
  ),
  rewards(allTasks.map(({ id: taskId, goods }) => ({ id: taskId, goods }))),
];

// --- Packs

const { DAY, ACTIVITY } = ELimitTimeType;
const packs: [number: number, name: string, money: number, limit: number, limitType: ELimitTimeType, goods: Goods[], price?: Goods[]][] = [
  [30300, t('清风徐来', 'A light breeze'), 0, 1, DAY, [[DIE, 2], [STONES, 25_000]]],
  [30301, t('以玉换骰', 'Dice for jade'), 0, 2, DAY, [[DIE, 5]], [[JADE, 100]]],
  [30302, t('一袋骰子', 'A bag of dice'), 6, 1, DAY, [[DIE, 8], [JADE, 60]]],
  [30303, t('顺风', 'Tailwind'), 30, 3, ACTIVITY, [[DIE, 35], [JADE, 300]]],
  [30304, t('登云梯', 'Ladder of clouds'), 68, 3, ACTIVITY, [[DIE, 80], [JADE, 680], [LAMP, 2]]],
  [30305, t('青云直上', 'Straight to the top'), 128, 3, ACTIVITY, [[DIE, 150], [JADE, 1280], [CHOICE, 1]]],
]; // prettier-ignore

export const shop = sales(
  packs.map(([number, name, money, limit, limitType, goods, price]) => ({
    id: id(number),
    type: ERechargeType.XJRHD_YDSH,
    name,
    money,
    limit,
    limitType,
    goods,
    price,
  })),
);

// --- The activity

/** The parts in the order that the activity's type fixes. The second one only counts the stones. */
const parts = [
  { name: 'boardTasks', id: 4001, type: Kind.POINT_TASK, items: [boardTasks.map((task) => task.id)] },
  { name: 'boardPool', id: 4002, type: Kind.LOTTERY },
  { name: 'pfMATShop', id: 4003, type: Kind.RECHARGE, items: [packs.map(([number]) => id(number))] },
  { name: 'pfMATTask', id: 4004, type: Kind.POINT_TASK, items: [dailyTasks.map((task) => task.id)] },
  { name: 'pfMATPlayGame', id: 4005, type: Kind.LATTICE },
];

export default [
  table(EXlsName.TEMPLATE_ACTIVITY, [
    {
      id: ETemplateActivityId.XJRHD,
      activityType: ETemplateActivity.XJRHD,
      subActivity: [parts.map((part) => part.id)],
      _templateSub: parts.map((part) => `${part.name}_${part.id}`).join('&'),
    },
  ]),
  table(
    EXlsName.TEMPLATE_SUB_ACTIVITY,
    parts.map(({ name: _name, ...part }) => part),
  ),
];

const shared = {
  key: 'lyMATMain',
  level: 33,
  openDay: 36,
  rule: t(
    '一枚行运骰，点亮一块浮石，石中有物。\n带箭头的浮石会连同里圈的一块一起点亮，不另收骰子。\n点亮整层可得层奖，再由云门登上高处。\n最高一层可以重来，但层奖只有一次。\n云散之后，浮石归位，没用完的骰子留待下次。',
    'One lucky die lights one stone, and every stone holds something.\nA stone with an arrow also lights its neighbour further in, for free.\nLight a whole floor to earn its prize, and leave by the gate for the next one.\nThe last floor can be played again, but its prize is paid once.\nWhen the clouds close, the board starts over. Dice that you have left keep until next time.',
  ),
};

export const ways = links([
  { ...shared, id: LINK, name: t('行运浮石', 'Dice board'), param: tab(0), source: t('行运浮石', 'Dice board') },
  {
    ...shared,
    id: 8930,
    name: t('云边小铺', 'Cloudside shop'),
    param: tab(1),
    source: t('云边小铺', 'Cloudside shop'),
  },
  { ...shared, id: 8931, name: t('今日好运', 'Today’s luck'), param: tab(2), source: t('今日好运', 'Today’s luck') },
]);
export const frame = layers([layer('lyMATMain', [LINK, 8930, 8931], BAR)]);
export const sources = [foundAt('lyMATMain:1', [DIE]), foundAt('lyMATMain:2', [DIE])];
