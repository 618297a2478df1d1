import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { parameters } from '../../parameters';
import { t, table } from '../../table';
import { cores, darkIron, deepLamps, jade, lanterns, starSouls, stones, thresholdStones } from '../trials/define';
import { id, LINK, TOKEN, tokens, WICK } from './define';

/** What a market on the road may offer, at these tenths of the full price. */
const offers: [number: number, item: Goods, price: Goods, discount: number, maxNum: number][] = [
  [1, [WICK, 1], tokens(40), 10, 2],
  [2, deepLamps(1), tokens(200), 8, 1],
  [3, lanterns(1), tokens(40), 7, 2],
  [4, starSouls(5), tokens(60), 8, 2],
  [5, darkIron(100), tokens(40), 6, 2],
  [6, thresholdStones(20), stones(60_000), 7, 2],
  [7, cores(1000), stones(50_000), 6, 3],
  [8, jade(30), stones(100_000), 9, 1],
];

const market = offers.map(([number, item, [currency, full], discount, maxNum]) => ({
  id: id(number),
  shopId: 0,
  items: [item],
  originPrice: [[currency, full] satisfies Goods],
  price: [[currency, Math.ceil((full * discount) / 10)] satisfies Goods],
  maxNum,
}));

export default [
  ...items([
    {
      id: WICK,
      type: 1,
      icon: 'candles.gold',
      quality: 4,
      name: t('续命灯芯', 'Candle wick'),
      desc: t(
        '求仙路上点燃，阵亡的神魔循光而归。',
        'Light it on the Road of seekers, and the fallen find their way back.',
      ),
    },
  ]),
  foundAt(LINK, [WICK, TOKEN]),

  table(EXlsName.SHOP_ITEMS, market, { items: EXlsName.GLOBAL_ITEM, price: EXlsName.GLOBAL_ITEM }),
  parameters({ qiuXianGoods: market.map((good) => good.id) }),

  ...goods(
    EShopId.SHOP4,
    id,
    [
      [50, [WICK, 1], tokens(50), { maxNum: 3 }],
      [51, deepLamps(1), tokens(240), { maxNum: 2 }],
      [52, starSouls(5), tokens(70), { maxNum: 5 }],
      [53, lanterns(1), tokens(55), { maxNum: 5 }],
      [54, cores(1000), tokens(30), { maxNum: 5 }],
    ],
    { refreshType: EShopRefreshType.WEEK },
  ),
];
