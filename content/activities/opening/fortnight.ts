// The tasks, chests and offers of a server's first two weeks.
import { FORTNIGHT, weeks } from '@/activities/opening/fortnight/fortnightRules';
import type { Goods } from '@/config/tables';
import { EShopRefreshType, EShopType, EShopItemLimitType } from '@/items/shop/shopTypes';
import { RechargeLink } from '@/recharge/rechargeTypes';
import type { EPointKey } from '@/shell/points/pointKeys';
import { idsOf } from '../../ids';
import { goods, type GoodContent, shop } from '../../items/shops/define';
import { range } from '../../numbers';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  PILL,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
} from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { conditionOf, pointId } from '../../shell/points';
import { tasks } from '../../social/tasks/define';
import { type LinkId, phrase, t, texts } from '../../table';
import { activityParameters } from '../define';

const id = idsOf('activities');
const LINK = 8605;

const ways: Partial<Record<EPointKey, LinkId>> = {
  cardUpgrade: 'lySMMain',
  lianDan: 'lyMakeMain',
  lianQi: 'lyMakeMain:1',
  compassNum: 'lyLPMain',
  shopBuy: 'lyShangHuiMain',
  shenYouNum: 'lySYRewards',
  campTowerNum: 'lyLLClimbingTower',
  lxysNum: 'lyYuShuMain',
  xinMoNum: 'lyXinMoChallenge',
  dispatchTaskNum: 'lyMissionsMain',
  resource: 'lyLLZiYuanFuBen',
  lunJianNum: 'lyLLArenaNormalMain',
  buZhouNum: 'lyBZSMain',
  daYuNum: 'lyDYZSMain',
  anyCard: 'lyDFRecruit',
  payMulti: RechargeLink.RECHARGE,
};

type Goal = [point: EPointKey, ...targets: number[]];
/** For each day: something to practise, something to fight or find, summons and a recharge. All are counted from the first day on. */
const days: [practice: Goal, journey: Goal, summons: number, money: number][] = [
  [['cardUpgrade', 10, 20, 30], ['campTowerNum', 2, 4, 8], 10, 6],
  [['lianDan', 1, 3, 5], ['lxysNum', 2, 4, 6], 20, 30],
  [['compassNum', 5, 10, 20], ['xinMoNum', 1, 3, 5], 30, 68],
  [['shopBuy', 3, 8, 15], ['dispatchTaskNum', 4, 8, 12], 46, 98],
  [['lianQi', 1, 3, 5], ['resource', 5, 9, 14], 60, 128],
  [['cardUpgrade', 60, 100, 150], ['lunJianNum', 3, 7, 12], 76, 198],
  [['lianDan', 8, 12, 18], ['campTowerNum', 12, 18, 25], 90, 328],
  [['shenYouNum', 2, 5, 8], ['buZhouNum', 5, 12, 20], 110, 448],
  [['compassNum', 30, 45, 70], ['daYuNum', 5, 15, 30], 130, 548],
  [['shopBuy', 20, 35, 50], ['dispatchTaskNum', 18, 25, 32], 150, 648],
  [['lianQi', 7, 10, 15], ['xinMoNum', 10, 16, 22], 170, 798],
  [['cardUpgrade', 200, 300, 400], ['resource', 20, 30, 38], 190, 998],
  [['shenYouNum', 12, 18, 24], ['lunJianNum', 20, 30, 40], 210, 1298],
  [['lianDan', 25, 35, 45], ['buZhouNum', 30, 50, 70], 240, 1648],
]; // prettier-ignore

/** What the tasks of one heading pay on a day. */
const pay: ((day: number) => Goods[])[] = [
  (day) => [[STONES, 6000 + 2000 * day], [PILL, 1 + Math.floor(day / 4)]],
  (day) => [[CORE, 100 + 40 * day], [SAND, 2 + Math.floor(day / 3)]],
  (day) => [[LANTERN, 2 + Math.floor(day / 5)], [JADE, 20]],
  (day) => [[JADE, 60 + 20 * day], [LAMP, 1 + Math.floor(day / 3)]],
]; // prettier-ignore

const weekOf = (day: number) => weeks[Math.floor((day - 1) / 7)]!;

export default tasks(
  days.flatMap(([practice, journey, summons, money], index) => {
    const day = index + 1;
    const goals: [subType: number, pays: number, goal: Goal][] = [
      [1, 0, practice],
      [2, 1, journey],
      [3, 2, ['anyCard', summons / 2, summons]],
      [3, 3, ['payMulti', money]],
    ];
    return goals.flatMap(([subType, pays, [key, ...targets]]) =>
      targets.map((para, at) => ({
        id: id(5000 + 12 * day + 3 * pays + at),
        type: weekOf(day).taskType,
        day,
        subType,
        para,
        activity: 10,
        point: pointId(key),
        linkId: ways[key],
        text: { desc: phrase(conditionOf(key), para) },
        goods: pay[pays]!(day),
      })),
    );
  }),
);

