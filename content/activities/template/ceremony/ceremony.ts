// The festival of robes: its pool, stages, tasks, ladder, shop and packs.
import { ETemplateSubActivity } from '@/activities/tables/activityRows';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ETemplateActivity, ETemplateActivityId } from '@/core/constants/activities';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { DRAGON_SAND } from '../../../cards/gear/materials';
import { idsOf } from '../../../ids';
import { goods, shop } from '../../../items/shops/define';
import { BROCADE } from '../../../player/brocade';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, PILL, STAR_SOUL, STONES } from '../../../recharge/goods';
import { rewards, sales, type Sale } from '../../../recharge/sale';
import { pointId } from '../../../shell/points';
import { t, table, type LinkId } from '../../../table';
import { CeremonyLink, CRANE_PATTERN, Part, PHOENIX_PATTERN, SILK, THIMBLE, THIMBLE_BAR } from './define';

const id = idsOf('templateActivities');
const { LOTTERY, POINT_TASK, AUTO_POINT_TASK, SHOPS, RECHARGE } = ETemplateSubActivity;
const { DAILY, MONTHLY } = EPointCycleType;

const [PHOENIX, CRANE] = [1006, 1007];
const [MAN, LADY] = [1, 2];

// --- Draws

/** The first four hang above the loom. */
const pool: Goods[] = [
  [PHOENIX_PATTERN, 1, 60],
  [CRANE_PATTERN, 1, 60],
  [CHOICE, 1, 180],
  [BROCADE, 2, 300],
  [LAMP, 2, 600],
  [STAR_SOUL, 2, 700],
  [DRAGON_SAND, 6, 900],
  [CASKET, 1, 1000],
  [THIMBLE, 8, 1200],
  [THIMBLE, 3, 2200],
  [CORE, 1500, 1400],
  [STONES, 40_000, 1400],
];

export const lottery = table(
  EXlsName.TEMPLATE_LOTTERY,
  [
    {
      id: Part.DRAW,
      rewards: pool,
      singleItem: [[SILK, 1]] satisfies Goods[],
      multiItem: [[SILK, 10]] satisfies Goods[],
      singleYu: [[JADE, 80]] satisfies Goods[],
      multiYu: [[JADE, 800]] satisfies Goods[],
      currencyMax: 30,
      freeCount: 1,
    },
  ],
  { rewards: EXlsName.GLOBAL_ITEM, singleItem: EXlsName.GLOBAL_ITEM },
);

// --- Tasks

interface Task {
  id: number;
  para: number;
  goods?: Goods[];
  point?: EPointKey;
  cycle?: EPointCycleType;
  /** Where the player can work on it. */
  link?: LinkId;
  /** What a daily deed adds to the festivity. */
  value?: number;
  /** In place of the point's own text, which counts. */
  text?: string;
}

const numbered = (list: readonly (Omit<Task, 'id'> & { number: number })[]): Task[] =>
  list.map(({ number, ...task }) => ({ ...task, id: id(number) }));

/** Lengths of cloth: what each number of draws earns. */
const stages = numbered([
  { number: 100, para: 3, goods: [[SILK, 1], [THIMBLE, 2]] },
  { number: 101, para: 8, goods: [[SILK, 2], [LAMP, 2]] },
  { number: 102, para: 15, goods: [[SILK, 2], [BROCADE, 2]] },
  { number: 103, para: 24, goods: [[SILK, 3], [CHOICE, 1]] },
  { number: 104, para: 35, goods: [[CRANE_PATTERN, 1]] },
  { number: 105, para: 50, goods: [[SILK, 4], [THIMBLE, 15]] },
  { number: 106, para: 70, goods: [[CHOICE, 2], [BROCADE, 6]] },
  { number: 107, para: 100, goods: [[PHOENIX_PATTERN, 1]] },
]); // prettier-ignore

