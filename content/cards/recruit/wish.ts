import { ECardQuality } from '@/cards/cardTypes';
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId } from '@/core/constants/shops';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { EPointCycleType, type EPointKey } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { activityParameters } from '../../activities/define';
import { idsOf } from '../../ids';
import { goods, shop } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { sales } from '../../recharge/sale';
import { pointId } from '../../shell/points';
import { chests, tasks } from '../../social/tasks/define';
import { t, table, type LinkId } from '../../table';
import { JIGSAW_PIECE, ofQuality, rareItemOf, SWAP_MIRROR, WISH_COIN, WISH_STAR } from './items';

const id = idsOf('recruit');
/** The rotation's only variant. */
export const ACTIVITY = id(1);
const [STONES, JADE, LANTERN, LAMP] = [201, 202, 1101, 1102];

const wishes = (quality: ECardQuality, weight: number, guarantees: number) =>
  ofQuality(quality).map((card) => ({ id: id(card.id), type: ACTIVITY, itemId: [[rareItemOf(card), 1]] as Goods[], weight, guarantees })); // prettier-ignore

export const draws = [
  activityParameters({
    xinYuanSpend: [[WISH_STAR, 1], [WISH_STAR, 10]],
    xianYuSpend: [[JADE, 200]],
    xinYuanFree: 1,
    xinYuanMax: 30,
    xinYuanScore: [WISH_COIN, 10],
    pinTuSpend: [[JIGSAW_PIECE, 1]],
  }),
  table(
    EXlsName.XIN_YUAN,
    [{ id: ACTIVITY, items: [[LAMP, 1, 80], [SWAP_MIRROR, 3, 90], [3003, 2, 110], [1303, 1, 40], [LANTERN, 3, 160], [3002, 20, 170], [3001, 2000, 170], [STONES, 150_000, 170]] }],
    { items: EXlsName.GLOBAL_ITEM },
  ),
  table(EXlsName.XIN_YUAN_ITEMS, [...wishes(ECardQuality.SHENG, 10, 60), ...wishes(ECardQuality.SHEN, 25, 30)], { itemId: EXlsName.GLOBAL_ITEM }),
]; // prettier-ignore

export const exchange = [
  shop({ id: EShopId.HD1, type: EShopType.ACTIVITY, refreshType: EShopRefreshType.PERIOD, linkId: 'lyActivityWishCard:1' }),
  ...goods(EShopId.HD1, id(100), [
    ...ofQuality(ECardQuality.SHEN).slice(0, 3).map((card): [Goods, Goods, { maxNum: number }] => [[rareItemOf(card), 1], [WISH_COIN, 900], { maxNum: 1 }]),
    [[WISH_STAR, 1], [WISH_COIN, 100]],
    [[LAMP, 1], [WISH_COIN, 100]],
    [[SWAP_MIRROR, 5], [WISH_COIN, 80]],
    [[3003, 10], [WISH_COIN, 60]],
    [[3001, 500], [WISH_COIN, 20], { maxNum: 20 }],
    [[STONES, 30000], [WISH_COIN, 20], { maxNum: 20 }],
  ], { refreshType: EShopRefreshType.PERIOD, maxNum: 5 }),
  foundAt('lyActivityWishCard', [WISH_COIN]),
]; // prettier-ignore

type Pack = [name: string, money: number, limit: number, limitType: ELimitTimeType, goods: Goods[]];
const { DAY, ACTIVITY: ROUND } = ELimitTimeType;

function packs(name: 'xinYuanGift' | 'xinYuanCreditGift', type: ERechargeType, firstId: number, list: Pack[]) {
  const rows = list.map(([name, money, limit, limitType, goods], index) => ({ id: firstId + index, type, name, money, limit, limitType, goods })); // prettier-ignore
  return [
    ...sales(rows),
    table(EXlsName.TXT_DESC, rows.map(({ id, name }) => ({ id, name }))),
    table(name, rows.map(({ id }) => ({ id, pay: id, reward: id, txtDesc: id }))),
  ]; // prettier-ignore
}

export const gifts = [
  ...packs(EXlsName.XIN_YUAN_GIFT, ERechargeType.XIN_YUAN, id(200), [
    [t('每日小愿', 'A small daily wish'), 0, 1, DAY, [[JADE, 20], [STONES, 5000]]],
    [t('流星礼包', 'Shooting star'), 6, 1, DAY, [[WISH_STAR, 2], [JADE, 60]]],
    [t('星雨礼包', 'Star shower'), 30, 3, ROUND, [[WISH_STAR, 6], [JADE, 300]]],
    [t('星河礼包', 'River of stars'), 128, 3, ROUND, [[WISH_STAR, 22], [JADE, 1280], [SWAP_MIRROR, 10]]],
  ]),
  ...packs(EXlsName.XIN_YUAN_CREDIT_GIFT, ERechargeType.XIN_YUAN_JF, id(210), [
    [t('一把心愿币', 'A handful of coins'), 6, 1, DAY, [[WISH_COIN, 100], [JADE, 60]]],
    [t('一袋心愿币', 'A purse of coins'), 30, 3, ROUND, [[WISH_COIN, 400], [JADE, 300]]],
    [t('一匣心愿币', 'A casket of coins'), 68, 3, ROUND, [[WISH_COIN, 900], [JADE, 680]]],
  ]),
]; // prettier-ignore

type Task = [point: EPointKey, target: number, linkId: LinkId, desc: string];

const taskRows = (type: ETaskType, cycle: EPointCycleType, firstId: number, goods: Goods[], list: Task[]) =>
  tasks(
    list.map(([key, para, linkId, desc], index) => ({ id: firstId + index, type, point: pointId(key, cycle), para, linkId, goods, text: { name: desc, desc } })),
  ); // prettier-ignore

export const dailyTasks = taskRows(ETaskType.XIN_YUAN_DAILY, EPointCycleType.DAILY, id(300), [[WISH_COIN, 10], [STONES, 3000]], [
  ['loginDay', 1, 'lyActivityWishCard', t('登录游戏', 'Log in')],
  ['anyCard', 3, 'lyDFRecruit', t('召唤或祈愿3次', 'Summon or wish 3 times')],
  ['seniorCard', 1, 7407, t('高级召唤1次', 'Summon from the Nine Depths')],
  ['friendCard', 1, 7406, t('爱心召唤1次', 'Summon with friendship')],
  ['shopBuy', 1, 'lyShangHuiMain', t('在商会购买1次', 'Buy something in a shop')],
]); // prettier-ignore

export const jigsaw = [
  ...taskRows(ETaskType.XIN_YUAN, EPointCycleType.MONTHLY, id(320), [[JIGSAW_PIECE, 1], [WISH_STAR, 1]], [
    ...[5, 20, 50, 100].map((num): Task => ['anyCard', num, 2003, t(`召唤或祈愿${num}次`, `Summon or wish ${num} times`)]),
    ...[5, 20].map((num): Task => ['seniorCard', num, 7407, t(`高级召唤${num}次`, `Nine Depths: ${num} summons`)]),
    ['normalCard', 20, 7405, t('普通召唤20次', 'Lantern: 20 summons')],
    ...[3, 10].map((num): Task => ['friendCard', num, 7406, t(`爱心召唤${num}次`, `Friendship: ${num} summons`)]),
  ]),
  ...chests(
    ([[SWAP_MIRROR, 10], [LAMP, 3], [WISH_STAR, 10]] satisfies Goods[]).map((prize, index) => ({ id: id(340 + index), type: ETaskType.XIN_YUAN, activity: 3 * (index + 1), goods: [prize] })),
  ),
]; // prettier-ignore
