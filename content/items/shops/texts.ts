/*
 * Gathers the words that the shop screens show, each pairing Chinese with English, into one keyed
 * table. Some entries are lists whose order matters, because a reader finds a word by its
 * position. Where a text holds `%s`, both languages carry the same number of them in the same
 * order, so one set of values fits either.
 */
import { range } from '../../numbers';
import { PRICE_ICON } from '../../priceIcon';
import { t, texts } from '../../table';

/**
 * The discounts are computed, so both languages agree: 3 tenths give "3折" and, from 100 − 30,
 * "−70%". The list begins at one tenth, so a price of n tenths stands at index n − 1. Full price
 * has no entry.
 */
export default texts({
  /** By the price in tenths, from 1. */
  SHOP_DISCOUNTS: range(1, 9).map((tenths) => t(`${tenths}折`, `−${100 - 10 * tenths}%`)),
  SHOP_MUST_BUY: t('必买 %s', 'Best %s'),
  SHOP_OWNED: t('已拥有', 'Owned'),
  SHOP_SUBSCRIBERS: t('订阅专享', 'For subscribers'),
  SHOP_EMPTY: t('暂无货品', 'Nothing is on sale'),
  SHOP_GIFT: t('每日福利', 'Daily gift'),
  SHOP_GREETING: t('客官里边请！\n三界奇货，童叟无欺。', 'Come in! Goods from all three worlds, at honest prices.'),
  /** The guild's bottom tabs. */
  SHOP_GROUPS: [
    t('商会', 'Market'),
    t('历练', 'Honours'),
    t('界盟', 'Sect'),
    t('秘境', 'Trials'),
    t('跨服', 'Servers'),
    t('深渊', 'Abyss'),
  ],
  PFSHANGHUIMAIN_0: t('阵营铺', 'Camps'),
  PFSHANGHUIMAIN_1: t('深渊铺', 'Abyss'),
  PFSHANGHUIMAIN_2: t('秘境铺', 'Trials'),
  PFSHANGHUIMAIN_3: t('杂货', 'Sundries'),

  LYSHANGHUISELECT_0: t('单价：', 'Price:'),
  LYSHANGHUISELECT_1: t('库存：', 'In stock:'),
  LYSHANGHUISELECT_2: t('拥有/总价：', 'Owned / cost:'),
  LYSHANGHUISELECT_4: t('自动刷新：', 'New goods in '),
  LYSHANGHUISELECT_6: t('今日刷新次数已用尽', 'No refreshes left'),
  LYSHANGHUISELECT_7: t(`是否花费${PRICE_ICON}%s刷新货品？`, `Spend ${PRICE_ICON}%s to refresh the goods?`),
  LYSHANGHUISELECT_8: t('免费刷新', 'Free'),
  LYSHANGHUISELECT_14: t('消耗：', 'Cost:'),
  LYSHANGHUISELECT_15: t('购买次数', 'Buy more'),
  LYSHANGHUISELECT_16: t('已刷新：%s/%s', 'Refreshed %s/%s'),
  LYSHANGHUISELECT_19: t('售罄后刷新', 'Restocks when sold out'),
  LYSHANGHUISELECT_21: t('不限', 'No limit'),
  LYSHANGHUISELECT_23: t('最少', 'Min'),
  LYSHANGHUISELECT_24: t('最多', 'Max'),

  LYFDSHOP_0: t('商铺等级：%s/%s', 'Shop level %s of %s'),
  LYFDSHOP_1: t('商铺%s级解锁', 'Shop level %s'),
  LYFDSHOP_2: t('商铺等级不足', "The shop's level is too low"),

  LYQZGMAIN_3: t('原价 ', 'Was '),
  LYQZGMAIN_4: t('上阵专属', 'Your team'),
  LYQZGMAIN_5: t('上阵所需', 'In use'),
  LYQZGMAIN_6: t('免费次数恢复：', 'Free again in '),
  LYQZGMAIN_7: t('付费刷新：', 'Paid refreshes '),
  LYQZGMAIN_9: t(
    '货架上有上阵神魔的专属魂器，确定刷新吗？',
    'A weapon of a card in your team is on sale. Refresh anyway?',
  ),
});
