import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EPrivilegeType } from '@/battle/attributes/sources/recharge';
import { ELimitTimeType, privilegeId, RechargeLink } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { t, table } from '../table';
import { TRAVEL_PILL } from '../world/godTravel/pill';
import { CORE, JADE, LAMP, LANTERN, PILL, SAND, STAR_SOUL, STONES } from './goods';
import { privileges } from './privilege';
import { rewards, sales } from './sale';

const id = idsOf('recharge');

const bought: { type: number; name: string; money: number; now: Goods[]; daily: Goods[] }[] = [
  { type: 1, name: t('明月卡', 'Bright Moon card'), money: 30, now: [[JADE, 300], [LANTERN, 3]], daily: [[JADE, 100]] },
  { type: 2, name: t('金乌卡', 'Golden Sun card'), money: 98, now: [[JADE, 980], [LAMP, 3]], daily: [[JADE, 250], [LANTERN, 1]] },
]; // prettier-ignore

const earned: { type: number; needPay: number; daily: Goods[] }[] = [
  { type: 1, needPay: 68, daily: [[JADE, 40], [STONES, 50_000], [CORE, 1000]] },
  { type: 2, needPay: 198, daily: [[JADE, 80], [PILL, 1], [STAR_SOUL, 2]] },
]; // prettier-ignore

export default [
  table(
    EXlsName.MONTH_CARD,
    [
      ...bought.map(({ type }) => ({
        id: type,
        type,
        days: 30,
        pay: id(999 + type),
        payReturn: id(999 + type),
        reward: id(1009 + type),
      })),
      ...earned.map(({ type, needPay }) => ({
        id: 10 + type,
        type,
        days: 30,
        needPay,
        linkId: RechargeLink.RECHARGE,
        reward: id(1019 + type),
      })),
    ],
    { pay: EXlsName.RECHARGE, reward: EXlsName.GLOBAL_REWARD, linkId: EXlsName.LINK_TABLE },
  ),
  ...sales(
    bought.map(({ type, name, money, now }) => ({
      id: id(999 + type),
      type: ERechargeType.MONTH_CARD,
      name,
      money,
      goods: now,
    })),
  ),
  rewards(bought.map(({ type, daily }) => ({ id: id(1009 + type), goods: daily }))),
  rewards(earned.map(({ type, daily }) => ({ id: id(1019 + type), goods: daily }))),
];

export const privilegeCards = privileges([
  {
    id: 2001,
    privilegeType: EPrivilegeType.LI_BAO,
    para: 0,
    name: t('纳福令', 'Token of plenty'),
    desc: t('每周一次，以半价换得魂灯与灵元。', 'Once a week, lanterns and spirit cores at half their price.'),
    price: [[JADE, 180]],
    limitType: ELimitTimeType.WEEK,
    days: 7,
    goods: [[LANTERN, 5], [CORE, 5000]],
  },
  {
    id: privilegeId.qmsy,
    privilegeType: EPrivilegeType.SHEN_YOU,
    para: [2, 5],
    name: t('神游令', 'Token of god travel'),
    desc: t('30天内，每日免费快速神游或收取+2次，可购买次数+5。', 'For 30 days: 2 more free quick travels or harvests a day, and 5 more to buy.'),
    price: 30,
    limitType: ELimitTimeType.MONTH,
    days: 30,
    levelLimit: 8,
    goods: [[JADE, 300], [SAND, 3], [TRAVEL_PILL, 2]],
  },
  {
    id: 2003,
    privilegeType: EPrivilegeType.DISPATCH,
    para: [1, 4],
    name: t('遣将令', 'Token of dispatch'),
    desc: t('30天内，每日额外获得1个紫色派遣任务。', 'For 30 days: one more violet dispatch mission each day.'),
    price: [[JADE, 680]],
    limitType: ELimitTimeType.MONTH,
    days: 30,
    levelLimit: 15,
    goods: [[STONES, 250_000], [PILL, 2]],
  },
  {
    id: 2004,
    privilegeType: EPrivilegeType.DISPATCH,
    para: [1, 5],
    name: t('天遣令', 'Token of high dispatch'),
    desc: t('永久生效，每日额外获得1个橙色派遣任务。', 'For ever: one more orange dispatch mission each day.'),
    price: 68,
    limitType: ELimitTimeType.FOREVER,
    levelLimit: 15,
    goods: [[JADE, 680], [LAMP, 2]],
  },
]); // prettier-ignore
