import { EXlsName } from '@/config/xlsName';
import { EShopId, FU_DI_SHOPS } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { layer, layers, type Link, links, tab } from '../../shell/link';
import { t, table } from '../../table';

/** The link to a shop of the merchant guild. The guild finds the shop's tab by itself. */
export const guildLink = (id: number, shopID: number, name: string, level = 10, rule?: string): Link => ({
  id,
  key: 'lyShangHuiMain',
  name,
  level,
  rule,
  desc: t(`${level}级开启`, `Opens at level ${level}`),
  param: JSON.stringify({ data: { shopID } }),
});

const pavilionLink = (id: number, index: number, name: string, level: number): Link => ({
  id,
  key: 'lyQZGMain',
  name,
  level,
  desc: t(`${level}级开启`, `Opens at level ${level}`),
  param: tab(index),
  rule: t(
    '刷新可更换全部货品。免费刷新用过后两小时恢复；付费刷新的价格逐次提高，每日重置。',
    'A refresh replaces all goods. Free refreshes return two hours after you use the first. Paid ones cost more each time and reset daily.',
  ),
});

/** The stores of the worlds' fields, mines and springs, three for each world. */
const fuDiNames = [
  t('灵稻宝铺', 'Spirit Paddy store'),
  t('青石宝铺', 'Bluestone store'),
  t('洗心宝铺', 'Clearheart store'),
  t('火枣宝铺', 'Date Grove store'),
  t('赤铜宝铺', 'Copper Pit store'),
  t('不涸宝铺', 'Undying Spring store'),
  t('雪莲宝铺', 'Lotus Garden store'),
  t('寒玉宝铺', 'Frost Jade store'),
  t('暖玉宝铺', 'Warm Spring store'),
];

const id = idsOf('items');
export const moneyBars = { soul: id(1), friendship: id(2), fuDi: FU_DI_SHOPS.map(({ moneyBarId }) => moneyBarId) };

export default links([
  { id: 3004, key: 'lyShangHuiMain', notice: 1, news: t('商队到了，货物日日新。', 'The caravans bring new goods every day.'), name: t('商会', 'Market'), level: 10 },
  guildLink(3022, EShopId.SHOP1, t('杂货铺', 'General store'), 10, t('每件货品按标注的周期限购。掌柜每日备有一份薄礼。', 'Each item has its own purchase limit. The merchant has a small gift for you every day.')),
  guildLink(3171, EShopId.SHOP31, t('贵客专柜', 'Patrons')),
  guildLink(3023, EShopId.SHOP2, t('神魂铺', 'Soul shop'), 10, t('分解神魔可得神魂。货品每日更换，也可手动刷新。', 'Releasing cards yields divine souls. The goods change daily, or when you refresh them.')),
  guildLink(3044, EShopId.SHOP11, t('珍宝铺', 'Treasury'), 14),
  guildLink(3073, EShopId.SHOP18, t('风灵铺', 'Wind shop'), 16),
  guildLink(3074, EShopId.SHOP19, t('水灵铺', 'Water shop'), 16),
  guildLink(3075, EShopId.SHOP20, t('火灵铺', 'Fire shop'), 16),
  guildLink(3076, EShopId.SHOP21, t('地灵铺', 'Earth shop'), 16),
  guildLink(3025, EShopId.SHOP4, t('友情铺', 'Friendship')),
  { id: 3021, key: 'lyNPCShop', name: t('行商', 'Pedlar'), param: '?' },

  { id: 2105, key: 'lyQZGMain', notice: 1, news: t('天下奇珍，尽在一阁。', 'Rare goods from every world.'), name: t('奇珍阁', 'House of rarities'), level: 7 },
  pavilionLink(3020, 0, t('奇珍', 'Rarities'), 7),
  pavilionLink(3033, 1, t('魂器', 'Weapons'), 20),
  pavilionLink(3048, 2, t('法器', 'Tools'), 35),
  pavilionLink(3049, 3, t('息壤', 'Soils'), 43),

  ...FU_DI_SHOPS.map(({ shopId, linkId, mapId }, index): Link => ({
    id: linkId,
    key: 'lyFDShop',
    name: fuDiNames[index]!,
    level: 10 + 5 * mapId,
    desc: t(`${10 + 5 * mapId}级开启`, `Opens at level ${10 + 5 * mapId}`),
    param: JSON.stringify({ idx: 0, data: { shopID: shopId } }),
    rule: t('商铺等级越高，可购买的货品越多。', 'A higher shop level unlocks more goods.'),
  })),

  { id: 7200, key: 'lyDailyDeal', name: t('每日特惠', 'Offer of the day'), level: 3 },
]); // prettier-ignore

export const frames = layers([
  layer('lyShangHuiMain', 3004),
  layer('lyNPCShop', 3021),
  { ...layer('lyQZGMain', [3020, 3033, 3048, 3049]), linkId: 2105, lowestLinkId: 2105 },
  {
    ...layer(
      'lyFDShop',
      FU_DI_SHOPS.map(({ linkId }) => linkId),
    ),
    itemMonitor: moneyBars.fuDi,
  },
  layer('lyDailyDeal', 7200),
]);

export const bars = table(
  EXlsName.ITEM_MONITOR,
  [
    { id: moneyBars.soul, items: [208, 202], pos: [[0, 0]] },
    { id: moneyBars.friendship, items: [207, 209], pos: [[0, 0]] },
    ...moneyBars.fuDi.map((bar) => ({ id: bar, items: [204, 201], pos: [[0, 0]] satisfies [[number, number]] })),
  ],
  { items: EXlsName.GLOBAL_ITEM },
);
