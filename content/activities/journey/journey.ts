// The great journey: the more tokens of god travel are bought on a server, the more tiers open for everybody.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { idsOf } from '../../ids';
import { CASKET, CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, SAND, STAR_SOUL, STONES } from '../../recharge/goods';
import { rewards } from '../../recharge/sale';
import { layer, layers, links } from '../../shell/link';
import { pointId } from '../../shell/points';
import { t, table, texts } from '../../table';
import { TRAVEL_PILL } from '../../world/godTravel/pill';

const id = idsOf('activities');
const LINK = 2055;

const tiers: { id: number; tokens: number; free: Goods; paid: Goods[] }[] = [
  { id: 1, tokens: 20, free: [STONES, 100_000], paid: [[JADE, 60], [TRAVEL_PILL, 1]] },
  { id: 2, tokens: 60, free: [SAND, 1], paid: [[JADE, 60], [CORE, 3000]] },
  { id: 3, tokens: 110, free: [CORE, 1500], paid: [[JADE, 80], [LANTERN, 3]] },
  { id: 4, tokens: 160, free: [LANTERN, 2], paid: [[JADE, 80], [CASKET, 1]] },
  { id: 5, tokens: 210, free: [JADE, 60], paid: [[JADE, 100], [LAMP, 2]] },
  { id: 6, tokens: 260, free: [CORE, 2500], paid: [[JADE, 100], [STAR_SOUL, 15]] },
  { id: 7, tokens: 300, free: [LAMP, 1], paid: [[JADE, 150], [CHOICE, 1], [ELIXIR, 1]] },
]; // prettier-ignore
const freeId = (tier: number) => id(4999 + tier);
const paidId = (tier: number) => id(5019 + tier);

export const rows = [
  table(
    EXlsName.QUAN_MIN_SHEN_YOU,
    tiers.map(({ id: tier, tokens }) => ({
      id: tier,
      point: pointId('qmsyNum'),
      para: tokens,
      common: freeId(tier),
      reward: paidId(tier),
    })),
    { point: EXlsName.GLOBAL_POINT, common: EXlsName.GLOBAL_REWARD, reward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(
    tiers.flatMap(({ id: tier, free, paid }) => [
      { id: freeId(tier), goods: [free] },
      { id: paidId(tier), goods: paid },
    ]),
  ),
];

export const way = links([
  { id: LINK, key: 'lyActivityQMSY', name: t('全民神游', 'The great journey'), level: 54, openDay: 15 },
]);
export const frame = layers([layer('lyActivityQMSY', LINK)]);

export default texts({
  LYACTIVITYQMSY_0: t('全民神游', 'The great journey'),
  LYACTIVITYQMSY_1: t('本服已有%s枚神游令启程', '%s token{s} of god travel under way'),
  LYACTIVITYQMSY_2: t('持令者愈多，人人所得愈丰', 'Each token brings everybody further'),
  LYACTIVITYQMSY_3: t('全服神游令达到%s枚后可领', 'This opens at %s token{s} on this server'),
  LYACTIVITYQMSY_4: t('全服%s枚神游令', '%s token{s} on this server'),
  QMSY_FREE: t('人人有份', 'For all'),
  QMSY_PAID: t('持令可得', 'With a token'),
  QMSY_BUY: t('购神游令', 'Get a token'),
});
