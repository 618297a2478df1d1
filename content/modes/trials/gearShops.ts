/** Three shops that take pillar shards for what cards wear. */
import type { Goods } from '@/config/tables';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { TOOL_PARTS, toolOf } from '../../cards/gear/faQi';
import { JADE_LOCK, JADE_MARROW, SOUL_STONE, WEAPON_SHARD } from '../../cards/gear/materials';
import { DEW, SPADE, STAKE } from '../../cards/gear/xiRang/soils';
import { type GoodContent, goods, shop } from '../../items/shops/define';
import { guildLink } from '../../items/shops/links';
import { links } from '../../shell/link';
import { t } from '../../table';
import { PILLAR_SHARD } from './buZhouShan';
import { id } from './define';

const shards = (num: number): Goods => [PILLAR_SHARD, num];
/** One tool of each group: attack, defence, support and control. */
const tools: [good: number, kind: number][] = [[321, 0], [322, 4], [323, 8], [324, 12]]; // prettier-ignore

const shops: { shopId: EShopId; link: number; name: string; level: number; wares: GoodContent[] }[] = [
  {
    shopId: EShopId.SHOP26,
    link: 3101,
    name: t('魂器坊', 'Arms store'),
    level: 32,
    wares: [
      [301, [SOUL_STONE, 500], shards(120)],
      [302, [WEAPON_SHARD, 1], shards(900), { maxNum: 1 }],
      [303, [JADE_LOCK, 5], shards(100)],
      [304, [JADE_MARROW, 1], shards(160)],
    ],
  },
  {
    shopId: EShopId.SHOP27,
    link: 3102,
    name: t('法器坊', 'Tool store'),
    level: 35,
    wares: tools.map(([good, kind]) => [good, [toolOf(kind), TOOL_PARTS], shards(400), { maxNum: 1 }]),
  },
  {
    shopId: EShopId.SHOP28,
    link: 3103,
    name: t('息壤坊', 'Soil store'),
    level: 43,
    wares: [
      [341, [DEW, 20], shards(50)],
      [342, [STAKE, 4], shards(120)],
      [343, [SPADE, 1], shards(300), { maxNum: 1 }],
    ],
  },
];

export default [
  ...links(shops.map(({ shopId, link, name, level }) => guildLink(link, shopId, name, level))),
  ...shops.flatMap(({ shopId, link, wares }) => [
    shop({ id: shopId, linkId: link, moneyBarId: id(1) }),
    ...goods(shopId, id, wares, { maxNum: 3, refreshType: EShopRefreshType.WEEK }),
  ]),
];
