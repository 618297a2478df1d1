import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { DAILY_DISCOUNT } from '@/recharge/rechargeRules';
import { ELimitTimeType, EShopItemType } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { t, table } from '../table';
import {
  CASKET,
  CHOICE,
  CORE,
  ELIXIR,
  JADE,
  LAMP,
  LANTERN,
  PILL,
  SAND,
  STAR_SOUL,
  STONES,
  THRESHOLD,
  VOUCHER,
} from './goods';
import { type Sale, sales } from './sale';

const id = idsOf('recharge');
type Pack = Sale & { list: EShopItemType; icon?: number; cost?: number };

/** Packs are numbered within their list. */
const idIn = (list: EShopItemType, number: number) => id(100 * list + number);

const prices: [number: number, money: number][] = [[1, 6], [2, 30], [3, 68], [4, 128], [5, 198], [6, 328], [7, 648]]; // prettier-ignore

const jadePacks = prices.map(([number, money]): Pack => ({
  id: idIn(EShopItemType.XIAN_YU, number),
  list: EShopItemType.XIAN_YU,
  type: ERechargeType.PAY,
  name: t(`${10 * money}仙玉`, `${10 * money} jade`),
  money,
  goods: [[JADE, 10 * money]],
  icon: number,
}));

const voucherPack = ([number, money]: (typeof prices)[number]): Pack => ({
  id: idIn(EShopItemType.XIAN_WANG_YU, number),
  list: EShopItemType.XIAN_WANG_YU,
  type: ERechargeType.PAY,
  name: t(`${money}仙王玉`, `${money} king's jade`),
  money,
  moneyOnly: true,
  goods: [[VOUCHER, money]],
  icon: number,
});

/** The pack of 30 is the one with a discount each day. */
const voucherPacks = prices
  .map(voucherPack)
  .map((pack) =>
    pack.money === DAILY_DISCOUNT.later ? { ...pack, id: DAILY_DISCOUNT.id, limitType: ELimitTimeType.DAY } : pack,
  );

type Line = [number: number, name: string, money: number, limit: number, ...goods: Goods[]];

const limited = (list: EShopItemType, limitType: ELimitTimeType, lines: Line[]) =>
  lines.map(([number, name, money, limit, ...goods], index): Pack => ({
    id: idIn(list, number),
    list,
    type: ERechargeType.GIFT,
    name,
    money,
    limit,
    limitType,
    goods,
    cost: 800 - 100 * index,
  }));

