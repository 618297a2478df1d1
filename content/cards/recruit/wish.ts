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
import { type GoodContent, goods, shop } from '../../items/shops/define';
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
  ...goods(EShopId.HD1, id, [
    ...ofQuality(ECardQuality.SHEN).slice(0, 3).map((card, place): GoodContent => [100 + place, [rareItemOf(card), 1], [WISH_COIN, 900], { maxNum: 1 }]),
    [103, [WISH_STAR, 1], [WISH_COIN, 100]],
    [104, [LAMP, 1], [WISH_COIN, 100]],
    [105, [SWAP_MIRROR, 5], [WISH_COIN, 80]],
    [106, [3003, 10], [WISH_COIN, 60]],
    [107, [3001, 500], [WISH_COIN, 20], { maxNum: 20 }],
    [108, [STONES, 30000], [WISH_COIN, 20], { maxNum: 20 }],
  ], { refreshType: EShopRefreshType.PERIOD, maxNum: 5 }),
  foundAt('lyActivityWishCard', [WISH_COIN]),
]; // prettier-ignore

type Pack = [number: number, name: string, money: number, limit: number, limitType: ELimitTimeType, goods: Goods[]];
const { DAY, ACTIVITY: ROUND } = ELimitTimeType;

function packs(name: 'xinYuanGift' | 'xinYuanCreditGift', type: ERechargeType, list: Pack[]) {
  const rows = list.map(([number, name, money, limit, limitType, goods]) => ({ id: id(number), type, name, money, limit, limitType, goods })); // prettier-ignore
  return [
    ...sales(rows),
    table(EXlsName.TXT_DESC, rows.map(({ id, name }) => ({ id, name }))),
    table(name, rows.map(({ id }) => ({ id, pay: id, reward: id, txtDesc: id }))),
  ]; // prettier-ignore
}

export const gifts = [
  ...packs(EXlsName.XIN_YUAN_GIFT, ERechargeType.XIN_YUAN, [
    [200, t('每日小愿', 'A small daily wish'), 0, 1, DAY, [[JADE, 20], [STONES, 5000]]],
    [201, t('流星礼包', 'Shooting star'), 6, 1, DAY, [[WISH_STAR, 2], [JADE, 60]]],
    [202, t('星雨礼包', 'Star shower'), 30, 3, ROUND, [[WISH_STAR, 6], [JADE, 300]]],
    [203, t('星河礼包', 'River of stars'), 128, 3, ROUND, [[WISH_STAR, 22], [JADE, 1280], [SWAP_MIRROR, 10]]],
  ]),
  ...packs(EXlsName.XIN_YUAN_CREDIT_GIFT, ERechargeType.XIN_YUAN_JF, [
    [210, t('一把心愿币', 'A handful of coins'), 6, 1, DAY, [[WISH_COIN, 100], [JADE, 60]]],
    [211, t('一袋心愿币', 'A purse of coins'), 30, 3, ROUND, [[WISH_COIN, 400], [JADE, 300]]],
    [212, t('一匣心愿币', 'A casket of coins'), 68, 3, ROUND, [[WISH_COIN, 900], [JADE, 680]]],
  ]),
]; // prettier-ignore

type Task = [number: number, point: EPointKey, target: number, linkId: LinkId, desc: string];

const taskRows = (type: ETaskType, cycle: EPointCycleType, goods: Goods[], list: Task[]) =>
  tasks(
    list.map(([number, key, para, linkId, desc]) => ({ id: id(number), type, point: pointId(key, cycle), para, linkId, goods, text: { name: desc, desc } })),
  ); // prettier-ignore

export const dailyTasks = taskRows(ETaskType.XIN_YUAN_DAILY, EPointCycleType.DAILY, [[WISH_COIN, 10], [STONES, 3000]], [
  [300, 'loginDay', 1, 'lyActivityWishCard', t('登录游戏', 'Log in')],
  [301, 'anyCard', 3, 'lyDFRecruit', t('召唤或祈愿3次', 'Summon or wish 3 times')],
  [302, 'seniorCard', 1, 7407, t('高级召唤1次', 'Summon from the Nine Depths')],
  [303, 'friendCard', 1, 7406, t('爱心召唤1次', 'Summon with friendship')],
  [304, 'shopBuy', 1, 'lyShangHuiMain', t('在商会购买1次', 'Buy something in a shop')],
]); // prettier-ignore

export const jigsaw = [
  ...taskRows(ETaskType.XIN_YUAN, EPointCycleType.MONTHLY, [[JIGSAW_PIECE, 1], [WISH_STAR, 1]], [
    ...([[320, 5], [321, 20], [322, 50], [323, 100]] as const).map(([number, num]): Task => [number, 'anyCard', num, 2003, t(`召唤或祈愿${num}次`, `Summon or wish ${num} times`)]),
    ...([[324, 5], [325, 20]] as const).map(([number, num]): Task => [number, 'seniorCard', num, 7407, t(`高级召唤${num}次`, `Nine Depths: ${num} summons`)]),
    [326, 'normalCard', 20, 7405, t('普通召唤20次', 'Lantern: 20 summons')],
    ...([[327, 3], [328, 10]] as const).map(([number, num]): Task => [number, 'friendCard', num, 7406, t(`爱心召唤${num}次`, `Friendship: ${num} summons`)]),
  ]),
  ...chests(
    ([[340, 3, [SWAP_MIRROR, 10]], [341, 6, [LAMP, 3]], [342, 9, [WISH_STAR, 10]]] satisfies [number, number, Goods][]).map(([number, activity, prize]) => ({ id: id(number), type: ETaskType.XIN_YUAN, activity, goods: [prize] })),
  ),
]; // prettier-ignore
