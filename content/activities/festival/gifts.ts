import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { CASKET, CHOICE, ELIXIR, JADE, LAMP, STAR_SOUL, STONES } from '../../recharge/goods';
import { rewards, sales } from '../../recharge/sale';
import { range } from '../../numbers';
import { t, table } from '../../table';
import { id, PASS } from './define';

const { DAY, ACTIVITY } = ELimitTimeType;

/** The packs on the lantern stand; `multiple` is their worth in percent of the price. */
export const gifts = [
  { place: 1, id: id(201), name: t('糖人', 'Sugar figure'), money: 6, limit: 1, limitType: DAY, multiple: 400, goods: [[JADE, 60], [LAMP, 1], [STONES, 100_000]] },
  { place: 2, id: id(202), name: t('走马灯', 'Turning lantern'), money: 98, limit: 2, limitType: ACTIVITY, multiple: 600, goods: [[JADE, 980], [CHOICE, 2], [LAMP, 10], [STAR_SOUL, 30]] },
  { place: 3, id: id(203), name: t('花灯礼盒', 'Box of lights'), money: 30, limit: 3, limitType: ACTIVITY, multiple: 500, goods: [[JADE, 300], [LAMP, 4], [CASKET, 2], [ELIXIR, 2]] },
] satisfies { goods: Goods[]; [field: string]: unknown }[]; // prettier-ignore

/** Each day of the festival opens a tier. */
const days: [free: Goods[], paid: Goods[]][] = [
  [[[STONES, 100_000]], [[JADE, 200], [LAMP, 2]]],
  [[[LAMP, 1]], [[JADE, 200], [CASKET, 1]]],
  [[[JADE, 40]], [[JADE, 200], [ELIXIR, 2]]],
  [[[CASKET, 1]], [[JADE, 300], [LAMP, 3]]],
  [[[ELIXIR, 1]], [[JADE, 200], [STAR_SOUL, 20]]],
  [[[JADE, 60]], [[JADE, 200], [CASKET, 2]]],
  [[[LAMP, 2]], [[JADE, 500], [CHOICE, 1]]],
]; // prettier-ignore
const freeId = (day: number) => id(110 + day);
const paidId = (day: number) => id(120 + day);

export default [
  ...sales([
    ...gifts.map(({ place: _place, multiple: _multiple, ...gift }) => ({ ...gift, type: ERechargeType.DXJRHD_HYSH })),
    { id: PASS, name: t('灯火令', 'Lantern pass'), type: ERechargeType.DXJRHD_LONGFU_PASS, money: 68, limit: 1, limitType: ACTIVITY, goods: [[JADE, 680]] },
  ]),
  table(
    EXlsName.GREAT_FESTI_GIFT,
    gifts.map((gift) => ({ id: gift.place, pay: gift.id, multiple: gift.multiple, txtDesc: gift.id })),
    { pay: EXlsName.RECHARGE, txtDesc: EXlsName.TXT_DESC },
  ),
  table(EXlsName.TXT_DESC, gifts.map((gift) => ({ id: gift.id, desc: gift.name }))),
  table(EXlsName.BATTLE_PASS, [{ id: PASS, type: 0, point: 0, pay: PASS, payReturn: PASS }]),
  table(
    EXlsName.BATTLE_PASS_REWARD,
    range(1, days.length).map((day) => ({ id: PASS + day, passId: PASS, para: day, commonReward: freeId(day), payReward: paidId(day) })),
    { commonReward: EXlsName.GLOBAL_REWARD, payReward: EXlsName.GLOBAL_REWARD },
  ),
  rewards(days.flatMap(([free, paid], index) => [{ id: freeId(index + 1), goods: free }, { id: paidId(index + 1), goods: paid }])),
]; // prettier-ignore
