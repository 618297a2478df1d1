/*
 * Builds the two funds from one list: the daily rewards, the figures shown for them and the sales
 * that unlock them. The five days of a fund are repeated to give its full run of rewards, and the
 * same days multiplied by the rounds give the displayed totals, so 400 jade a day-one reward shows
 * as 2000. The goods in the sale are a separate reward, 680 jade for the fund of 68.
 */
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EFundType } from '@/recharge/funds/fundRules';
import { idsOf } from '../../ids';
import { t, table } from '../../table';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, STAR_SOUL } from '../goods';
import { sales } from '../sale';

/**
 * The fund's row and its sale must share this id.
 */
const payOf = (fund: EFundType) => idsOf('recharge')(13000 + fund);
/**
 * Five rounds of five days make 25 rewards, the number of days that the pass texts mention.
 */
const ROUNDS = 5;

/** A fund repeats its five days. */
const funds: { id: EFundType; key: 'discountFund' | 'luxuryFund'; type: ERechargeType; name: string; money: number; days: Goods[] }[] = [
  { id: EFundType.TH, key: 'discountFund', type: ERechargeType.FUND_TH, name: t('特惠基金', 'Silver fund'), money: 68, days: [[JADE, 400], [LANTERN, 5], [CORE, 7500], [CASKET, 1], [LAMP, 2]] },
  { id: EFundType.HH, key: 'luxuryFund', type: ERechargeType.FUND_HH, name: t('豪华基金', 'Gold fund'), money: 198, days: [[JADE, 1200], [LAMP, 5], [STAR_SOUL, 30], [ELIXIR, 2], [CHOICE, 1]] },
]; // prettier-ignore

export default [
  table(
    EXlsName.WELFARE_FUND,
    funds.map(({ id, days }) => ({ id, type: id, pay: payOf(id), reward: Array<Goods[]>(ROUNDS).fill(days).flat() })),
  ),
  table(
    EXlsName.FUND_PARA,
    funds.flatMap(({ key, money, days }) => [
      { id: key, content: 100 * money },
      { id: `${key}Show` as const, content: days.map(([item, num]): Goods => [item, ROUNDS * num]) },
    ]),
  ),
  ...sales(
    funds.map(({ id, type, name, money }) => ({
      id: payOf(id),
      type,
      name,
      money,
      limit: 1,
      goods: [[JADE, 10 * money]],
    })),
  ),
];
