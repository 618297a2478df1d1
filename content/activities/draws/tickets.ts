// What the draws are paid with, and where it can be had at any time.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { JADE, STONES } from '../../recharge/goods';
import { t, table } from '../../table';

const id = idsOf('activities');

/** Pays for the soil draw. */
export const SEED = id(8001);
/** Pays for every fortune. */
export const PEARL = id(8002);

/** The money bars of the draws' screens. */
export const [SEED_BAR, PEARL_BAR] = [id(8001), id(8002)];

export const bars = table(
  EXlsName.ITEM_MONITOR,
  [SEED, PEARL].map((ticket, index) => ({
    id: [SEED_BAR, PEARL_BAR][index]!,
    items: [ticket, JADE],
    pos: [[0, 0]] as [[number, number]],
  })),
);

const type = EBagType.PROP;

export default items([
  {
    id: SEED,
    type,
    quality: 5,
    icon: 'plant-seed.jade',
    name: t('壤种', 'Soil seed'),
    desc: t(
      '埋入活土之下，可祈愿一次。长久有效，可留待下次息壤祈愿。',
      'Bury it in the living earth to make one wish. It keeps until the next time the earth listens.',
    ),
  },
  {
    id: PEARL,
    type,
    quality: 5,
    icon: 'crystal-ball.azure',
    link: ['lyYunShiMain:1'],
    name: t('天机珠', 'Pearl of fate'),
    desc: t(
      '投入天盘，可问一次运势。五种运势通用，长久有效。',
      'Roll it into the wheel of heaven to ask for your fortune. It is good for all five fortunes, and keeps.',
    ),
  },
]);

export const lastingSources = [
  ...goods(EShopId.SHOP14, id, [[8000, [SEED, 1], [STONES, 80_000], { weight: 30, maxNum: 1 }]]),
  ...goods(EShopId.SHOP11, id, [[8010, [PEARL, 1], [JADE, 60]]], { refreshType: EShopRefreshType.WEEK, maxNum: 10 }),
];
