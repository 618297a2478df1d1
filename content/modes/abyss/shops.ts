import type { Goods } from '@/config/tables';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { type GoodContent, goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { links } from '../../shell/link';
import { t } from '../../table';
import { cores, darkIron, deepLamps, jade, lanterns, starSouls, stones, thresholdStones } from '../trials/define';
import { GOLD_KEY, hearts, id, LAMP_OIL, SILVER_KEY } from './define';
import { BAR } from './exploreLinks';

/** They open with the abyss. */
const [LEVEL, DAY] = [84, 21];

const one = (item: number): Goods => [item, 1];

/** Three shops that take crystals. Whoever buys here goes down later. */
const shops: { shopId: EShopId; link: number; name: string; wares: GoodContent[] }[] = [
  {
    shopId: EShopId.SHOP22,
    link: 3077,
    name: t('灯油铺', 'Lamp shop'),
    wares: [
      [401, one(LAMP_OIL), hearts(70)],
      [402, one(SILVER_KEY), hearts(60)],
      [403, one(GOLD_KEY), hearts(180), { maxNum: 2 }],
    ],
  },
  {
    shopId: EShopId.SHOP23,
    link: 3078,
    name: t('渊材铺', 'Deep materials'),
    wares: [
      [421, cores(2000), hearts(50)],
      [422, stones(100_000), hearts(50)],
      [423, darkIron(150), hearts(60)],
      [424, starSouls(5), hearts(65)],
      [425, thresholdStones(60), hearts(70)],
    ],
  },
  {
    shopId: EShopId.SHOP24,
    link: 3079,
    name: t('渊宝铺', 'Deep treasures'),
    wares: [
      [441, lanterns(1), hearts(55)],
      [442, deepLamps(1), hearts(240)],
      [443, jade(50), hearts(120), { maxNum: 3 }],
      [444, [52005, 1], hearts(560), { maxNum: 1 }],
    ],
  },
];

export default [
  ...links(shops.map(({ shopId, link, name }) => ({ ...guildLink(link, shopId, name, LEVEL), openDay: DAY }))),
  ...shops.flatMap(({ shopId, link, wares }) => [
    shop({ id: shopId, linkId: link, moneyBarId: BAR }),
    ...goods(shopId, id, wares, { maxNum: 5, refreshType: EShopRefreshType.WEEK }),
  ]),
];