/** Commissions: deeds of the whole turn. */
const commissions = numbered([
  { number: 120, point: 'dispatchTaskNum', para: 8, link: 'lyMissionsMain', goods: [[SILK, 2], [STONES, 25_000]] },
  { number: 121, point: 'dispatchTaskNum', para: 20, link: 'lyMissionsMain', goods: [[SILK, 2], [THIMBLE, 5]] },
  { number: 122, point: 'lxysNum', para: 10, link: 'lyYuShuMain', goods: [[SILK, 1], [STONES, 25_000]] },
  { number: 123, point: 'lxysNum', para: 25, link: 'lyYuShuMain', goods: [[SILK, 2], [PILL, 4]] },
  { number: 124, point: 'shopBuy', para: 10, link: 'lyShangHuiMain', goods: [[SILK, 1], [THIMBLE, 3]] },
  { number: 125, point: 'anyCard', para: 20, link: 'lyDFRecruit', goods: [[SILK, 2], [CORE, 1500]] },
  { number: 126, point: 'resource', para: 12, link: 'lyLLZiYuanFuBen', goods: [[SILK, 2], [STONES, 40_000]] },
  { number: 127, point: 'xinMoNum', para: 5, link: 'lyXinMoChallenge', goods: [[SILK, 1], [PILL, 2]] },
]); // prettier-ignore

/** Daily deeds that raise the festivity by themselves. */
const daily = numbered([
  { number: 140, point: 'dispatchTaskNum', para: 2, value: 20 },
  { number: 141, point: 'lxysNum', para: 3, value: 20 },
  { number: 142, point: 'resource', para: 2, value: 20 },
  { number: 143, point: 'lianDan', para: 1, value: 20, text: t('炼丹', 'Brew pills') },
  { number: 144, point: 'shopBuy', para: 1, value: 10, text: t('在商铺购买', 'Buy something in a shop') },
  { number: 145, point: 'lottery', para: 1, value: 30, text: t('上机织造', 'Weave at the loom') },
]).map((task) => ({ ...task, cycle: DAILY }));

/** The terrace: ten steps up to the lanterns. */
const ladder = numbered([
  { number: 160, para: 60, goods: [[SILK, 1], [STONES, 25_000]] },
  { number: 161, para: 120, goods: [[SILK, 1], [THIMBLE, 4]] },
  { number: 162, para: 180, goods: [[SILK, 1], [LAMP, 1]] },
  { number: 163, para: 240, goods: [[SILK, 2], [CORE, 2000]] },
  { number: 164, para: 300, goods: [[SILK, 1], [CASKET, 1]] },
  { number: 165, para: 360, goods: [[SILK, 2], [THIMBLE, 8]] },
  { number: 166, para: 420, goods: [[SILK, 2], [STAR_SOUL, 3]] },
  { number: 167, para: 480, goods: [[SILK, 2], [ELIXIR, 1]] },
  { number: 168, para: 560, goods: [[SILK, 3], [BROCADE, 4]] },
  { number: 169, para: 640, goods: [[CHOICE, 2], [JADE, 200]] },
]).map((task) => ({ ...task, point: 'activityValue' as const })); // prettier-ignore

const tasks: Task[] = [...stages, ...commissions, ...daily, ...ladder];

export const taskRows = [
  table(
    EXlsName.TEMPLATE_POINT_TASK,
    tasks.map(({ id, para, point, cycle = MONTHLY, goods: reward, link, value, text }) => ({
      id,
      para,
      point: point ? pointId(point, cycle) : 0,
      ...(reward && { itemReward: id }),
      ...(link && { link }),
      ...(value && { value }),
      ...(text && { txtDesc: id }),
    })),
    { point: EXlsName.GLOBAL_POINT, itemReward: EXlsName.GLOBAL_REWARD, link: EXlsName.LINK_TABLE },
  ),
  table(
    EXlsName.TXT_DESC,
    tasks.flatMap(({ id, text }) => (text ? { id, name: '', desc: text } : [])),
  ),
  rewards(tasks.flatMap(({ id, goods: reward }) => (reward ? { id, goods: reward } : []))),
];

// --- Shop and packs

export const embroidery = [
  shop({
    id: EShopId.QING_DIAN,
    type: EShopType.ACTIVITY,
    refreshType: EShopRefreshType.PERIOD,
    linkId: CeremonyLink.SHOP,
    moneyBarId: THIMBLE_BAR,
  }),
  ...goods(
    EShopId.QING_DIAN,
    id,
    [
      [200, [CRANE_PATTERN, 1], [THIMBLE, 120], { maxNum: 2, mustBuy: 1, discount: 8 }],
      [201, [PHOENIX_PATTERN, 1], [THIMBLE, 160], { maxNum: 2 }],
      [202, [CHOICE, 1], [THIMBLE, 30], { maxNum: 3 }],
      [203, [BROCADE, 1], [THIMBLE, 6], { maxNum: 20 }],
      [204, [LAMP, 1], [THIMBLE, 8], { maxNum: 10, discount: 7 }],
      [205, [STAR_SOUL, 5], [THIMBLE, 5], { maxNum: 20 }],
      [206, [CASKET, 1], [THIMBLE, 3], { maxNum: 5 }],
      [207, [PILL, 1], [THIMBLE, 2], { maxNum: 3, refreshType: EShopRefreshType.DAY }],
      [208, [STONES, 50_000], [THIMBLE, 1], { maxNum: 5, refreshType: EShopRefreshType.DAY }],
    ],
    { refreshType: EShopRefreshType.PERIOD },
  ),
];

