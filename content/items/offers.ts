import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopItemType } from '@/recharge/rechargeTypes';
import { parameters } from '../parameters';
import { sales } from '../recharge/sale';
import { t, table, texts } from '../table';

const flashDeals: { id: number; name: string; money: number; price: number; goods: Goods[]; contain?: number[] }[] = [
  { id: 42101, name: t('引魂秒杀', 'Lantern rush'), money: 6, price: 68, goods: [[1101, 8], [202, 60], [201, 150_000]] },
  { id: 42102, name: t('破境秒杀', 'Threshold rush'), money: 12, price: 128, goods: [[3002, 80], [3001, 15_000], [1003, 2], [202, 120]] },
  { id: 42103, name: t('九幽秒杀', 'Nine Depths rush'), money: 30, price: 328, goods: [[1102, 10], [3003, 20], [1303, 1], [202, 300]] },
  { id: 42104, name: t('秒杀全购', 'The whole flash sale'), money: 40, price: 524, goods: [[1302, 1]], contain: [42101, 42102, 42103] },
]; // prettier-ignore

export const flashSale = [
  ...sales(
    flashDeals.map(({ id, name, money, goods }) => ({ id, name, money, goods, type: ERechargeType.DAILY_DEAL })),
  ),
  table(
    EXlsName.DAILY_DEAL,
    flashDeals.map(({ id, price, contain }) => ({ id, pay: id, reward: id, price, ...(contain && { contain }) })),
  ),
  parameters({ miaoShaReward: [[202, 20], [201, 25_000]] }), // prettier-ignore
];

/** By rising list price; the last one is the big gift. */
const discounted = (
  [
    [40101, t('仙石袋', 'Purse of stones'), 100, [201, 250_000]],
    [40102, t('灵元匣', 'Box of cores'), 200, [3001, 15_000]],
    [40103, t('引魂灯', 'Lanterns'), 300, [1101, 5]],
    [40104, t('破境石', 'Threshold stones'), 600, [3002, 100]],
    [40105, t('九转丹', 'Ninefold pills'), 800, [1003, 8]],
    [40106, t('星魄', 'Star souls'), 1200, [3003, 15]],
    [40107, t('九幽灯', 'Deep lamps'), 1800, [1102, 8]],
    [40108, t('太清金丹', 'Golden elixirs'), 3000, [1004, 8]],
    [40109, t('折扣大礼', 'Big gift'), 6800, [1303, 10]],
  ] satisfies [number, string, number, Goods][]
).map(([id, name, money, item]) => ({ id, name, money, goods: [item], type: ERechargeType.GIFT }));

export const discountShop = [
  ...sales(discounted),
  table(
    'rechargeShop',
    discounted.map(({ id }) => ({ id, pay: id, type: EShopItemType.DISCOUNT_SHOP })),
  ),
];

export default texts({
  OFFER_LIST_PRICE: t('原价%s元', 'Worth ¥%s'),

  LYDAILYDEAL_0: t('每日特惠', 'Offer of the day'),
  LYDAILYDEAL_1: t('今日折扣已用完，请明日再来！', "Today's discount is used up. Come back tomorrow!"),
  LYDAILYDEAL_2: t('每日首次购买此礼包，可享六折优惠。', 'Your first purchase of this pack each day is 40% off.'),

  LYMIAOSHAMAIN_0: t('限时秒杀', 'Flash sale'),
  LYMIAOSHAMAIN_1: t('%s元秒杀', 'Now ¥%s'),
  LYMIAOSHAMAIN_2: t('今日已购买，请明日再来', 'You bought this today. Come back tomorrow.'),
  LYMIAOSHAMAIN_3: t('%s元全购', 'All three for ¥%s'),

  LYDISCOUNTSHOP_0: t('折扣商店', 'Discount shop'),
  LYDISCOUNTSHOP_1: [t('商品', 'Goods'), t('任务', 'Tasks')],
  LYDISCOUNTSHOP_2: t('剩余次数:%s', 'Repeat buys left: %s'),
  LYDISCOUNTSHOP_3: t('购买次数:%s', 'Big gifts earned: %s'),
  LYDISCOUNTSHOP_4: t('原价:%s', 'Was ¥%s'),
  LYDISCOUNTSHOP_5: t('折扣价:%s', 'Now ¥%s'),
  /** By task id − 1. */
  LYDISCOUNTSHOP_6: [
    t('登录游戏(%s/%s)', 'Log in (%s/%s)'),
    t('今日累计真实充值6元(%s/%s)', 'Pay ¥6 today (%s/%s)'),
    t('今日活跃度达到100点(%s/%s)', 'Reach 100 activity today (%s/%s)'),
    t('今日消费30仙王玉(%s/%s)', "Spend 30 king's jade today (%s/%s)"),
    t('今日累计真实充值100元(%s/%s)', 'Pay ¥100 today (%s/%s)'),
  ],
  LYDISCOUNTSHOP_7: t('领 取', 'Claim'),
  LYDISCOUNTSHOP_8: t('购买大礼', 'Big gift'),
  LYDISCOUNTSHOP_LOCK_40104: t('通过主线至2-1', 'Clear story 2-1'),
  LYDISCOUNTSHOP_LOCK_40105: t('通过主线至3-10', 'Clear story 3-10'),
  LYDISCOUNTSHOP_LOCK_40106: t('开启云州洞天', 'Open the grotto of Yunzhou'),
  LYDISCOUNTSHOP_LOCK_40107: t('开启云州巫塔', 'Open the tower of Yunzhou'),
  LYDISCOUNTSHOP_LOCK_40108: t('主角境界达到元婴期', 'Reach the Nascent Soul realm'),
});