const giftPacks = [
  ...limited(EShopItemType.DAILY, ELimitTimeType.DAY, [
    [1, t('晨露礼', 'Morning dew'), 0, 1, [JADE, 10], [STONES, 10_000]],
    [2, t('行脚囊', "Wayfarer's pouch"), 6, 2, [JADE, 60], [LANTERN, 2], [STONES, 100_000]],
    [3, t('炼丹匣', "Alchemist's case"), 12, 2, [JADE, 120], [PILL, 3], [CORE, 2500]],
    [4, t('引魂礼', 'Lantern bundle'), 30, 1, [JADE, 300], [LAMP, 3], [LANTERN, 5], [SAND, 2]],
  ]),
  ...limited(EShopItemType.WEEKLY, ELimitTimeType.WEEK, [
    [1, t('七日清供', "A week's offering"), 0, 1, [JADE, 50], [LANTERN, 1]],
    [2, t('破境礼', 'Threshold bundle'), 18, 3, [JADE, 180], [THRESHOLD, 60], [CORE, 7500]],
    [3, t('九幽礼', 'Nine Depths bundle'), 30, 2, [JADE, 300], [LAMP, 5], [STONES, 250_000]],
    [4, t('摘星礼', "Stargazer's bundle"), 68, 2, [JADE, 680], [STAR_SOUL, 30], [LAMP, 6], [CASKET, 2]],
    [5, t('问道礼', "Seeker's hoard"), 128, 1, [JADE, 1280], [LAMP, 15], [ELIXIR, 3], [CHOICE, 1]],
  ]),
  ...limited(EShopItemType.MONTHLY, ELimitTimeType.MONTH, [
    [1, t('新月礼', 'New moon'), 0, 1, [JADE, 100], [LAMP, 1]],
    [2, t('弦月礼', 'Half moon'), 68, 3, [JADE, 680], [LAMP, 10], [SAND, 5]],
    [3, t('望月礼', 'Full moon'), 198, 2, [JADE, 1980], [LAMP, 25], [STAR_SOUL, 80], [CHOICE, 2]],
    [4, t('广寒礼', 'Moon palace'), 648, 1, [JADE, 6480], [LAMP, 80], [ELIXIR, 20], [CHOICE, 8]],
  ]),
  ...limited(EShopItemType.FLASH_DAILY, ELimitTimeType.DAY, [
    [1, t('一袋仙石', 'A sack of stones'), 1, 1, [STONES, 150_000]],
    [2, t('一炉新丹', 'Fresh from the furnace'), 3, 1, [PILL, 2], [CORE, 1500]],
    [3, t('一捧流沙', 'A handful of hours'), 6, 1, [SAND, 3], [JADE, 60]],
    [4, t('一斛灵元', 'A peck of cores'), 12, 1, [CORE, 6000], [JADE, 120]],
    [5, t('一双幽灯', 'A pair of lamps'), 18, 1, [LAMP, 2], [STONES, 150_000], [JADE, 180]],
  ]),
  ...limited(EShopItemType.FLASH_WEEKLY, ELimitTimeType.WEEK, [
    [1, t('十盏魂灯', 'Ten lanterns'), 12, 1, [LANTERN, 10], [JADE, 120]],
    [2, t('紫檀双匣', 'Twin caskets'), 18, 1, [CASKET, 2], [THRESHOLD, 40], [JADE, 180]],
    [3, t('星河一瓢', 'A ladle of stars'), 45, 1, [STAR_SOUL, 30], [JADE, 450]],
    [4, t('七日流光', 'A week in a glass'), 68, 1, [SAND, 14], [CORE, 15_000], [JADE, 680]],
    [5, t('叩关之礼', 'A knock at the gate'), 98, 1, [THRESHOLD, 200], [ELIXIR, 3], [JADE, 980]],
  ]),
  ...limited(EShopItemType.FLASH_MONTHLY, ELimitTimeType.MONTH, [
    [1, t('金丹大成', 'Golden harvest'), 50, 1, [ELIXIR, 4], [JADE, 500]],
    [2, t('幽灯长明', 'Lamps everlasting'), 98, 1, [LAMP, 20], [JADE, 980]],
    [3, t('择宝而归', 'Take your pick'), 168, 1, [CHOICE, 4], [STAR_SOUL, 50], [JADE, 1680]],
    [4, t('满天星斗', 'A sky full of stars'), 198, 1, [STAR_SOUL, 140], [JADE, 1980]],
    [5, t('万灯朝天', 'The feast of lamps'), 328, 1, [LAMP, 50], [LANTERN, 30], [JADE, 3280]],
  ]),
]; // prettier-ignore

const packs = [...jadePacks, ...voucherPacks, ...giftPacks];

export default sales(packs.map(({ list: _list, icon: _icon, cost: _cost, ...sale }) => sale));

export const items = table(
  'rechargeShop',
  packs.map(({ id, list, icon, cost }) => ({ id, pay: id, type: list, ...(icon ? { icon } : { cost }) })),
  { pay: EXlsName.RECHARGE },
);

export const firstPurchases = table(EXlsName.RECHARGE_PARA, [
  { id: 'xianYuMultiple', content: jadePacks.map(({ id, money }): [number, number] => [id, money <= 30 ? 3 : 2]) },
]);