const { DAY, ACTIVITY } = ELimitTimeType;
const PASS = id(309);

const packs: (Omit<Sale, 'id' | 'type'> & { number: number })[] = [
  { number: 300, name: t('一缕流光', 'A thread of light'), money: 0, limit: 1, limitType: DAY, goods: [[SILK, 1], [STONES, 25_000]] },
  { number: 301, name: t('绣娘回礼', 'The embroiderer’s thanks'), money: 0, price: [[THIMBLE, 20]], limit: 3, limitType: ACTIVITY, goods: [[SILK, 3]] },
  { number: 302, name: t('素绢', 'Plain silk'), money: 6, limit: 1, limitType: DAY, goods: [[SILK, 2], [JADE, 60]] },
  { number: 303, name: t('云锦匣', 'Box of brocade'), money: 30, limit: 3, limitType: ACTIVITY, goods: [[SILK, 6], [JADE, 300], [BROCADE, 2]] },
  { number: 304, name: t('霓裳匣', 'Box of rainbow silk'), money: 68, limit: 3, limitType: ACTIVITY, goods: [[SILK, 14], [JADE, 680], [BROCADE, 5]] },
  { number: 305, name: t('凤仪匣', 'Box of the phoenix'), money: 128, limit: 2, limitType: ACTIVITY, goods: [[SILK, 27], [JADE, 1280], [THIMBLE, 40]] },
]; // prettier-ignore

const packRows = packs.map(({ number, ...pack }): Sale => ({ ...pack, id: id(number), type: ERechargeType.TEMPLATE }));

export const forSale = sales([
  ...packRows,
  {
    id: PASS,
    type: ERechargeType.TEMPLATE,
    name: t('登台华帖', 'Invitation to the terrace'),
    money: 68,
    limit: 1,
    limitType: ACTIVITY,
    goods: [[JADE, 680]],
  },
]);

// --- The ceremony

const idsIn = (list: readonly { id: number }[]) => [list.map((row) => row.id)];

const both = (clothes: number): [number, number][] => [
  [LADY, clothes],
  [MAN, clothes],
];

/** In the order of the tabs. */
const parts = [
  { id: Part.DRAW, screen: 'pfActivityCeremonyMain', type: LOTTERY, modelShow: [...both(PHOENIX), ...both(CRANE)] },
  { id: Part.STAGES, screen: 'pfActivityCeremonyTask', type: POINT_TASK, items: idsIn(stages) },
  { id: Part.TASKS, screen: 'pfActivityCeremonyAutumnTask', type: POINT_TASK, items: idsIn(commissions), modelShow: both(CRANE) },
  { id: Part.LADDER, screen: 'pfActivityCeremonyXDGift', type: POINT_TASK, items: idsIn(ladder), preCondition: PASS },
  { id: Part.SHOP, screen: 'pfActivityCeremonyShop', type: SHOPS, items: EShopId.QING_DIAN },
  { id: Part.PACKS, screen: 'pfActivityCeremonyGiftShop', type: RECHARGE, items: idsIn(packRows), modelShow: both(PHOENIX) },
  { id: Part.DAILY, screen: 'lyKFQDTaskDetail', type: AUTO_POINT_TASK, items: idsIn(daily) },
]; // prettier-ignore

const screens = [...parts, { id: Part.LADDER, screen: 'lyKFQDRewardPreview' }];

export default table(EXlsName.TEMPLATE_ACTIVITY, [
  {
    id: ETemplateActivityId.QING_DIAN,
    activityType: ETemplateActivity.QING_DIAN,
    subActivity: [parts.map((part) => part.id)],
    _templateSub: screens.map((part) => `${part.screen}_${part.id}`).join('&'),
  },
]);

export const partRows = table(
  EXlsName.TEMPLATE_SUB_ACTIVITY,
  parts.map(({ screen: _screen, ...row }) => row),
);
