import { EResourceId } from '@/core/constants/goods';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { type GoodContent, goods } from '../../items/shops/define';
import type { Fragment } from './fragments';

/** Puts goods into the merchant guild's treasury. Their ids follow the first item's, so that lists don't collide. */
export const inTreasury = (list: readonly GoodContent[]) =>
  goods(EShopId.SHOP11, idsOf('growth')(list[0]![0][0] % 10000), list, {
    refreshType: EShopRefreshType.WEEK,
    maxNum: 10,
  });

/** Fragments sell in tens, and each quality costs twice the one below. */
export const fragmentsOnSale = (fragments: readonly Fragment[]) =>
  inTreasury(fragments.map(([id, quality]) => [[id, 10], [EResourceId.XIAN_YU, 5 * 2 ** quality]])); // prettier-ignore
