// The soil draw: its pools and prices, packs, way in and texts.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { DEW, soilsOf, SPADE, STAKE } from '../../cards/gear/xiRang/soils';
import { idsOf } from '../../ids';
import { CASKET, CORE, JADE, STONES } from '../../recharge/goods';
import { sales } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { t, table, texts } from '../../table';
import { parametersIn } from '../define';
import { SEED, SEED_BAR } from './tickets';

const id = idsOf('activities');
const LINK = 3099;

const soils = (quality: number, weight: number): Goods[] => soilsOf(quality).map((soil) => [soil, 1, weight]);

const pools = {
  redRewards: soils(6, 15),
  orangeRewards: soils(5, 60),
  purpleRewards: soils(4, 150),
  itemRewards: [[DEW, 10, 1800], [STAKE, 2, 1000], [SPADE, 1, 400], [CASKET, 1, 800], [CORE, 2000, 1200], [STONES, 40_000, 1200]] satisfies Goods[],
}; // prettier-ignore

const weightOf = (pool: readonly Goods[]) => pool.reduce((sum, [, , weight = 0]) => sum + weight, 0);
const weights = Object.values(pools).map(weightOf);
const total = weights.reduce((sum, weight) => sum + weight, 0);

export default parametersIn(EXlsName.DRAW_XI_RANG_PARA, {
  singleItem: [[SEED, 1]],
  multiItem: [[SEED, 10]],
  singleYu: [[JADE, 80]],
  multiYu: [[JADE, 800]],
  ...pools,
  guarantees: 40,
  probability: [weights.map((weight) => Math.round((10000 * weight) / total))],
  currencyMax: 30,
  upCount: 3,
});

const { DAY, ACTIVITY } = ELimitTimeType;
const packs: [number: number, name: string, money: number, limit: number, limitType: ELimitTimeType, goods: Goods[]][] = [
  [8800, t('一捧清露', 'A handful of dew'), 0, 1, DAY, [[DEW, 5], [STONES, 25_000]]],
  [8801, t('春播', 'Spring sowing'), 6, 1, DAY, [[SEED, 2], [JADE, 60]]],
  [8802, t('夏耘', 'Summer weeding'), 30, 3, ACTIVITY, [[SEED, 6], [JADE, 300], [STAKE, 4]]],
  [8803, t('秋收', 'Autumn harvest'), 68, 3, ACTIVITY, [[SEED, 13], [JADE, 680], [STAKE, 10]]],
  [8804, t('冬藏', 'Winter store'), 128, 3, ACTIVITY, [[SEED, 25], [JADE, 1280], [SPADE, 3]]],
]; // prettier-ignore

export const gifts = sales(
  packs.map(([number, name, money, limit, limitType, goods]) => ({
    id: id(number),
    type: ERechargeType.DRAW_XI_RANG,
    name,
    money,
    limit,
    limitType,
    goods,
  })),
);

export const rules = table(EXlsName.TXT_DESC, [
  {
    id: 308,
    name: t('息壤祈愿', 'Wish for living soil'),
    rule: t(
      '每日首次单次祈愿免费。\n祈愿可得息壤或培土之物。连续40次未得本期灵壤，第40次必得其一。\n未满的次数与壤种可留待下期。',
      'The first single wish of each day is free.\nA wish brings a soil or something to tend it with. If 39 wishes in a row bring no featured soil, the 40th does.\nBoth this count and your seeds keep until the next time.',
    ),
  },
]);

export const way = links([
  {
    id: LINK,
    key: 'lyXiRangActivity',
    name: t('息壤祈愿', 'Wish for living soil'),
    level: 44,
    openDay: 8,
    rule: t(
      '埋下壤种，静候土中回应。每日首次单次祈愿免费，壤种不足时可以仙玉补足。\n顶部所列为本期灵壤，每40次祈愿内必得其一。',
      'Bury a seed and wait for what the earth returns. The first single wish of each day is free, and jade makes up for missing seeds.\nAt least one wish in 40 brings a soil that is featured this time.',
    ),
  },
]);
export const frame = layers([layer('lyXiRangActivity', LINK, SEED_BAR)]);

export const words = texts({
  XiRangLeftTime: t('剩余%s', '%s left'),
  XiRangFreeTimeTip: t('%s后免费', 'Free in %s'),
  XiRangFree: t('本次免费', 'Free'),
  XiRangLeftCountTip: t('今日仙玉祈愿剩余%s次', 'Wishes for jade left today: %s'),
  XiRangLeftCountFull: t('今日仙玉祈愿次数不足', 'Jade pays for no more wishes today'),
  XiRangDetial: t('祈愿说明', 'Rules and odds'),
  XiRangDetialUP: [
    t('培土之物', 'Things to tend soil'),
    t('灵品息壤', 'Living soils'),
    t('仙品息壤', 'Fine soils'),
    t('神品息壤', 'Holy soils'),
    t('本期灵壤', 'Featured soils'),
  ],
  XiRangDetailTime: t('剩余%s天%s小时', '%s day{s} and %s hour{s} left'),
  SOIL_GIFTS: t('四时礼包', 'Season packs'),
  SOIL_ONE: t('祈愿一次', 'Wish once'),
  SOIL_TEN: t('祈愿十次', 'Wish ten times'),
  SOIL_FEATURED: t('本期灵壤', 'Featured'),
  SOIL_UNTIL: t(
    '<size=34><color=#f3cf7f>%s</color></size> 次内必得',
    'within <size=34><color=#f3cf7f>%s</color></size> wish{es}',
  ),
  SOIL_PAYS_JADE: t('使用仙玉', 'Pay with jade'),
  SOIL_RATES: t('概率', 'Odds'),
  SOIL_PACKS: t('礼包', 'Packs'),
  SOIL_SHOP: t('商铺', 'Shop'),
  SOIL_POOL: t('奖池', 'Pool'),
});
