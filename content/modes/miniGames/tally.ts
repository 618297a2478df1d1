import { EBagType } from '@/core/constants/bagTypes';
import { EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods } from '../../items/shops/define';
import { STONES } from '../../recharge/goods';
import { t } from '../../table';

const id = idsOf('miniGames');

/** Pays for the treasures of the pavilion. */
export const TALLY = id(1);

export default [
  ...items([
    {
      id: TALLY,
      type: EBagType.PROP,
      icon: 'token.jade',
      quality: 4,
      name: t('玉筹', 'Jade tally'),
      desc: t('游艺与祈福所得的筹码，珍宝楼凭此换宝。', 'A counter won at play or in prayer. The treasure pavilion takes nothing else.'),
    },
  ]),
  ...goods(1, id, [[100, [TALLY, 5], [STONES, 100_000]]], { refreshType: EShopRefreshType.DAY, maxNum: 1 }),
]; // prettier-ignore
