// The market's shop that the daily deals point to: a free gift each day, and more wares with each VIP level.
import { EShopId, EShopItemLimitType, EShopRefreshType } from '@/items/shop/shopTypes';
import { RechargeLink } from '@/recharge/rechargeTypes';
import { idsOf } from '../ids';
import { goods, shop } from '../items/shops/define';
import { guildLink } from '../items/shops/links';
import { links } from '../shell/link';
import { t } from '../table';
import { CASKET, CORE, ELIXIR, JADE, LAMP, LANTERN, PILL, STAR_SOUL, STONES } from './goods';

const { WEEK } = EShopRefreshType;
const { VIP } = EShopItemLimitType;

export default [
  shop({ id: EShopId.JF1, refreshType: WEEK, moneyBarId: 1, reward: [[STONES, 5000]] }),
  ...goods(EShopId.JF1, idsOf('recharge'), [
    [15000, [CORE, 5000], [JADE, 80]],
    [15001, [LANTERN, 2], [JADE, 120], { limit: [[VIP, 1]] }],
    [15002, [PILL, 2], [JADE, 160], { limit: [[VIP, 2]] }],
    [15003, [CASKET, 3], [JADE, 180], { limit: [[VIP, 3]] }],
    [15004, [STAR_SOUL, 25], [JADE, 400], { limit: [[VIP, 4]] }],
    [15005, [LAMP, 2], [JADE, 440], { limit: [[VIP, 6]] }],
    [15006, [ELIXIR, 2], [JADE, 720], { limit: [[VIP, 8]] }],
  ], { refreshType: WEEK, maxNum: 1, discount: 6 }),
]; // prettier-ignore

export const link = links([guildLink(RechargeLink.GIFT_SHOP, EShopId.JF1, t('特惠铺', 'Bargains'))]);
