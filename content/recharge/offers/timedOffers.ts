// The offers that follow a milestone, and the targets of the daily first charge.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { EPointCycleType } from '@/shell/points/pointKeys';
import { ETaskType } from '@/social/tasks/taskTypes';
import { idsOf } from '../../ids';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { inOrder, type Targets, tasks } from '../../social/tasks/define';
import { t, table, texts } from '../../table';
import { CASKET, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, STAR_SOUL, STONES, THRESHOLD } from '../goods';
import { sales } from '../sale';

const id = idsOf('recharge');

/** `paras` has what a gift's point must reach, by the gift's id. */
const kinds = [
  {
    type: 6, showTag: 1, name: t('破境贺礼', 'Breakthrough gift'), point: pointId('actorLevel'), paras: { 1: 31, 2: 51, 3: 71 } as Targets, prices: [6, 30, 68],
    goods: (money: number): Goods[] => [[JADE, 10 * money], [ELIXIR, Math.ceil(money / 20)], [PILL, money / 2], [STONES, 20_000 * money]],
  },
  {
    type: 3, showTag: 2, name: t('登塔贺礼', "Climber's gift"), point: pointId('campTower'), paras: { 4: 50, 5: 100 } as Targets, prices: [30, 98],
    goods: (money: number): Goods[] => [[JADE, 10 * money], [CORE, 500 * money], [THRESHOLD, 3 * money]],
  },
]; // prettier-ignore

const offers = kinds.flatMap(({ paras, ...kind }) => inOrder(paras).map(([gift, para]) => ({ ...kind, gift, para })));
const payOf = (gift: number, option: number) => id(11990 + 10 * gift + option);

export default table(
  EXlsName.CONDITION_GIFT,
  offers.map(({ gift, type, showTag, point, para, prices }) => ({
    id: gift,
    type,
    showTag,
    point,
    para,
    hours: 12,
    pay: [prices.map((_, option) => payOf(gift, option))],
    discount: [prices.map((_, option) => 60 - 10 * option)],
  })),
);

export const packs = sales(
  offers.flatMap(({ gift, name, prices, goods }) =>
    prices.map((money, option) => ({
      id: payOf(gift, option),
      type: ERechargeType.CONDITION_GIFT,
      name,
      money,
      limit: 1,
      goods: goods(money),
    })),
  ),
);

const targets: [number: number, money: number, goods: Goods[]][] = [
  [7200, 6, [[LANTERN, 2], [JADE, 30], [STONES, 50_000]]],
  [7201, 30, [[LAMP, 1], [JADE, 100], [CORE, 4000], [PILL, 2]]],
  [7202, 98, [[LAMP, 3], [JADE, 300], [STAR_SOUL, 20], [CASKET, 1]]],
]; // prettier-ignore

export const dailyFirstCharge = tasks(
  targets.map(([number, para, goods]) => ({
    id: id(number),
    type: ETaskType.DAILY_RECHARGE,
    point: pointId('payMulti', EPointCycleType.DAILY),
    para,
    linkId: RechargeLink.RECHARGE,
    goods,
  })),
);

export const ways = links([
  { id: RechargeLink.DAILY_FIRST_CHARGE, key: 'lyActivityMRSC', name: t('每日首充', 'Daily recharge'), level: 18 },
]);
export const frames = layers([layer('lyActivityMRSC', RechargeLink.DAILY_FIRST_CHARGE)]);

export const words = texts({
  LY_XSTH_0: t('¥%s 购买', 'Buy for ¥%s'),
  LY_XSTH_1: t('%s后消失', 'Gone in %s'),
  LY_XSTH_3: t('立省%s%%', '%s%% off'),
  LY_XSTH_TITLES: kinds.map(({ name }) => name),
  LYACTIVITYMRSC_0: t('%s元', '¥%s'),
  LYACTIVITYMRSC_TITLE: t('每日首充', 'Daily recharge'),
  LYACTIVITYXRSC_1: t('今日已充 %s/%s', 'Recharged today: %s/%s'),
});