const chests: [number: number, points: number, goods: Goods[]][][] = [
  [
    [5200, 80, [[LANTERN, 5]]],
    [5201, 180, [[CORE, 1000]]],
    [5202, 280, [[CASKET, 2]]],
    [5203, 390, [[LAMP, 5]]],
    [5204, 500, [[CHOICE, 1], [STAR_SOUL, 20]]],
  ],
  [
    [5210, 80, [[ELIXIR, 1]]],
    [5211, 180, [[THRESHOLD, 100]]],
    [5212, 280, [[CASKET, 3]]],
    [5213, 390, [[LAMP, 8]]],
    [5214, 500, [[CHOICE, 2], [STAR_SOUL, 40]]],
  ],
]; // prettier-ignore

export const chestRewards = rewards(
  chests.flatMap((list) => list.map(([number, , prizes]) => ({ id: id(number), goods: prizes }))),
);
const [first, second] = chests.map((list) => list.map(([number, points]): [number, number] => [points, id(number)]));
export const terms = activityParameters({
  // The first week's claims stay open during the second.
  sevenDayCloseTime: FORTNIGHT,
  fourteenDayCloseTime: FORTNIGHT,
  sevenDayProgressReward: first,
  fourteenDayProgressReward: second,
});

/** A free gift, a good for everyone, and one for those who have come to stay. */
const offersOf = (day: number, first: number): GoodContent[] => {
  const sold: Goods[] = [[LANTERN, 5], [CORE, 600], [PILL, 5], [THRESHOLD, 50], [SAND, 12], [STAR_SOUL, 10], [LAMP, 3]]; // prettier-ignore
  const limit: [number, number][] = [[EShopItemLimitType.SERVER_DAY, day]];
  const favour: [number, number][] = [[EShopItemLimitType.VIP, 1 + Math.floor(day / 4)], ...limit];
  return [
    [first, [STONES, 5000 + 1000 * day], undefined, { limit, maxNum: 1 }],
    [first + 1, sold[(day - 1) % sold.length]!, [STONES, 20000 + 4000 * day], { limit, maxNum: 3, discount: 5 }],
    [first + 2, [CASKET, 1], [STONES, 60000 + 10000 * day], { limit: favour, maxNum: 1, discount: 3 }],
  ];
};

export const shops = weeks.flatMap(({ shopId, firstDay }, week) => [
  shop({ id: shopId, type: EShopType.ACTIVITY, refreshType: EShopRefreshType.NONE, linkId: LINK }),
  ...goods(
    shopId,
    id,
    range(0, 7).flatMap((day) => offersOf(firstDay + day, 5300 + 50 * week + 3 * day)),
  ),
]);

export const way = links([{ id: LINK, key: 'lyNewSeverGift', level: 11, name: t('登云十四阶', 'Fourteen steps') }]);
export const frame = layers([layer('lyNewSeverGift', LINK)]);

export const words = texts({
  LYNEWSEVERGIFT_0: [t('修行', 'Practice'), t('历练', 'Journey'), t('机缘', 'Luck'), t('云市', 'Shop')],
  LYNEWSEVERGIFT_1: t('此阶尚未开启', 'You will reach this step on its day'),
  LYNEWSEVERGIFT_5: t('剩余%s', '%s left'),
  LYNEWSEVERGIFT_7: t('已结束', 'It is over'),
  LYNEWSEVERGIFT_8: t('第八日方可登上云巅', 'The upper steps open on day 8'),
  LYNEWSEVERGIFT_9: t('VIP%s方可购买', 'You need VIP %s to buy this'),
  LYNEWSEVERGIFT_10: t('开服第%s日方可购买', 'You can buy this from day %s on'),
  LYNEWSEVERGIFT_WEEKS: [t('山麓七阶', 'The foothills'), t('云巅七阶', 'The summit')],
  LYNEWSEVERGIFT_MOTTOS: [
    t('千里之行，始于足下', 'One step at a time'),
    t('脚踏浮云，回望来路', 'See how far you came'),
  ],
  LYNEWSEVERGIFT_POINTS: t('积分', 'Points'),
  LYNEWSEVERGIFTREWARD_0: t('累充奖励', 'Recharge rewards'),
});
