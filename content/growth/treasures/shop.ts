import type { Goods } from '@/config/tables';
import { EResourceId } from '@/core/constants/goods';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../../ids';
import { goods } from '../../items/shops/define';
import type { Fragment } from './fragments';

/** Puts goods into the merchant guild's treasury, each with the last digits of its item's id. */
export const inTreasury = (list: readonly [item: Goods, price: Goods][]) =>
  goods(
    EShopId.SHOP11,
    idsOf('growth'),
    list.map(([item, price]) => [item[0] % 10000, item, price]),
    { refreshType: EShopRefreshType.WEEK, maxNum: 10 },
  );

/** Fragments sell in tens, and each quality costs twice the one below. */
export const fragmentsOnSale = (fragments: readonly Fragment[]) =>
  inTreasury(fragments.map(([id, quality]) => [[id, 10], [EResourceId.XIAN_YU, 5 * 2 ** quality]])); // prettier-ignore
