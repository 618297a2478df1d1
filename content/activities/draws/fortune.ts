// The fortune's pools, stages, tasks and packs as tables, its way in and its texts.
import { EXlsName } from '@/config/xlsName';
import { EMiniActivityType as Fortune } from '@/activities/draws/fortune/fortuneRules';
import type { Goods } from '@/config/tables';
import { idsOf } from '../../ids';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { CASKET, CHOICE, JADE, STONES } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { layer, layers, links, tab } from '../../shell/link';
import { t, table, texts } from '../../table';
import { inOrder } from '../../social/tasks/define';
import { parametersIn } from '../define';
import { type FortuneContent, fortunes } from './fortunes';
import { PEARL, PEARL_BAR } from './tickets';
import { packs, pointTasks } from './turns';

const id = idsOf('activities');

/** Weights of the two rare prizes and of the others, a thousand in all. */
const WEIGHTS = [8, 20, 60, 100, 120, 120, 140, 140, 146, 146];
const GUARANTEE = 50;

export default table(
  EXlsName.TEMPLATE_LOTTERY,
  fortunes.map(({ id, rare, common }) => ({
    id,
    rewards: [...rare.map(([prize]) => prize), ...common].map(([item, num], index): Goods => [
      item,
      num,
      WEIGHTS[index],
    ]),
    singleItem: [[PEARL, 1]] satisfies Goods[],
    multiItem: [[PEARL, 10]] satisfies Goods[],
    guarantees: GUARANTEE,
    limit: rare.map(([[item, num], cap]): [number, number, number] => [item, num, cap]),
  })),
  { rewards: EXlsName.GLOBAL_ITEM, singleItem: EXlsName.GLOBAL_ITEM },
);

/** What each number of draws earns; the third and the last stage bring something of the fortune's own. */
const stageGoods: [stage: number, draws: number, goods: (fortune: FortuneContent) => Goods[]][] = [
  [0, 5, () => [[STONES, 50_000], [CASKET, 1]]],
  [1, 15, () => [[PEARL, 1], [JADE, 30]]],
  [2, 30, ({ common }) => [[common[0]![0], 2 * common[0]![1]]]],
  [3, 50, () => [[PEARL, 3], [CHOICE, 1]]],
  [4, 80, ({ sure }) => [[sure[0], 2 * sure[1]], [JADE, 200]]],
]; // prettier-ignore
const stageId = (turn: number, stage: number) => id(8290 + 10 * turn + stage);
const stagesOf = (turn: number) => stageGoods.map(([stage, draws]): [number, number] => [stageId(turn, stage), draws]);

export const stages = [
  parametersIn(EXlsName.MINI_ACTIVITY, {
    qiYunRewardLevelOne: stagesOf(Fortune.YUN_SHI_SI_LING),
    qiYunRewardLevelTwo: stagesOf(Fortune.YUN_SHI_FA_QI),
    qiYunRewardLevelThree: stagesOf(Fortune.YUN_SHI_GOU_YU),
    qiYunRewardLevelFour: stagesOf(Fortune.YUN_SHI_SHEN_QI),
    qiYunRewardLevelFive: stagesOf(Fortune.YUN_SHI_XI_RANG),
  }),
  rewards(
    fortunes.flatMap((fortune) =>
      stageGoods.map(([stage, , goods]) => ({ id: stageId(fortune.id, stage), goods: goods(fortune) })),
    ),
  ),
];

export const tasks = fortunes.flatMap(({ id: turn, deeds }) =>
  pointTasks(
    turn,
    id(8090 + 10 * turn),
    deeds.flatMap(([point, link, targets]) =>
      inOrder(targets).map(([number, para]) => ({ number, point, para, link, goods: [[PEARL, 1], [STONES, 20_000]] satisfies Goods[] })),
    ),
  ),
); // prettier-ignore

const { DAY, ACTIVITY } = ELimitTimeType;

export const gifts = fortunes.flatMap(({ id: turn, sure }) =>
  packs(turn, id(7990 + 10 * turn), ERechargeType.YUN_SHI, [
    { number: 0, name: t('每日一签', 'A slip a day'), money: 0, limit: 1, limitType: DAY, goods: [[JADE, 10], [STONES, 25_000]] },
    { number: 1, name: t('命中注定', 'Written in the stars'), money: 0, price: [[PEARL, 8]], limit: 2, limitType: ACTIVITY, goods: [sure] },
    { number: 2, name: t('小吉', 'A little luck'), money: 6, limit: 1, limitType: DAY, goods: [[PEARL, 2], [JADE, 60]] },
    { number: 3, name: t('中吉', 'Good luck'), money: 30, limit: 3, limitType: ACTIVITY, goods: [[PEARL, 7], [JADE, 300]] },
    { number: 4, name: t('大吉', 'Great luck'), money: 128, limit: 3, limitType: ACTIVITY, goods: [[PEARL, 28], [JADE, 1280], sure] },
  ]),
); // prettier-ignore

const rule = t(
  '五种运势轮流降临，每次七日，所应之物各不相同。\n每次问天皆计入总数，满数可开星匣。\n每50次问天内，必得一次首奖，直至本期上限。\n天机珠长久有效，可留待下一运势；未领取的奖励随信寄出。',
  'Five fortunes take turns, each for seven days and with prizes of its own.\nEvery draw counts towards the star boxes.\nThe first rare prize comes within 50 draws, until its limit is reached.\nPearls keep until the next fortune, and unclaimed rewards come by mail.',
);
const shared = { key: 'lyYunShiMain', level: 36, openDay: 29, rule };

export const ways = links([
  { ...shared, id: 3167, name: t('运势', 'Fortune'), param: tab(0) },
  { ...shared, id: 3168, name: t('运势任务', 'Fortune: tasks'), param: tab(1), source: t('完成运势任务', 'Tasks of the fortune') },
  { ...shared, id: 3169, name: t('运势商铺', 'Fortune: shop'), param: tab(2) },
]); // prettier-ignore
export const frame = layers([layer('lyYunShiMain', [3167, 3168, 3169], PEARL_BAR)]);

export const words = texts({
  YUNSHI_01: t('剩余%s', '%s left'),
  YUNSHI_06: t('再问%s次内，必得左侧首奖', 'The left prize comes within %s draw{s}'),
  YUNSHI_07: t('已得<color=#8fe3a8>%s/%s</color>', 'Won <color=#8fe3a8>%s/%s</color>'),
  YUNSHI_08: t('已得<color=#f08a78>%s/%s</color>', 'Won <color=#f08a78>%s/%s</color>'),
  FORTUNE_NAMES: fortunes.toSorted((one, other) => one.id - other.id).map(({ name }) => name),
  FORTUNE_DRAW: t('问天', 'Draw'),
  FORTUNE_TASKS: t('任务', 'Tasks'),
  FORTUNE_SHOP: t('商铺', 'Shop'),
  FORTUNE_ONE: t('问天一次', 'Ask once'),
  FORTUNE_TEN: t('问天十次', 'Ask ten times'),
  FORTUNE_TOTAL: t('问天', 'Draws'),
  FORTUNE_ODDS: t('概率', 'Odds'),
  FORTUNE_BOX: t('星匣', 'Star box'),
});
