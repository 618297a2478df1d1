// What the ceremony pays and is paid with.
import type { Goods } from '@/config/tables';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../../ids';
import { items } from '../../../items/items';
import { goods } from '../../../items/shops/define';
import { WARDROBE } from '../../../player/links';
import { JADE } from '../../../recharge/goods';
import { t, table } from '../../../table';
import { CeremonyLink, CRANE_PATTERN, PHOENIX_PATTERN, SILK, SILK_BAR, THIMBLE, THIMBLE_BAR } from './define';

const id = idsOf('templateActivities');
const type = EBagType.PROP;

/** Sews and raises a robe. Whoever has no more use for it gets needles, but fewer than the shop takes. */
const pattern = {
  type,
  quality: 6,
  link: [CeremonyLink.DRAW],
  effect: EBagUseType.JUMP,
  effectPara: WARDROBE,
  sellPrice: [[THIMBLE, 60]] as Goods[],
  desc: t(
    '在时装中缝制同名华服，再得可提升其等级。多余的可换成金针。',
    'Sews the robe of this name in your wardrobe, and raises it later. Spare ones sell for golden needles.',
  ),
};

export default items([
  {
    id: SILK,
    type,
    quality: 5,
    icon: 'yarn.cinnabar',
    link: [CeremonyLink.TASKS, CeremonyLink.LADDER],
    name: t('天蚕丝', 'Heavenly silk'),
    desc: t(
      '云裳庆典中上机织造一次。长久有效，可留待下次庆典。',
      'Weaves once at the festival of robes. It keeps until the next festival.',
    ),
  },
  {
    id: THIMBLE,
    type,
    quality: 4,
    icon: 'sewing-needle.gold',
    link: [CeremonyLink.DRAW],
    name: t('金针', 'Golden needle'),
    desc: t(
      '织造时常得之物，可在庆典的绣坊中换取珍品。',
      'The loom often leaves one behind. The embroiderers of the festival take them for fine things.',
    ),
  },
  {
    ...pattern,
    id: PHOENIX_PATTERN,
    icon: 'kimono.cinnabar',
    name: t('凤舞霓裳图样', 'Pattern: Phoenix dance'),
  },
  {
    ...pattern,
    id: CRANE_PATTERN,
    icon: 'kimono.iron',
    name: t('霜天鹤影图样', 'Pattern: Cranes in frost'),
  },
]);

export const bars = table(
  EXlsName.ITEM_MONITOR,
  [
    { id: SILK_BAR, items: [SILK, JADE] },
    { id: THIMBLE_BAR, items: [THIMBLE, JADE] },
  ].map((bar) => ({ ...bar, pos: [[0, 0]] as [[number, number]] })),
);

/** Silk can be had at any time, so that it never runs out of reach. */
export const lastingSource = goods(EShopId.SHOP11, id, [[10, [SILK, 1], [JADE, 60]]], {
  refreshType: EShopRefreshType.WEEK,
  maxNum: 10,
});
