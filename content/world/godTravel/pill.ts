import { EBagType } from '@/core/constants/bagTypes';
import { EBagUseType } from '@/items/itemTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { t } from '../../table';

export const TRAVEL_PILL = idsOf('worldEvents')(90000);
const CORES = 3001;

/** It comes with the token of god travel. */
export default items([
  {
    id: TRAVEL_PILL,
    type: EBagType.PROP,
    quality: 4,
    icon: 'cloud-ring.violet',
    effect: EBagUseType.SHEN_YOU_PROMOTE,
    effectPara: [[1, CORES]],
    name: t('神游丹', 'Travel pill'),
    desc: t('一梦八时。服之可得灵元%s，随神游收益增长。', 'Eight hours of god travel in one dream: %s spirit cores.'),
  },
]);
