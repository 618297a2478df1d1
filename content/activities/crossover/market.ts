// The market beyond the gate, which takes pearls.
import { IPLinkLink as Link } from '@/activities/crossover/ipLinkTypes';
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { EShopId } from '@/core/constants/shops';
import { EShopRefreshType, EShopType } from '@/items/shop/shopTypes';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { CASKET, CHOICE, JADE, LAMP, PILL, STAR_SOUL, STONES } from '../../recharge/goods';
import { t, table } from '../../table';
import { GUEST_TICKET } from '../template/wishes/tickets';
import { id, PEARL, PEARL_BAR } from './define';

const { DAY, PERIOD } = EShopRefreshType;

export const pearl = items([
  {
    id: PEARL, type: EBagType.PROP, quality: 4, icon: 'oyster-pearl.azure',
    name: t('天外珠', 'Pearl from beyond'),
    desc: t('鲛人泣月而成，云市之上以此易物。未用完的可留待下次天门开启。', 'The mermaids weep them by moonlight, and the market in the clouds takes no other money. They keep until the gate stands open again.'),
  },
]); // prettier-ignore

export const bar = table(EXlsName.ITEM_MONITOR, [{ id: PEARL_BAR, items: [PEARL, JADE], pos: [[0, 0]] }]);
export const sources = [
  foundAt(Link.BOSS, [PEARL]),
  foundAt(Link.TOWER, [PEARL]),
  foundAt(Link.SIGN, [PEARL, GUEST_TICKET]),
];

export default [
  shop({
    id: EShopId.LDHD, type: EShopType.ACTIVITY, refreshType: PERIOD,
    linkId: Link.MERCHANT, moneyBarId: PEARL_BAR,
  }),
  ...goods(
    EShopId.LDHD,
    id,
    [
      [800, [GUEST_TICKET, 1], [PEARL, 15], { maxNum: 8, mustBuy: 1, discount: 8 }],
      [801, [CHOICE, 1], [PEARL, 40], { maxNum: 2 }],
      [802, [LAMP, 1], [PEARL, 12], { maxNum: 8 }],
      [803, [STAR_SOUL, 5], [PEARL, 5], { maxNum: 20 }],
      [804, [CASKET, 1], [PEARL, 5], { maxNum: 5 }],
      [805, [PILL, 1], [PEARL, 2], { maxNum: 3, refreshType: DAY }],
      [806, [STONES, 25_000], [PEARL, 1], { maxNum: 5, refreshType: DAY }],
    ],
    { refreshType: PERIOD },
  ),
]; // prettier-ignore
