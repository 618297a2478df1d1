import { EBagType } from '@/core/constants/bagTypes';
import { EResourceId } from '@/core/constants/goods';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { idsOf } from '../ids';
import { items } from '../items/items';
import { goods } from '../items/shops/define';
import { t } from '../table';

const id = idsOf('player');

/** What clothes and terraces cost. Priced in jade, they would keep a red dot lit for everybody who saves some. */
export const BROCADE = id(100);

export default [
  ...items([
    {
      id: BROCADE,
      type: EBagType.PROP,
      quality: 4,
      icon: 'rolled-cloth',
      name: t('云锦', 'Cloud brocade'),
      desc: t('在个人资料中换取时装与站台。', 'Pays for clothes and terraces in your profile.'),
    },
  ]),
  ...goods(EShopId.SHOP11, id, [[101, [BROCADE, 1], [EResourceId.XIAN_YU, 400]]], {
    refreshType: EShopRefreshType.WEEK,
    maxNum: 60,
  }),
];
