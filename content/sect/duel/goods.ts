// The items of the duels, their packs and their shop.
import { EXlsName } from '@/config/xlsName';
import { EBagType } from '@/core/constants/bagTypes';
import { ERechargeType } from '@/core/constants/recharge';
import { EShopId, EShopRefreshType } from '@/items/shop/shopTypes';
import { ELimitTimeType } from '@/recharge/rechargeTypes';
import { idsOf } from '../../ids';
import { items } from '../../items/items';
import { goods, shop } from '../../items/shops/define';
import { foundAt } from '../../items/sources';
import { CHOICE, CORE, ELIXIR, JADE, LAMP, LANTERN, STAR_SOUL, STONES, THRESHOLD } from '../../recharge/goods';
import { sales } from '../../recharge/sale';
import { t, table } from '../../table';

const id = idsOf('sect');
export const DUEL_LINK = 1067;
/** Pays for a match when no free one is left, and for a revenge. */
export const BANNER = id(500);
/** What the duels pay, and their shop takes. */
export const HONOUR = id(501);
export const HONOUR_BAR = id(502);

export const things = items([
  {
    id: BANNER, type: EBagType.ACTIVITY, icon: 'knight-banner.ember', quality: 4, link: [DUEL_LINK],
    name: t('战帖', 'Letter of challenge'),
    desc: t('朱笔一封，直投对方山门。界盟斗法中用于匹配与复仇。', 'Written in red and pinned to the other sect\'s gate. Pays for a match or a revenge in the duel of the sects.'),
  },
  {
    id: HONOUR, type: EBagType.ACTIVITY, icon: 'laurel-crown.gold', quality: 5, link: [DUEL_LINK],
    name: t('战功', 'Honour'),
    desc: t('斗法所得的荣耀，可在斗法坊换取珍物。', 'Won in the duel of the sects. Its shop takes nothing else.'),
  },
]); // prettier-ignore

export const bar = table(EXlsName.ITEM_MONITOR, [{ id: HONOUR_BAR, items: [HONOUR, BANNER], pos: [[0, 0]] }], {
  items: EXlsName.GLOBAL_ITEM,
});

const packs = [
  { number: 510, name: t('每日战帖', 'A letter a day'), money: 0, limit: 1, style: 1, goods: [[BANNER, 1], [STONES, 8000]] },
  { number: 511, name: t('功成身退', 'Well fought'), money: 0, limit: 3, style: 2, price: [[HONOUR, 60]], goods: [[BANNER, 2], [CORE, 300]] },
  { number: 512, name: t('整装待发', 'Ready to march'), money: 6, limit: 1, style: 2, goods: [[JADE, 60], [BANNER, 3], [LANTERN, 2]] },
  { number: 513, name: t('旗鼓相当', 'Drums and banners'), money: 30, limit: 2, style: 3, goods: [[JADE, 300], [BANNER, 6], [ELIXIR, 2]] },
  { number: 514, name: t('一战成名', 'A name in one day'), money: 98, limit: 2, style: 3, goods: [[JADE, 980], [BANNER, 12], [LAMP, 6], [STAR_SOUL, 30]] },
] satisfies { number: number; name: string; money: number; limit: number; style: number; price?: [number, number][]; goods: [number, number][] }[]; // prettier-ignore

export const PACKS = packs.map(({ number, ...pack }) => ({ ...pack, id: id(number) }));

export const prices = sales(
  PACKS.map(({ style: _style, ...pack }) => ({ ...pack, type: ERechargeType.DOU_FA, limitType: ELimitTimeType.DAY })),
);

/** Restocked every Monday, when the next duels open. */
export const exchange = [
  shop({ id: EShopId.SHOP17, refreshType: EShopRefreshType.WEEK, linkId: DUEL_LINK, moneyBarId: HONOUR_BAR }),
  ...goods(EShopId.SHOP17, id, [
    [520, [BANNER, 1], [HONOUR, 30], { maxNum: 10 }],
    [521, [CHOICE, 1], [HONOUR, 480], { maxNum: 1 }],
    [522, [LAMP, 1], [HONOUR, 180], { maxNum: 5 }],
    [523, [LANTERN, 1], [HONOUR, 60], { maxNum: 10 }],
    [524, [STAR_SOUL, 6], [HONOUR, 80], { maxNum: 10 }],
    [525, [THRESHOLD, 20], [HONOUR, 50], { maxNum: 10 }],
    [526, [CORE, 2000], [HONOUR, 40], { maxNum: 20 }],
    [527, [ELIXIR, 1], [HONOUR, 150], { maxNum: 5 }],
    [528, [STONES, 50_000], [HONOUR, 20], { maxNum: 20 }],
  ], { refreshType: EShopRefreshType.WEEK }),
]; // prettier-ignore

export const sources = foundAt(DUEL_LINK, [BANNER, HONOUR]);
