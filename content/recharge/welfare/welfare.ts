// The sign-in, the level rewards, the money tree, the subscription and the free coins.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { headFrameItem } from '../../growth/looks';
import { idsOf } from '../../ids';
import { parameters } from '../../parameters';
import { pointId } from '../../shell/points';
import { t, table } from '../../table';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, SAND, STAR_SOUL, STONES, THRESHOLD } from '../goods';
import { rewards, sales } from '../sale';

const id = idsOf('recharge');
const TRAINING_LINK = 5;

const signRow = (row: number): Goods[] => [
  [STONES, 5000 * row], [CORE, 150 * row], [JADE, 20 + 10 * row], row % 2 ? [PILL, 1] : [THRESHOLD, 10 * row], row % 3 ? [LANTERN, 2] : [LAMP, 1],
]; // prettier-ignore

export const signIn = [
  table(EXlsName.DAILY_SIGN, [{ id: 1, reward: [1, 2, 3, 4, 5, 6].flatMap(signRow) }]),
  table(EXlsName.ACC_SIGN, [
    { id: 3, reward: [[JADE, 100]] },
    { id: 7, reward: [[LAMP, 1]] },
    { id: 14, reward: [[CASKET, 1]] },
    { id: 21, reward: [[LAMP, 3]] },
    { id: 28, reward: [[CHOICE, 1]] },
  ]),
];

const levels = [3, 6, 10, 15, 20, 25, 30, 40, 50, 60, 70, 80, 90, 100];

export const levelRewards = [
  table(
    EXlsName.LEVEL_REWARD,
    levels.map((level) => ({
      id: level,
      txtDesc: id(14000 + level),
      linkId: TRAINING_LINK,
      reward: [[JADE, 20 + 4 * level], [STONES, 1000 * level], [CORE, 30 * level], level % 10 ? [LANTERN, 1] : [LAMP, 1]] satisfies Goods[], // prettier-ignore
    })),
    { linkId: EXlsName.LINK_TABLE },
  ),
  table(EXlsName.TXT_DESC, [
    ...levels.map((level) => ({ id: id(14000 + level), desc: t(`修至${level}级`, `Reach level ${level}`) })),
    { id: 29, rule: t('每破一境，皆有贺礼。', 'Every stage of your way has a gift.') },
  ]),
];

const milestones: [shakes: number, goods: Goods[]][] = [
  [2, [[CORE, 100]]],
  [5, [[LANTERN, 1]]],
  [10, [[SAND, 1], [CORE, 500]]],
  [20, [[LAMP, 1], [STAR_SOUL, 10]]],
]; // prettier-ignore

export const moneyTree = [
  table(
    EXlsName.YU_SHU,
    [10, 20, 30, 45, 60, 80, 100].map((level) => ({
      id: level,
      item: [[STONES, 1000 + 200 * level]] satisfies Goods[],
      phasedRewards: milestones.map(([shakes]): [number, number] => [id(14200 + shakes), shakes]),
    })),
  ),
  rewards(milestones.map(([shakes, goods]) => ({ id: id(14200 + shakes), goods }))),
];

export default parameters({
  doubleSignPayMulti: pointId('payMulti', EPointCycleType.DAILY),
  mianFeiReward: [[STONES, 3000]],
  yuShuLimit: 20,
  yuShuSpend: [[1, JADE, 0], [3, JADE, 10], [6, JADE, 20], [11, JADE, 40]],
  yuShuMultiplyingRate: [[1, 80], [2, 16], [5, 4]],
}); // prettier-ignore

const terms = [
  { id: id(14300), days: 30, money: 30, name: t('订阅30天', '30 days') },
  { id: id(14301), days: 90, money: 78, name: t('订阅90天', '90 days') },
];

export const subscription = [
  table(
    EXlsName.SUBSCRIPTION_CARD,
    terms.map(({ id: term, days }) => ({
      id: term,
      days,
      limitReward: id(14310),
      reward: id(14311),
      addReward: [[90, id(14312)]] satisfies [number, number][],
      langXuanIncrease: 1500,
    })),
  ),
  rewards([
    { id: id(14310), goods: [[LAMP, 5]] },
    { id: id(14311), goods: [[JADE, 600]] },
    { id: id(14312), goods: [[ELIXIR, 6]] },
  ]),
  table(EXlsName.RECHARGE_PARA, [{ id: 'subscriptionHead', content: [[headFrameItem(3), 1]] }]),
  ...sales(terms.map(({ days: _days, ...term }) => ({ ...term, type: ERechargeType.SUBSCRIPTION_CARD }))),
];
