import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { idsOf } from '../ids';
import { t, table } from '../table';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, SAND, STAR_SOUL, STONES, THRESHOLD } from './goods';
import { rewards, sales } from './sale';

const id = idsOf('recharge');

const deals: { id: number; name: string; money: number; price: number; goods: Goods[]; contain?: number[] }[] = [
  { id: 5001, name: t('清茶一盏', 'A cup of tea'), money: 0, price: 0, goods: [[JADE, 10], [STONES, 15_000]] },
  { id: 5002, name: t('小酌', 'A small toast'), money: 1, price: 100, goods: [[JADE, 10], [LANTERN, 1], [CORE, 1000]] },
  { id: 5003, name: t('雅集', 'A fine gathering'), money: 3, price: 300, goods: [[JADE, 30], [LANTERN, 2], [PILL, 1], [STONES, 50_000]] },
  { id: 5004, name: t('盛宴', 'A banquet'), money: 6, price: 680, goods: [[JADE, 60], [LAMP, 1], [SAND, 1], [THRESHOLD, 20]] },
  { id: 5005, name: t('一键全购', 'All deals'), money: 8, price: 1280, goods: [[JADE, 80], [CASKET, 1]], contain: [5001, 5002, 5003, 5004] },
]; // prettier-ignore

export default table(
  EXlsName.DAILY_DEAL,
  deals.map(({ id: deal, price, contain }) => ({
    id: deal,
    pay: id(deal),
    reward: id(deal),
    price,
    ...(contain && { contain }),
  })),
  { pay: EXlsName.RECHARGE, reward: EXlsName.GLOBAL_REWARD },
);

export const dealSales = sales(
  deals.map(({ id: deal, name, money, goods }) => ({
    id: id(deal),
    type: ERechargeType.DAILY_DEAL,
    name,
    money,
    goods,
  })),
);

/** The rewards of each first-charge tier, day by day. */
const tiers: [firstDay: number, money: number, days: Goods[][]][] = [
  [6000, 6, [
    [[LAMP, 3], [JADE, 100], [STONES, 100_000]],
    [[LANTERN, 5], [JADE, 100], [CORE, 4000]],
    [[LAMP, 3], [JADE, 100], [PILL, 3]],
    [[CASKET, 2], [JADE, 200], [THRESHOLD, 50]],
  ]],
  [6010, 98, [
    [[LAMP, 10], [JADE, 500], [ELIXIR, 1]],
    [[STAR_SOUL, 30], [JADE, 500], [SAND, 5]],
    [[LAMP, 10], [JADE, 500], [ELIXIR, 2]],
    [[CHOICE, 2], [JADE, 1000], [STAR_SOUL, 50]],
  ]],
]; // prettier-ignore

const firstChargeDays = tiers.flatMap(([firstDay, pay, days]) =>
  days.map((goods, index) => ({ id: id(firstDay + index), pay, day: index + 1, goods })),
);

export const firstCharge = [
  table(
    EXlsName.FIRST_CHARGE,
    firstChargeDays.map(({ id, pay, day }) => ({ id, pay, day, para: day, reward: id })),
  ),
  rewards(firstChargeDays),
];
